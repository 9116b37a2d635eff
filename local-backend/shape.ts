import type {IncomingMessage, Server, ServerResponse} from 'node:http'
import type {FastifyBaseLogger, FastifyInstance, FastifyTypeProvider} from 'fastify'

/** A JSON schema that knows the type of what it lets through. */
export type Shape<T> = {readonly [keyword: string]: unknown} & {readonly accepts?: T}
export type Accepted<S extends Shape<unknown>> = NonNullable<S['accepts']>

type Fields = Record<string, Shape<unknown>>
type Values<F extends Fields> = {[Name in keyof F]: F[Name] extends Shape<infer T> ? T : never}

export const text: Shape<string> = {type: 'string'}
/** Of a person or a workspace. */
export const name: Shape<string> = {type: 'string', maxLength: 100}
export const flag: Shape<boolean> = {type: 'boolean'}
export const wholeNumber: Shape<number> = {type: 'integer', minimum: 0}
export const dateTime: Shape<string> = {type: 'string', format: 'date-time'}
export const phoneNumber: Shape<string> = {type: 'string', pattern: '^\\+[1-9]\\d{6,14}$'}
export const anything: Shape<unknown> = {}

export const oneOf = <T extends string>(...values: T[]): Shape<T> => ({
  type: 'string',
  enum: values,
})
export const listOf = <T>(items: Shape<T>): Shape<T[]> => ({type: 'array', items})

/** Has these fields, among others that nobody reads. */
export const partOf = <Required extends Fields, Optional extends Fields = Record<never, never>>(
  required: Required,
  optional?: Optional,
): Shape<Values<Required> & Partial<Values<Optional>>> => ({
  type: 'object',
  required: Object.keys(required),
  properties: {...required, ...optional},
})

/** Has these fields alone: what the app sends beside them would be lost without a word. */
export const object: typeof partOf = (required, optional) => ({
  ...partOf(required, optional),
  additionalProperties: false,
})

/** The named parts of a path. */
export const ids = <Name extends string>(...names: Name[]) =>
  object(Object.fromEntries(names.map(name => [name, text])) as Record<Name, Shape<string>>)

interface ShapeProvider extends FastifyTypeProvider {
  validator: this['schema'] extends Shape<infer T> ? T : unknown
}

/** Fastify, with requests typed by the shapes of their routes. */
export type App = FastifyInstance<
  Server,
  IncomingMessage,
  ServerResponse,
  FastifyBaseLogger,
  ShapeProvider
>
