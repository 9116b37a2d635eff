/*
 * Runs the check inside a web view that is only there while a check is under way. The caller's
 * function stores the two ends of a promise and opens the layer; the page then posts a message,
 * which settles that promise, as do a loading error and closing the layer. Whichever comes first
 * counts, because a promise settles only once.
 */
import {useImperativeHandle, useRef, useState} from 'react'
import {StyleSheet} from 'react-native'
import WebView from 'react-native-webview'
import {Layer} from '@/components/overlays/Layer'
import {within} from '@/core/async/within'
import {linkHosts} from '@/core/settings/product-settings'
import {Transparent} from '@/core/theme/colors'
import {type RecaptchaProps, TIME_FOR_CHECK} from './recaptcha-props'

/**
 * The functions must be defined before the second script, which calls start when it has loaded and
 * fail when it can't be. A failure is told as an empty object, a success as one with the proof.
 */
const page = (siteKey: string) => `<!doctype html>
<meta name="viewport" content="width=device-width">
<div id="check"></div>
<script>
  const tell = message => ReactNativeWebView.postMessage(JSON.stringify(message))
  const fail = () => tell({})
  // Found by its name on the window, where a constant wouldn't be.
  function start() {
    grecaptcha.execute(grecaptcha.render('check', {
      sitekey: ${JSON.stringify(siteKey)},
      size: 'invisible',
      callback: proof => tell({proof}),
      'error-callback': fail,
      'expired-callback': fail,
    }))
  }
</script>
<script src="https://www.google.com/recaptcha/api.js?render=explicit&onload=start" onerror="fail()"></script>`

interface Waiting {
  resolve: (proof: string) => void
  reject: (error: Error) => void
}

/** Google's check in a page of its own over the screen, because it needs a browser. */
export function RecaptchaWidget({siteKey, host = linkHosts[0], showRef}: RecaptchaProps) {
  const [isOpen, setOpen] = useState(false)
  // A ref, because the handlers need the current promise and a change of it needn't draw anything.
  const waiting = useRef<Waiting>(undefined)

  useImperativeHandle(
    showRef,
    () => () => {
      const proof = new Promise<string>((resolve, reject) => {
        // This runs at once, so the ends are in place before the page can answer.
        waiting.current = {resolve, reject}
      })
      setOpen(true)
      // The layer closes after a proof, a failure or the end of the time.
      return within(TIME_FOR_CHECK, proof).finally(() => setOpen(false))
    },
    [],
  )

  const fail = (reason: string) => waiting.current?.reject(new Error(`The bot check ${reason}`))
  const onMessage = (message: string) => {
    const {proof} = JSON.parse(message) as {proof?: string}
    if (proof) waiting.current?.resolve(proof)
    else fail('failed')
  }

  // Leaving the web view out ends its page, so the next check starts with a new one.
  if (!isOpen) return null
  return (
    <Layer isOpen onRequestClose={() => fail('was closed')}>
      <WebView
        style={styles.page}
        originWhitelist={['https://*', 'about:*']}
        source={{html: page(siteKey), baseUrl: `https://${host}`}}
        onError={() => fail('could not be loaded')}
        onMessage={({nativeEvent}) => onMessage(nativeEvent.data)}
      />
    </Layer>
  )
}

const styles = StyleSheet.create({page: {flex: 1, backgroundColor: Transparent}})
