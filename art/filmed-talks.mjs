// Films a talk: `npx tsx art/filmed-talks.mjs first-talk`.
//
// A person says the lines of the talk's script in `server/features/talks/video-talk`, one after another,
// then listens. The time of each line in the film is written back to the script.
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

import sharp from 'sharp';

import { CAST } from './course/cast.mjs';
import { lamp, plant, sofa, window } from './course/indoors.mjs';
import { bust } from './course/people.mjs';
import { box, down, faded, place, svg } from './kit.mjs';
import { loudness, RATE, silence, speak } from './lessons/voice.mjs';
import { cloud, hills, sun, tree } from './scenery.mjs';

const SCRIPTS = fileURLToPath(new URL('../server/features/talks/video-talk/', import.meta.url));
const MEDIA = fileURLToPath(new URL('../server/course/media/', import.meta.url));

/** The film's size in units, and its pixels per unit. The film has the shape of a phone's screen. */
const [WIDTH, HEIGHT, SHARPNESS] = [180, 360, 3];
const FRAMES = 15;
/**
 * The silence before and after each line, and the time for listening, in seconds. The silence is needed
 * because players can start a line slightly late and stop it slightly early.
 */
const [BEFORE, AFTER, LISTENING] = [0.4, 0.5, 4];

const park = [
  box(0, 0, WIDTH, HEIGHT, 0, down('#BFEAFB', '#E9FAF4')),
  sun(142, 62, 17),
  place(cloud('#fff', 0.9), 44, 86, 0.6),
  place(cloud('#fff', 0.7), 126, 124, 0.4),
  hills(WIDTH, 226, HEIGHT, '#A9E6DA', { seed: 5, swell: 14 }),
  place(tree(), 24, 256, 1.6),
  place(tree('#52CFBB'), 158, 252, 1.3),
  box(0, 250, WIDTH, HEIGHT - 250, 0, down('#9BDDA0', '#5FBF86')),
];

const familyPhoto = [
  box(-27, -21, 54, 42, 3, '#C98B5A'),
  box(-23, -17, 46, 34, 1, '#FFF6E5'),
  ['grandmother', 'boy', 'neighbour'].map((name, at) =>
    place(bust({ ...CAST[name], mouth: 'smile' }), -13 + at * 13, -1, 0.2),
  ),
  box(-23, 12, 46, 5, 0, '#FFF6E5'),
];

const livingRoom = [
  box(0, 0, WIDTH, HEIGHT, 0, down('#FFE9D2', '#FFF6EA')),
  place(lamp(), 90, 0, 1.3),
  place(window(), 42, 124, 0.8),
  place(familyPhoto, 136, 124, 1),
  box(0, 268, WIDTH, HEIGHT - 268, 0, down('#E9BE92', '#C98F5E')),
  faded(0.9, place(sofa(undefined, 150), 90, 276, 1.2)),
  place(plant(), 166, 268, 1.2),
];

/** The speaker and the backdrop of each talk, by the name that its script and its film share. */
const TALKS = {
  'first-talk': { who: 'girl', backdrop: park },
  'family-talk': { who: 'teacher', backdrop: livingRoom },
};

const name = process.argv[2];
if (!TALKS[name]) throw new Error(`Name one of ${Object.keys(TALKS).join(', ')}.`);
const { who, backdrop } = TALKS[name];
const SCRIPT = `${SCRIPTS}${name}.json`;

const stills = new Map();
/**
 * The raw pixels of a frame, cached because many frames look the same. `lean` is how far the head has sunk,
 * in quarters of a unit.
 */
function still(mouth, blinks, lean) {
  const key = `${mouth} ${blinks} ${lean}`;
  if (!stills.has(key)) {
    const speaker = bust({ ...CAST[who], mouth, blinks });
    const markup = svg(WIDTH, HEIGHT, backdrop, place(speaker, WIDTH / 2, 208 + lean / 4, 1.75));
    const picture = sharp(Buffer.from(markup), { density: 72 * SHARPNESS });
    stills.set(key, picture.removeAlpha().raw().toBuffer());
  }
  return stills.get(key);
}

const isBlink = (moment) => [20, 21, 48].includes(moment % 60);

/**
 * How far the head has sunk at frame `moment` of a nod that takes `moments` frames. The head ends where it
 * began, so that this stretch of the film can be played in a loop.
 */
const nod = (moment, moments, depth) =>
  Math.round(depth * 2 * (1 - Math.cos((2 * Math.PI * moment) / moments)));

const mouthAt = (level) => (level < 0.12 ? 'smile' : level < 0.5 ? 'talk' : 'laugh');

const script = JSON.parse(readFileSync(SCRIPT, 'utf8'));
const sounds = [];
const frames = [];
const starts = [];

/** Adds a stretch with this sound to the film, and returns its start and end in milliseconds. */
async function add(samples, depth) {
  const moments = Math.ceil(samples.length / 2 / (RATE / FRAMES));
  const levels = loudness(Buffer.concat([samples, silence(1)]), FRAMES);
  const start = frames.length / FRAMES;
  starts.push(start);
  for (let moment = 0; moment < moments; moment += 1) {
    const mouth = mouthAt(levels[moment] || 0);
    frames.push(await still(mouth, isBlink(moment), nod(moment, moments, depth)));
  }
  const whole = Buffer.alloc(moments * (RATE / FRAMES) * 2);
  samples.copy(whole);
  sounds.push(whole);
  return [start, frames.length / FRAMES].map((time) => Math.round(time * 1000));
}

await add(silence(0.4), 0);
for (const line of Object.values(script.lines)) {
  const spoken = Buffer.concat([silence(BEFORE), speak(line.en), silence(AFTER)]);
  line.time = await add(spoken, 1);
}
script.listening = await add(silence(LISTENING), 3);

const folder = mkdtempSync(join(tmpdir(), 'talk-'));
const sound = join(folder, 'sound.raw');
writeFileSync(sound, Buffer.concat(sounds));
const size = `${WIDTH * SHARPNESS}x${HEIGHT * SHARPNESS}`;
// Each stretch starts with a keyframe, so that players can seek to it quickly.
const words = `-v error -y -f rawvideo -pix_fmt rgb24 -s ${size} -r ${FRAMES} -i -
  -f s16le -ar ${RATE} -ac 1 -i ${sound} -vf scale=out_color_matrix=bt709
  -colorspace bt709 -color_primaries bt709 -color_trc iec61966-2-1
  -force_key_frames ${starts.join()} -c:v libx264 -threads 1 -preset slow -tune animation -crf 28
  -profile:v main -pix_fmt yuv420p -c:a aac -b:a 40k -movflags +faststart -fflags +bitexact`;
execFileSync('ffmpeg', [...words.split(/\s+/), `${MEDIA}${name}.mp4`], {
  input: Buffer.concat(frames),
  maxBuffer: 2 ** 30,
});
rmSync(folder, { recursive: true });
writeFileSync(SCRIPT, `${JSON.stringify(script, null, 2)}\n`);
