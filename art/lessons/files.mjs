// The functions that make the files for lessons, one for each kind of file.
import { writeFileSync } from 'node:fs';

import sharp from 'sharp';

import { box, circle, place, sticker, svg } from '../kit.mjs';
import { quibo } from '../quibo.mjs';
import { backdrop } from './backdrops.mjs';
import { doorBell, murmur } from './cafe.mjs';
import { clubGuide } from './club-film.mjs';
import { coffeeOrder } from './coffee-film.mjs';
import { coffeeScenes } from './coffee-scenes.mjs';
import { dailyScenes } from './daily-scenes.mjs';
import { encode, ffmpeg, FRAMES, render, SAMPLES } from './encode.mjs';
import { homeScenes } from './home-scenes.mjs';
import { lipsFor } from './lips.mjs';
import { SIZE, STAGE_END, stillsOf, WELCOME } from './quibo-film.mjs';
import { smallTalk } from './small-talk.mjs';
import { soundMakers } from './sound-films.mjs';
import { HEIGHT, WIDTH } from './stage.mjs';
import { listeningMakers } from './talk-film.mjs';
import { talkScenes } from './talk-scenes.mjs';
import { townScenes } from './town-scenes.mjs';
import { tutorScenes } from './tutor-scenes.mjs';
import { loudness, RATE, silence, speak } from './voice.mjs';
import { worldClick, worldMusic } from './world-sounds.mjs';

const scenes = {
  ...homeScenes,
  ...dailyScenes,
  ...townScenes,
  ...talkScenes,
  ...tutorScenes,
  ...coffeeScenes,
};

/**
 * The part of a scene that a clip shows, in pixels. Clips are 16 : 9, so they leave out a strip at the top
 * and one at the bottom.
 */
const CLIP = { left: 0, top: 20, width: WIDTH * 2, height: 360 };

function sceneOf(name) {
  if (!scenes[name]) throw new Error(`There is no scene for "${name}".`);
  return scenes[name];
}

/** Quibo's faces while it speaks, from a closed mouth to a wide-open one. */
const MOUTHS = ['calm', 'happy', 'speaking'];
const mouthAt = (level) => (level < 0.12 ? 0 : level < 0.55 ? 1 : 2);

/**
 * Writes a clip in which Quibo says something. `speaker` draws Quibo with a given face. The mouth follows
 * the volume of the voice.
 */
async function film(file, backdrop, speaker, samples) {
  const back = await render(backdrop, 2).png().toBuffer();
  const stills = await Promise.all(
    MOUTHS.map(async (face) => {
      const input = await render(svg(WIDTH, HEIGHT, speaker(face)), 2)
        .png()
        .toBuffer();
      const whole = await sharp(back).composite([{ input }]).png().toBuffer();
      return sharp(whole).extract(CLIP).removeAlpha().raw().toBuffer();
    }),
  );
  const frames = loudness(samples, FRAMES).map((level) => stills[mouthAt(level)]);
  encode(file, frames, [CLIP.width, CLIP.height], samples);
}

/** A film that fills the screen. Quibo bounces slightly while it speaks. */
async function quiboFilm(file, lines) {
  const frames = [];
  const sounds = [];
  for (const line of lines) {
    const samples = Buffer.concat([silence(0.4), speak(line.said), silence(0.7)]);
    const moments = Math.floor(samples.length / 2 / (RATE / FRAMES));
    const still = await stillsOf(line, sceneOf);
    for (const [at, level] of loudness(samples, FRAMES).entries()) {
      frames.push(await still(MOUTHS[mouthAt(level)], Math.round(2 + 2 * Math.sin(at / 2))));
    }
    sounds.push(samples.subarray(0, moments * (RATE / FRAMES) * 2));
  }
  encode(file, frames, SIZE, Buffer.concat(sounds));
}

/**
 * The functions that make the files, by the names of the methods in `LessonMedia`. Each takes the path of
 * the file, followed by that method's arguments.
 */
export const makers = {
  ...soundMakers,
  ...listeningMakers,

  scene: (file, name) => render(sceneOf(name), 2.5).webp({ quality: 80, effort: 6 }).toFile(file),

  backdrop: (file, scene, who) =>
    render(backdrop(scene, who), 2).webp({ quality: 70, effort: 6 }).toFile(file),

  voice: (file, text) => ffmpeg(`${SAMPLES} -i - -b:a 40k`, file, speak(text)),

  clip: (file, scene, sentence) =>
    film(
      file,
      sceneOf(scene),
      (face) => sticker(2, place(quibo({ face }), 284, 150, 0.36)),
      // The clip starts while its step is still fading in, so it begins with silence.
      Buffer.concat([silence(0.4), speak(sentence), silence(0.3)]),
    ),

  closeUp: (file, text) =>
    film(
      file,
      svg(
        WIDTH,
        HEIGHT,
        box(0, 0, WIDTH, HEIGHT, 0, '#E3FAF4'),
        circle(160, 104, 78, '#fff', { opacity: 0.7 }),
      ),
      (face) => place(quibo({ face }), 160, 116, 0.92),
      Buffer.concat([silence(0.5), speak(text, 0.66), silence(0.2)]),
    ),

  welcome: (file) => quiboFilm(file, WELCOME),
  stageEnd: (file) => quiboFilm(file, STAGE_END),
  coffeeOrder,
  smallTalk,
  clubGuide,

  // The voice for a line of a talk. There are many such recordings, and each is heard only once or twice, so
  // the files are kept small.
  line: (file, text, voice) =>
    ffmpeg(
      `${SAMPLES} -i - -ar 16000 -abr 1 -b:a 20k`,
      file,
      speak(text, undefined, voice === 'man' ? 0.82 : 1),
    ),

  lips: (file, text) => writeFileSync(file, `${JSON.stringify(lipsFor(text))}\n`),

  greeting: (file) => ffmpeg(`${SAMPLES} -i - -b:a 32k`, file, doorBell()),

  ambience: (file) => ffmpeg(`${SAMPLES} -i - -b:a 24k`, file, murmur()),

  worldMusic: (file, place) => ffmpeg(`${SAMPLES} -i - -b:a 32k`, file, worldMusic(place)),

  worldClick: (file) => ffmpeg(`${SAMPLES} -i - -b:a 32k`, file, worldClick()),

  // Silence that is played while a line in Vietnamese is shown. Two seconds are enough to read it.
  pause: (file) => ffmpeg(`${SAMPLES} -i - -b:a 8k`, file, silence(2)),

  face: (file, mood) => {
    const pose = mood === 'thinking' ? 'chin' : 'cheering';
    const figure = place(quibo({ face: mood, pose }), 32, 39, 0.34);
    return render(svg(64, 64, figure), 3)
      .webp({ quality: 85 })
      .toFile(file);
  },
};
