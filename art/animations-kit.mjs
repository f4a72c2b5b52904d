// Turns drawings made with `kit.mjs` into vector animations (Lottie documents).
//
// `part` turns the markup of a drawing into a moving part, and parts can be nested. Only simple features are
// used (shapes, gradients, trims, transforms), so that an animation looks the same in every player. Times
// are in frames.
import { writeFileSync } from 'node:fs';

export const FRAMES_PER_SECOND = 30;

const round = (value) => Math.round(value * 10) / 10;
/** Rounds to two decimals, for times and for fractions of 1. */
const roundFinely = (value) => Math.round(value * 100) / 100;
const list = (value) => (Array.isArray(value) ? value : [value]);

// --- Values over time ------------------------------------------------------------------------

const EASINGS = {
  linear: [0.3, 0.3, 0.7, 0.7],
  smooth: [0.37, 0, 0.63, 1],
  // The two halves of `smooth`: speeding up from a standstill, and slowing down to one.
  leave: [0.47, 0, 0.745, 0.715],
  arrive: [0.25, 0.6, 0.45, 1],
  // Overshoots the target and comes back.
  spring: [0.34, 1.6, 0.64, 1],
};

class Keys {
  constructor(stops) {
    this.stops = stops;
  }
  map(change) {
    return new Keys(this.stops.map(([time, value, easing]) => [time, change(value), easing]));
  }
  toJSON() {
    return this.stops.map(([time, value], index) => {
      const key = { t: roundFinely(time), s: list(value).map(round) };
      const next = this.stops[index + 1];
      if (!next) return key;
      const easing = next[2] ?? 'smooth';
      if (easing === 'jump') return { ...key, h: 1 };
      const [ox, oy, ix, iy] = EASINGS[easing];
      return { ...key, o: { x: ox, y: oy }, i: { x: ix, y: iy } };
    });
  }
}

/**
 * A value that changes over time. Each stop is [frame, value, easing]. The easing, "smooth" by default, is
 * how the value changes on its way from the previous stop to this one.
 */
export function keys(...stops) {
  const late = stops.findIndex(([time], index) => time < stops[index - 1]?.[0]);
  if (late > 0) throw new Error(`The key at ${stops[late][0]} is out of order: ${stops.join(' ')}`);
  // Players expect at most one key for each frame, so only the last one is kept.
  return new Keys(stops.filter(([time], index) => time !== stops[index + 1]?.[0]));
}

/**
 * Swings from one value to the other and back, `times` times, and ends as it began, so that it can loop.
 * `phase` shifts the start by quarters of a swing, so that neighbouring parts don't move in step.
 */
export function swing(length, from, to, { times = 1, phase = 0 } = {}) {
  const middle = list(from).map((value, index) => (value + list(to)[index]) / 2);
  const turns = [from, middle, to, middle];
  const quarter = length / times / 4;
  const stops = [];
  for (let step = 0; step <= times * 4; step += 1) {
    const place = (step + phase) % 4;
    const isEnd = step === 0 || step === times * 4;
    // The middle value needs a key only at the start and the end of the loop.
    if (place % 2 === 1 && !isEnd) continue;
    const easing = place % 2 === 1 ? 'leave' : phase % 2 === 1 && step === 1 ? 'arrive' : 'smooth';
    stops.push([step * quarter, turns[place], easing]);
  }
  return keys(...stops);
}

/**
 * Moves from one value to the other at constant speed, then jumps back and starts again. Each round lasts
 * `length` frames and starts at the frame `at`.
 */
export function rounds(length, from, to, at = 0) {
  if (!at) return keys([0, from], [length, to, 'linear']);
  const cut = from + (to - from) * (1 - at / length);
  return keys([0, cut], [at, to, 'linear'], [at + 0.01, from, 'jump'], [length, cut, 'linear']);
}

const property = (value, change = (v) => v) =>
  value instanceof Keys
    ? { k: value.map(change) }
    : { k: Array.isArray(change(value)) ? change(value).map(round) : round(change(value)) };

