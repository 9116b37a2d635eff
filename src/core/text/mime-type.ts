const properNames: Record<string, string> = {
  'image/jpg': 'image/jpeg',
  'video/mov': 'video/quicktime',
}

/** Some phones name a type after the file's ending: "image/JPG". */
export const toMimeType = (type = '') => {
  const name = type.toLowerCase()
  return properNames[name] ?? name
}
