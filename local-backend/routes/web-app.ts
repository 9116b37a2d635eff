import {createHash} from 'node:crypto'
import {readFile} from 'node:fs/promises'
import path from 'node:path'
import type {FastifyReply, FastifyRequest} from 'fastify'
import {pathOf} from '../origin'
import type {App} from '../shape'
import {createWebFiles} from '../web-files'

/** A person opens an address of the app: `/meetings/…` is a screen then, not the API. */
const opensApp = (request: FastifyRequest) =>
  request.method === 'GET' &&
  request.headers.accept?.includes('text/html') &&
  !request.routeOptions.config?.isPage &&
  !path.extname(pathOf(request))

// The styles that react-native-web, react-navigation and the list of patients add while the app runs.
const styleHashes = [
  'sha256-47DEQpj8HBSa+/TImW+5JCeuQeRkm5NMpJWZG3hSuFU=',
  'sha256-uvb21NzwV1y6pFLXjsjoIurVpftchdt/uVanOagNv8Y=',
  'sha256-mA2/8Pe4ypLUhV0B2Jd5k9CA6HVbEYkrdFLgETisI6U=',
]

const contentPolicy = (html: string) => {
  const ownStyles = [...html.matchAll(/<style[^>]*>(.*?)<\/style>/gs)].map(
    ([, css = '']) => `sha256-${createHash('sha256').update(css).digest('base64')}`,
  )
  return [
    "default-src 'self'",
    `style-src 'self' ${[...styleHashes, ...ownStyles].map(hash => `'${hash}'`).join(' ')}`,
    "img-src 'self' data: blob: https:",
    "media-src 'self' blob: https:",
    "object-src 'none'",
    "base-uri 'none'",
    "frame-ancestors 'none'",
  ].join('; ')
}

export const webApp = (app: App, webRoot: string) => {
  const sendFile = createWebFiles(webRoot)

  const sendPage = async (reply: FastifyReply) => {
    const html = await readFile(path.join(webRoot, 'index.html'), 'utf8').catch(() => undefined)
    if (!html) return reply.code(503).send('The web app has not been built: "npm start" does it.')
    return reply
      .headers({
        'cache-control': 'no-cache',
        'content-security-policy': contentPolicy(html),
        // Other sites learn nothing of a patient's address, or of what it names.
        'referrer-policy': 'strict-origin',
      })
      .type('text/html; charset=utf-8')
      .send(html)
  }

  app.addHook('onRequest', async (request, reply) => {
    if (opensApp(request)) return sendPage(reply)
  })

  app.get('/*', async (request, reply) => {
    const name = (request.params as {'*': string})['*']
    return !name || name === 'index.html' ? sendPage(reply) : sendFile(request, reply, name)
  })
}
