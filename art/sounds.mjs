// Makes the app's sound effects: `node art/sounds.mjs [names]` (needs ffmpeg).
//
// All of them are played on one instrument, so that they sound like one family.
import { execFileSync } from 'node:child_process';
import { fileURLToPath } from 'node:url';

import { addRoom, RATE, strike } from './instrument.mjs';

const FOLDER = fileURLToPath(new URL('../src/assets/audios/', import.meta.url));
const COURSE = fileURLToPath(new URL('../server/course/media/', import.meta.url));

function fadeOut(samples, seconds) {
  const length = Math.round(seconds * RATE);
  for (let i = 0; i < length; i += 1) {
    samples[samples.length - 1 - i] *= Math.sin((Math.PI / 2) * (i / length)) ** 2;
  }
}

/**
 * Weights the frequencies as the broadcasters' loudness standard does, so that the result matches human
 * hearing. The numbers are for 48 kHz.
 */
function weigh(samples) {
  const stages = [
    [1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585],
    [1, -2, 1, -1.99004745483398, 0.99007225036621],
  ];
  return stages.reduce((input, [b0, b1, b2, a1, a2]) => {
    let [x1, x2, y1, y2] = [0, 0, 0, 0];
    return input.map((x) => {
      const y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
      [x2, x1, y2, y1] = [x1, x, y1, y];
      return y;
    });
  }, samples);
}

/**
 * The loudness of the loudest fifth of a second, because people judge a short sound by its strongest moment.
 */
function loudnessOf(samples) {
  const span = 0.2 * RATE;
  const weighed = weigh(samples);
  let [energy, most] = [0, 0];
  weighed.forEach((value, i) => {
    energy += value ** 2 - (i >= span ? weighed[i - span] ** 2 : 0);
    most = Math.max(most, energy);
  });
  return -0.691 + 10 * Math.log10(most / span);
}

/**
 * The ticking in the last ten seconds of a countdown: a soft beat for each of the first seven, and more
 * urgent double beats for the last three.
 */
const countdown = [
  ...Array.from({ length: 7 }, (_, second) => [second, 'C5', 0.45, { damp: 0.5 }]),
  ...[7, 8, 9].flatMap((second) => [
    [second, 'G5', 0.8, { damp: 0.6 }],
    [second + 0.5, 'G5', 0.35, { damp: 0.4 }],
  ]),
];

/**
 * The loudness of all sounds, unless they are `softer`, in LUFS. Clear speech in the lessons is as loud, so
 * no sound startles the learner.
 */
const LOUDNESS = -17;
const HIGHEST_PEAK = 0.8;

/**
 * The encoder settings with the lowest bit rate at which the knock on the instrument's wooden bars sounds
 * clean.
 */
const CLEAN = ['-b:a', '80k'];
/** The encoder settings for a long sound that is silent most of the time. */
const SPARSE = ['-ar', '24000', '-q:a', '4'];

