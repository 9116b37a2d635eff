export {messagingService} from './messaging-service'
