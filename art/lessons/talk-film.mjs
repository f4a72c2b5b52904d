// The sounds and films of the listening course, in which people say lines at set times.
import { createRequire } from 'node:module';

import { encode, ffmpeg, FRAMES, render, SAMPLES, VIDEO } from './encode.mjs';
import { filmScenes } from './film-scenes.mjs';
import { loudness, RATE, silence, speak } from './voice.mjs';

const require = createRequire(import.meta.url);
const { momentsOf } = require('../../server/listening/talk.ts');
const { CLOSING } = require('../../server/listening/realistic.ts');

/** Every line begins when its subtitle says so. */
function recite(lines, closing = 0) {
  const moments = momentsOf(lines);
  const track = silence((moments.at(-1).end + closing) / 1000);
  for (const [at, { en, who }] of lines.entries()) {
    const { start, end } = moments[at];
    const samples = speak(en, undefined, who === 'man' ? 0.82 : 1);
    if (samples.length / 2 / RATE > (end - start) / 1000)
      throw new Error(`"${en}" takes too long.`);
    samples.copy(track, Math.round((start / 1000) * RATE) * 2);
  }
  return track;
}

const mouthAt = (level) => (level < 0.12 ? 'smile' : level < 0.5 ? 'talk' : 'laugh');
const isBlink = (frame) => [20, 21, 47].includes(frame % 58);

/** In the scenes' units, 16 : 9. */
const VIEW = { left: 0, top: 20, width: 640, height: 360 };

const stills = new Map();
function still(scene, faces) {
  const key = JSON.stringify([scene, faces]);
  if (!stills.has(key)) {
    const picture = render(filmScenes[scene](faces), 2).extract(VIEW).removeAlpha();
    stills.set(key, picture.raw().toBuffer());
  }
  return stills.get(key);
}

async function talkFilm(file, _name, lines) {
  const moments = momentsOf(lines);
  const samples = recite(lines, CLOSING);
  const frames = loudness(samples, FRAMES).map((level, frame) => {
    const time = (frame * 1000) / FRAMES;
    // Between two lines, the one that follows has the picture already.
    const line = moments.findIndex(({ end }) => time < end);
    const spoken = lines.slice(0, line + 1 || lines.length);
    const { scene } = spoken.findLast((each) => each.scene);
    const blinks = isBlink(frame);
    const faces = {
      woman: { mouth: 'smile', blinks },
      man: { mouth: 'smile', blinks: isBlink(frame + 25) },
    };
    if (line >= 0) faces[lines[line].who].mouth = mouthAt(level);
    return still(scene, faces);
  });
  encode(file, await Promise.all(frames), [VIEW.width, VIEW.height], samples);
}

export const listeningMakers = {
  passage: (file, _name, lines) => ffmpeg(`${SAMPLES} -i - -b:a 32k`, file, recite(lines)),
  talkFilm,
  /** The film has been made by then. */
  excerpt: (file, _film, _line, { start, end }) =>
    ffmpeg(
      `-ss ${(start - 200) / 1000} -t ${(end - start + 400) / 1000}
       -i ${file.replace(/-\d+(?=\.mp4$)/, '')} ${VIDEO}`,
      file,
    ),
};
