/*
 * Holds the image that is shown in the viewer, or null when there is none.
 */
import {createSelector} from 'reselect'

import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

export interface ImageSource {
  uri: string
  headers?: Record<string, string>
}

interface AttachmentViewer {
  sourceFile: ImageSource | null
}

const initial: AttachmentViewer = {sourceFile: null}

export const attachmentViewerReducer = createReducer(initial, {
  SHOW_ATTACHMENT_VIEWER: (_, {sourceFile}: AttachmentViewer) => ({sourceFile}),
  HIDE_ATTACHMENT_VIEWER: () => initial,
})

export const showAttachmentViewer = (sourceFile: ImageSource) => ({
  type: 'SHOW_ATTACHMENT_VIEWER',
  payload: {sourceFile},
})
export const hideAttachmentViewer = () => ({type: 'HIDE_ATTACHMENT_VIEWER'})

/**
 * Memoized because it wraps the state in a new object: without that, each call would return a
 * different reference and make subscribers render again.
 */
export const selectAttachmentViewer = createSelector(
  (state: RootState) => state.attachmentViewer,
  attachmentViewer => ({attachmentViewer}),
)
