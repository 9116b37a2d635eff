export interface LoadingState<Data> {
  data: Data
  error: boolean
  errorDetails: unknown
  loading: boolean
}

export const notLoaded = <Data>(data: Data): LoadingState<Data> => ({
  data,
  error: false,
  errorDetails: {},
  loading: false,
})

// What was loaded before stays on screen while a reload runs and after it fails.
export const startLoading = <Data>(state: LoadingState<Data>): LoadingState<Data> => ({
  ...notLoaded(state.data),
  loading: true,
})
export const finishLoading = <Data>(_: LoadingState<Data>, data: Data) => notLoaded(data)
export const failLoading = <Data>(
  {data}: LoadingState<Data>,
  errorDetails: unknown,
): LoadingState<Data> => ({data, error: true, errorDetails, loading: false})
