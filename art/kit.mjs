// The drawing kit: functions that return SVG markup as text.
//
// A paint is a reference such as `url(#v_1cb6ac_24d0a3)`. Its name contains its colours, so `svg` can define
// every paint that the markup uses. Drawings need no definitions of their own.
import { createHash } from 'node:crypto';

export const COLORS = {
  teal: '#1CB6AC',
  mint: '#24D0A3',
  navy: '#253255',
  yellow: '#FFD610',
  amber: '#FFB52E',
  coral: '#FF8A5B',
  cream: '#FFF9F3',
  lilac: '#B7A6F5',
  sky: '#DFF6F4',
  white: '#FFFFFF',
};

const paint = (kind, colors) =>
  `url(#${kind}_${colors.map((color) => color.slice(1).toLowerCase()).join('_')})`;

/**
 * Gradients with evenly spaced colours. `down` goes downwards, `across` to the right, `slant` to the lower
 * right, and `glow` from the middle outwards.
 */
export const down = (...colors) => paint('v', colors);
export const across = (...colors) => paint('h', colors);
export const slant = (...colors) => paint('d', colors);
export const glow = (...colors) => paint('r', colors);
/** Like `glow`, with its light in the upper left: for balls and other round bodies. */
export const ball = (...colors) => paint('b', colors);

/** The attribute that blurs a shape by `radius` units. */
export const blur = (radius) => `filter="url(#blur_${radius})"`;

const AXES = {
  v: 'linearGradient x1="0" y1="0" x2="0" y2="1"',
  h: 'linearGradient x1="0" y1="0" x2="1" y2="0"',
  d: 'linearGradient x1="0" y1="0" x2="1" y2="1"',
  r: 'radialGradient cx="0.5" cy="0.5" r="0.5"',
  b: 'radialGradient cx="0.36" cy="0.26" r="0.8"',
};

function gradient(name) {
  const [kind, ...colors] = name.split('_');
  const stops = colors.map((hex, index) => {
    const opacity = hex.length === 8 ? parseInt(hex.slice(6), 16) / 255 : 1;
    const offset = index / (colors.length - 1);
    return `<stop offset="${offset}" stop-color="#${hex.slice(0, 6)}" stop-opacity="${opacity}"/>`;
  });
  const axis = AXES[kind];
  return `<${axis.replace(' ', ` id="${name}" `)}>${stops.join('')}</${axis.split(' ')[0]}>`;
}

const blurFilter = (name) =>
  `<filter id="${name}" x="-100%" y="-100%" width="300%" height="300%">` +
  `<feGaussianBlur stdDeviation="${name.split('_')[1]}"/></filter>`;

/** The definitions of all paints that the markup uses. */
function paints(markup) {
  const names = new Set([...markup.matchAll(/url\(#((?:[vhdrb]|blur)_[^)]+)\)/g)].map((m) => m[1]));
  const defs = [...names].map((name) =>
    name.startsWith('blur') ? blurFilter(name) : gradient(name),
  );
  return `<defs>${defs.join('')}</defs>`;
}

/** A whole SVG document of `width` x `height` design units. */
export function svg(width, height, ...parts) {
  const markup = parts.flat(Infinity).filter(Boolean).join('');
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" ` +
    `viewBox="0 0 ${width} ${height}">${paints(markup)}${markup}</svg>`
  );
}

const attributes = (values) =>
  Object.entries(values)
    .map(([name, value]) => ` ${name}="${value}"`)
    .join('');

export const path = (d, fill, more = {}) => `<path d="${d}" fill="${fill}"${attributes(more)}/>`;
export const line = (d, color, width, more = {}) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${attributes(more)}/>`;
export const circle = (x, y, r, fill, more = {}) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"${attributes(more)}/>`;
export const oval = (x, y, rx, ry, fill, more = {}) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${attributes(more)}/>`;
export const box = (x, y, width, height, corner, fill, more = {}) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${corner}" fill="${fill}"${attributes(more)}/>`;

/** Moves, scales and turns a drawing whose own origin is (0, 0). */
export const place = (markup, x, y, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${[markup].flat(Infinity).join('')}</g>`;
export const mirror = (markup) =>
  `<g transform="scale(-1 1)">${[markup].flat(Infinity).join('')}</g>`;
export const faded = (opacity, ...parts) =>
  `<g opacity="${opacity}">${parts.flat(Infinity).join('')}</g>`;

const nameOf = (text) => createHash('md5').update(text).digest('hex').slice(0, 8);

/** Shows only the part of a drawing that is inside the outline `d`. */
export function clipped(d, ...parts) {
  const id = `clip-${nameOf(d)}`;
  return `<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})">${parts.flat(Infinity).join('')}</g>`;
}

/** A round picture, `width` wide. Its background is a gradient of the given colours. */
export function disc(width, colors, ...inside) {
  const r = width / 2;
  return svg(
    width,
    width,
    clipped(
      `M${r} 0A${r} ${r} 0 0 1 ${r} ${width}A${r} ${r} 0 0 1 ${r} 0Z`,
      box(0, 0, width, width, 0, down(...colors)),
      inside,
    ),
  );
}

/** Gives a small figure a white rim, as stickers have, so that it stands out on any colour. */
export function sticker(rim, ...parts) {
  const id = `sticker-${nameOf(String(rim))}`;
  // The alpha channel is first sharpened, so that soft glows get no rim. Then it is blurred and sharpened
  // again, which widens the silhouette and keeps it round.
  return (
    `<filter id="${id}" x="-20%" y="-20%" width="140%" height="140%">` +
    '<feComponentTransfer in="SourceAlpha"><feFuncA type="linear" slope="6" intercept="-5"/></feComponentTransfer>' +
    `<feGaussianBlur stdDeviation="${rim}"/>` +
    '<feComponentTransfer result="edge"><feFuncA type="linear" slope="14" intercept="-1.4"/></feComponentTransfer>' +
    '<feFlood flood-color="#fff"/><feComposite in2="edge" operator="in" result="white"/>' +
    '<feMerge><feMergeNode in="white"/><feMergeNode in="SourceGraphic"/></feMerge></filter>' +
    `<g filter="url(#${id})">${parts.flat(Infinity).join('')}</g>`
  );
}

/** Pseudo-random numbers from 0 to 1. The same seed always gives the same numbers. */
export function dice(seed) {
  let state = seed;
  return () => {
    state = (state * 16807) % 2147483647;
    return state / 2147483647;
  };
}