// --- Drawings --------------------------------------------------------------------------------

/** Converts the SVG path commands that drawings use (lines and curves) to cubic curves. */
function curves(d) {
  const tokens = d.match(/[a-zA-Z]|-?(?:\d*\.\d+|\d+)/g);
  const shapes = [];
  let [x, y] = [0, 0];
  let command = '';
  let lastControl;
  let shape;
  const number = () => Number(tokens.shift());
  const point = () => {
    const [px, py] = [number(), number()];
    return command === command.toLowerCase() ? [x + px, y + py] : [px, py];
  };
  const lineTo = (to) => curveTo([x, y], to, to);
  const curveTo = (c1, c2, to) => {
    shape.o[shape.o.length - 1] = [c1[0] - x, c1[1] - y];
    shape.v.push(to);
    shape.i.push([c2[0] - to[0], c2[1] - to[1]]);
    shape.o.push([0, 0]);
    [x, y] = to;
    lastControl = c2;
  };
  while (tokens.length) {
    if (/[a-zA-Z]/.test(tokens[0])) command = tokens.shift();
    const kind = command.toUpperCase();
    const isRelative = command !== kind;
    if (kind === 'M') {
      [x, y] = point();
      shape = { c: false, v: [[x, y]], i: [[0, 0]], o: [[0, 0]] };
      shapes.push(shape);
      command = isRelative ? 'l' : 'L';
    } else if (kind === 'L') lineTo(point());
    else if (kind === 'H') lineTo([number() + (isRelative ? x : 0), y]);
    else if (kind === 'V') lineTo([x, number() + (isRelative ? y : 0)]);
    else if (kind === 'C') curveTo(point(), point(), point());
    else if (kind === 'S')
      curveTo([2 * x - lastControl[0], 2 * y - lastControl[1]], point(), point());
    else if (kind === 'Q' || kind === 'T') {
      const control = kind === 'Q' ? point() : [2 * x - lastControl[0], 2 * y - lastControl[1]];
      const to = point();
      const toward = (end) => end.map((value, axis) => value + (2 / 3) * (control[axis] - value));
      curveTo(toward([x, y]), toward(to), to);
      lastControl = control;
    } else if (kind === 'Z') {
      shape.c = true;
      [x, y] = shape.v[0];
    } else throw new Error(`The path command ${command} is not known`);
  }
  return shapes.map(({ c, ...points }) => {
    const rounded = Object.entries(points).map(([name, all]) => [
      name,
      all.map((p) => p.map(round)),
    ]);
    return { c, ...Object.fromEntries(rounded) };
  });
}

/**
 * The bounding box of shapes, estimated from their points and handles. It is exact enough for placing a
 * gradient.
 */
function bounds(shapes) {
  const points = shapes.flatMap(({ v, i, o }) =>
    v.flatMap(([x, y], index) => [
      [x, y],
      [x + i[index][0] / 2, y + i[index][1] / 2],
      [x + o[index][0] / 2, y + o[index][1] / 2],
    ]),
  );
  const [xs, ys] = [0, 1].map((axis) => points.map((p) => p[axis]));
  const [left, top] = [Math.min(...xs), Math.min(...ys)];
  return { left, top, width: Math.max(...xs) - left, height: Math.max(...ys) - top };
}

const channels = (hex) => {
  const full = hex.length === 3 ? [...hex].map((c) => c + c).join('') : hex;
  return [0, 2, 4, 6].map((at) =>
    full.length > at ? parseInt(full.slice(at, at + 2), 16) / 255 : 1,
  );
};

/**
 * The start and the end of each kind of gradient, as fractions of the painted shape's box: [x1, y1, x2, y2].
 */
const AXES = {
  v: [0.5, 0, 0.5, 1],
  h: [0, 0.5, 1, 0.5],
  d: [0, 0, 1, 1],
  r: [0.5, 0.5, 1, 0.5],
  b: [0.36, 0.26, 1.16, 0.26],
};

