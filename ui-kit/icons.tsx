import { type ReactNode, useId } from 'react'
import { View } from 'react-native'
import Svg, { Circle, Defs, LinearGradient, Path, type PathProps, Stop } from 'react-native-svg'
import { colors } from '@/core/palette'
import { useIsRTL } from '@/services/language/direction'

export interface IconProps {
  /** Width of the icon; height of the chevrons, the check mark and the other tall or wide ones. */
  size?: number
  color?: string
}

interface PictureProps {
  box: readonly [width: number, height: number]
  /** One of the two; the other follows the box. */
  width?: number
  height?: number
  /** Points the other way in right-to-left layouts. */
  mirrors?: boolean
  children: ReactNode
}

function Picture({ box: [boxWidth, boxHeight], width, height, mirrors, children }: PictureProps) {
  const isRTL = useIsRTL()
  const drawnWidth = width ?? ((height ?? boxHeight) * boxWidth) / boxHeight
  const drawnHeight = height ?? (drawnWidth * boxHeight) / boxWidth
  const picture = (
    <Svg
      aria-hidden
      width={drawnWidth}
      height={drawnHeight}
      viewBox={`0 0 ${boxWidth} ${boxHeight}`}
      fill="none"
    >
      {children}
    </Svg>
  )
  if (!mirrors) return picture
  return (
    <View
      style={{ width: drawnWidth, height: drawnHeight, transform: [{ scaleX: isRTL ? -1 : 1 }] }}
    >
      {picture}
    </View>
  )
}

interface PathIcon extends Omit<PictureProps, 'children'> {
  color?: string
  /** Of a line with round ends; without it the path is filled. */
  lineWidth?: number
  d: string
}

/** Most icons are one path: 24 wide and white, unless they have a width or height and a color of their own. */
function drawPath(props: IconProps, { box, width = 24, height, mirrors, ...path }: PathIcon) {
  const size = props.size ?? height ?? width
  const color = props.color ?? path.color ?? 'white'
  const paint: PathProps = path.lineWidth
    ? {
        stroke: color,
        strokeWidth: path.lineWidth,
        strokeLinecap: 'round',
        strokeLinejoin: 'round',
      }
    : { fill: color }
  return (
    <Picture box={box} width={height ? undefined : size} height={height && size} mirrors={mirrors}>
      <Path {...paint} d={path.d} />
    </Picture>
  )
}

export const SettingsIcon = (props: IconProps) =>
  drawPath(props, {
    box: [26, 26],
    d: 'M21.17 9.8Q21.67 11 22.97 11.07L23.87 11.11Q25.16 11.18 25.16 12.48L25.16 13.52Q25.16 14.82 23.87 14.89L22.97 14.93Q21.67 15 21.17 16.2L21.05 16.52Q20.55 17.72 21.42 18.68L22.02 19.35Q22.89 20.32 21.97 21.24L21.24 21.97Q20.32 22.89 19.35 22.02L18.68 21.42Q17.72 20.55 16.52 21.05L16.2 21.17Q15 21.67 14.93 22.97L14.89 23.87Q14.82 25.16 13.52 25.16L12.48 25.16Q11.18 25.16 11.11 23.87L11.07 22.97Q11 21.67 9.8 21.17L9.48 21.05Q8.28 20.55 7.32 21.42L6.65 22.02Q5.68 22.89 4.76 21.97L4.03 21.24Q3.11 20.32 3.98 19.35L4.58 18.68Q5.45 17.72 4.95 16.52L4.83 16.2Q4.33 15 3.03 14.93L2.13 14.89Q.84 14.82 .84 13.52L.84 12.48Q.84 11.18 2.13 11.11L3.03 11.07Q4.33 11 4.83 9.8L4.95 9.48Q5.45 8.28 4.58 7.32L3.98 6.65Q3.11 5.68 4.03 4.76L4.76 4.03Q5.68 3.11 6.65 3.98L7.32 4.58Q8.28 5.45 9.48 4.95L9.8 4.83Q11 4.33 11.07 3.03L11.11 2.13Q11.18 .84 12.48 .84L13.52 .84Q14.82 .84 14.89 2.13L14.93 3.03Q15 4.33 16.2 4.83L16.52 4.95Q17.72 5.45 18.68 4.58L19.35 3.98Q20.32 3.11 21.24 4.03L21.97 4.76Q22.89 5.68 22.02 6.65L21.42 7.32Q20.55 8.28 21.05 9.48ZM8.9 13A4.1 4.1 0 0 0 17.1 13A4.1 4.1 0 0 0 8.9 13Z',
  })

export const InfoCircleIcon = (props: IconProps) =>
  drawPath(props, {
    box: [26, 26],
    d: 'M.8 13A12.2 12.2 0 0 1 25.2 13A12.2 12.2 0 0 1 .8 13ZM11.25 7.9A1.75 1.75 0 0 0 14.75 7.9A1.75 1.75 0 0 0 11.25 7.9ZM10.7 13.05Q10.7 13.6 11.25 13.6L11.25 13.6Q11.8 13.6 11.8 14.15L11.8 16.85Q11.8 17.4 11.25 17.4L10.95 17.4Q10.4 17.4 10.4 17.95L10.4 19.25Q10.4 19.8 10.95 19.8L15.45 19.8Q16 19.8 16 19.25L16 17.95Q16 17.4 15.45 17.4L15.15 17.4Q14.6 17.4 14.6 16.85L14.6 11.75Q14.6 11.2 14.05 11.2L11.25 11.2Q10.7 11.2 10.7 11.75Z',
  })

