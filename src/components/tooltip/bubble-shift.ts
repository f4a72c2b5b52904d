/** Kept free between a message and the edge of the screen. */
const MARGIN = 8;

/**
 * How far a message that is centred beside its control must move to be on the screen as a whole.
 * All of it along one side of the screen: where the control begins, then the lengths.
 */
export function shiftOntoScreen(start: number, control: number, message: number, screen: number) {
  const from = start + (control - message) / 2;
  const last = screen - MARGIN - message;
  return Math.max(MARGIN, Math.min(from, last)) - from;
}
