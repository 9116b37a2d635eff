import {emptyWorld} from '../world'
import {addAppointments} from './appointments'
import {addCare} from './care'
import {addClinics} from './clinics'
import {addConversations} from './conversations'
import {addForms} from './forms'
import {addPeople} from './people'
import {addPosts} from './posts'
import {addScheduling} from './scheduling'
import {addTemplates} from './templates'

/** The world that the backend starts with. Its times count from now, so that it is always living. */
export const createSeed = (now: Date) => {
  const world = emptyWorld()
  addClinics(world)
  addPeople(world, now)
  addConversations(world, now)
  addAppointments(world, now)
  addCare(world, now)
  addForms(world)
  addTemplates(world, now)
  addScheduling(world, now)
  addPosts(world, now)
  return world
}
