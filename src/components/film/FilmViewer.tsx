/*
 * Shows a film in an overlay for as long as there is an address. The player is mounted first and
 * told to play only after it has reported that it is ready. Once the address goes, it is told to
 * stop while the overlay closes. Both the corner button and the player's own closing end in
 * onClose, and the parent must then clear the address.
 */
import {useRef, useState} from 'react'
import {StatusBar, StyleSheet, View} from 'react-native'

import {CornerClose} from '@/components/controls/CornerClose'
import {Overlay} from '@/components/overlays/Overlay'
import {noOps} from '@/core/async/do-nothing'
import {Player} from './Player'

interface Props {
  /** Open while there is one. */
  address?: string
  title: string
  onClose: () => void
  onUnplayable: () => void
}

/** A film over the whole window. */
export function FilmViewer({address, title, onClose, onUnplayable}: Props) {
  // It stays while the viewer slides out.
  const last = useRef(address)
  // An empty address is not taken over, so the player keeps its key and its picture. Another
  // address changes the key and mounts a new player.
  if (address) last.current = address
  const [isReady, setReady] = useState(false)

  return (
    <Overlay visible={Boolean(address)} ground="#000" label={title} onRequestClose={onClose}>
      <View style={styles.layer} dataSet={{ground: 'dark'}}>
        <StatusBar barStyle="light-content" />
        {last.current && (
          <Player
            key={last.current}
            url={last.current}
            plays={isReady && Boolean(address)}
            onReady={() => setReady(true)}
            onPlayingChange={noOps}
            onClosed={onClose}
            onUnplayable={onUnplayable}
          />
        )}
        <CornerClose onPress={onClose} />
      </View>
    </Overlay>
  )
}

const styles = StyleSheet.create({layer: {flex: 1}})
