import {createServer} from 'node:http'
import path from 'node:path'
import cors from '@fastify/cors'
import multipart from '@fastify/multipart'
import websocket from '@fastify/websocket'
import fastify from 'fastify'
import type {Backend} from './backend'
import {createClock} from './clock'
import {compressText} from './compress'
import {controls} from './controls'
import {answerWithApiError, answerWithErrorCode, Refusal} from './errors'
import {createPush} from './push'
import {adminTool} from './routes/admin-tool'
import {authentication} from './routes/authentication'
import {calendarSettings} from './routes/calendar-settings'
import {caseNotes} from './routes/case-notes'
import {chatAttachments} from './routes/chat-attachments'
import {chatGroups} from './routes/chat-groups'
import {chatMessages} from './routes/chat-messages'
import {clinicPages} from './routes/clinic-pages'
import {content} from './routes/content'
import {files} from './routes/files'
import {forms} from './routes/forms'
import {invitationPages} from './routes/invitation-pages'
import {joiningRequests} from './routes/joining-requests'
import {library} from './routes/library'
import {meetings} from './routes/meetings'
import {onboarding} from './routes/onboarding'
import {outbox} from './routes/outbox'
import {patients} from './routes/patients'
import {pdfExport} from './routes/pdf-export'
import {representativeInvitations} from './routes/representative-invitations'
import {representatives} from './routes/representatives'
import {requesters} from './routes/requesters'
import {scheduling} from './routes/scheduling'
import {stockPhotos} from './routes/stock-photos'
import {tasks} from './routes/tasks'
import {templates} from './routes/templates'
import {translations} from './routes/translations'
import {users} from './routes/users'
import {utilities} from './routes/utilities'
import {videoRooms} from './routes/video-rooms'
import {webApp} from './routes/web-app'
import {workspaces} from './routes/workspaces'
import {createSeed} from './seed'
import type {App} from './shape'

const noOps = () => {}
const MAX_UPLOAD_SIZE = 200 * 1024 * 1024

// The app reads {errorCode} from these …
const routes = [
  adminTool,
  authentication,
  calendarSettings,
  caseNotes,
  chatAttachments,
  chatGroups,
  chatMessages,
  clinicPages,
  content,
  files,
  invitationPages,
  joiningRequests,
  meetings,
  onboarding,
  outbox,
  pdfExport,
  stockPhotos,
  tasks,
  translations,
  users,
  videoRooms,
  workspaces,
]
// … and {apierror} from these.
const routesWithApiError = [
  forms,
  library,
  patients,
  representativeInvitations,
  representatives,
  requesters,
  scheduling,
  templates,
  utilities,
]

interface Options {
  port?: number
  host?: string
  /** Opens the controls for tests and demonstrations. */
  controls?: boolean
  /** Where the app looks for the web app of the administrators. */
  adminToolPort?: number
  /** The folder with the built web app. */
  webRoot?: string
}

/** Null and a missing member mean the same to the app, so a body holds no nulls. */
const parseJson = (text: string) =>
  text ? JSON.parse(text, (_, value) => (value === null ? undefined : value)) : undefined

/** Plays every server that the app talks to, and serves the web app itself. */
export const startBackend = async ({
  port = 8080,
  host = 'localhost',
  controls: withControls = false,
  adminToolPort,
  webRoot = path.join(__dirname, '../dist'),
}: Options = {}) => {
  const clock = createClock()
  const world = createSeed(clock.now())
  const backend: Backend = {world, clock, push: createPush(world)}

  const app: App = fastify({
    bodyLimit: MAX_UPLOAD_SIZE,
    // Some addresses end with the name of a file.
    routerOptions: {maxParamLength: 1_000},
    // Browsers keep theirs open.
    forceCloseConnections: true,
    ajv: {customOptions: {coerceTypes: false, removeAdditional: false}},
  })
  app.removeContentTypeParser('application/json')
  app.addContentTypeParser('application/json', {parseAs: 'string'}, (_, body, done) => {
    try {
      done(null, parseJson(String(body)))
    } catch {
      done(new Refusal(400, 'INVALID_INPUT', {message: 'The body is not JSON'}))
    }
  })
  app.register(cors, {
    methods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'],
    allowedHeaders: [
      'authorization',
      'content-type',
      'dvUuid',
      'g-recaptcha-response',
      'organizationIds',
      'organizationUuid',
      'phoneNumber',
      'timeZone',
      'tokenSubject',
      'X-Forwarded-device-model',
      'X-Forwarded-device-type',
      'X-Forwarded-device-version',
    ],
    maxAge: 600,
  })
  app.register(multipart, {attachFieldsToBody: true, limits: {fileSize: MAX_UPLOAD_SIZE}})
  // Only routes that are added once it is there may speak through a WebSocket.
  await app.register(websocket)
  app.addHook('onSend', compressText)
  app.setErrorHandler(answerWithErrorCode)
  app.setNotFoundHandler((_, reply) => reply.code(404).send({errorCode: 'NOT_FOUND'}))

  if (withControls) controls(app, backend)
  for (const addRoutes of routes) addRoutes(app, backend)
  app.register(async (scope: App) => {
    scope.setErrorHandler(answerWithApiError)
    for (const addRoutes of routesWithApiError) addRoutes(scope, backend)
  })
  webApp(app, webRoot)

  const address = new URL(await app.listen({port, host}))
  if (adminToolPort) {
    // Another backend on this computer may have it already.
    createServer(app.routing).on('error', noOps).listen(adminToolPort, host).unref()
  }
  return {url: `http://localhost:${address.port}`, close: () => app.close()}
}
