// The films of the pronunciation course: a mouth makes a sound or says a word.
import { createRequire } from 'node:module';

import { box, circle, clipped, place, svg } from '../kit.mjs';
import { widthOf, words } from '../lettering.mjs';
import { encode, FRAMES, render } from './encode.mjs';
import { between, posesOf } from './mouth-poses.mjs';
import { frontView, sideView } from './mouth.mjs';
import { signs } from './signs.mjs';
import { RATE, silence, soundTimes, speak } from './voice.mjs';

const require = createRequire(import.meta.url);
const { soundWords } = require('../../server/features/sounds/sound-lessons/words.ts');
const { SCENE } = require('../../server/features/sounds/sound-lessons/films.ts');

const [INK, ACCENT, GROUND] = ['#253255', '#E4572E', '#E3FAF4'];

/**
 * The pace for words, which is slow enough to see every sound, and the pace for single long sounds. 1 is the
 * voice's own pace.
 */
const PACE = 0.5;
const DRAWN_OUT = 0.3;

/**
 * The course's phonetic signs, by the synthesiser's names for the sounds. Sounds that are missing here have
 * the same name in both.
 */
const SIGNS = Object.fromEntries(
  `aa ɑː, ae æ, ah ʌ, ao ɔː, aw aʊ, ax ə, ay aɪ, eh e, er ɜː, ey eɪ, ih ɪ, iy iː, ow əʊ, oy ɔɪ, uh ʊ,
  uw uː, ch tʃ, dh ð, g ɡ, hh h, jh dʒ, ng ŋ, sh ʃ, th θ, y j, zh ʒ`
    .split(/,\s*/)
    .map((pair) => pair.split(' ')),
);

/** The words from which single sounds are cut. */
const SOURCES = { ə: 'sofa', iː: 'see', ɪ: 'it', ɔː: 'saw', eɪ: 'day', θ: 'thick' };

/** Speaks a word. Returns its samples, and the sign of each sound with its start and end in seconds. */
function sayWord(word, pace = PACE) {
  let start = 0;
  const sounds = soundTimes(word, pace).map(({ sound, end }) => {
    const heard = { sign: SIGNS[sound] ?? sound, start, end };
    start = end;
    return heard;
  });
  return { samples: speak(word, pace), sounds };
}

/** How long a cut sound takes to fade in and to fade out, in seconds. */
const FADE = 0.04;
/**
 * The minimum time for which the mouth holds the pose of a single sound, in seconds. It lets the learner
 * imitate the pose.
 */
const HELD = 1;

function saySound(sign) {
  const isShort = sign === 'ɪ' || sign === 'ə';
  const { samples, sounds } = sayWord(SOURCES[sign], isShort ? PACE : DRAWN_OUT);
  const { start, end } = sounds.find((each) => each.sign === sign);
  const cut = Buffer.from(samples.subarray(...[start, end].map((at) => Math.round(at * RATE) * 2)));
  const values = new Int16Array(cut.buffer, cut.byteOffset, cut.length / 2);
  const loudest = Math.max(...values.map(Math.abs));
  values.forEach((value, index) => {
    const edge = Math.min(index, values.length - index) / (FADE * RATE);
    values[index] = (value / loudest) * (sign === 'θ' ? 9000 : 20000) * Math.min(1, edge);
  });
  return { samples: cut, sounds: [{ sign, start: 0, end: Math.max(end - start, HELD) }] };
}

/**
 * The mouth's poses over time, for sounds that begin at `begin`. The mouth starts to move slightly earlier,
 * and holds each pose for a while.
 */
const posesAfter = (begin, sounds) => [
  { at: begin - 0.25, pose: posesOf()[0] },
  ...sounds.flatMap(({ sign, start, end }) =>
    posesOf(sign).flatMap((pose, index, { length }) => {
      const part = (end - start) / length;
      const from = begin + start + part * index;
      return [0.2, 0.7].map((share) => ({ at: from + part * share, pose }));
    }),
  ),
  { at: begin + sounds.at(-1).end + 0.3, pose: posesOf()[0] },
];

function poseAt(time, poses) {
  const next = poses.findIndex(({ at }) => at > time);
  if (next < 1) return posesOf()[0];
  const [from, to] = [poses[next - 1], poses[next]];
  const share = (time - from.at) / (to.at - from.at);
  return between(from.pose, to.pose, share * share * (3 - 2 * share));
}

const panel = (x, y, width, height, ...inside) => [
  box(x, y, width, height, 12, '#fff'),
  clipped(
    `M${x + 12} ${y}h${width - 24}q12 0 12 12v${height - 24}q0 12-12 12h${24 - width}q-12 0-12-12v${24 - height}q0-12 12-12Z`,
    inside,
  ),
];

const chip = (text, x, y) => [
  box(x, y, 44, 25, 12.5, INK),
  signs(text, x + 22, y + 18, 16, '#fff', { centred: true }),
];

