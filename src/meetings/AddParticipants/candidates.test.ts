/*
 * Plays adding guests to an appointment and taking them out again, through addGuests and
 * changeAppointment, then asks findCandidates who is left to choose. The helper offer takes the
 * same steps as the hook behind the screen: guests become contacts, findParticipants picks those
 * who take part, and the ids of the candidates come back in their order.
 */
import {
  type Appointment,
  addGuests,
  changeAppointment,
  findParticipants,
} from '@/backend/meetings/appointment'
import type {Contact} from '@/state/records/contact'
import {findCandidates, toContact} from './candidates'

const person = (id: string, phoneNumber: string) =>
  toContact({id, firstName: id, lastName: '', phoneNumber})
const empty: Appointment = {title: '', startTime: '', participants: [], guests: []}

const offer = (appointment: Appointment, patients: Contact[]) => {
  const guests = appointment.guests.map(toContact)
  const participants = findParticipants({...appointment, guests}, patients)
  return findCandidates({contacts: patients, guests, participants}).map(({id}) => id)
}

test('a guest who was taken out again stays on offer, under the newest name, until a patient has the number', () => {
  const patients = [person('Eva', '+46701740601'), person('without a number', '')]
  const withGuest = addGuests(empty, [person('Aino', '+46701740602')])
  expect(offer(withGuest, patients)).toEqual(['Eva'])
  const takenOut = changeAppointment(withGuest, {participants: []})
  expect(offer(takenOut, patients)).toEqual(['Aino', 'Eva'])
  // Aina is added with Aino's number, so she replaces Aino on offer instead of standing beside
  // her. Once the patient Nina has that number too, the guest gives way to her.
  const again = changeAppointment(addGuests(takenOut, [person('Aina', '+46701740602')]), {
    participants: [],
  })
  expect(offer(again, patients)).toEqual(['Aina', 'Eva'])
  expect(offer(again, [...patients, person('Nina', '+46701740602')])).toEqual(['Eva', 'Nina'])
})
