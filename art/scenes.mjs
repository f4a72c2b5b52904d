// Scenes and frames that several pictures share.
import { box, circle, clipped, down, glow, line, path, place } from './kit.mjs';
import {
  cloud,
  light,
  morningHills,
  morningSky,
  moon,
  nightHills,
  nightSky,
  rays,
  stars,
  sun,
} from './scenery.mjs';

/** Cuts a picture to the shape of a popup's header: round upper corners, and a curved lower edge. */
export const cardTop = (width, height, ...parts) =>
  clipped(
    `M0 20Q0 0 20 0H${width - 20}Q${width} 0 ${width} 20V${height - 22}Q${width / 2} ${height + 20} 0 ${height - 22}Z`,
    ...parts,
  );

/** Cuts a picture to the shape of a screen's header: square upper corners, and a curved lower edge. */
export const screenTop = (width, height, ...parts) =>
  clipped(`M0 0H${width}V${height - 26}Q${width / 2} ${height + 24} 0 ${height - 26}Z`, ...parts);

/** A landscape at night. `sky` is what shines behind the hills, by default the moon. */
export const night = (width, height, { horizon = height * 0.62, seed = 5, sky } = {}) => [
  nightSky(width, height),
  stars(width, horizon, Math.round(width / 9), seed + 2),
  sky ?? moon(width * 0.84, horizon * 0.3, width * 0.045),
  nightHills(width, horizon, height, seed),
];

export const morning = (
  width,
  height,
  { horizon = height * 0.62, seed = 5, sunAt = 0.82 } = {},
) => [
  morningSky(width, height),
  sun(width * sunAt, horizon * 0.42, width * 0.055),
  place(cloud('#fff', 0.92), width * 0.18, horizon * 0.52, width / 620),
  place(cloud('#fff', 0.6), width * 0.6, horizon * 0.2, width / 900),
  morningHills(width, horizon, height, seed),
];

/**
 * The light of a celebration, with rays from (x, y). There are 14 rays, because with 13 one of them would
 * have a horizontal edge and look cut off.
 */
export const feast = (x, y, radius) => [
  place(rays(radius * 1.6, '#FFE99A', 14, 0.42), x, y),
  light(x, y, radius, '#FFE99A', 0.5),
];

/** A round button with a white sign, 48 wide, around (0, 0). */
export const roundButton = (sign, colors = ['#2BD3B4', '#17A79F']) => [
  circle(0, 0, 24, down(...colors)),
  path('M-19-6A20 20 0 0 1-6-19', 'none', {
    stroke: '#fff',
    'stroke-width': 2.4,
    'stroke-linecap': 'round',
    opacity: 0.35,
  }),
  sign,
];

/** A learner's profile card, with a head, a name and a tick. */
export const profileCard = (head) => [
  box(-48, -29, 96, 66, 12, '#14264A', { opacity: 0.16 }),
  box(-48, -33, 96, 66, 12, down('#FFFFFF', '#DDF4F0'), { stroke: '#A9DCD6', 'stroke-width': 1.6 }),
  box(-48, -33, 96, 13, 0, down('#FFB08A', '#FF8A5B'), {
    'clip-path': 'inset(0 round 12px 12px 0 0)',
  }),
  circle(-24, 6, 16, glow('#EAFBF7', '#CDEFEA')),
  place(head, -24, 9, 0.19),
  line('M4-4H34M4 8H26', '#C4DDE0', 5.5),
  circle(38, 25, 13, '#fff'),
  circle(38, 25, 10.5, down('#3BDDB2', '#1CB6AC')),
  line('M33.5 25.5L37 29L43 21.8', '#fff', 3.2),
];
