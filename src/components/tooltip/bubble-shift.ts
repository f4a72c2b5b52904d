/** The smallest space between a message and the edge of the screen. */
const MARGIN = 8;

/**
 * Returns how far a message that is centred beside its control must move to be fully on the screen. This
 * works along either axis: `start` is where the control begins, the other parameters are lengths.
 */
export function shiftOntoScreen(start: number, control: number, message: number, screen: number) {
  const from = start + (control - message) / 2;
  const last = screen - MARGIN - message;
  return Math.max(MARGIN, Math.min(from, last)) - from;
}