export function EyeIcon({ size = 24, color = 'white' }: IconProps) {
  return (
    <Picture box={[24, 24]} width={size}>
      <Path
        fill={color}
        fillRule="evenodd"
        d="M1 12C4.2 6.6 8 4.4 12 4.4S19.8 6.6 23 12C19.8 17.4 16 19.6 12 19.6S4.2 17.4 1 12ZM7 12A5 5 0 0 0 17 12A5 5 0 0 0 7 12ZM9.2 12A2.8 2.8 0 0 1 14.8 12A2.8 2.8 0 0 1 9.2 12Z"
      />
    </Picture>
  )
}

export const PlusIcon = (props: IconProps) =>
  drawPath(props, {
    box: [43, 43],
    d: 'M24.3 5L24.3 38A2.8 2.8 0 0 1 18.7 38L18.7 5A2.8 2.8 0 0 1 24.3 5ZM5 18.7L38 18.7A2.8 2.8 0 0 1 38 24.3L5 24.3A2.8 2.8 0 0 1 5 18.7Z',
  })

export const CloseIcon = (props: IconProps) =>
  drawPath(props, {
    box: [17, 18],
    d: 'M2.92 1.58L15.92 14.58A1.3 1.3 0 0 1 14.08 16.42L1.08 3.42A1.3 1.3 0 0 1 2.92 1.58ZM15.92 3.42L2.92 16.42A1.3 1.3 0 0 1 1.08 14.58L14.08 1.58A1.3 1.3 0 0 1 15.92 3.42Z',
  })

export function StarIcon({ size = 24, color = 'white' }: IconProps) {
  return (
    <Picture box={[30, 30]} width={size}>
      <Path
        fill={color}
        stroke={color}
        d="M14.31 3.84Q15 2.4 15.69 3.84L18.19 9.02Q18.88 10.46 20.46 10.67L26.16 11.44Q27.74 11.66 26.59 12.76L22.43 16.73Q21.28 17.84 21.56 19.41L22.59 25.07Q22.88 26.64 21.47 25.88L16.41 23.16Q15 22.4 13.59 23.16L8.53 25.88Q7.12 26.64 7.41 25.07L8.44 19.41Q8.72 17.84 7.57 16.73L3.41 12.76Q2.26 11.66 3.84 11.44L9.54 10.67Q11.12 10.46 11.81 9.02ZM12.73 11.18Q12.3 12.08 11.3 12.21L7.05 12.77Q6.06 12.9 6.79 13.58L9.9 16.53Q10.63 17.22 10.44 18.2L9.66 22.42Q9.47 23.4 10.35 22.93L14.12 20.88Q15 20.4 15.88 20.88L19.65 22.93Q20.53 23.4 20.34 22.42L19.56 18.2Q19.37 17.22 20.1 16.53L23.21 13.58Q23.94 12.9 22.95 12.77L18.7 12.21Q17.7 12.08 17.27 11.18L15.43 7.3Q15 6.4 14.57 7.3Z"
      />
    </Picture>
  )
}

export const SparkleIcon = (props: IconProps) =>
  drawPath(props, {
    box: [30.2979, 30.2979],
    d: 'M15.15.6Q16.9 13.4 29.7 15.15Q16.9 16.9 15.15 29.7Q13.4 16.9.6 15.15Q13.4 13.4 15.15.6Z',
  })

export function GiftIcon({ size = 18 }: Pick<IconProps, 'size'>) {
  // Ids are global in a browser's page.
  const gradient = useId()
  return (
    <Picture box={[18, 18]} width={size}>
      <Defs>
        <LinearGradient
          id={gradient}
          gradientUnits="userSpaceOnUse"
          x1={6.3}
          y1={1.8}
          x2={16.2}
          y2={16.2}
        >
          <Stop offset={0} stopColor={colors.red400} />
          <Stop offset={1} stopColor={colors.pink560} />
        </LinearGradient>
      </Defs>
      <Path
        fill={`url(#${gradient})`}
        d="M2.3 5H15.7A1.3 1.3 0 0 1 17 6.3V8.5A1.3 1.3 0 0 1 15.7 9.8H2.3A1.3 1.3 0 0 1 1 8.5V6.3A1.3 1.3 0 0 1 2.3 5ZM2.9 6.5A.3 .3 0 0 0 2.6 6.8V8A.3 .3 0 0 0 2.9 8.3H7.9A.3 .3 0 0 0 8.2 8V6.8A.3 .3 0 0 0 7.9 6.5ZM10.1 6.5A.3 .3 0 0 0 9.8 6.8V8A.3 .3 0 0 0 10.1 8.3H15.1A.3 .3 0 0 0 15.4 8V6.8A.3 .3 0 0 0 15.1 6.5ZM2.2 9.8H15.8V15.4A1.8 1.8 0 0 1 14 17.2H4A1.8 1.8 0 0 1 2.2 15.4ZM4.1 9.9A.3 .3 0 0 0 3.8 10.2V15.3A.3 .3 0 0 0 4.1 15.6H7.9A.3 .3 0 0 0 8.2 15.3V10.2A.3 .3 0 0 0 7.9 9.9ZM10.1 9.9A.3 .3 0 0 0 9.8 10.2V15.3A.3 .3 0 0 0 10.1 15.6H13.9A.3 .3 0 0 0 14.2 15.3V10.2A.3 .3 0 0 0 13.9 9.9ZM9 5.4C5.6 5.4 3.6 4.6 3.6 2.9C3.6 1.6 4.6.8 5.8.8C7.6.8 8.6 2.8 9 5.4ZM7.3 3.9C6.8 2.9 6.3 2.3 5.8 2.3C5.4 2.3 5.1 2.5 5.1 2.9C5.1 3.4 5.9 3.8 7.3 3.9ZM9 5.4C9.4 2.8 10.4.8 12.2.8C13.4.8 14.4 1.6 14.4 2.9C14.4 4.6 12.4 5.4 9 5.4ZM10.7 3.9C12.1 3.8 12.9 3.4 12.9 2.9C12.9 2.5 12.6 2.3 12.2 2.3C11.7 2.3 11.2 2.9 10.7 3.9Z"
      />
    </Picture>
  )
}