function paintOf(value, box, opacity) {
  const o = { k: round(opacity * 100) };
  const gradient = /^url\(#(\w)_(.+)\)$/.exec(value);
  if (!gradient) {
    const [r, g, b] = channels(value.slice(1));
    return { o, c: { k: [r, g, b, 1].map((part) => Math.round(part * 1000) / 1000) } };
  }
  const [, kind, names] = gradient;
  const stops = names
    .split('_')
    .map((hex, index, all) => [index / (all.length - 1), ...channels(hex)]);
  const colors = stops.flatMap(([at, r, g, b]) => [at, r, g, b]);
  const alphas = stops.some((stop) => stop[4] < 1)
    ? stops.flatMap((stop) => [stop[0], stop[4]])
    : [];
  const [x1, y1, x2, y2] = AXES[kind];
  const place = (x, y) => ({
    a: 0,
    k: [box.left + x * box.width, box.top + y * box.height].map(round),
  });
  return {
    o,
    s: place(x1, y1),
    e: place(x2, y2),
    t: kind === 'r' || kind === 'b' ? 2 : 1,
    g: { p: stops.length, k: { k: [...colors, ...alphas].map(roundFinely) } },
  };
}

/** The paints of an SVG element. The first one is on top, so the stroke is drawn over the fill. */
function paintsOf(attributes, box) {
  const { fill, stroke, opacity = 1 } = attributes;
  const paints = [];
  if (stroke && stroke !== 'none') {
    const paint = paintOf(stroke, box, Number(opacity));
    const cap = attributes['stroke-linecap'] === 'round' ? 2 : 1;
    const width = { k: Number(attributes['stroke-width'] ?? 1) };
    paints.push({ ty: paint.g ? 'gs' : 'st', ...paint, w: width, lc: cap, lj: 2 });
  }
  if (fill && fill !== 'none') {
    const paint = paintOf(fill, box, Number(opacity));
    paints.push({ ty: paint.g ? 'gf' : 'fl', ...paint, r: 1 });
  }
  return paints;
}

const SHAPES = {
  path: ({ d }) => {
    const shapes = curves(d);
    return [bounds(shapes), ...shapes.map((k) => ({ ty: 'sh', ks: { k } }))];
  },
  ellipse: ({ cx = 0, cy = 0, rx, ry }) => {
    const [x, y, width, height] = [cx, cy, rx * 2, ry * 2].map(Number);
    const item = { ty: 'el', p: { k: [x, y] }, s: { k: [width, height] } };
    return [{ left: x - width / 2, top: y - height / 2, width, height }, item];
  },
  circle: ({ r, ...rest }) => SHAPES.ellipse({ ...rest, rx: r, ry: r }),
  rect: (attributes) => {
    const [x, y, width, height, corner] = ['x', 'y', 'width', 'height', 'rx'].map((name) =>
      Number(attributes[name] ?? 0),
    );
    const middle = { k: [x + width / 2, y + height / 2] };
    const item = { ty: 'rc', p: middle, s: { k: [width, height] }, r: { k: corner } };
    return [{ left: x, top: y, width, height }, item];
  },
};

/**
 * Reads an SVG transform: `translate`, `rotate` (also around a point) and `scale`, in the order in which
 * `kit.mjs` writes them.
 */
function placeOf(transform = '') {
  const motion = {};
  for (const [, name, values] of transform.matchAll(/(\w+)\(([^)]*)\)/g)) {
    const [a, b = name === 'scale' ? a : 0, c] = values.split(/[\s,]+/).map(Number);
    if (name === 'translate') motion.shift = [a, b];
    if (name === 'scale') motion.scale = [a, b];
    if (name === 'rotate') {
      motion.turn = a;
      if (c !== undefined) motion.pivot = [b, c];
    }
  }
  return motion;
}

