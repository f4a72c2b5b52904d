// The few words inside pictures. They are drawn as outlines, so that they look the same wherever a picture
// is rendered.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

import { path } from './kit.mjs';

const opentype = createRequire(import.meta.url)('opentype.js');

const FONTS = new URL('../node_modules/@expo-google-fonts/be-vietnam-pro/', import.meta.url);
const loaded = new Map();

function font(weight) {
  if (!loaded.has(weight)) {
    const { buffer, byteOffset, byteLength } = readFileSync(
      new URL(`${weight}/BeVietnamPro_${weight}.ttf`, FONTS),
    );
    loaded.set(weight, opentype.parse(buffer.slice(byteOffset, byteOffset + byteLength)));
  }
  return loaded.get(weight);
}

export const widthOf = (words, size, weight = '800ExtraBold') =>
  font(weight).getAdvanceWidth(words, size);

// The font library can write path text itself, but leaves out separators that some renderers need.
const outline = ({ commands }) =>
  commands
    .map(({ type, x1, y1, x2, y2, x, y }) =>
      [
        type,
        ...[x1, y1, x2, y2, x, y].filter((at) => at !== undefined).map((at) => at.toFixed(2)),
      ].join(' '),
    )
    .join('');

/** Words whose baseline starts at (x, y). With `centred`, (x, y) is the middle of the baseline. */
export function words(text, x, y, size, fill, { weight = '800ExtraBold', centred = false } = {}) {
  const left = centred ? x - widthOf(text, size, weight) / 2 : x;
  return path(outline(font(weight).getPath(text, left, y, size)), fill);
}
