import type {LucideProps} from 'lucide-react-native'
import type {ComponentType} from 'react'

import {GraphiteGrey} from '@/core/theme/colors'

export type IconShape = ComponentType<LucideProps>

interface Props extends Omit<LucideProps, 'strokeWidth'> {
  /** Imported by itself, as the whole set is large: `import Camera from 'lucide-react-native/icons/camera'`. */
  of: IconShape
}

/** Gives all icons the same stroke. */
export const Icon = ({of: Shape, ...props}: Props) => (
  <Shape size={24} color={GraphiteGrey} {...props} strokeWidth={1.9} />
)
