import {useEffect, useRef, useState} from 'react'
import {Image, StyleSheet, useWindowDimensions, View} from 'react-native'

import {Button} from '@/components/controls/Button'
import {Overlay} from '@/components/overlays/Overlay'
import {SensitiveText} from '@/components/SensitiveText'
import {BlackOpacity50, DravonelBlack, DravonelWhite} from '@/core/theme/colors'
import {DialogShadow} from '@/core/theme/shadows'
import {DialogTitle} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {CropFrame} from './CropFrame'
import type {CropDialogProps} from './crop-dialog-props'
import {type Frame, largestFrame, type Size} from './crop-frame'
import {cutPicture} from './cut-picture'
import {toAddress} from './pick-media'
import {aspectRatios} from './picked-media'

/** The picture as it is shown: whole, and no larger than there is room. */
const fitInto = (room: Size, picture: Size): Size => {
  const scale = Math.min(room.width / picture.width, room.height / picture.height)
  return {width: picture.width * scale, height: picture.height * scale}
}

/** Some pictures are too large to be cut, but not to be shown. */
const canBeShown = (address: string) =>
  new Promise<boolean>(resolve => {
    const image = new window.Image()
    image.onload = () => resolve(true)
    image.onerror = () => resolve(false)
    image.src = address
  })

/** Lets the person choose the part of a picture that is used. */
export function CropDialog(props: CropDialogProps) {
  const {file, title, aspectRatio, onCropped, onCancel} = props
  const translate = useTranslate()
  const window = useWindowDimensions()
  const [picture, setPicture] = useState<ImageBitmap>()
  const [address, setAddress] = useState('')
  const [frame, setFrame] = useState<Frame>()
  const latest = useRef(props)
  latest.current = props

  const [width, height] = aspectRatio ? aspectRatios[aspectRatio] : []
  const ratio = width && height && width / height

  useEffect(() => {
    if (!file) return
    let isWanted = true
    const shown = URL.createObjectURL(file)
    setAddress(shown)
    setFrame(undefined)
    createImageBitmap(file).then(
      read => isWanted && setPicture(read),
      async () => {
        const isWhole = await canBeShown(shown)
        if (!isWanted) return
        if (isWhole) latest.current.onCropped(toAddress(file))
        else latest.current.onUnreadable()
      },
    )
    return () => {
      isWanted = false
      setPicture(undefined)
      URL.revokeObjectURL(shown)
    }
  }, [file])

  if (!picture || !file) return null
  const room = {width: Math.min(window.width - 80, 612), height: Math.min(window.height - 200, 408)}
  const size = fitInto(room, picture)
  const kept = frame ?? largestFrame(size, ratio)

  const onDone = async () => {
    const scale = picture.width / size.width
    onCropped(toAddress(await cutPicture(file, picture, kept, scale)))
  }

  return (
    <Overlay visible ground={BlackOpacity50} label={title} onRequestClose={onCancel}>
      <View style={styles.layer}>
        <View style={[styles.box, {width: room.width + 48}]}>
          <SensitiveText role="heading" style={styles.title}>
            {title}
          </SensitiveText>
          <View style={[styles.picture, size]}>
            <Image source={{uri: address}} style={size} aria-hidden />
            <CropFrame
              label={title}
              frame={kept}
              picture={size}
              ratio={ratio}
              onChange={setFrame}
            />
          </View>
          <View style={styles.buttons}>
            <Button
              text={translate('GENERIC_CANCEL')}
              buttonStyle="secondary-white"
              size="medium"
              onPress={onCancel}
            />
            <Button
              text={translate('GENERIC_DONE')}
              buttonStyle="primary-color"
              size="medium"
              onPress={onDone}
            />
          </View>
        </View>
      </View>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  layer: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  box: {
    maxWidth: '100%',
    padding: 24,
    borderRadius: 16,
    backgroundColor: DravonelWhite,
    boxShadow: DialogShadow,
  },
  title: {marginBottom: 12, ...DialogTitle, color: DravonelBlack},
  picture: {alignSelf: 'center', borderRadius: 8, overflow: 'hidden'},
  buttons: {flexDirection: 'row', justifyContent: 'flex-end', gap: 12, marginTop: 24},
})
