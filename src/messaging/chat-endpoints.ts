export * from '@/backend/chat-messages'
