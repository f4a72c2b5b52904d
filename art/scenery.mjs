// The scenery that many pictures share: sky, hills, trees and lamps, light and confetti.
import {
  COLORS,
  ball,
  blur,
  box,
  circle,
  dice,
  down,
  glow,
  line,
  oval,
  path,
  place,
} from './kit.mjs';

const fromTo = (random, low, high) => low + random() * (high - low);
const round = (value) => Math.round(value * 10) / 10;

export const nightSky = (width, height) =>
  box(0, 0, width, height, 0, down('#1B2647', COLORS.navy, '#2C4166'));
export const morningSky = (width, height) =>
  box(0, 0, width, height, 0, down('#BFEFEA', '#E6F8F2', '#FFF3DC'));

/** Small stars, scattered from the top down to `height`. Every ninth one is a yellow sparkle. */
export function stars(width, height, count, seed = 7) {
  const random = dice(seed);
  return Array.from({ length: count }, (_, index) => {
    const x = round(random() * width);
    const y = round(random() * height);
    const size = fromTo(random, 0.6, 1.7);
    return index % 9 === 0
      ? place(sparkle(COLORS.yellow, 0.8), x, y, 0.32)
      : circle(x, y, round(size), '#DFF6F4', { opacity: round(fromTo(random, 0.3, 0.85)) });
  });
}

/** A four-pointed star, 20 units wide, around (0, 0). */
export const sparkle = (color = COLORS.yellow, opacity = 1) =>
  path('M0-10C1.6-3 3-1.6 10 0C3 1.6 1.6 3 0 10C-1.6 3-3 1.6-10 0C-3-1.6-1.6-3 0-10Z', color, {
    opacity,
  });

/** A row of round hills from edge to edge. Their tops are around `y`, and they reach down to `bottom`. */
export function hills(
  width,
  y,
  bottom,
  color,
  { seed = 3, swell = 26, count = 3, opacity = 1 } = {},
) {
  const random = dice(seed);
  const step = width / count;
  let d = `M0 ${bottom}V${round(y + fromTo(random, -swell, swell) * 0.5)}`;
  for (let index = 0; index < count; index++) {
    const x = index * step;
    const crest = y - fromTo(random, 0.5, 1.3) * swell;
    const foot = y + fromTo(random, 0, 0.6) * swell;
    d += `C${round(x + step * 0.32)} ${round(crest)} ${round(x + step * 0.68)} ${round(crest)} ${round(x + step)} ${round(foot)}`;
  }
  return path(`${d}V${bottom}Z`, color, { opacity });
}

/** Hills at night, at three distances, with the lit windows of faraway villages. */
export function nightHills(width, y, bottom, seed = 5) {
  const random = dice(seed * 31);
  const lights = Array.from({ length: Math.round(width / 22) }, () => {
    const x = round(random() * width);
    const lightY = round(y + fromTo(random, 34, 62));
    return [
      circle(x, lightY, 6, glow('#FFD97A80', '#FFD97A00')),
      circle(x, lightY, 1.5, '#FFE6A0'),
    ];
  });
  return [
    hills(width, y, bottom, down('#34517A', '#2B4269'), { seed, swell: 30 }),
    hills(width, y + 30, bottom, down('#27617A', '#244A6B'), {
      seed: seed + 4,
      swell: 20,
      count: 4,
    }),
    lights,
    hills(width, y + 76, bottom, down('#1D7580', '#1B4A66'), {
      seed: seed + 9,
      swell: 22,
      count: 2,
    }),
  ];
}

export const morningHills = (width, y, bottom, seed = 5) => [
  hills(width, y, bottom, down('#A9E6DA', '#C8F0E4'), { seed, swell: 26 }),
  hills(width, y + 28, bottom, down('#6FD6C2', '#A5E8D8'), { seed: seed + 4, swell: 18, count: 4 }),
  hills(width, y + 62, bottom, down('#2FC4AE', '#5AD3BE'), { seed: seed + 9, swell: 20, count: 2 }),
];

