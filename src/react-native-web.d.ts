import 'react-native'

// What the browser build of React Native knows beyond the phones' types; phones pass over it.
declare module 'react-native' {
  interface PressableStateCallbackType {
    readonly hovered?: boolean
    readonly focused?: boolean
  }
  interface PressableProps {
    onKeyDown?: (
      event: Pick<KeyboardEvent, 'key' | 'repeat' | 'target' | 'currentTarget' | 'preventDefault'>,
    ) => void
  }
  interface ViewProps {
    onMouseDown?: (event: {target: unknown; preventDefault: () => void}) => void
    dataSet?: Record<string, string>
    'aria-describedby'?: string
    'aria-invalid'?: boolean
    /** Neither pressed, nor focused, nor read out. */
    inert?: boolean
  }
  interface TextProps {
    tabIndex?: 0 | -1
    dataSet?: Record<string, string>
    onKeyDown?: (event: {key: string}) => unknown
  }
  interface TextInputProps {
    onMouseDown?: (event: import('react').MouseEvent<HTMLInputElement>) => void
  }
  interface ViewStyle {
    appearance?: 'none'
    backdropFilter?: string
    backgroundImage?: string
    transitionProperty?: string
    transitionDuration?: string
    transitionTimingFunction?: string
    animationKeyframes?: Record<string, ViewStyle> | Record<string, ViewStyle>[]
    animationDuration?: string
    animationDelay?: string
    animationFillMode?: 'backwards'
    animationIterationCount?: 'infinite'
    animationTimingFunction?: string
    touchAction?: 'none'
    visibility?: 'hidden'
    fieldSizing?: 'content'
  }
}

// The drawing library's types for the browser leave these out.
declare module 'lucide-react-native' {
  interface LucideProps {
    color?: string
    fill?: string
    strokeWidth?: number
    style?: import('react-native').StyleProp<import('react-native').ViewStyle>
  }
}
