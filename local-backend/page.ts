/*
 * Builds the HTML pages that the backend shows itself and answers requests with them. Content is
 * put together with the html template, which escapes plain values and leaves alone what is already
 * an Html object, so pieces can be nested without being escaped twice. Finally sendPage sets the
 * finished content into a common frame with the styles and sends it with headers that limit what
 * the page may load and who may frame it.
 */
import type {FastifyReply} from 'fastify'
import {originOf} from './origin'

/**
 * Merges with Fastify's own declaration, so that the config of a route can carry the flag and the
 * compiler knows its type.
 */
declare module 'fastify' {
  interface FastifyContextConfig {
    /** A page of the backend's own, which a browser may open. */
    isPage?: boolean
  }
}

/** Text that is HTML already. */
class Html {
  /**
   * Nothing is escaped here. Whatever is passed in reaches the page as it stands, so text from
   * people has to go through the html template instead.
   */
  constructor(readonly text: string) {}
}

/**
 * Both kinds of quotes are covered, so that a value can also stand inside a quoted attribute.
 */
const escapes: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
}

/**
 * The order counts: finished HTML passes unchanged, a list is joined without the commas that
 * String would add, and the rest is escaped. Null and undefined become nothing, but false and 0
 * are printed, so a condition in a template should yield undefined or an empty string.
 */
const toHtml = (value: unknown): string => {
  if (value instanceof Html) return value.text
  if (Array.isArray(value)) return value.map(toHtml).join('')
  // One pass over the text, so the ampersand of an inserted entity is not escaped again: "a < b"
  // becomes "a &lt; b".
  return String(value ?? '').replace(/[&<>"']/g, sign => escapes[sign] ?? sign)
}

/** Builds HTML; whatever is put into it is escaped. */
export const html = (strings: TemplateStringsArray, ...values: unknown[]) =>
  new Html(String.raw({raw: strings}, ...values.map(toHtml)))

/**
 * Goes into the page unescaped. Some lengths depend on each other: the negative margins of the
 * cover undo the padding of main (24px and 16px), and a logo of 104px is pulled up by 52px, so
 * that half of it lies on the cover.
 */
const style = `
  * { box-sizing: border-box }
  body { margin: 0; background: #f4f4f4; color: #222; font: 17px/24px opensans-regular, system-ui, sans-serif }
  main { max-width: 640px; min-height: 100vh; margin: 0 auto; padding: 24px 16px; background: #fff }
  h1 { margin: 0 0 8px; font: 28px/36px quincy-medium, serif }
  h2 { margin: 32px 0 8px; font: 21px/28px opensans-semibold, system-ui, sans-serif }
  p { margin: 0 0 16px; white-space: pre-line; overflow-wrap: anywhere }
  a { color: #1360cc }
  small { color: #525252; font-size: 15px }
  article { padding: 16px 0; border-top: 1px solid #e8e8e8 }
  article p { margin: 4px 0 0 }
  ul { display: flex; flex-wrap: wrap; gap: 8px; margin: 0; padding: 0; list-style: none }
  li { padding: 4px 12px; border-radius: 16px; background: #eef6fa }
  .cover { display: block; width: calc(100% + 32px); height: 200px; margin: -24px -16px 0; object-fit: cover }
  .logo { display: block; width: 104px; height: 104px; margin: -52px 0 16px; border: 4px solid #fff; border-radius: 50%; position: relative }
  .invitation { text-align: center }
  .invitation .logo { margin: -52px auto 16px }
  .invitation p { max-width: 440px; margin: 0 auto 16px }
  .invitation .button { display: block; max-width: 440px; margin: 32px auto 16px; padding: 16px 24px; border-radius: 12px }
  .appointment { max-width: 440px; margin: 24px auto; padding: 16px; border: 1px solid #ccc; border-radius: 16px }
  .appointment h2, .appointment p { margin: 0 }
  .clinic { margin: 0 4px 96px }
  .clinic .cover { width: auto; height: 160px; margin: -24px -20px 0; background: #d8eefa }
  .clinic .cover img { width: 100%; height: 100%; object-fit: cover }
  .clinic .logo { width: 112px; height: 112px; margin: -56px auto 8px; object-fit: cover; background: #fff }
  .clinic header { text-align: center }
  .clinic header p { margin: 4px 0 0; color: #525252 }
  .clinic header > div:first-child { padding-top: 16px }
  .clinic dl { margin: 0 }
  .clinic dt { font-family: opensans-semibold, system-ui, sans-serif }
  .clinic dd { margin: 0 0 12px; color: #525252 }
  @media (min-width: 760px) {
    main:has(.clinic) { max-width: 960px }
    .clinic { margin: 0 24px }
    .clinic .cover { height: 256px; margin: -24px -40px 0 }
    .clinic header > div:first-child { padding-top: 0 }
    .clinic header { display: flex; gap: 24px; align-items: flex-start; text-align: left }
    .clinic .logo { flex: none; width: 136px; height: 136px; margin: -56px 0 0 }
    .clinic h1 { margin: 16px 0 0; font-size: 32px; line-height: 40px }
    .clinic header p { max-width: 520px }
  }
  .button { display: inline-block; margin: 24px 0; padding: 12px 24px; border-radius: 24px; background: #1360cc; color: #fff; font-weight: 600; text-decoration: none }
`

/** Answers with a page of the backend's own, which the app may show in a frame. */
export const sendPage = (reply: FastifyReply, title: string, content: Html, language = 'en') => {
  // By its address: in the app's frame, which has no origin, Safari takes 'self' for nobody.
  const origin = originOf(reply.request)
  // Everything is forbidden first, so no script runs, and then images, fonts and styles from this
  // server are allowed. The style element in the head needs 'unsafe-inline'. A page that is to
  // load something from elsewhere needs its source added here, or the browser blocks it.
  return reply
    .headers({
      'cache-control': 'no-store',
      'content-security-policy': `default-src 'none'; img-src ${origin}; font-src ${origin}; style-src ${origin} 'unsafe-inline'; frame-ancestors ${origin} http://localhost:*`,
    })
    .type('text/html; charset=utf-8')
    .send(
      html`<!doctype html>
<html lang="${language}">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <title>${title}</title>
    <link rel="stylesheet" href="/fonts/fonts.css">
    <style>${new Html(style)}</style>
  </head>
  <body><main>${content}</main></body>
</html>
`.text,
    )
}
