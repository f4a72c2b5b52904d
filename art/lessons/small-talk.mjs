// The film of the course's video lessons, as tall as a phone: Emma chats with whoever watches. The app lays
// its questions over the sky, and the answers over the table.
import { CAST } from '../course/cast.mjs';
import { bust } from '../course/people.mjs';
import { box, down, line, place, svg } from '../kit.mjs';
import { cloud, hills, moon, stars, sun, tree } from '../scenery.mjs';
import { encode, FRAMES, render } from './encode.mjs';
import { thing } from './stage.mjs';
import { loudness, mouthAt, RATE, silence, speak } from './voice.mjs';

/** The film has three pixels for each unit. */
const [WIDTH, HEIGHT, SHARPNESS] = [180, 360, 3];
const TABLE = 268;

const air = (...colors) => box(0, 0, WIDTH, HEIGHT, 0, down(...colors));
const clouds = (color) => [
  place(cloud(color, 0.9), 36, 78, 0.7),
  place(cloud(color, 0.9), 146, 62, 0.6),
];
const rain = Array.from({ length: 40 }, (_, at) => {
  const [x, y] = [(at % 8) * 24 + ((at * 7) % 11), 84 + Math.floor(at / 8) * 34 + ((at * 13) % 19)];
  return line(`M${x} ${y}l-4 12`, '#fff', 2, { opacity: 0.7 });
});
const noon = [air('#9FDCF7', '#DDF5F6'), sun(148, 74, 17), place(cloud('#fff', 0.9), 34, 78, 0.6)];
const night = [air('#2A3468', '#7A5F9E', '#F0A07E'), stars(WIDTH, 130, 26), moon(148, 74, 14)];

/** By the scenes of the course: the sky, and what lies on the table. */
const SHOTS = {
  morning: [
    [air('#BFE9FA', '#FFF0D0', '#FFC796'), sun(152, 118, 20), clouds('#fff')],
    'hot-beverage',
  ],
  weather: [
    [air('#A9CFE6', '#DCEBEF'), thing('sun-behind-rain-cloud', 146, 88, 58)],
    'mobile-phone',
  ],
  football: [noon, 'soccer-ball'],
  umbrella: [[air('#7F9DB8', '#C3D4DD'), rain, clouds('#E6EEF5')], 'umbrella'],
  busy: [noon, 'laptop'],
  "I'm hungry": [noon, 'steaming-bowl'],
  evening: [night, 'movie-camera'],
  'See you later': [night, 'waving-hand'],
};

const meadow = [
  hills(WIDTH, 222, HEIGHT, '#A9E6DA', { seed: 5, swell: 14 }),
  place(tree(), 16, 258, 1.9),
  place(tree('#52CFBB'), 168, 256, 1.5),
  box(0, 248, WIDTH, HEIGHT - 248, 0, '#9BDDA0'),
];

const still = ([sky, onTable], mouth, blinks) =>
  render(
    svg(
      WIDTH,
      HEIGHT,
      sky,
      meadow,
      place(bust({ ...CAST.girl, mouth, blinks }), 82, 152, 1.6),
      box(0, TABLE, WIDTH, HEIGHT - TABLE, 0, down('#E2A874', '#B9794A')),
      box(0, TABLE, WIDTH, 6, 0, '#fff', { opacity: 0.3 }),
      thing(onTable, 146, TABLE - 18, 58),
    ),
    SHARPNESS,
  )
    .removeAlpha()
    .raw()
    .toBuffer();

const isBlink = (frame) => [14, 15, 35].includes(frame);

/** Each shot takes so many seconds, and begins with a whole picture: players get there at once. */
export async function smallTalk(file, shots, seconds) {
  const [frames, sounds] = [[], []];
  for (const [scene, sentence] of shots) {
    const voice = Buffer.concat([silence(0.4), speak(sentence), silence(seconds)]);
    const samples = voice.subarray(0, seconds * RATE * 2);
    const stills = new Map();
    for (const [at, level] of loudness(samples, FRAMES).entries()) {
      const look = [mouthAt(level), isBlink(at)];
      const key = look.join(' ');
      if (!stills.has(key)) stills.set(key, await still(SHOTS[scene], ...look));
      frames.push(stills.get(key));
    }
    sounds.push(samples);
  }
  const size = [WIDTH * SHARPNESS, HEIGHT * SHARPNESS];
  const wholes = `-force_key_frames expr:gte(t,n_forced*${seconds})`;
  encode(file, frames, size, Buffer.concat(sounds), wholes);
}
