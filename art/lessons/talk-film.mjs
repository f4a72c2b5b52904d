// The recordings and films in which people say lines at set times: those of the listening course, and the
// short films of the video library.
import { createRequire } from 'node:module';

import { dubMusic } from './dub-music.mjs';
import { encode, ffmpeg, FRAMES, render, SAMPLES, VIDEO } from './encode.mjs';
import { filmScenes } from './film-scenes.mjs';
import { shortFilmScenes } from './short-film-scenes.mjs';
import { loudness, mouthAt, RATE, silence, speak } from './voice.mjs';

const require = createRequire(import.meta.url);
const { momentsOf } = require('../../server/features/listening/listening-lessons/talk.ts');
const { CLOSING } = require('../../server/features/listening/listening-lessons/realistic.ts');
const { filmMoments, secondsOf, SILENCE } = require('../../server/features/films/videos/films.ts');

/**
 * Speaks each line at the time of its subtitle. The line has to end `silent` milliseconds before its
 * subtitle does.
 */
function recite(lines, moments, seconds = moments.at(-1).end / 1000, silent = 0) {
  const track = silence(seconds);
  for (const [at, { en, who }] of lines.entries()) {
    const { start, end } = moments[at];
    const samples = speak(en, undefined, who === 'man' ? 0.82 : 1);
    if (samples.length / 2 / RATE > (end - start - silent) / 1000)
      throw new Error(`"${en}" takes too long.`);
    samples.copy(track, Math.round((start / 1000) * RATE) * 2);
  }
  return track;
}

export const isBlink = (frame) => [20, 21, 47].includes(frame % 58);

/** The part of a scene that the films show, in pixels. It is 16 : 9. */
const VIEW = { left: 0, top: 20, width: 640, height: 360 };

const scenes = { ...filmScenes, ...shortFilmScenes };
const picture = (scene, faces) => render(scenes[scene](faces), 2).extract(VIEW).removeAlpha();

const stills = new Map();
function still(scene, faces) {
  const key = JSON.stringify([scene, faces]);
  if (!stills.has(key)) stills.set(key, picture(scene, faces).raw().toBuffer());
  return stills.get(key);
}

const SIZE = [VIEW.width, VIEW.height];

/** Renders the frames of a film. The people's mouths follow their voices. */
function film(lines, moments, voices) {
  const frames = loudness(voices, FRAMES).map((level, frame) => {
    const time = (frame * 1000) / FRAMES;
    // Between two lines, the scene of the next line is already shown.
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
  return Promise.all(frames);
}

async function talkFilm(file, _name, lines) {
  const moments = momentsOf(lines);
  const voices = recite(lines, moments, (moments.at(-1).end + CLOSING) / 1000);
  encode(file, await film(lines, moments, voices), SIZE, voices);
}

/** A low bit rate, because long films should still be small files. */
const SOUND = '-b:a 24k';

/** Adds music to the voices. Without voices, returns only the music, `seconds` long. */
export function withMusic(seconds, voices = silence(seconds)) {
  const music = dubMusic(RATE);
  for (let at = 0; at < voices.length; at += 2) {
    const sample = voices.readInt16LE(at) + music.readInt16LE(at % music.length);
    voices.writeInt16LE(Math.max(-32768, Math.min(32767, sample)), at);
  }
  return voices;
}

async function shortFilm(file, _name, lines) {
  const [moments, seconds] = [filmMoments(lines), secondsOf(lines)];
  const voices = recite(lines, moments, seconds, SILENCE);
  const frames = await film(lines, moments, voices);
  encode(file, frames, SIZE, withMusic(seconds, voices), SOUND);
}

/**
 * The short film with only its music, for the learner to dub. `shortFilm` has to make the original first.
 */
const filmToDub = (file, _name, lines) =>
  ffmpeg(
    `-i ${file.replace('-to-dub', '')} ${SAMPLES} -i - -map 0:v -map 1:a
     -c:v copy -c:a aac ${SOUND} -movflags +faststart`,
    file,
    withMusic(secondsOf(lines)),
  );

const filmPicture = (file, _name, [{ scene }]) =>
  picture(scene, { woman: { mouth: 'laugh' }, man: { mouth: 'smile' } })
    .resize(480)
    .webp({ quality: 75, effort: 6 })
    .toFile(file);

export const listeningMakers = {
  passage: (file, _name, lines) =>
    ffmpeg(`${SAMPLES} -i - -b:a 32k`, file, recite(lines, momentsOf(lines))),
  talkFilm,
  /** The part of a talk film with one of its lines. `talkFilm` has to make the whole film first. */
  excerpt: (file, _film, _line, { start, end }) =>
    ffmpeg(
      `-ss ${(start - 200) / 1000} -t ${(end - start + 400) / 1000}
       -i ${file.replace(/-\d+(?=\.mp4$)/, '')} ${VIDEO}`,
      file,
    ),

  shortFilm,
  filmToDub,
  filmPicture,
  dubMusic: (file) => ffmpeg('-f s16le -ar 16000 -ac 1 -i -', file, dubMusic(16000)),
};
