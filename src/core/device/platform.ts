import {Dimensions, Platform} from 'react-native'

import {browserFacts, device} from './device'

export const isAndroid = Platform.OS === 'android'
export const isIOS = Platform.OS === 'ios'
export const isWeb = Platform.OS === 'web'
export const isNative = !isWeb
export const isDevice = device.isDevice

const {platformType, osName} = browserFacts

export const isMobileWeb = platformType === 'mobile'
export const isMobileWebiOS = isMobileWeb && osName === 'ios'
export const isMobileWebAndroid = isMobileWeb && osName === 'android'
export const isMobileOrTabletWeb = isMobileWeb || platformType === 'tablet'
export const isWebiOS = osName === 'ios'
export const isWebAndroid = osName === 'android'

const notchedIphones = [
  ...['X', 'XS', '11', '11 Pro', '11 Pro Max', '12 mini', '12', '12 Pro', '12 Pro Max', '13'],
  ...['13 Pro', '13 Pro Max', '13 mini', '14 Pro', '14 Pro Max', '15 Pro', '15 Pro Max'],
].map(model => `iPhone ${model}`)

const notchedIphoneIds = [
  ...['10,3', '10,6', '11,2', '11,4', '11,6', '11,8', '12,1', '12,3', '12,5', '13,1', '13,2'],
  ...['13,3', '13,4', '14,2', '14,3', '14,4', '14,6', '14,7', '14,8', '15,2', '15,3', '16,2'],
  '16,3',
].map(id => `iPhone${id}`)

const androidNotches: Record<string, number> = {
  'Pixel 6': 22,
  'Pixel 6 XL': 30,
  'Pixel 6a': 22,
  'Pixel 7': 30,
  'Pixel 7 Pro': 30,
}

export const isIphoneWithNotch = () => {
  const {brand, modelName, modelId} = device
  if (brand !== 'Apple' || !modelName) return false
  return notchedIphones.includes(modelName) || notchedIphoneIds.includes(modelId ?? '')
}

export const isIphoneSE = () => isIOS && Dimensions.get('window').height <= 568

export const isAndroidWithNotchValue = () => androidNotches[device.modelName ?? ''] ?? 0
