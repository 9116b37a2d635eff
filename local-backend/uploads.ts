import {randomUUID} from 'node:crypto'
import type {MultipartFile} from '@fastify/multipart'
import {Refusal} from './errors'
import type {World} from './records'

const MAX_PICTURE_SIZE = 5 * 1024 * 1024

/** Keeps the picture of a form's field "file" and gives its path on this server. */
export const keepPicture = async ({uploads}: World, form: unknown) => {
  const {file} = (form ?? {}) as {file?: MultipartFile}
  if (!file?.mimetype?.startsWith('image/')) throw new Refusal(400, 'INVALID_INPUT')
  const content = await file.toBuffer()
  if (content.length > MAX_PICTURE_SIZE) throw new Refusal(413, 'IMAGE_MAXIMUM_SIZE_EXCEEDED')
  const id = randomUUID()
  uploads.set(id, {type: file.mimetype, content})
  return `/uploads/${id}`
}