export const CrownIcon = (props: IconProps) =>
  drawPath(props, {
    box: [12, 12],
    width: 12,
    color: colors.violet875,
    d: 'M1.28 4.49Q1.2 4 1.59 4.31L3.51 5.79Q3.9 6.1 4.16 5.67L5.74 3.03Q6 2.6 6.26 3.03L7.84 5.67Q8.1 6.1 8.49 5.79L10.41 4.31Q10.8 4 10.72 4.49L9.98 9.41Q9.9 9.9 9.4 9.9L2.6 9.9Q2.1 9.9 2.02 9.41ZM.4 3.6A1 1 0 0 1 2.4 3.6A1 1 0 0 1 .4 3.6ZM4.85 2.3A1.15 1.15 0 0 1 7.15 2.3A1.15 1.15 0 0 1 4.85 2.3ZM9.6 3.6A1 1 0 0 1 11.6 3.6A1 1 0 0 1 9.6 3.6Z',
  })

export const EnvelopeIcon = (props: IconProps) =>
  drawPath(props, {
    box: [30, 30],
    d: 'M5.4 5H24.6A3.4 3.4 0 0 1 28 8.4V21.6A3.4 3.4 0 0 1 24.6 25H5.4A3.4 3.4 0 0 1 2 21.6V8.4A3.4 3.4 0 0 1 5.4 5ZM4.8 21.2Q4.8 22.2 5.8 22.2L24.2 22.2Q25.2 22.2 25.2 21.2L25.2 9.6Q25.2 8.6 24.43 9.24L15.77 16.36Q15 17 14.23 16.36L5.57 9.24Q4.8 8.6 4.8 9.6Z',
  })

export function ShieldIcon({ size = 24, color = 'white' }: IconProps) {
  return (
    <Picture box={[30, 31]} width={size}>
      <Path
        stroke={color}
        strokeWidth={3}
        strokeLinejoin="round"
        d="M15 3.2L25.6 7V15C25.6 21.4 21.2 25.6 15 28C8.8 25.6 4.4 21.4 4.4 15V7Z"
      />
    </Picture>
  )
}

export function DocumentIcon({ size = 24, color = 'white' }: IconProps) {
  return (
    <Picture box={[30, 31]} width={size}>
      <Path
        stroke={color}
        strokeWidth={2.76923}
        strokeLinecap="round"
        strokeLinejoin="round"
        d="M8.2 3.2H18L24.6 9.8V25.2A2.6 2.6 0 0 1 22 27.8H8.2A2.6 2.6 0 0 1 5.6 25.2V5.8A2.6 2.6 0 0 1 8.2 3.2Z"
      />
      <Path
        fill={color}
        d="M10.9 12.2H15.7A1.1 1.1 0 0 1 16.8 13.3V13.3A1.1 1.1 0 0 1 15.7 14.4H10.9A1.1 1.1 0 0 1 9.8 13.3V13.3A1.1 1.1 0 0 1 10.9 12.2ZM10.9 16.6H19.3A1.1 1.1 0 0 1 20.4 17.7V17.7A1.1 1.1 0 0 1 19.3 18.8H10.9A1.1 1.1 0 0 1 9.8 17.7V17.7A1.1 1.1 0 0 1 10.9 16.6ZM10.9 21H19.3A1.1 1.1 0 0 1 20.4 22.1V22.1A1.1 1.1 0 0 1 19.3 23.2H10.9A1.1 1.1 0 0 1 9.8 22.1V22.1A1.1 1.1 0 0 1 10.9 21Z"
      />
    </Picture>
  )
}

export function VibrationIcon({ size = 24, color = 'white' }: IconProps) {
  return (
    <Picture box={[30, 31]} width={size}>
      <Path
        fill={color}
        fillRule="evenodd"
        stroke={color}
        strokeLinejoin="round"
        d="M16.41 5.6Q18.54 3.48 20.66 5.6L24.9 9.84Q27.02 11.96 24.9 14.09L13.59 25.4Q11.46 27.52 9.34 25.4L5.1 21.16Q2.98 19.04 5.1 16.91ZM8.21 17.2Q7.58 17.83 8.21 18.47L12.03 22.29Q12.67 22.92 13.3 22.29L22.64 12.95Q23.27 12.32 22.64 11.68L18.82 7.86Q18.18 7.23 17.55 7.86Z"
      />
      <Path
        fill={color}
        fillRule="evenodd"
        d="M28.72 15.22L23.77 20.17A1.1 1.1 0 0 1 22.21 18.61L27.16 13.66A1.1 1.1 0 0 1 28.72 15.22ZM7.79 12.39L2.84 17.34A1.1 1.1 0 0 1 1.28 15.78L6.23 10.83A1.1 1.1 0 0 1 7.79 12.39Z"
      />
    </Picture>
  )
}

