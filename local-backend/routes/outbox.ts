/*
 * Shows the messages collected in world.outbox as a web page, with the links in them made
 * clickable.
 */
import type {Backend} from '../backend'
import {html, sendPage} from '../page'
import type {App} from '../shape'

/**
 * The group in the pattern makes split keep the links, at odd indexes: "See LINK now" becomes "See
 * ", LINK, " now".
 */
const withLinks = (text: string) =>
  text
    .split(/(https?:\/\/\S+)/)
    .map((part, index) => (index % 2 ? html`<a href="${part}" target="_blank">${part}</a>` : part))

/** A page with the SMS and e-mails that a real server would have sent. */
export const outbox = (app: App, {world}: Backend) => {
  // The outbox is copied first because reverse changes an array in place.
  app.get('/outbox', {config: {isPage: true}}, async (_, reply) =>
    sendPage(
      reply,
      'Outbox',
      html`
        <h1>Outbox</h1>
        <p>SMS and e-mails that would have been sent, newest first. Reload for more.</p>
        ${[...world.outbox].reverse().map(
          ({sentAt, type, to, text}) => html`
            <article>
              <small>${type === 'SMS' ? 'SMS' : 'E-mail'} to <b>${to}</b>, ${sentAt.toLocaleString('en-GB')}</small>
              <p>${withLinks(text)}</p>
            </article>`,
        )}
      `,
    ),
  )
}
