// The letter cards that introduce a new mission. Three of them spell what it is about, such as IPA.
import { box, circle, oval, place, slant, svg } from '../kit.mjs';
import { words } from '../lettering.mjs';
import { sparkle } from '../scenery.mjs';

const WIDTH = 116;
const HEIGHT = 148;
/**
 * The middle across, 58, where the disc, the letter and the oval below it are centred.
 */
const MIDDLE = WIDTH / 2;

const CORAL = ['#FFA27C', '#F26F4C'];
const TEAL = ['#2CD0B4', '#12928F'];
const LILAC = ['#A897F2', '#6A54C9'];

/**
 * The shadow is as large as the white card but starts 4 lower, so only a strip at the bottom
 * shows. It ends at y 147, just inside the picture.
 */
const card = (letter, colors) =>
  svg(
    WIDTH,
    HEIGHT,
    box(3, 6, WIDTH - 6, HEIGHT - 7, 20, '#253255', { opacity: 0.14 }),
    box(3, 2, WIDTH - 6, HEIGHT - 7, 20, '#fff'),
    box(10, 9, WIDTH - 20, HEIGHT - 21, 14, slant(...colors)),
    circle(MIDDLE, 70, 39, '#fff', { opacity: 0.18 }),
    words(letter, MIDDLE, 94, 66, '#fff', { centred: true }),
    oval(MIDDLE, 120, 22, 3.5, '#fff', { opacity: 0.35 }),
    place(sparkle('#FFE27A'), 24, 24, 0.7),
    place(sparkle('#fff'), 92, 38, 0.45),
  );

/**
 * The colours repeat every three cards, so V, O, B and I, P, A each show all three.
 */
export const folders = {
  'learn-feed/common': {
    img_v: card('V', CORAL),
    img_o: card('O', TEAL),
    img_b: card('B', LILAC),
    img_i: card('I', CORAL),
    img_p: card('P', TEAL),
    img_a: card('A', LILAC),
  },
};
