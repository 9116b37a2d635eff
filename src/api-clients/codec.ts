/** Turns parsed JSON into the app's value and back. */
export interface Codec<T> {
  read(json: unknown): T
  write(value: T): unknown
}
export type ValueOf<C> = C extends Codec<infer T> ? T : never

interface Optional {
  isOptional: true
}
export type Fields = Record<string, Codec<unknown>>
type Plain<T> = {[Name in keyof T]: T[Name]}
export type RecordOf<F extends Fields> = Plain<
  {[Name in keyof F as F[Name] extends Optional ? never : Name]: ValueOf<F[Name]>} & {
    [Name in keyof F as F[Name] extends Optional ? Name : never]?: ValueOf<F[Name]>
  }
>

/** Servers send null for what they don't have, within lists, too. The app sees it as absent. */
export const withoutNulls = (json: unknown): unknown => {
  if (json === null) return undefined
  if (typeof json !== 'object') return json
  if (Array.isArray(json)) return json.filter(item => item !== null).map(withoutNulls)
  const record: Record<string, unknown> = {}
  for (const [name, value] of Object.entries(json)) {
    if (value !== null) record[name] = withoutNulls(value)
  }
  return record
}

/** A value that JSON holds as it is. Nothing checks it: a newer server may send texts that an enumeration doesn't list. */
export const plain = <T>(): Codec<T> => ({read: json => json as T, write: value => value})

export const text = plain<string>()
export const number = plain<number>()
export const flag = plain<boolean>()

const withDefault = <T>(missing: T): Codec<T> => ({
  ...plain<T>(),
  read: json => (json ?? missing) as T,
})

export const textOrEmpty = withDefault('')
export const numberOrZero = withDefault(0)

// A missing date becomes an invalid one, which callers can sort and format without a crash.
const readDate = (json: unknown) => new Date((json ?? Number.NaN) as string)

export const dateTime: Codec<Date> = {read: readDate, write: value => value.toISOString()}
export const date: Codec<Date> = {
  read: readDate,
  write: value => value.toISOString().slice(0, 'YYYY-MM-DD'.length),
}

/** A list that the server doesn't have is empty. */
export const listOf = <T>(item: Codec<T>): Codec<T[]> => ({
  read: json => ((json ?? []) as unknown[]).map(item.read),
  write: list => list.map(item.write),
})

/** The server may leave it out. */
export const optional = <C extends Codec<unknown>>(codec: C): C & Optional => ({
  ...codec,
  read: json => (json == null ? undefined : codec.read(json)),
  write: value => (value == null ? value : codec.write(value)),
  isOptional: true,
})

/** Of a record, this one member is all that matters. */
export const memberOf = <T>(name: string, codec: Codec<T>): Codec<T> => ({
  read: json => codec.read((json as Record<string, unknown> | undefined)?.[name]),
  write: value => ({[name]: codec.write(value)}),
})

/** Fields that the app never looks at and only passes on. */
export const untouched = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map(name => [name, optional(plain<unknown>())])) as Record<
    Name,
    Codec<unknown> & Optional
  >

const convert = (fields: Fields, direction: 'read' | 'write', from: unknown) => {
  if (from == null) return from
  const record: Record<string, unknown> = {}
  for (const [name, codec] of Object.entries(fields)) {
    const value = codec[direction]((from as typeof record)[name])
    if (value !== undefined) record[name] = value
  }
  return record
}

/** A record as it came, whatever else it holds. The given fields need a second look. */
export const recordWith = <T extends object>(
  fields: {
    [Name in keyof T]?: Codec<T[Name]>
  },
): Codec<T> => ({
  read: json => (json == null ? json : {...json, ...convert(fields as Fields, 'read', json)}) as T,
  write: record => record,
})

/** A record with exactly these fields; whatever else it holds is dropped. */
export const model = <F extends Fields>(fields: F): Codec<RecordOf<F>> => ({
  read: json => convert(fields, 'read', json) as RecordOf<F>,
  write: record => convert(fields, 'write', record),
})
