// Beneath what lies above the page.

export const CardShadow = '0 1px 2px rgba(35, 41, 72, 0.1), 0 3px 10px rgba(35, 41, 72, 0.1)'
export const DialogShadow = '0 2px 6px rgba(35, 41, 72, 0.1), 0 16px 40px rgba(35, 41, 72, 0.2)'
/** For a sheet that has risen from the lower edge. */
export const SheetShadow = '0 -8px 32px rgba(35, 41, 72, 0.18)'
