interface Part {
  headers: Record<string, string>
  fieldName: string
  /** Files have one. */
  name?: string
}

/** How React Native's own forms are sent, which its types leave out. */
declare class NativeForm extends FormData {
  getParts(): Part[]
}

/** What would end the name. */
const forbidden = /["\r\n]/g

/** Writes a file's name as browsers do. React Native makes "Blodprov%20mars.pdf" of it, and that's what people would read. */
class UploadForm extends (FormData as typeof NativeForm) {
  getParts() {
    return super.getParts().map(part => {
      if (part.name === undefined) return part
      const filename = part.name.replace(forbidden, encodeURIComponent)
      const disposition = `form-data; name="${part.fieldName}"; filename="${filename}"`
      return {...part, headers: {...part.headers, 'content-disposition': disposition}}
    })
  }
}

export const createForm = () => new UploadForm()