export const PeopleIcon = (props: IconProps) =>
  drawPath(props, {
    box: [29, 21],
    d: 'M10.2 5.1A4.3 4.3 0 0 1 18.8 5.1A4.3 4.3 0 0 1 10.2 5.1ZM7.6 18.2C7.6 13.6 10.2 10.8 14.5 10.8S21.4 13.6 21.4 18.2C21.4 19.6 20.7 20.3 19.4 20.3H9.6C8.3 20.3 7.6 19.6 7.6 18.2ZM2.2 6.5A3.1 3.1 0 0 1 8.4 6.5A3.1 3.1 0 0 1 2.2 6.5ZM.6 16.3C.6 12.8 2.5 10.9 5.5 10.9C6.6 10.9 7.6 11.1 8.4 11.6C6.6 13.1 5.7 15.2 5.6 17.9H2.2C1.1 17.9.6 17.4.6 16.3ZM20.6 6.5A3.1 3.1 0 0 1 26.8 6.5A3.1 3.1 0 0 1 20.6 6.5ZM28.4 16.3C28.4 12.8 26.5 10.9 23.5 10.9C22.4 10.9 21.4 11.1 20.6 11.6C22.4 13.1 23.3 15.2 23.4 17.9H26.8C27.9 17.9 28.4 17.4 28.4 16.3Z',
  })

export const QuestionBubblesIcon = (props: IconProps) =>
  drawPath(props, {
    box: [49.9339, 33.7766],
    d: 'M15 1C22.9 1 28.6 6.4 28.6 13.2S22.9 25.4 15 25.4C13.2 25.4 11.5 25.1 10 24.6C7.9 26.3 5.4 27.2 2.8 27.2C4 25.7 4.6 24 4.5 21.9C2.4 19.7 1.2 16.7 1.2 13.2C1.2 6.4 7.1 1 15 1ZM31.4 13.2C31.4 11.6 31.2 10.1 30.7 8.7C32.2 8.2 33.8 8 35.4 8C43 8 48.7 12.8 48.7 19C48.7 21.8 47.6 24.4 45.7 26.3C45.7 28.6 46.4 30.6 47.8 32.4C45 32.3 42.5 31.3 40.4 29.5C38.8 29.9 37.2 30.1 35.4 30.1C29.6 30.1 24.9 27.5 22.9 23.6C28.2 21.9 31.4 18 31.4 13.2Z',
  })

export const ChevronLeftIcon = (props: IconProps) =>
  drawPath(props, {
    box: [14, 24],
    height: 24,
    mirrors: true,
    lineWidth: 3.6,
    d: 'M11.6 2.6L2.6 12L11.6 21.4',
  })

export const ChevronUpIcon = (props: IconProps) =>
  drawPath(props, {
    box: [49, 28],
    height: 24,
    lineWidth: 6.2,
    d: 'M4.4 23.4L24.5 4.6L44.6 23.4',
  })

export const ChevronUpBoldIcon = (props: IconProps) =>
  drawPath(props, {
    box: [16, 9],
    height: 9,
    lineWidth: 4,
    d: 'M2.3 6.7L8 2.3L13.7 6.7',
  })

export const ChevronRightIcon = (props: IconProps) =>
  drawPath(props, {
    box: [14, 24],
    height: 24,
    mirrors: true,
    lineWidth: 3.6,
    d: 'M2.4 2.6L11.4 12L2.4 21.4',
  })

export const ImposterIcon = (props: IconProps) =>
  drawPath(props, {
    box: [75, 52],
    height: 24,
    color: colors.red600,
    d: 'M18.6 24C18.8 13 21.4 1 28.8 1C32.4 1 34.6 2.6 37.5 2.6S42.6 1 46.2 1C53.6 1 56.2 13 56.4 24ZM.9 24.6A36.6 5.4 0 0 1 74.1 24.6A36.6 5.4 0 0 1 .9 24.6ZM13.6 41.4A9.8 9.8 0 0 1 33.2 41.4A9.8 9.8 0 0 1 13.6 41.4ZM41.8 41.4A9.8 9.8 0 0 1 61.4 41.4A9.8 9.8 0 0 1 41.8 41.4ZM31 37.4C35 34.4 40 34.4 44 37.4L43.2 41.2C39.6 38.8 35.4 38.8 31.8 41.2Z',
  })

export const GlobeIcon = (props: IconProps) =>
  drawPath(props, {
    box: [24.0234, 23.6572],
    d: 'M.71 11.83A11.3 11.3 0 0 1 23.31 11.83A11.3 11.3 0 0 1 .71 11.83ZM2.81 11.83A9.2 9.2 0 0 0 21.21 11.83A9.2 9.2 0 0 0 2.81 11.83ZM6.41 11.83A5.6 10.6 0 0 1 17.61 11.83A5.6 10.6 0 0 1 6.41 11.83ZM8.41 11.83A3.6 10.2 0 0 0 15.61 11.83A3.6 10.2 0 0 0 8.41 11.83ZM1.8 7.1H22.2V9.1H1.8ZM1.8 14.6H22.2V16.6H1.8Z',
  })

