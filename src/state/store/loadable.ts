/** What is loaded as a whole, and nothing before that. */
export type Loadable<Loaded, Failure = unknown> =
  {status: 'uninitialized' | 'loading'} | ({status: 'ok'} & Loaded) | ({status: 'error'} & Failure)