export const sun = (x, y, r) => [
  circle(x, y, r * 2.6, glow('#FFE99A', '#FFE99A55', '#FFE99A00')),
  circle(x, y, r, ball('#FFF1A8', '#FFD63E', '#FFC02E')),
];
export const moon = (x, y, r) => [
  circle(x, y, r * 2.4, glow('#FFF3CF66', '#FFF3CF22', '#FFF3CF00')),
  circle(x, y, r, ball('#FFFDF2', '#FFEFC2')),
  circle(x + r * 0.3, y + r * 0.25, r * 0.2, '#F6DFA8', { opacity: 0.6 }),
  circle(x - r * 0.35, y - r * 0.15, r * 0.13, '#F6DFA8', { opacity: 0.6 }),
];

/** A cloud with a flat lower edge, 100 units wide, around (0, 0). */
export const cloud = (color = '#fff', opacity = 1) =>
  path('M-38 16A14 14 0 0 1-40-11A17 17 0 0 1-15-20A22 22 0 0 1 24-14A15 15 0 0 1 38 16Z', color, {
    opacity,
  });

/** A round tree, which stands on (0, 0). */
export const tree = (leaf = '#2BBFA8', trunk = '#B9785A') => [
  box(-2.5, -16, 5, 17, 2.5, trunk),
  oval(0, -29, 14, 17, leaf),
  oval(-4, -34, 5, 6, '#fff', { opacity: 0.2 }),
];

/** A street lamp in Quibo's style: a bent stem with a bead of light. */
export const lantern = (stem = '#12908F') => [
  line('M0 0V-38Q0-50 12-50', stem, 4),
  circle(14, -42, 22, glow('#FFE08Acc', '#FFDD7A44', '#FFDD7A00')),
  circle(14, -42, 7.5, ball('#FFFBE0', '#FFDE4A', '#FFB52E')),
];

/** Confetti in the app's colours. */
export function confetti(width, height, count, seed = 11) {
  const random = dice(seed);
  const colors = [COLORS.yellow, COLORS.coral, COLORS.lilac, COLORS.mint, '#fff'];
  return Array.from({ length: count }, (_, index) => {
    const color = colors[index % colors.length];
    const scrap = index % 3 === 0 ? circle(0, 0, 2.6, color) : box(-2, -4.5, 4, 9, 2, color);
    return place(
      scrap,
      round(random() * width),
      round(random() * height),
      1,
      round(random() * 180),
    );
  });
}

/**
 * Rays around (0, 0). In a plain colour, they take up fewer bytes of a picture's file than the fading
 * `rays`.
 */
export function beams(r, color, count, opacity) {
  const half = Math.PI / count / 2;
  const wedges = Array.from({ length: count }, (_, index) => {
    const at = (angle) => `${round(Math.sin(angle) * r)} ${round(-Math.cos(angle) * r)}`;
    const middle = (index * 2 * Math.PI) / count;
    return `M0 0L${at(middle - half)}L${at(middle + half)}Z`;
  });
  return path(wedges.join(''), color, { opacity });
}
/** Rays around (0, 0) that fade towards `r`. */
export const rays = (r, color = '#FFE99A', count = 12, opacity = 0.35) =>
  beams(r, glow(color, `${color}80`, `${color}00`), count, opacity);

/** A soft pool of light. */
export const light = (x, y, r, color = '#FFE6A0', opacity = 0.5) =>
  circle(x, y, r, glow(`${color}ff`, `${color}66`, `${color}00`), { opacity });

/** The soft shadow of something that stands on (x, y). */
export const softShadow = (x, y, rx, ry, opacity = 0.25) =>
  `<g ${blur(4)}>${oval(x, y, rx, ry, '#14264A', { opacity })}</g>`;

/** The background colours of scenes, from top to bottom. */
export const WALLS = {
  cream: ['#FFF6E6', '#FFE3BC'],
  peach: ['#FFE9DA', '#FFCBAA'],
  sky: ['#D4F1FF', '#A7DDF8'],
  lilac: ['#F0EBFF', '#CFC4F9'],
  mint: ['#E3FAF4', '#B5EBDD'],
  pink: ['#FFECEC', '#FFC9C9'],
  yellow: ['#FFF8D9', '#FFE493'],
  night: ['#3B3470', '#252B5A'],
};