export function PhoneIcon({ size = 24, color = 'white' }: IconProps) {
  return (
    <Picture box={[24, 24]} width={size}>
      <Path
        fill={color}
        fillRule="evenodd"
        d="M8.4 1H15.6A3.6 3.6 0 0 1 19.2 4.6V19.4A3.6 3.6 0 0 1 15.6 23H8.4A3.6 3.6 0 0 1 4.8 19.4V4.6A3.6 3.6 0 0 1 8.4 1ZM7 19.4Q7 20.8 8.4 20.8L15.6 20.8Q17 20.8 17 19.4L17 4.6Q17 3.2 15.85 3.2L14.9 3.2Q14.7 3.2 14.65 3.39L14.31 4.63Q14.1 5.4 13.3 5.4L10.7 5.4Q9.9 5.4 9.69 4.63L9.35 3.39Q9.3 3.2 9.1 3.2L8.15 3.2Q7 3.2 7 4.6Z"
      />
    </Picture>
  )
}

export function DevicesIcon({ size = 24, color = 'white' }: IconProps) {
  return (
    <Picture box={[24, 24]} width={size}>
      <Path
        stroke={color}
        strokeWidth={2.2}
        strokeLinecap="round"
        d="M8.8 18.4H5.4A2.4 2.4 0 0 1 3 16V4.4A2.4 2.4 0 0 1 5.4 2H12.6A2.4 2.4 0 0 1 15 4.4V5.2"
      />
      <Path
        fill={color}
        fillRule="evenodd"
        d="M14.2 7.8H19.4A2.8 2.8 0 0 1 22.2 10.6V20A2.8 2.8 0 0 1 19.4 22.8H14.2A2.8 2.8 0 0 1 11.4 20V10.6A2.8 2.8 0 0 1 14.2 7.8ZM14.4 9.9A.9 .9 0 0 0 13.5 10.8V19.8A.9 .9 0 0 0 14.4 20.7H19.2A.9 .9 0 0 0 20.1 19.8V10.8A.9 .9 0 0 0 19.2 9.9Z"
      />
    </Picture>
  )
}

export const CopyIcon = (props: IconProps) =>
  drawPath(props, {
    box: [20, 20],
    width: 20,
    d: 'M4.6 6.2H11.2A2.6 2.6 0 0 1 13.8 8.8V15.4A2.6 2.6 0 0 1 11.2 18H4.6A2.6 2.6 0 0 1 2 15.4V8.8A2.6 2.6 0 0 1 4.6 6.2ZM6.2 4.8V4.4A2.4 2.4 0 0 1 8.6 2H15.6A2.4 2.4 0 0 1 18 4.4V11.4A2.4 2.4 0 0 1 15.6 13.8H15.2V11.9H15.6A.5.5 0 0 0 16.1 11.4V4.4A.5.5 0 0 0 15.6 3.9H8.6A.5.5 0 0 0 8.1 4.4V4.8Z',
  })

export const CheckmarkIcon = (props: IconProps) =>
  drawPath(props, {
    box: [23, 19],
    height: 24,
    lineWidth: 4.16676,
    d: 'M3 10.2L8.8 15.9L20 3.1',
  })

export const ShareUploadIcon = (props: IconProps) =>
  drawPath(props, {
    box: [24, 24],
    color: 'black',
    lineWidth: 3,
    d: 'M12 14.6V3M7.8 6.8L12 2.6L16.2 6.8M3.6 12.4V18.4A2.8 2.8 0 0 0 6.4 21.2H17.6A2.8 2.8 0 0 0 20.4 18.4V12.4',
  })

export const LeaveRoomIcon = (props: IconProps) =>
  drawPath(props, {
    box: [27, 26],
    height: 26,
    color: colors.black,
    mirrors: true,
    d: 'M14.4 2H6.2A4.2 4.2 0 0 0 2 6.2V19.8A4.2 4.2 0 0 0 6.2 24H14.4A1.5 1.5 0 0 0 14.4 21H6.2A1.2 1.2 0 0 1 5 19.8V6.2A1.2 1.2 0 0 1 6.2 5H14.4A1.5 1.5 0 0 0 14.4 2ZM10.4 11.5L24.4 11.5A1.5 1.5 0 0 1 24.4 14.5L10.4 14.5A1.5 1.5 0 0 1 10.4 11.5ZM9.34 11.94L14.54 6.74A1.5 1.5 0 0 1 16.66 8.86L11.46 14.06A1.5 1.5 0 0 1 9.34 11.94ZM11.46 11.94L16.66 17.14A1.5 1.5 0 0 1 14.54 19.26L9.34 14.06A1.5 1.5 0 0 1 11.46 11.94Z',
  })

export const ExitIcon = (props: IconProps) =>
  drawPath(props, {
    box: [24, 24],
    color: colors.red400,
    mirrors: true,
    d: 'M11 2H18A4 4 0 0 1 22 6V18A4 4 0 0 1 18 22H11A1.35 1.35 0 0 1 11 19.3H18A1.3 1.3 0 0 0 19.3 18V6A1.3 1.3 0 0 0 18 4.7H11A1.35 1.35 0 0 1 11 2ZM2.6 10.65L14.2 10.65A1.35 1.35 0 0 1 14.2 13.35L2.6 13.35A1.35 1.35 0 0 1 2.6 10.65ZM13.25 12.95L8.65 8.35A1.35 1.35 0 0 1 10.55 6.45L15.15 11.05A1.35 1.35 0 0 1 13.25 12.95ZM15.15 12.95L10.55 17.55A1.35 1.35 0 0 1 8.65 15.65L13.25 11.05A1.35 1.35 0 0 1 15.15 12.95Z',
  })

