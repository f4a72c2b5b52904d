/** How long each part of the result's animation takes, in milliseconds. */
const BADGE_MS = 300;
const PICTURE_MS = 1000;
const PRAISE_MS = 700;
const PRAISED_MS = 3000;
const LEAVE_MS = 300;
const PAUSE_MS = 300;
const BODY_MS = 2000;
const FOOTER_MS = 1000;
export const BARS_MS = 1300;

/** How many of the three badges a total score lights. */
export function badgesFor(score: number) {
  if (score >= 90) return 3;
  return score > 50 ? 2 : 1;
}

export const badgeTime = (index: number) => index * BADGE_MS;

/** The time during which something appears, in milliseconds since the animation started. */
export type Stretch = readonly [from: number, to: number];

const after = (moment: number, duration: number): Stretch => [moment, moment + duration];
const at = (moment: number) => after(moment, 1);

/**
 * When each part of the result appears. If the learner looks up an old result, everything appears with the
 * last badge.
 */
export function timesOf(score: number, isLookedUp: boolean) {
  const lit = badgeTime(badgesFor(score) - 1);
  if (isLookedUp) {
    const now = at(lit);
    return { picture: now, rise: now, body: now, footer: now, bars: lit, end: lit + BARS_MS };
  }
  const picture = after(lit, PICTURE_MS);
  const praise = after(picture[1], PRAISE_MS);
  const rise = after(praise[0] + PRAISED_MS, LEAVE_MS);
  const body = after(rise[1] + PAUSE_MS, BODY_MS);
  const footer = after(body[1], FOOTER_MS);
  return { picture, praise, rise, body, footer, bars: footer[0], end: footer[0] + BARS_MS };
}

export type ResultTimes = ReturnType<typeof timesOf>;

const STIFFNESS = 200;
const DAMPING = 14;
/** After one second, no movement of the spring is visible any more. */
const REST_MS = 1000;

/**
 * The position of a spring some milliseconds after its release. It moves from 0 to 1, and overshoots a
 * little.
 */
export function springAt(ms: number) {
  'worklet';
  if (ms <= 0) return 0;
  if (ms >= REST_MS) return 1;
  const decay = DAMPING / 2;
  const swing = Math.sqrt(STIFFNESS - decay ** 2);
  const t = ms / 1000;
  return 1 - Math.exp(-decay * t) * (Math.cos(swing * t) + (decay / swing) * Math.sin(swing * t));
}
