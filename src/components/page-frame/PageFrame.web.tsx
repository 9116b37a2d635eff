import type {PageFrameProps} from './page-frame-props'

const fill = {width: '100%', height: '100%', border: 0, display: 'block'}

/** Kept apart from the app: nothing in it can read the login, or lead away from the preview. */
export const PageFrame = ({url, title, onLoadEnd}: PageFrameProps) => (
  <iframe src={url} title={title} sandbox="allow-scripts" onLoad={onLoadEnd} style={fill} />
)
