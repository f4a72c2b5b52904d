import { spawn } from 'node:child_process';
import { existsSync, mkdirSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

import type { Call } from '../../../core/call';
import { lessonMedia } from '../../../course/lesson-media';
import { samplesOf } from '../../../speech/hearing';
import { clearOldFiles, keptRecording, servedFolder } from '../../../speech/recordings';
import { filmMedia, findFilm, secondsOf } from '../videos/films';
import type { Dub } from './dubs';
import { mix, type DubbedTake } from './mix';

const media = join(__dirname, '..', '..', '..', 'course', 'media');
const folder = join(servedFolder, 'dubs');

/** How many videos of replaced dubs are kept, for people who still have the link. */
const KEPT = 50;

const fileOf = ({ name }: Dub) => join(folder, `${name}.mp4`);

/** The names of the videos that are being made. */
const making = new Set<string>();

async function takeOf({ audio, start_time, speed }: Dub['lines'][number]): Promise<DubbedTake[]> {
  const file = await keptRecording(audio);
  return file ? [{ samples: samplesOf(file), start: start_time, speed }] : [];
}

async function writeFilm(dub: Dub) {
  const film = findFilm(dub.film);
  if (!film) return;
  const { background, music } = filmMedia(
    lessonMedia((path) => join(media, path)),
    film,
  );
  const takes = (await Promise.all(dub.lines.map(takeOf))).flat();
  const sound = mix(secondsOf(film.lines), samplesOf(await readFile(music)), takes);

  const writer = spawn(
    process.execPath,
    [join(__dirname, 'write-film.mjs'), background, fileOf(dub)],
    {
      stdio: ['pipe', 'ignore', 'inherit'],
    },
  );
  writer.stdin.on('error', () => {}).end(Buffer.from(sound.buffer));
  const code = await new Promise((resolve) => writer.on('close', resolve));
  if (code !== 0) throw new Error(`The film of a dub could not be written: ${code}`);
}

/** Starts making the video of a dub, unless it exists or is already being made. Doesn't wait for it. */
export function render(dub: Dub, namesInUse: string[]) {
  if (isRendered(dub) || making.has(dub.name)) return;
  mkdirSync(folder, { recursive: true });
  clearOldFiles(folder, KEPT, namesInUse);
  making.add(dub.name);
  writeFilm(dub)
    .catch((error: Error) => console.error(error.message))
    .finally(() => making.delete(dub.name));
}

const isRendered = (dub: Dub) => existsSync(fileOf(dub));

export const linksOf = ({ headers }: Call, dub: Dub) =>
  isRendered(dub) && {
    link_dub_video: `http://${headers.host}/dubs/${dub.name}.mp4`,
    link_share_dub_video: `http://${headers.host}/dub/${dub.name}`,
  };
