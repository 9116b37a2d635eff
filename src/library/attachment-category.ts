/*
 * Sorts files by their MIME type, for the icon and for the choice of player.
 */
import File from 'lucide-react-native/icons/file'
import FileText from 'lucide-react-native/icons/file-text'
import Film from 'lucide-react-native/icons/film'
import ImageIcon from 'lucide-react-native/icons/image'

/** The sign of a file. */
export const attachmentIcon = (mimeType = '') => {
  if (mimeType === 'application/pdf') return FileText
  if (mimeType.includes('video')) return Film
  return /jpeg|jpg|png/.test(mimeType) ? ImageIcon : File
}

/**
 * Both must hold: a video without mp4 in its address isn't a film here.
 */
export const isFilm = ({mimeType = '', url = ''}: {mimeType?: string; url?: string}) =>
  mimeType.includes('video') && url.includes('mp4')
