import * as Device from 'expo-device'

export const browserFacts = {platformType: '', osName: ''}

export const device = {
  brand: Device.brand,
  modelName: Device.modelName,
  modelId: Device.modelId as string | null,
  osVersion: Device.osVersion,
  isDevice: Device.isDevice,
}

export const isRooted = () => Device.isRootedExperimentalAsync()
