import type { ScreenPlace } from '#/platform/place-on-screen';

/** Kept free between a message and the edge of the screen. */
const MARGIN = 8;

/** How far a message that is centred over its control must move to be on the screen as a whole. */
export function shiftOntoScreen(
  { px, width }: Pick<ScreenPlace, 'px' | 'width'>,
  messageWidth: number,
  screenWidth: number,
) {
  const left = px + (width - messageWidth) / 2;
  const last = screenWidth - MARGIN - messageWidth;
  return Math.max(MARGIN, Math.min(left, last)) - left;
}
