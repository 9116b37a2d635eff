import {ActivityIndicator} from 'react-native'

interface Props {
  size: 'small' | 'large'
  color: string
}

export const Spinner = (props: Props) => <ActivityIndicator {...props} />
