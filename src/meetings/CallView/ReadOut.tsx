import {type ReactNode, useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'

/**
 * Reads out a text that comes together with its place. Screen readers announce only what is put into a region that they
 * know, so the text stands beside it at first.
 */
export function ReadOut({children}: {children: ReactNode}) {
  const [isRegionKnown, setRegionKnown] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setRegionKnown(true), 200)
    return () => clearTimeout(timer)
  }, [])
  return (
    <>
      {!isRegionKnown && children}
      <View aria-live="polite" style={styles.region}>
        {isRegionKnown && children}
      </View>
    </>
  )
}

const styles = StyleSheet.create({region: {flexShrink: 1}})
