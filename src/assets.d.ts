// Pictures: the browser build and the phones' bundles give different things, all of which an image source takes.
declare module '*.svg' {
  const source: import('react-native').ImageSourcePropType
  export default source
}
declare module '*.png' {
  const source: import('react-native').ImageSourcePropType
  export default source
}
declare module '*.jpg' {
  const source: import('react-native').ImageSourcePropType
  export default source
}
