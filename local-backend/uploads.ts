import {randomUUID} from 'node:crypto'
import type {MultipartFile} from '@fastify/multipart'
import type {FastifyReply} from 'fastify'
import type {Asking} from './access'
import {Refusal} from './errors'
import type {StoredFile, World} from './records'

const MAX_PICTURE_SIZE = 5 * 1024 * 1024

const store = (uploads: World['uploads'], file: StoredFile) => {
  const id = randomUUID()
  uploads.set(id, file)
  return `/uploads/${id}`
}

/** Keeps any file of a form and gives its path on this server. */
export const keepFile = async ({uploads}: World, file: MultipartFile) =>
  store(uploads, {type: file.mimetype, content: await file.toBuffer()})

/** Keeps the picture of a form's field "file" and gives its path on this server. */
export const keepPicture = async ({uploads}: World, form: unknown) => {
  const {file} = (form ?? {}) as {file?: MultipartFile}
  if (!file?.mimetype?.startsWith('image/')) throw new Refusal(400, 'INVALID_INPUT')
  const content = await file.toBuffer()
  if (content.length > MAX_PICTURE_SIZE) throw new Refusal(413, 'IMAGE_MAXIMUM_SIZE_EXCEEDED')
  return store(uploads, {type: file.mimetype, content})
}

/** Answers with a file that came from a user, or with the piece of it that a video player asks for. */
export const sendStoredFile = (
  {headers}: Asking,
  reply: FastifyReply,
  {type, content}: StoredFile,
) => {
  reply.headers({'accept-ranges': 'bytes', 'x-content-type-options': 'nosniff'}).type(type)
  // Scripts in an uploaded drawing or page must not run. A browser shows no PDF in a sandbox.
  if (type !== 'application/pdf') {
    const policy = "default-src 'none'; style-src 'unsafe-inline'; sandbox"
    reply.header('content-security-policy', policy)
  }
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? []
  const start = Number(from)
  if (!from || start >= content.length) return reply.send(content)
  const end = Math.min(Number(to || content.length), content.length - 1)
  return reply
    .code(206)
    .header('content-range', `bytes ${start}-${end}/${content.length}`)
    .send(content.subarray(start, end + 1))
}
