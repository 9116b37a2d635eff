/** Accents piled upon one letter by the thousand take a browser seconds to draw. No language has more than a few. */
export const toDrawable = (text: string) => text.replace(/(\p{M}{10})\p{M}+/gu, '$1')
