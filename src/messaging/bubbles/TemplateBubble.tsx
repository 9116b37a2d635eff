export {TextBubble as TemplateBubble} from './TextBubble'
