// The films of the course's video lessons, as tall as a phone's screen. A person at a table chats with the
// learner. The app shows the person's questions over the upper part of the film, and the possible answers
// over the table.
import { CAST } from '../course/cast.mjs';
import { pot } from '../course/food.mjs';
import { chart, keyBoard, window } from '../course/indoors.mjs';
import { bust } from '../course/people.mjs';
import { tower } from '../course/places.mjs';
import { box, down, line, place, svg } from '../kit.mjs';
import { cloud, hills, moon, stars, sun, tree, WALLS } from '../scenery.mjs';
import { encode, FRAMES, render } from './encode.mjs';
import { thing } from './stage.mjs';
import { loudness, mouthAt, RATE, silence, speak } from './voice.mjs';

/** The size of the films in units, and their pixels per unit. */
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

const meadow = [
  hills(WIDTH, 222, HEIGHT, '#A9E6DA', { seed: 5, swell: 14 }),
  place(tree(), 16, 258, 1.9),
  place(tree('#52CFBB'), 168, 256, 1.5),
  box(0, 248, WIDTH, HEIGHT - 248, 0, '#9BDDA0'),
];
const outside = (...sky) => [sky, meadow];

const curtain = (x) => [
  box(x, 0, 22, HEIGHT, 0, down('#D8434E', '#8C2430')),
  [6, 15].map((fold) => line(`M${x + fold} 0V${HEIGHT}`, '#6E1A2A', 3, { opacity: 0.5 })),
];

/**
 * What is behind the speaker. The app shows the speaker's questions over it, so things with sharp edges are
 * only below or beside that text.
 */
const PLACES = {
  morning: outside(air('#BFE9FA', '#FFF0D0', '#FFC796'), sun(152, 118, 20), clouds('#fff')),
  noon: outside(
    air('#9FDCF7', '#DDF5F6'),
    sun(148, 74, 17),
    place(cloud('#fff', 0.9), 34, 78, 0.6),
  ),
  showers: outside(air('#A9CFE6', '#DCEBEF'), thing('sun-behind-rain-cloud', 146, 88, 58)),
  rain: outside(air('#7F9DB8', '#C3D4DD'), rain, clouds('#E6EEF5')),
  night: outside(air('#2A3468', '#7A5F9E', '#F0A07E'), stars(WIDTH, 130, 26), moon(148, 74, 14)),

  kitchen: [
    air(...WALLS.yellow),
    place(window(), 34, 92, 0.7),
    box(122, 100, 46, 5, 2.5, '#B97B4B'),
    place(pot(), 145, 100, 0.5),
  ],
  cinema: [
    air('#5F55A6', '#9A8BD0'),
    box(0, 0, WIDTH, 134, 0, down('#FFFDF0', '#CFEFFF')),
    curtain(0),
    curtain(WIDTH - 22),
  ],
  reception: [
    air(...WALLS.cream),
    place(window(thing('palm-tree', 0, 8, 56)), 34, 92, 0.7),
    place(keyBoard(), 146, 84, 0.8),
  ],
  office: [
    air(...WALLS.mint),
    place(window(place(tower(34, 50, ['#BFD7F5', '#9DBDE8']), 4, 35)), 34, 92, 0.7),
    place(chart(), 146, 84, 0.6),
  ],
};

const still = (who, shot, mouth, blinks) =>
  render(
    svg(
      WIDTH,
      HEIGHT,
      PLACES[shot.place],
      place(bust({ ...CAST[who], mouth, blinks }), 82, 152, 1.6),
      box(0, TABLE, WIDTH, HEIGHT - TABLE, 0, down('#E2A874', '#B9794A')),
      box(0, TABLE, WIDTH, 6, 0, '#fff', { opacity: 0.3 }),
      thing(shot.thing, 146, TABLE - 18, 58),
    ),
    SHARPNESS,
  )
    .removeAlpha()
    .raw()
    .toBuffer();

const isBlink = (frame) => [14, 15, 35].includes(frame);

/** The people in `CAST` who get a man's voice in these films. */
const MEN = ['boss', 'boy', 'colleague', 'driver'];

/**
 * The silence before each sentence, and the shortest silence after it, in seconds. The app pauses a shot
 * slightly before its end, which mustn't cut off the sentence.
 */
const [LEAD, REST] = [0.4, 0.55];

/**
 * Makes a film whose shots all last `seconds`. Each shot starts with a keyframe, so that players can seek to
 * it quickly.
 */
export async function smallTalk(file, _name, who, shots, seconds) {
  const [frames, sounds] = [[], []];
  for (const shot of shots) {
    const said = speak(shot.sentence, undefined, MEN.includes(who) ? 0.82 : 1);
    if (LEAD + said.length / 2 / RATE > seconds - REST)
      throw new Error(`"${shot.sentence}" takes too long.`);
    const voice = Buffer.concat([silence(LEAD), said, silence(seconds)]);
    const samples = voice.subarray(0, seconds * RATE * 2);
    const stills = new Map();
    for (const [at, level] of loudness(samples, FRAMES).entries()) {
      const look = [mouthAt(level), isBlink(at)];
      const key = look.join(' ');
      if (!stills.has(key)) stills.set(key, await still(who, shot, ...look));
      frames.push(stills.get(key));
    }
    sounds.push(samples);
  }
  const size = [WIDTH * SHARPNESS, HEIGHT * SHARPNESS];
  const wholes = `-force_key_frames expr:gte(t,n_forced*${seconds})`;
  encode(file, frames, size, Buffer.concat(sounds), wholes);
}
