// Writes phonetic signs, some of which are missing in the app's font.
import { line, place } from '../kit.mjs';
import { widthOf, words } from '../lettering.mjs';

/** The height of small letters, as a fraction of the font size. */
const SMALL = 0.53;

const turned = (letter) => (size, fill) => {
  const width = widthOf(letter, size);
  return { width, markup: place(words(letter, 0, 0, size, fill), width, -size * SMALL, 1, 180) };
};

const DRAWN = {
  ə: turned('e'),
  ɔ: turned('c'),
  ː: (size, fill) => ({ width: widthOf(':', size), markup: words(':', 0, 0, size, fill) }),
  ɪ: (size, fill) => {
    const [width, stroke] = [size * 0.4, size * 0.13];
    const [left, right, top, foot] = [size * 0.08, width - size * 0.08, -size * SMALL, 0];
    const d = [
      `M${left} ${top + stroke / 2}H${right}`,
      `M${left} ${foot - stroke / 2}H${right}`,
      `M${width / 2} ${top + stroke / 2}V${foot - stroke / 2}`,
    ];
    return { width, markup: line(d.join(''), fill, stroke) };
  },
  θ: (size, fill) => {
    const width = widthOf('0', size);
    const bar = line(`M${width * 0.25} ${-size * 0.35}H${width * 0.75}`, fill, size * 0.12);
    return { width, markup: words('0', 0, 0, size, fill) + bar };
  },
};

/** A text that can contain phonetic signs. It starts at (x, y). With `centred`, its middle is there. */
export function signs(text, x, y, size, fill, { centred = false } = {}) {
  let width = 0;
  const parts = [...text].map((letter) => {
    const drawn = DRAWN[letter]?.(size, fill) ?? {
      width: widthOf(letter, size),
      markup: words(letter, 0, 0, size, fill),
    };
    const part = place(drawn.markup, width, 0);
    width += drawn.width;
    return part;
  });
  return place(parts, x - (centred ? width / 2 : 0), y);
}
