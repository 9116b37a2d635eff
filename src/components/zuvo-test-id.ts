import {isAndroid} from '@/core/device/platform'

/** Android's test tools find an element by its label only; a label of the element's own comes first. */
export const zuvoTestId = (testID: string) =>
  isAndroid ? {testID, accessibilityLabel: testID} : {testID}