/** Centred text, on as many lines as it needs. */
function lines(text, x, y, width, size) {
  const rows = [''];
  for (const word of text.split(' ')) {
    const longer = `${rows.at(-1)} ${word}`.trim();
    if (widthOf(longer, size, '600SemiBold') > width) rows.push(word);
    else rows[rows.length - 1] = longer;
  }
  return rows.map((row, index) =>
    words(row, x, y + index * size * 1.4, size, INK, { weight: '600SemiBold', centred: true }),
  );
}

/** A word in which the letters that stand for the sound are coloured. */
function spelt(word, x, y, size) {
  const { letters, sound } = soundWords[word];
  let left = x - widthOf(word, size) / 2;
  return letters.map(([written, first]) => {
    const drawn = words(written, left, y, size, first === sound ? ACCENT : INK);
    left += widthOf(written, size);
    return drawn;
  });
}

/**
 * The shapes of the films. `clip` and `wide` have the proportions of a lesson's clip, `tall` those of a
 * phone. `sharpness` is the number of pixels per unit.
 */
const SHAPES = {
  clip: {
    size: [320, 180],
    sharpness: 2,
    draw: (pose) => [
      panel(8, 8, 146, 160, place(frontView(pose), 81, 92, 1.28)),
      panel(162, 8, 150, 160, place(sideView(pose), 172, -4, 1.12)),
    ],
  },
  wide: {
    size: [320, 180],
    sharpness: 2,
    draw: (pose, { sign, text, word }) => [
      panel(8, 8, 146, 118, place(frontView(pose), 81, 68, 1.1)),
      panel(162, 8, 150, 118, place(sideView(pose), 178, -12)),
      chip(`/${sign}/`, 12, 12),
      lines(text, 160, word ? 143 : 151, 300, 12),
      word ? spelt(word, 160, 165, 19) : '',
    ],
  },
  // On phones, the film fills the screen. A long screen cuts off its sides, a short one its top and bottom.
  tall: {
    size: [160, 340],
    sharpness: 3,
    // The app shows its questions over the lower quarter.
    draw: (pose, { sign, text, word, isSecret }) => [
      panel(7, 50, 146, 70, place(frontView(pose), 80, 88, 0.84)),
      word && !isSecret ? spelt(word, 80, 139, 19) : '',
      lines(text, 80, word && !isSecret ? 154 : 142, 142, 10),
      panel(7, 175, 146, 84, place(sideView(pose), 18, 158, 0.8)),
      chip(`/${sign}/`, 11, 54),
    ],
  },
};

const still = (shape, pose, scene) => {
  const { size, sharpness, draw } = SHAPES[shape];
  const ground = box(0, 0, ...size, 0, GROUND);
  return render(svg(...size, ground, draw(pose, scene)), sharpness)
    .removeAlpha()
    .raw()
    .toBuffer();
};

/**
 * Renders a scene in which the mouth says something at each of the `times`. Returns its frames and its
 * sound. Times are in seconds.
 */
async function perform(shape, scene, said, times, seconds) {
  const samples = silence(seconds);
  for (const time of times) said.samples.copy(samples, Math.round(time * RATE) * 2);
  const poses = times.flatMap((time) => posesAfter(time, said.sounds));
  const frames = [];
  for (let frame = 0; frame < Math.round(seconds * FRAMES); frame += 1) {
    frames.push(await still(shape, poseAt(frame / FRAMES, poses), scene));
  }
  return { frames, samples };
}

/** Encoder settings for small files: there are many of these films, and little moves in them. */
const SMALL = '-crf 30 -b:a 24k';

function write(file, shape, parts) {
  const { size, sharpness } = SHAPES[shape];
  encode(
    file,
    parts.flatMap(({ frames }) => frames),
    size.map((units) => units * sharpness),
    Buffer.concat(parts.map(({ samples }) => samples)),
    SMALL,
  );
}

/** The two times at which a scene's word or sound is said, in seconds. */
const GOES = [0.6, 2.2];

export const soundMakers = {
  mouth: async (file, word) => {
    const said = sayWord(word);
    const seconds = Math.ceil((said.samples.length / 2 / RATE + 0.7) * FRAMES) / FRAMES;
    write(file, 'clip', [await perform('clip', undefined, said, [0.4], seconds)]);
  },

  soundFilm: async (file, _name, scenes, shape) => {
    const parts = [];
    for (const scene of scenes) {
      const said = scene.word ? sayWord(scene.word) : saySound(scene.sign);
      parts.push(await perform(shape, scene, said, GOES, SCENE / 1000));
    }
    write(file, shape, parts);
  },

  soundPicture: (file, _name, sign) => {
    const [pose] = posesOf(sign);
    const inset = [circle(118, 118, 36, '#fff'), place(frontView(pose), 118, 116, 0.76)];
    const markup = svg(
      160,
      160,
      panel(0, 0, 160, 160, box(0, 0, 160, 160, 0, GROUND), place(sideView(pose), 8, -6, 1.1)),
      clipped('M82 118a36 36 0 1 0 72 0a36 36 0 1 0-72 0Z', inset),
      circle(118, 118, 36, 'none', { stroke: '#fff', 'stroke-width': 4 }),
    );
    return render(markup, 2.5).webp({ quality: 80, effort: 6 }).toFile(file);
  },
};