const SOUNDS = {
  right: {
    length: 0.66,
    notes: [
      [0, 'G4', 0.8, { damp: 0.7 }],
      [0.08, 'C5', 0.9, { damp: 0.8 }],
      [0.16, 'E5', 1],
      [0.16, 'G5', 0.28],
    ],
  },
  // Two low, muted notes. They mean "not yet", without the gloom of a minor chord.
  wrong: {
    length: 0.5,
    softer: 2.5,
    notes: [
      [0, 'G4', 0.8, { damp: 0.5 }],
      [0.12, 'D4', 1, { damp: 0.62, slide: 0.5 }],
    ],
  },
  end_record_sound: {
    length: 0.42,
    softer: 2,
    notes: [
      [0, 'E5', 0.8, { damp: 0.55 }],
      [0.09, 'C5', 1, { damp: 0.75 }],
    ],
  },
  next_exam_test: {
    length: 0.6,
    notes: [
      [0, 'D5', 0.7, { damp: 0.5 }],
      [0.07, 'A5', 1, { damp: 1.1 }],
      [0.07, 'D5', 0.4],
    ],
  },
  // The sounds of a chart whose columns grow in three steps. Each sound is higher than the one before.
  nudge_01: {
    length: 0.42,
    notes: [
      [0, 'C5', 0.7, { slide: -3, damp: 0.5 }],
      [0.09, 'E5', 1, { slide: -2, damp: 0.75 }],
    ],
  },
  nudge_02: {
    length: 0.5,
    notes: [
      [0, 'E5', 0.7, { slide: -3, damp: 0.45 }],
      [0.08, 'G5', 0.8, { slide: -2, damp: 0.5 }],
      [0.17, 'A5', 1, { slide: -2, damp: 0.8 }],
    ],
  },
  nudge_03: {
    length: 0.85,
    notes: [
      [0, 'G5', 0.6, { slide: -3, damp: 0.4 }],
      [0.07, 'A5', 0.7, { slide: -2, damp: 0.4 }],
      [0.14, 'C6', 0.9, { slide: -2, damp: 0.5 }],
      [0.28, 'E5', 0.6, { damp: 1.2 }],
      [0.28, 'G5', 0.6, { damp: 1.2 }],
      [0.28, 'C6', 0.9, { damp: 1.4 }],
    ],
  },
  // A right answer or a passed take, mostly in study lessons: one bright leap.
  correct_answer: {
    length: 0.7,
    notes: [
      [0, 'G5', 0.75, { damp: 0.6 }],
      [0.1, 'C6', 1, { damp: 1.3 }],
      [0.1, 'E5', 0.45, { damp: 1.2 }],
    ],
  },
  // A word's meaning is chosen correctly in a study lesson: four quick notes that end on the high note of
  // `correct_answer`.
  correct_answer_v2: {
    length: 0.75,
    notes: [
      [0, 'C5', 0.7, { damp: 0.5 }],
      [0.06, 'E5', 0.75, { damp: 0.55 }],
      [0.12, 'G5', 0.8, { damp: 0.7 }],
      [0.19, 'C6', 1, { damp: 1.3 }],
    ],
  },
  // A wrong answer in a study lesson: three falling notes that sound unfinished, because the learner has
  // another try.
  xylophone_fail: {
    length: 0.62,
    softer: 2.5,
    notes: [
      [0, 'A4', 0.75, { damp: 0.45 }],
      [0.1, 'G4', 0.8, { damp: 0.45 }],
      [0.21, 'E4', 1, { damp: 0.7, slide: 0.5 }],
    ],
  },
  // The learner has answered one of the first questions, and the next one comes: one dry tap.
  next_audio: {
    length: 0.2,
    softer: 3,
    notes: [[0, 'E5', 1, { slide: -2, damp: 0.35 }]],
  },
  time_count_down: { length: 10, softer: 5, fade: 0.2, quality: SPARSE, notes: countdown },
  // The learner's first whole sentence in a talk: a little fanfare. The app fetches it from the server.
  congratulation: {
    folder: COURSE,
    length: 1.5,
    notes: [
      [0, 'G4', 0.7, { damp: 0.5 }],
      [0.11, 'C5', 0.75, { damp: 0.5 }],
      [0.22, 'E5', 0.8, { damp: 0.5 }],
      [0.33, 'G5', 0.9, { damp: 0.8 }],
      [0.55, 'E5', 0.7, { damp: 0.5 }],
      [0.66, 'C5', 0.5, { damp: 2 }],
      [0.66, 'G5', 0.6, { damp: 2 }],
      [0.66, 'C6', 0.9, { damp: 2.2 }],
    ],
  },
};

const named = process.argv.slice(2);

for (const [name, sound] of Object.entries(SOUNDS)) {
  if (named.length > 0 && !named.includes(name)) continue;
  const {
    length,
    notes,
    softer = 0,
    fade = length * 0.3,
    quality = CLEAN,
    folder = FOLDER,
  } = sound;
  const samples = new Float64Array(Math.round(length * RATE));
  notes.forEach((note) => strike(samples, note));
  addRoom(samples);
  fadeOut(samples, fade);

  const peak = samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  const gain = 10 ** ((LOUDNESS - softer - loudnessOf(samples)) / 20);
  if (gain * peak > HIGHEST_PEAK) throw new Error(`${name} would clip: ${gain * peak}`);

  const pcm = Float32Array.from(samples, (value) => value * gain);
  const input = ['-f', 'f32le', '-ar', String(RATE), '-ac', '1', '-i', 'pipe:0'];
  const output = ['-c:a', 'libmp3lame', ...quality, '-map_metadata', '-1', `${folder}${name}.mp3`];
  execFileSync('ffmpeg', ['-y', '-v', 'error', ...input, ...output], {
    input: Buffer.from(pcm.buffer),
  });
  console.log(name, `${length} s, peak ${(gain * peak).toFixed(2)}`);
}