function WifiFan({ color }: { color: string }) {
  return (
    <>
      <Path
        fill={color}
        stroke={color}
        strokeWidth={1.6}
        strokeLinejoin="round"
        d="M12 19.8L9.2 17A4 4 0 0 1 14.8 17Z"
      />
      <Path
        stroke={color}
        strokeWidth={2.6}
        strokeLinecap="round"
        d="M5.49 13.29A9.2 9.2 0 0 1 18.51 13.29M1.82 9.62A14.4 14.4 0 0 1 22.18 9.62"
      />
    </>
  )
}

export function WifiIcon({ size = 24, color = colors.amber600 }: IconProps) {
  return (
    <Picture box={[24, 24]} width={size}>
      <WifiFan color={color} />
    </Picture>
  )
}

interface WifiSlashIconProps extends IconProps {
  /** The color behind the icon: it cuts the slash free from the fan. */
  gapColor?: string
}

export function WifiSlashIcon({
  size = 24,
  color = colors.amber600,
  gapColor,
}: WifiSlashIconProps) {
  const slash = 'M4.2 3.4L20.2 20.2'
  return (
    <Picture box={[24, 24]} width={size}>
      <WifiFan color={color} />
      {gapColor && <Path stroke={gapColor} strokeWidth={5} strokeLinecap="round" d={slash} />}
      <Path stroke={color} strokeWidth={2.2} strokeLinecap="round" d={slash} />
    </Picture>
  )
}

export const QrScanIcon = (props: IconProps) =>
  drawPath(props, {
    box: [32, 32],
    width: 32,
    d: 'M1.2 8.8L1.2 4.4A1.2 1.2 0 0 1 3.6 4.4L3.6 8.8A1.2 1.2 0 0 1 1.2 8.8ZM4.4 1.2L8.8 1.2A1.2 1.2 0 0 1 8.8 3.6L4.4 3.6A1.2 1.2 0 0 1 4.4 1.2ZM1.2 4.4A3.2 3.2 0 0 1 4.4 1.2A1.2 1.2 0 0 1 4.4 3.6A.8 .8 0 0 0 3.6 4.4A1.2 1.2 0 0 1 1.2 4.4ZM28.4 8.8L28.4 4.4A1.2 1.2 0 0 1 30.8 4.4L30.8 8.8A1.2 1.2 0 0 1 28.4 8.8ZM27.6 3.6L23.2 3.6A1.2 1.2 0 0 1 23.2 1.2L27.6 1.2A1.2 1.2 0 0 1 27.6 3.6ZM27.6 1.2A3.2 3.2 0 0 1 30.8 4.4A1.2 1.2 0 0 1 28.4 4.4A.8 .8 0 0 0 27.6 3.6A1.2 1.2 0 0 1 27.6 1.2ZM30.8 23.2L30.8 27.6A1.2 1.2 0 0 1 28.4 27.6L28.4 23.2A1.2 1.2 0 0 1 30.8 23.2ZM27.6 30.8L23.2 30.8A1.2 1.2 0 0 1 23.2 28.4L27.6 28.4A1.2 1.2 0 0 1 27.6 30.8ZM30.8 27.6A3.2 3.2 0 0 1 27.6 30.8A1.2 1.2 0 0 1 27.6 28.4A.8 .8 0 0 0 28.4 27.6A1.2 1.2 0 0 1 30.8 27.6ZM3.6 23.2L3.6 27.6A1.2 1.2 0 0 1 1.2 27.6L1.2 23.2A1.2 1.2 0 0 1 3.6 23.2ZM4.4 28.4L8.8 28.4A1.2 1.2 0 0 1 8.8 30.8L4.4 30.8A1.2 1.2 0 0 1 4.4 28.4ZM4.4 30.8A3.2 3.2 0 0 1 1.2 27.6A1.2 1.2 0 0 1 3.6 27.6A.8 .8 0 0 0 4.4 28.4A1.2 1.2 0 0 1 4.4 30.8ZM8.6 7H13A1.6 1.6 0 0 1 14.6 8.6V13A1.6 1.6 0 0 1 13 14.6H8.6A1.6 1.6 0 0 1 7 13V8.6A1.6 1.6 0 0 1 8.6 7ZM9.6 9.1A.5 .5 0 0 0 9.1 9.6V12A.5 .5 0 0 0 9.6 12.5H12A.5 .5 0 0 0 12.5 12V9.6A.5 .5 0 0 0 12 9.1ZM19 7H23.4A1.6 1.6 0 0 1 25 8.6V13A1.6 1.6 0 0 1 23.4 14.6H19A1.6 1.6 0 0 1 17.4 13V8.6A1.6 1.6 0 0 1 19 7ZM20 9.1A.5 .5 0 0 0 19.5 9.6V12A.5 .5 0 0 0 20 12.5H22.4A.5 .5 0 0 0 22.9 12V9.6A.5 .5 0 0 0 22.4 9.1ZM8.6 17.4H13A1.6 1.6 0 0 1 14.6 19V23.4A1.6 1.6 0 0 1 13 25H8.6A1.6 1.6 0 0 1 7 23.4V19A1.6 1.6 0 0 1 8.6 17.4ZM9.6 19.5A.5 .5 0 0 0 9.1 20V22.4A.5 .5 0 0 0 9.6 22.9H12A.5 .5 0 0 0 12.5 22.4V20A.5 .5 0 0 0 12 19.5ZM18.1 17.4H19.7A.7 .7 0 0 1 20.4 18.1V19.7A.7 .7 0 0 1 19.7 20.4H18.1A.7 .7 0 0 1 17.4 19.7V18.1A.7 .7 0 0 1 18.1 17.4ZM22.7 17.4H24.3A.7 .7 0 0 1 25 18.1V19.7A.7 .7 0 0 1 24.3 20.4H22.7A.7 .7 0 0 1 22 19.7V18.1A.7 .7 0 0 1 22.7 17.4ZM20.4 19.7H22A.7 .7 0 0 1 22.7 20.4V22A.7 .7 0 0 1 22 22.7H20.4A.7 .7 0 0 1 19.7 22V20.4A.7 .7 0 0 1 20.4 19.7ZM18.1 22H19.7A.7 .7 0 0 1 20.4 22.7V24.3A.7 .7 0 0 1 19.7 25H18.1A.7 .7 0 0 1 17.4 24.3V22.7A.7 .7 0 0 1 18.1 22ZM22.7 22H24.3A.7 .7 0 0 1 25 22.7V24.3A.7 .7 0 0 1 24.3 25H22.7A.7 .7 0 0 1 22 24.3V22.7A.7 .7 0 0 1 22.7 22Z',
  })

