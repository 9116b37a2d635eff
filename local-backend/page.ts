import type {FastifyReply} from 'fastify'
import type {Organization} from './records'

/** Text that is HTML already. */
class Html {
  constructor(readonly text: string) {}
}

const escapes: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
}

const toHtml = (value: unknown): string => {
  if (value instanceof Html) return value.text
  if (Array.isArray(value)) return value.map(toHtml).join('')
  return String(value ?? '').replace(/[&<>"']/g, sign => escapes[sign] ?? sign)
}

/** Builds HTML; whatever is put into it is escaped. */
export const html = (strings: TemplateStringsArray, ...values: unknown[]) =>
  new Html(String.raw({raw: strings}, ...values.map(toHtml)))

const style = `
  * { box-sizing: border-box }
  body { margin: 0; background: #f4f4f4; color: #222; font: 17px/24px system-ui, sans-serif }
  main { max-width: 640px; min-height: 100vh; margin: 0 auto; padding: 24px 16px; background: #fff }
  h1 { margin: 0 0 8px; font-size: 28px; line-height: 36px }
  h2 { margin: 32px 0 8px; font-size: 21px; line-height: 28px }
  p { margin: 0 0 16px; white-space: pre-line; overflow-wrap: anywhere }
  a { color: #1360cc }
  small { color: #525252; font-size: 15px }
  article { padding: 16px 0; border-top: 1px solid #e8e8e8 }
  article p { margin: 4px 0 0 }
  ul { display: flex; flex-wrap: wrap; gap: 8px; margin: 0; padding: 0; list-style: none }
  li { padding: 4px 12px; border-radius: 16px; background: #eef6fa }
  .cover { display: block; width: calc(100% + 32px); height: 200px; margin: -24px -16px 0; object-fit: cover }
  .cover + h1 { margin-top: 16px }
  .logo { display: block; width: 104px; height: 104px; margin: -52px 0 16px; border: 4px solid #fff; border-radius: 50%; position: relative }
  .invitation { text-align: center }
  .invitation .logo { margin: -52px auto 16px }
  .invitation p { max-width: 440px; margin: 0 auto 16px }
  .invitation .button { display: block; max-width: 440px; margin: 32px auto 16px; padding: 16px 24px; border-radius: 12px }
  .appointment { max-width: 440px; margin: 24px auto; padding: 16px; border: 1px solid #ccc; border-radius: 16px }
  .appointment h2, .appointment p { margin: 0 }
  .button { display: inline-block; margin: 24px 0; padding: 12px 24px; border-radius: 24px; background: #1360cc; color: #fff; font-weight: 600; text-decoration: none }
`

/** Answers with a page of the backend's own, which the app may show in a frame. */
export const sendPage = (reply: FastifyReply, title: string, content: Html) =>
  reply
    .headers({
      'cache-control': 'no-store',
      'content-security-policy':
        "default-src 'none'; img-src 'self'; style-src 'unsafe-inline'; frame-ancestors 'self' http://localhost:*",
    })
    .type('text/html; charset=utf-8')
    .send(
      html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <title>${title}</title>
    <style>${new Html(style)}</style>
  </head>
  <body><main>${content}</main></body>
</html>
`.text,
    )

/** A page of a clinic, under its pictures and name, with a way into the app. */
export const sendClinicPage = (
  reply: FastifyReply,
  {name, bannerImageUrl, logo, themes}: Organization,
  content: Html,
) =>
  sendPage(
    reply,
    name,
    html`
      ${bannerImageUrl ? html`<img class="cover" src="${bannerImageUrl}" alt="">` : ''}
      ${logo ? html`<img class="logo" src="${logo}" alt="">` : ''}
      <h1>${name}</h1>
      ${content}
      <a class="button" href="/" target="_top" style="background: ${themes[0]?.primaryColor}">Open Zuvo</a>
    `,
  )
