import 'react-native'

// What the browser build of React Native knows beyond the phones' types; phones pass over it.
declare module 'react-native' {
  interface PressableStateCallbackType {
    readonly hovered?: boolean
    readonly focused?: boolean
  }
  interface ViewProps {
    dataSet?: Record<string, string>
  }
  interface TextProps {
    dataSet?: Record<string, string>
  }
  interface ViewStyle {
    backgroundImage?: string
    transitionProperty?: string
    transitionDuration?: string
    animationKeyframes?: Record<string, ViewStyle>
    animationDuration?: string
    animationIterationCount?: 'infinite'
    animationTimingFunction?: string
  }
}