export const UsersAltIcon = (props: IconProps) =>
  drawPath(props, {
    box: [18, 18],
    width: 18,
    color: 'black',
    d: 'M3.1 5.3A3.8 3.8 0 0 1 10.7 5.3A3.8 3.8 0 0 1 3.1 5.3ZM4.7 5.3A2.2 2.2 0 0 0 9.1 5.3A2.2 2.2 0 0 0 4.7 5.3ZM.4 15.6C.4 11.8 3.1 9.8 6.9 9.8S13.4 11.8 13.4 15.6A.8.8 0 0 1 11.8 15.6C11.8 12.7 9.8 11.4 6.9 11.4S2 12.7 2 15.6A.8.8 0 0 1 .4 15.6ZM11.96 1.56A3.8 3.8 0 0 1 11.96 9.04A.8 .8 0 0 1 11.68 7.47A2.2 2.2 0 0 0 11.68 3.13A.8 .8 0 0 1 11.96 1.56ZM13.6 10.2C16.2 10.8 17.6 12.7 17.6 15.6A.8.8 0 0 1 16 15.6C16 13.4 15.1 12.2 13.2 11.7A.8.8 0 0 1 13.6 10.2Z',
  })

export const MinusIcon = (props: IconProps) =>
  drawPath(props, {
    box: [40, 8],
    d: 'M4 1.4L36 1.4A2.6 2.6 0 0 1 36 6.6L4 6.6A2.6 2.6 0 0 1 4 1.4Z',
  })

export const ArrowIcon = (props: IconProps) =>
  drawPath(props, {
    box: [31, 6],
    width: 25,
    color: colors.red400,
    d: 'M1 2.35L29.6 2.35A.65 .65 0 0 1 29.6 3.65L1 3.65A.65 .65 0 0 1 1 2.35ZM29.15 3.47L26.95 1.37A.65 .65 0 0 1 27.85 .43L30.05 2.53A.65 .65 0 0 1 29.15 3.47ZM30.05 3.47L27.85 5.57A.65 .65 0 0 1 26.95 4.63L29.15 2.53A.65 .65 0 0 1 30.05 3.47Z',
  })

export const BulletIcon = (props: IconProps) =>
  drawPath(props, {
    box: [5, 5],
    width: 5,
    d: 'M0 2.5A2.5 2.5 0 0 1 5 2.5A2.5 2.5 0 0 1 0 2.5Z',
  })

export const ArrowRightIcon = (props: IconProps) =>
  drawPath(props, {
    box: [24, 24],
    width: 18,
    d: 'M4 10.3L19.6 10.3A1.7 1.7 0 0 1 19.6 13.7L4 13.7A1.7 1.7 0 0 1 4 10.3ZM18.4 13.2L11.8 6.6A1.7 1.7 0 0 1 14.2 4.2L20.8 10.8A1.7 1.7 0 0 1 18.4 13.2ZM20.8 13.2L14.2 19.8A1.7 1.7 0 0 1 11.8 17.4L18.4 10.8A1.7 1.7 0 0 1 20.8 13.2Z',
  })

export function ArrowClockwiseIcon({ size = 24, color = 'black' }: IconProps) {
  return (
    <Picture box={[15, 19]} height={size}>
      <Path
        fill={color}
        stroke={color}
        d="M13.89 12.5A6.45 6.45 0 1 1 7.27 5.15A.75 .75 0 0 1 7.33 6.65A4.95 4.95 0 1 0 12.4 12.29A.75 .75 0 0 1 13.89 12.5ZM7.4 3.1Q7.4 2.2 8.11 2.75L11.49 5.35Q12.2 5.9 11.49 6.45L8.11 9.05Q7.4 9.6 7.4 8.7Z"
      />
    </Picture>
  )
}

