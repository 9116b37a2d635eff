import {getCrashlytics, log, setAttribute, setUserId} from '@react-native-firebase/crashlytics'

export const crashReports = {
  addLine: async (line: string) => log(getCrashlytics(), line),
  setUserId: async (id: string) => {
    await setUserId(getCrashlytics(), id)
  },
  setAttribute: async (name: string, value: string) => {
    await setAttribute(getCrashlytics(), name, value)
  },
}
