/*
 * On native platforms the browser opens the PDF's address.
 */
import {openInBrowser} from '@/core/device/open-in-browser'

export const openPdf = openInBrowser
