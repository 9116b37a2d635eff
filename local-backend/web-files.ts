/*
 * Serves files from one folder, with caching in memory here and by headers in the browser. A
 * request's path is resolved inside the folder, load returns the file from memory or disk, and the
 * answer is a 304, the plain content or a compressed copy. Compressed copies live in the record of
 * their file, so both are replaced together when the file changes.
 */
import {createHash} from 'node:crypto'
import {readFile, stat} from 'node:fs/promises'
import path from 'node:path'
import {brotliCompressSync, constants, gzipSync} from 'node:zlib'
import type {FastifyReply, FastifyRequest} from 'fastify'

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
}
/**
 * Pictures other than SVG, videos and woff2 are left out: they are compressed already.
 */
const isCompressible = (name: string) => /\.(css|html|js|json|map|svg|ttf)$/.test(name)

const encoders = {
  // The highest level takes seconds for a large script, and wins little.
  br: (content: Buffer) =>
    brotliCompressSync(content, {params: {[constants.BROTLI_PARAM_QUALITY]: 9}}),
  gzip: (content: Buffer) => gzipSync(content),
}
type Encoding = keyof typeof encoders

interface StoredFile {
  modifiedAt: number
  tag: string
  content: Buffer
  encoded: Map<Encoding, Buffer>
}

/**
 * Besides a missing file this covers a path that runs through a file, like /index.html/x, and a
 * folder, which stat accepts but readFile refuses.
 */
const isMissing = (error: unknown) =>
  ['ENOENT', 'ENOTDIR', 'EISDIR'].includes((error as NodeJS.ErrnoException).code ?? '')

/** Hands out the files of a folder, each read and compressed once. */
export const createWebFiles = (root: string) => {
  const files = new Map<string, StoredFile>()

  const load = async (name: string) => {
    // The time is taken before the content. If the file changes in between, the stored time is the
    // older one, and the next request reads the file again.
    const modifiedAt = (await stat(name)).mtimeMs
    const known = files.get(name)
    if (known?.modifiedAt === modifiedAt) return known
    const content = await readFile(name)
    const tag = `"${createHash('sha1').update(content).digest('base64url')}"`
    const file: StoredFile = {modifiedAt, tag, content, encoded: new Map()}
    files.set(name, file)
    return file
  }

  const encode = ({content, encoded}: StoredFile, encoding: Encoding) => {
    const known = encoded.get(encoding) ?? encoders[encoding](content)
    encoded.set(encoding, known)
    return known
  }

  return async (request: FastifyRequest, reply: FastifyReply, relativePath: string) => {
    // Normalised from the root, no path leads out of the folder.
    const name = path.join(root, path.normalize(`/${relativePath}`))
    const file = await load(name).catch(error => {
      if (isMissing(error)) return undefined
      throw error
    })
    if (!file) return reply.callNotFound()

    // A dot or dash, 32 hex digits and a dot mark a name as bound to its content. Browsers may
    // keep such a file for 365 days without asking, so its content must not change under the same
    // name.
    const hasHashedName = /[.-][0-9a-f]{32}\./.test(name)
    reply.headers({
      'cache-control': hasHashedName ? 'public, max-age=31536000, immutable' : 'no-cache',
      'content-type': types[path.extname(name)] ?? 'application/octet-stream',
      'x-content-type-options': 'nosniff',
      etag: file.tag,
      vary: 'accept-encoding',
    })
    if (request.headers['if-none-match'] === file.tag) return reply.code(304).send()

    // A missing header becomes the text "undefined", which contains neither name, so the plain
    // content is sent. When both are accepted, br wins by its place in the list.
    const accepted = String(request.headers['accept-encoding'])
    const encoding = (['br', 'gzip'] as const).find(encoding => accepted.includes(encoding))
    if (!encoding || !isCompressible(name)) return reply.send(file.content)
    return reply.header('content-encoding', encoding).send(encode(file, encoding))
  }
}
