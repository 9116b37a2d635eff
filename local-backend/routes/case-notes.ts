/*
 * Lets a workspace's professionals write, read and delete notes on one patient. Reading and
 * deleting go through notesOn, which checks the caller and the patient before it filters;
 * noteInPath then picks one note from that list. Writing makes both checks itself, since it needs
 * the author's id. New notes go to the end of world.caseNotes, and the order of the answers rests
 * on that.
 */
import {randomUUID} from 'node:crypto'
import {type Asking, representativeOf} from '../access'
import type {Backend} from '../backend'
import {found} from '../errors'
import type {CaseNote} from '../records'
import {type App, ids, object, text} from '../shape'
import {findPatient, findPerson} from '../world'

const path = '/organizations/:organizationId/individuals/:individualId/case-notes'
const params = ids('organizationId', 'individualId')
const noteParams = ids('organizationId', 'individualId', 'id')

export const caseNotes = (app: App, backend: Backend) => {
  const {world, clock} = backend

  const toCaseNote = ({id, content, createdAt, authorId}: CaseNote) => {
    // Looked up at each reading, so the name is the current one. If the author is not found, the
    // note still comes, without a name.
    const author = findPerson(world, authorId)
    return {
      caseNoteId: id,
      content,
      createdAt,
      createdBy: {firstName: author?.firstName, lastName: author?.lastName},
    }
  }

  /** The notes on the patient in the path, newest first. */
  const notesOn = (request: Asking & {params: {organizationId: string; individualId: string}}) => {
    const {organizationId, individualId} = request.params
    representativeOf(backend, request, organizationId)
    findPatient(world, organizationId, individualId)
    // The filter makes a new array, so reversing it leaves the order of the stored notes alone.
    return world.caseNotes
      .filter(note => note.organizationId === organizationId && note.individualId === individualId)
      .reverse()
  }

  // Searches only this patient's notes: the id of a note on somebody else is not found, even
  // though the note exists.
  const noteInPath = (request: Parameters<typeof notesOn>[0] & {params: {id: string}}) =>
    found(notesOn(request).find(({id}) => id === request.params.id))

  app.get(path, {schema: {params}}, async request => {
    const items = notesOn(request).map(toCaseNote)
    return {items, totalElements: items.length, totalPages: 1}
  })

  app.post(path, {schema: {params, body: object({content: text})}}, async request => {
    const {organizationId, individualId} = request.params
    const author = representativeOf(backend, request, organizationId)
    findPatient(world, organizationId, individualId)
    world.caseNotes.push({
      id: randomUUID(),
      organizationId,
      individualId,
      authorId: author.id,
      content: request.body.content,
      createdAt: clock.now(),
    })
    return {}
  })

  app.get(`${path}/:id`, {schema: {params: noteParams}}, async request =>
    toCaseNote(noteInPath(request)),
  )

  app.delete(`${path}/:id`, {schema: {params: noteParams}}, async request => {
    const note = noteInPath(request)
    // Compares the records themselves, which works because notesOn hands out the stored objects
    // and no copies. The array is replaced, so read it from the world each time and do not hold on
    // to it.
    world.caseNotes = world.caseNotes.filter(other => other !== note)
    return {}
  })
}
