// The film in the lesson on "For here or to go?". It fills a phone's screen with the person who is speaking.
import { CAST } from '../course/cast.mjs';
import { lamp, plant, window } from '../course/indoors.mjs';
import { bust } from '../course/people.mjs';
import { box, down, place, svg } from '../kit.mjs';
import { words } from '../lettering.mjs';
import { paperCup } from './coffee-scenes.mjs';
import { encode, FRAMES, render } from './encode.mjs';
import { thing } from './stage.mjs';
import { loudness, mouthAt, RATE, silence, speak } from './voice.mjs';

/** The film's size in units, and its pixels per unit. The film has the shape of a phone's screen. */
const [WIDTH, HEIGHT, SHARPNESS] = [180, 360, 3];

const LINES = [
  { who: 'barista', en: 'Hi! What can I get for you?', vi: 'Chào bạn! Bạn dùng gì nào?' },
  { who: 'colleague', en: 'A latte, please.', vi: 'Cho mình một ly latte.' },
  { who: 'barista', en: 'For here or to go?', vi: 'Uống tại đây hay mang đi?' },
  { who: 'colleague', en: "To go, please. I'm late!", vi: 'Mang đi nhé. Mình muộn rồi!' },
  {
    who: 'barista',
    en: 'Here you are. Enjoy!',
    vi: 'Của bạn đây. Ngon miệng nhé!',
    isServed: true,
  },
];

const counter = [
  box(0, 268, WIDTH, HEIGHT - 268, 0, down('#E2A874', '#B9794A')),
  box(0, 268, WIDTH, 7, 0, '#fff', { opacity: 0.3 }),
];

const PLACES = {
  barista: [
    box(0, 0, WIDTH, HEIGHT, 0, down('#E3FAF4', '#BDEEE0')),
    place(lamp(), 142, 0, 1.1),
    place(plant(), 22, 268, 1.1),
  ],
  colleague: [
    box(0, 0, WIDTH, HEIGHT, 0, down('#FFF0E2', '#FFDCC4')),
    place(window(), 36, 152, 0.9),
    place(window(), 146, 152, 0.9),
  ],
};

const caption = ({ en, vi }) => [
  box(14, 44, 152, 42, 10, '#fff', { opacity: 0.92 }),
  words(en, 90, 62, 9.2, '#253255', { centred: true }),
  words(vi, 90, 77, 8, '#6B7690', { centred: true, weight: '500Medium' }),
];

const stills = new Map();
function still(line, mouth, blinks) {
  const key = `${line.en} ${mouth} ${blinks}`;
  if (!stills.has(key)) {
    const markup = svg(
      WIDTH,
      HEIGHT,
      PLACES[line.who],
      place(bust({ ...CAST[line.who], mouth, blinks }), 90, 176, 1.5),
      counter,
      thing('shortcake', 48, 300, 40),
      line.isServed && place(paperCup(), 128, 318, 1.05),
      caption(line),
    );
    stills.set(key, render(markup, SHARPNESS).removeAlpha().raw().toBuffer());
  }
  return stills.get(key);
}

const isBlink = (frame) => [14, 15, 41].includes(frame % 48);

export async function coffeeOrder(file) {
  const [frames, sounds] = [[], []];
  for (const line of LINES) {
    const voice = speak(line.en, undefined, line.who === 'barista' ? 1 : 0.82);
    // The silence at the end leaves time to read the translation.
    const samples = Buffer.concat([silence(0.4), voice, silence(1)]);
    const levels = loudness(samples, FRAMES);
    for (const [at, level] of levels.entries()) {
      frames.push(await still(line, mouthAt(level), isBlink(at)));
    }
    sounds.push(samples.subarray(0, levels.length * (RATE / FRAMES) * 2));
  }
  encode(file, frames, [WIDTH * SHARPNESS, HEIGHT * SHARPNESS], Buffer.concat(sounds));
}
