/*
 * Holds the solid tab icons as SVG path data and draws them on a grid of 24 by 24. Solid paints
 * the parts in a fixed order, body, then lines, then cuts, so that the white cuts lie on top of
 * the body.
 */
import Svg, {Path} from 'react-native-svg'

import {DravonelWhite} from '@/core/theme/colors'

/** The same sign for the open tab, as a solid shape. The icon set has lines only. */
export interface SolidIcon {
  /**
   * Filled and stroked in the same colour: the stroke of 1.9 makes the shape 0.95 larger on every
   * side than its path.
   */
  body: string
  /** Parts that stay lines. */
  lines?: string
  /** What shows white within the body. */
  cuts?: string
}

/**
 * The cut is 2 wide, and its white stroke widens it to 3.9.
 */
export const solidHouse: SolidIcon = {
  body: 'M3 10a2 2 0 0 1 .709-1.528l7-6a2 2 0 0 1 2.582 0l7 6A2 2 0 0 1 21 10v9a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2z',
  cuts: 'M11 20.5v-6h2v6z',
}
export const solidUsers: SolidIcon = {
  body: 'M16 21v-2a4 4 0 0 0-4-4H6a4 4 0 0 0-4 4v2zM5 7a4 4 0 1 0 8 0a4 4 0 1 0-8 0',
  lines: 'M16 3.128a4 4 0 0 1 0 7.744M22 21v-2a4 4 0 0 0-3-3.87',
}
/**
 * Steps of h.01 are almost without length; the round line caps turn them into dots 1.9 across.
 */
export const solidCalendar: SolidIcon = {
  body: 'M5 4h14a2 2 0 0 1 2 2v13a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z',
  lines: 'M8 2v3M16 2v3',
  cuts: 'M3.5 9.5h17M8 13.5h.01M12 13.5h.01M16 13.5h.01M8 17h.01M12 17h.01',
}
export const solidBook: SolidIcon = {
  body: 'M20 19a2 2 0 0 0 2-2V5a2 2 0 0 0-2-2h-4a5 5 0 0 0-4 2 5 5 0 0 0-4-2H4a2 2 0 0 0-2 2v12a2 2 0 0 0 2 2h4a5 5 0 0 1 4 2 5 5 0 0 1 4-2z',
  cuts: 'M12 6v13.5',
}
export const solidBubble: SolidIcon = {
  body: 'M2.992 16.342a2 2 0 0 1 .094 1.167l-1.065 3.29a1 1 0 0 0 1.236 1.168l3.413-.998a2 2 0 0 1 1.099.092 10 10 0 1 0-4.777-4.719',
}
export const solidDots: SolidIcon = {
  body: 'M2 12a10 10 0 1 0 20 0a10 10 0 1 0-20 0',
  cuts: 'M8 12h.01M12 12h.01M16 12h.01',
}

export const Solid = ({icon, color}: {icon: SolidIcon; color: string}) => (
  <Svg
    width={24}
    height={24}
    viewBox="0 0 24 24"
    stroke={color}
    strokeWidth={1.9}
    strokeLinecap="round"
    strokeLinejoin="round"
  >
    <Path d={icon.body} fill={color} />
    <Path d={icon.lines} fill="none" />
    <Path d={icon.cuts} fill={DravonelWhite} stroke={DravonelWhite} />
  </Svg>
)