export const UndoIcon = (props: IconProps) =>
  drawPath(props, {
    box: [18.8184, 18.2324],
    d: 'M1.62 6.02L6.02 1.62A1.1 1.1 0 0 1 7.58 3.18L3.18 7.58A1.1 1.1 0 0 1 1.62 6.02ZM3.18 6.02L7.58 10.42A1.1 1.1 0 0 1 6.02 11.98L1.62 7.58A1.1 1.1 0 0 1 3.18 6.02ZM2.4 5.7L11.8 5.7A1.1 1.1 0 0 1 11.8 7.9L2.4 7.9A1.1 1.1 0 0 1 2.4 5.7ZM11.8 5.7A5.7 5.7 0 0 1 11.8 17.1A1.1 1.1 0 0 1 11.8 14.9A3.5 3.5 0 0 0 11.8 7.9A1.1 1.1 0 0 1 11.8 5.7ZM11.8 17.1L8 17.1A1.1 1.1 0 0 1 8 14.9L11.8 14.9A1.1 1.1 0 0 1 11.8 17.1Z',
  })

export const HandDrawIcon = (props: IconProps) =>
  drawPath(props, {
    box: [23.3905, 20.8666],
    d: 'M8.7 3.2L8.7 13A1.7 1.7 0 0 1 5.3 13L5.3 3.2A1.7 1.7 0 0 1 8.7 3.2ZM5.3 9.6H13.4C15.6 9.6 16.6 11 16.6 13V15.2C16.6 18.4 14.4 20.6 11.2 20.6H9.6C7.4 20.6 6 19.8 4.8 18.2L1.2 13.6C.4 12.6.5 11.6 1.2 11C2 10.4 3 10.6 3.7 11.4L5.3 13.2ZM10.4 3.2C12.6.6 15.4.2 17 1.8C18.5 3.3 17.6 5 17.4 6.1C17.2 7.1 17.9 7.5 19 7C19.9 6.6 20.6 5.9 21.3 5.2A.95.95 0 0 1 22.7 6.5C21.8 7.5 20.8 8.4 19.6 8.8C17.2 9.6 15.1 8.3 15.5 5.9C15.7 4.8 16.3 3.8 15.6 3.1C14.9 2.4 13.3 2.9 11.9 4.4A.95.95 0 0 1 10.4 3.2Z',
  })

export const TrashIcon = (props: IconProps) =>
  drawPath(props, {
    box: [19.2676, 23.4863],
    d: 'M1.6 3.8L17.67 3.8A1.2 1.2 0 0 1 17.67 6.2L1.6 6.2A1.2 1.2 0 0 1 1.6 3.8ZM6 4V3A2.6 2.6 0 0 1 8.6.4H10.7A2.6 2.6 0 0 1 13.3 3V4H11.2V3.1A.6.6 0 0 0 10.6 2.5H8.7A.6.6 0 0 0 8.1 3.1V4ZM2.6 7.4H16.7L15.9 20.5A2.8 2.8 0 0 1 13.1 23.1H6.2A2.8 2.8 0 0 1 3.4 20.5ZM6.5 10.4A.8 .8 0 0 0 5.7 11.2V18.8A.8 .8 0 0 0 6.5 19.6H6.5A.8 .8 0 0 0 7.3 18.8V11.2A.8 .8 0 0 0 6.5 10.4ZM9.63 10.4A.8 .8 0 0 0 8.83 11.2V18.8A.8 .8 0 0 0 9.63 19.6H9.63A.8 .8 0 0 0 10.43 18.8V11.2A.8 .8 0 0 0 9.63 10.4ZM12.77 10.4A.8 .8 0 0 0 11.97 11.2V18.8A.8 .8 0 0 0 12.77 19.6H12.77A.8 .8 0 0 0 13.57 18.8V11.2A.8 .8 0 0 0 12.77 10.4Z',
  })

export function CircleArrowRightIcon({ size = 32, color = 'white' }: IconProps) {
  return (
    <Picture box={[32, 32]} width={size} mirrors={true}>
      <Circle cx={16} cy={16} r={16} fill={color} fillOpacity={0.15} />
      <Path
        fill={color}
        d="M9.6 14.6L21.8 14.6A1.4 1.4 0 0 1 21.8 17.4L9.6 17.4A1.4 1.4 0 0 1 9.6 14.6ZM20.81 16.99L15.81 11.99A1.4 1.4 0 0 1 17.79 10.01L22.79 15.01A1.4 1.4 0 0 1 20.81 16.99ZM22.79 16.99L17.79 21.99A1.4 1.4 0 0 1 15.81 20.01L20.81 15.01A1.4 1.4 0 0 1 22.79 16.99Z"
      />
    </Picture>
  )
}

export function ClockIcon({ size = 24, color = 'white' }: IconProps) {
  return (
    <Picture box={[24, 24]} width={size}>
      <Circle cx={12} cy={12} r={9.8} stroke={color} strokeWidth={2.5} />
      <Path
        stroke={color}
        strokeWidth={2.5}
        strokeLinecap="round"
        strokeLinejoin="round"
        d="M12 6.8V12L15.4 14.2"
      />
    </Picture>
  )
}

export const PauseIcon = (props: IconProps) =>
  drawPath(props, {
    box: [24, 24],
    d: 'M6.8 3.2H7.8A2.2 2.2 0 0 1 10 5.4V18.6A2.2 2.2 0 0 1 7.8 20.8H6.8A2.2 2.2 0 0 1 4.6 18.6V5.4A2.2 2.2 0 0 1 6.8 3.2ZM16.2 3.2H17.2A2.2 2.2 0 0 1 19.4 5.4V18.6A2.2 2.2 0 0 1 17.2 20.8H16.2A2.2 2.2 0 0 1 14 18.6V5.4A2.2 2.2 0 0 1 16.2 3.2Z',
  })

export { ActiveDotIcon } from './ActiveDotIcon'
