import type { ReactNode } from 'react';
import type { TextStyle } from 'react-native';

import type { ScreenPlace } from '#/platform/drawing/place-on-screen';

/** The side of the control on which its message appears. */
export const POSITION_MESSAGE = {
  TOP: 'TOP',
  BOTTOM: 'BOTTOM',
  LEFT: 'LEFT',
  RIGHT: 'RIGHT',
} as const;
export type PositionMessage = keyof typeof POSITION_MESSAGE;

export interface TooltipParams {
  /** Identifies the `TooltipCustom` that has opened the tooltip. */
  owner?: string;
  /** The control's position and size on the screen. */
  data?: ScreenPlace;
  /** The control, which is drawn again above the dimmed screen. */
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
