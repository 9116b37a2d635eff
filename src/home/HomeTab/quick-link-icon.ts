/*
 * Finds the icon for a quick link by the name that comes with it, with a plain link as the
 * fallback.
 */
import CalendarClock from 'lucide-react-native/icons/calendar-clock'
import CalendarDays from 'lucide-react-native/icons/calendar-days'
import ClipboardList from 'lucide-react-native/icons/clipboard-list'
import Globe from 'lucide-react-native/icons/globe'
import Info from 'lucide-react-native/icons/info'
import LinkIcon from 'lucide-react-native/icons/link'
import Megaphone from 'lucide-react-native/icons/megaphone'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import Newspaper from 'lucide-react-native/icons/newspaper'
import Pencil from 'lucide-react-native/icons/pencil'
import Users from 'lucide-react-native/icons/users'
import Video from 'lucide-react-native/icons/video'

/**
 * Keys must be in capitals, because the name is put in capitals before it is looked up.
 */
const icons: Record<string, typeof LinkIcon> = {
  MEETING: CalendarClock,
  ARTICLE: Newspaper,
  MESSAGE: MessageCircle,
  CONTACTS: Users,
  BROADCAST: Megaphone,
  EDIT: Pencil,
  VIDEO: Video,
  INFO: Info,
  FORM: ClipboardList,
  CLINIC_WEBSITE: Globe,
  APPOINTMENT: CalendarDays,
}

/**
 * Case does not matter: "video" and "VIDEO" both give Video. An unlisted or absent name gives
 * LinkIcon.
 */
export const quickLinkIcon = (name = '') => icons[name.toUpperCase()] ?? LinkIcon