/** Converts SVG markup to animation items, the topmost first. */
function items(markup) {
  const root = [];
  const open = [{ children: root }];
  for (const [, closing, tag, text, empty] of markup.matchAll(/<(\/?)(\w+)([^>]*?)(\/?)>/g)) {
    if (closing) {
      const { children, motion } = open.pop();
      open.at(-1).children.unshift(group(children, motion));
      continue;
    }
    const attributes = Object.fromEntries(
      [...text.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name, value]),
    );
    const motion = placeOf(attributes.transform);
    if (tag === 'g') {
      const opacity = Number(attributes.opacity ?? 1);
      open.push({ children: [], motion: { ...motion, opacity } });
      continue;
    }
    if (!empty || !SHAPES[tag]) throw new Error(`A drawing may not contain <${tag}>`);
    const [box, ...shapes] = SHAPES[tag](attributes);
    open.at(-1).children.unshift(group([...shapes, ...paintsOf(attributes, box)], motion));
  }
  return root;
}

// --- Moving parts ----------------------------------------------------------------------------

/** The transform of a group. The scale and the rotation are left out if they have their default values. */
const transform = ({ pivot = [0, 0], shift = [0, 0], scale = 1, turn = 0, opacity = 1 }) => {
  const place = property(shift, ([x, y]) => [pivot[0] + x, pivot[1] + y]);
  const hasPivot = scale !== 1 || turn !== 0;
  return {
    ...(hasPivot && { a: { k: pivot.map(round) } }),
    p: hasPivot ? place : property(shift),
    ...(scale !== 1 && {
      s: property(scale, (value) =>
        list(value)
          .concat(value)
          .slice(0, 2)
          .map((v) => v * 100),
      ),
    }),
    ...(turn !== 0 && { r: property(turn) }),
    // The browser's player needs the opacity even if it is the default.
    o: property(opacity, (value) => value * 100),
  };
};

const isStill = ({ shift, scale = 1, turn = 0, opacity = 1 }) =>
  !shift && scale === 1 && turn === 0 && opacity === 1;

function group(children, motion = {}) {
  // A group that only wraps another group and doesn't move isn't needed.
  if (children.length === 1 && children[0].ty === 'gr' && isStill(motion)) return children[0];
  return { ty: 'gr', it: [...children, { ty: 'tr', ...transform(motion) }] };
}

/**
 * A part that can move. It consists of markup and other parts, the last one on top.
 *
 * `shift` moves it, `scale` and `turn` (degrees) change it around `pivot`, and `opacity` fades it. Each can
 * be a fixed value or `keys`. `trim` ([from, to], as fractions of 1) draws only that section of each of its
 * lines.
 */
export function part(content, { trim, ...motion } = {}) {
  const children = list(content)
    .flat(Infinity)
    .filter(Boolean)
    .flatMap((piece) => (typeof piece === 'string' ? items(piece).reverse() : [piece]))
    .reverse();
  if (trim) {
    const [start, end] = trim.map((value) => property(value, (v) => v * 100));
    children.push({ ty: 'tm', s: start, e: end, o: { k: 0 }, m: 1 });
  }
  return group(children, motion);
}

/** A whole animation of `width` x `height` units that lasts `frames`. */
export function animation(width, height, frames, ...parts) {
  const still = { o: 100, r: 0, p: [0, 0, 0], a: [0, 0, 0], s: [100, 100, 100] };
  const ks = Object.fromEntries(Object.entries(still).map(([name, k]) => [name, { k }]));
  const layer = { ty: 4, ind: 1, st: 0, ip: 0, op: frames, ks, shapes: [part(parts)] };
  return {
    v: '5.12.0',
    fr: FRAMES_PER_SECOND,
    ip: 0,
    op: frames,
    w: width,
    h: height,
    assets: [],
    layers: [layer],
  };
}

/** Writes the animation to a file, and returns its size in bytes. */
export function save(file, document) {
  const text = JSON.stringify(document);
  writeFileSync(file, text);
  return text.length;
}
