import type { ReactNode } from 'react';
import type { TextStyle } from 'react-native';

import type { ScreenPlace } from '#/platform/drawing/place-on-screen';

/** The side of a control on which its message stands. */
export const POSITION_MESSAGE = {
  TOP: 'TOP',
  BOTTOM: 'BOTTOM',
  LEFT: 'LEFT',
  RIGHT: 'RIGHT',
} as const;
export type PositionMessage = keyof typeof POSITION_MESSAGE;

export interface TooltipParams {
  /** Tells the tooltips of a screen apart. */
  owner?: string;
  /** Where the control stands. */
  data?: ScreenPlace;
  /** The control, to be drawn again above the dimmed screen. */
  child?: ReactNode;
  title?: string;
  titleStyle?: TextStyle;
  positionMessage?: PositionMessage;
  handleHide?: () => void;
}

declare module '#/services/navigation' {
  interface RouteParams {
    MODAL_TOOLTIP: TooltipParams;
  }
}
