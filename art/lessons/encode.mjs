// Turns drawings and sound samples into media files.
import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import sharp from 'sharp';

import { RATE } from './voice.mjs';

/** Frames per second of a film. */
export const FRAMES = 12;
export const SAMPLES = `-f s16le -ar ${RATE} -ac 1`;
export const VIDEO = `-colorspace bt709 -color_primaries bt709 -color_trc iec61966-2-1
  -c:v libx264 -threads 1 -preset slow -tune animation -crf 28 -profile:v main -pix_fmt yuv420p
  -c:a aac -b:a 36k -movflags +faststart`;

export const render = (markup, ratio) => sharp(Buffer.from(markup), { density: 72 * ratio });

export function ffmpeg(words, file, input) {
  execFileSync('ffmpeg', [...`-v error -y ${words} -fflags +bitexact`.split(/\s+/), file], {
    input,
  });
}

/** Writes raw pictures and their sound to a video file. The settings in `more` override the usual ones. */
export function encode(file, frames, size, samples, more = '') {
  const folder = mkdtempSync(join(tmpdir(), 'clip-'));
  const sound = join(folder, 'sound.raw');
  writeFileSync(sound, samples);
  ffmpeg(
    `-f rawvideo -pix_fmt rgb24 -s ${size.join('x')} -r ${FRAMES} -i - ${SAMPLES} -i ${sound}
     -vf scale=out_color_matrix=bt709 ${VIDEO} ${more}`.trim(),
    file,
    Buffer.concat(frames),
  );
  rmSync(folder, { recursive: true });
}
