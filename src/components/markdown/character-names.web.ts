const field = document.createElement('textarea')

/** "&amp;" to "&", as the browser knows it. What only begins like a name, "&notes;", stays as it is. */
export const decodeHTML = (name: string) => {
  field.innerHTML = name
  const isWhole = name === '&semi;' || !field.value.endsWith(';')
  return isWhole ? field.value : name
}

export const decodeHTMLStrict = decodeHTML
