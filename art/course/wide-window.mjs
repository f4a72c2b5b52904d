// The frame of the wide pictures: a window with round corners. People and things can lean out of its upper
// edge. It looks good on white and on dark blue.
import { box, clipped, svg } from '../kit.mjs';

export const WIDTH = 297;
export const HEIGHT = 215;
const LEFT = 6;
const TOP = 34;
const RIGHT = WIDTH - 6;
const BOTTOM = HEIGHT - 6;
const ROUND = 38;

const LOWER_EDGE = `V${BOTTOM - ROUND}Q${RIGHT} ${BOTTOM} ${RIGHT - ROUND} ${BOTTOM}H${LEFT + ROUND}Q${LEFT} ${BOTTOM} ${LEFT} ${BOTTOM - ROUND}`;
const FRAME = `M${LEFT + ROUND} ${TOP}H${RIGHT - ROUND}Q${RIGHT} ${TOP} ${RIGHT} ${TOP + ROUND}${LOWER_EDGE}V${TOP + ROUND}Q${LEFT} ${TOP} ${LEFT + ROUND} ${TOP}Z`;
/** The clip path for what leans out of the window: open at the top, closed at the bottom. */
const OPENING = `M${LEFT} 0H${RIGHT}${LOWER_EDGE}V0Z`;

export const wideWindow = (ground, inside, leaning = []) =>
  svg(
    WIDTH,
    HEIGHT,
    clipped(FRAME, box(0, 0, WIDTH, HEIGHT, 0, ground), inside),
    clipped(OPENING, leaning),
  );
