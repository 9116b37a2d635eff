import {Header, ThemedBackIcon} from '@/components/Header'

interface Props {
  title?: string
  leftTitle?: string
  onBack?: () => void
  showBottomBorder?: boolean
}

export const FormHeader = ({title, leftTitle, onBack, showBottomBorder}: Props) => (
  <Header
    title={title}
    leftTitle={leftTitle}
    leftIcon={onBack && !leftTitle ? ThemedBackIcon : undefined}
    leftOnPress={onBack}
    showBottomBorder={showBottomBorder}
  />
)
