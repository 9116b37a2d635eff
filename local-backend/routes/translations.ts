import path from 'node:path'
import {type App, ids} from '../shape'
import {createWebFiles} from '../web-files'

/** The translation store: one file of texts per language. */
export const translations = (app: App) => {
  const sendFile = createWebFiles(path.join(__dirname, '../../src/translations'))
  app.get(
    '/mobile-client/translations/develop/:file',
    {schema: {params: ids('file')}},
    async (request, reply) => sendFile(request, reply, request.params.file),
  )
}
