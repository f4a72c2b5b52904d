import { useId, type ReactNode } from 'react';
import Svg, { Circle, Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

import type { TabName } from '#/constants/tab-routes';
import { CommonColors } from '#/theme/colors';

const IDLE = '#B9B9B9';

interface Drawing {
  /** A line drawing, for a tab that isn't open. */
  idle: ReactNode;
  /** A drawing filled with `paint`, for the tab that is open. */
  focused: (paint: string) => ReactNode;
}

const BODY = 'M8 4.6c3.6 0 6 2.2 6 5.2 0 3.1-2.4 4.9-6 4.9s-6-1.8-6-4.9c0-3 2.4-5.2 6-5.2Z';
const PERSON = 'M2.2 14.6c0-3 2.5-4.9 5.8-4.9s5.8 1.9 5.8 4.9';

/** All drawings fill a box of 16 x 16 units. */
const DRAWINGS: Record<TabName, Drawing> = {
  // An open book.
  HOME_STACK: {
    idle: (
      <Path d="M8 4.2C6.6 3 4.6 2.5 1.7 2.6v9.9c2.9-.1 4.9.4 6.3 1.6 1.4-1.2 3.4-1.7 6.3-1.6V2.6C11.4 2.5 9.4 3 8 4.2Zm0 0v9.9" />
    ),
    focused: (paint) => (
      <>
        <Path
          fill={paint}
          d="M7.4 3.7C5.9 2.4 3.9 1.9 1.6 2 1.2 2 .9 2.3.9 2.7v9.7c0 .4.3.7.7.7 2.3-.1 4.2.3 5.8 1.6V3.7ZM8.6 3.7c1.5-1.3 3.5-1.8 5.8-1.7.4 0 .7.3.7.7v9.7c0 .4-.3.7-.7.7-2.3-.1-4.2.3-5.8 1.6V3.7Z"
        />
        <Path stroke="#fff" d="M3.1 5.6c.9 0 1.6.2 2.3.5M3.1 8.3c.9 0 1.6.2 2.3.5" />
      </>
    ),
  },
  // Quibo's head.
  AI_LUMORA_STACK: {
    idle: (
      <>
        <Path d={BODY} />
        <Path d="M6.4 4.7C6.2 3.5 5.6 2.8 4.7 2.4M9.6 4.7c.1-1.3.8-2.2 1.9-2.6" />
        <G stroke="none" fill={IDLE}>
          <Circle cx={12.2} cy={1.9} r={1.3} />
          <Circle cx={5.7} cy={9} r={1.1} />
          <Circle cx={10.3} cy={9} r={1.1} />
        </G>
        <Path d="M6.9 11.7c.7.5 1.5.5 2.2 0" />
      </>
    ),
    focused: (paint) => (
      <>
        <Path
          stroke={CommonColors.jade_green}
          d="M6.4 4.9C6.2 3.5 5.6 2.8 4.7 2.4M9.6 4.9c.1-1.5.8-2.4 1.9-2.8"
        />
        <Circle cx={12.2} cy={1.9} r={1.6} fill={CommonColors.yellow} />
        <Path fill={paint} stroke={paint} d={BODY} />
        <Circle cx={5.7} cy={9} r={1.4} fill="#fff" />
        <Circle cx={10.3} cy={9} r={1.4} fill="#fff" />
        <Path stroke="#fff" d="M6.8 11.8c.7.6 1.7.6 2.4 0" />
      </>
    ),
  },
  // A dumbbell.
  GYM_STACK: {
    idle: (
      <G transform="rotate(-45 8 8)">
        <Rect x={2.4} y={3.7} width={3} height={8.6} rx={1.2} />
        <Rect x={10.6} y={3.7} width={3} height={8.6} rx={1.2} />
        <Path d="M5.4 8h5.2M.3 6.7v2.6M15.7 6.7v2.6" />
      </G>
    ),
    focused: (paint) => (
      <G transform="rotate(-45 8 8)">
        <Path stroke={CommonColors.jade_green} strokeWidth={2} d="M5 8h6M.2 6.9v2.2M15.8 6.9v2.2" />
        <Rect fill={paint} x={1.7} y={3} width={4} height={10} rx={1.7} />
        <Rect fill={paint} x={10.3} y={3} width={4} height={10} rx={1.7} />
      </G>
    ),
  },
  // A person.
  PROFILE_STACK: {
    idle: (
      <>
        <Circle cx={8} cy={4.7} r={3} />
        <Path d={`${PERSON}Z`} />
      </>
    ),
    focused: (paint) => (
      <>
        <Circle cx={8} cy={4.7} r={3.6} fill={paint} />
        <Path fill={paint} stroke={paint} d={`${PERSON}Z`} />
      </>
    ),
  },
};

interface Props {
  route: TabName;
  focused: boolean;
  /** Width and height in points. */
  size?: number;
}

/** A tab's icon: filled while its tab is open, a grey line drawing otherwise. */
export function TabIcon({ route, focused, size = 16 }: Props) {
  // A unique id, because all SVG pictures on a browser page share their ids.
  const gradient = useId();
  return (
    <Svg
      width={size}
      height={size}
      viewBox="0 0 16 16"
      fill="none"
      stroke={focused ? 'none' : IDLE}
      strokeWidth={1.2}
      strokeLinecap="round"
      strokeLinejoin="round"
      aria-hidden
    >
      <Defs>
        <LinearGradient id={gradient} x1="0" y1="0" x2="0.6" y2="1">
          <Stop offset="0" stopColor={CommonColors.jade_green1} />
          <Stop offset="1" stopColor={CommonColors.jade_green} />
        </LinearGradient>
      </Defs>
      {focused ? DRAWINGS[route].focused(`url(#${gradient})`) : DRAWINGS[route].idle}
    </Svg>
  );
}
