export {PreviewScreenDetail} from './PreviewScreenDetail'
