export {TextBubble as FormBubble} from './TextBubble'
