/*
 * Moves due texts from the shared schedule into the patients' chats. Each run takes one moment as
 * now, handles scheduled messages first and care plan steps second, and removes both from their
 * lists before posting, so a later run doesn't post them again.
 */
import type {Backend} from './backend'
import {DAY} from './clock'
import {addMessage} from './conversations'
import type {CarePlan, ScheduledMessage} from './records'

/** The form in which the app sends and reads times here. */
export const toMinute = (time: Date) => time.toISOString().slice(0, 16)

/** Posts what has fallen due: scheduled messages, and the texts of care plans. */
export const postDueMessages = (backend: Backend) => {
  const {world, clock} = backend
  const now = clock.now()

  const post = (
    {organizationId, individualId, representativeId}: ScheduledMessage | CarePlan,
    text: string,
    needsReceipt = false,
  ) => {
    // The patient may have left the clinic.
    const group = world.chatGroups.find(
      other => other.organizationId === organizationId && other.individualId === individualId,
    )
    const meta = needsReceipt ? {readReceipt: 'requested'} : undefined
    // Without a group the text is dropped for good, as it has already left its list.
    if (group) addMessage(backend, group, {authorId: representativeId, text, type: 'TEXT', meta})
  }

  // Comparing strings works because the form has a fixed width with the largest unit first:
  // 2040-05-01T09:59 sorts before 2040-05-01T10:00.
  const dueMessages = world.scheduledMessages.filter(
    ({scheduledTimestamp}) => scheduledTimestamp <= toMinute(now),
  )
  world.scheduledMessages = world.scheduledMessages.filter(other => !dueMessages.includes(other))
  for (const scheduled of dueMessages) {
    post(scheduled, scheduled.message, scheduled.readConfirmationRequired)
  }

  for (const plan of world.carePlans) {
    // Days count from the start of the plan in steps of DAY, so a step with day 0 is due at
    // startTime itself.
    const isDue = ({day}: {day: number}) => plan.startTime.getTime() + day * DAY <= now.getTime()
    const dueSteps = plan.steps.filter(isDue)
    plan.steps = plan.steps.filter(step => !isDue(step))
    for (const {text} of dueSteps) post(plan, text)
  }
  // Runs after the steps, so those due by now are posted even when their plan ends in the same
  // run.
  world.carePlans = world.carePlans.filter(({endTime}) => endTime > now)
}
