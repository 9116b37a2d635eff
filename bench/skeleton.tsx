// The app's libraries and nothing else: what the first load can't go below.
import {NavigationContainer} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {registerRootComponent} from 'expo'
import {Text} from 'react-native'
import {Provider, useSelector} from 'react-redux'
import {combineReducers, legacy_createStore} from 'redux'

/**
 * The reducer returns its state whatever the action, so the label keeps its default.
 */
const store = legacy_createStore(combineReducers({label: (state = 'Log In') => state}))
const {Navigator, Screen} = createStackNavigator()

/**
 * The benchmark waits for an element with exactly this text, so it has to match the app's button.
 * Reading it from the store makes react-redux do some work.
 */
const Start = () => <Text>{useSelector((state: {label: string}) => state.label)}</Text>

registerRootComponent(() => (
  <Provider store={store}>
    <NavigationContainer>
      <Navigator>
        <Screen name="Start" component={Start} />
      </Navigator>
    </NavigationContainer>
  </Provider>
))
