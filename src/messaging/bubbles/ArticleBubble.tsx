export {TextBubble as ArticleBubble} from './TextBubble'
