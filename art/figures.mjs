// Draws the people, things and grounds of the worlds that learners walk through: rows of pictures, and
// beside them the record that says how they move.
//
//   node art/figures.mjs              all of them
//   node art/figures.mjs baker cat    these
import { mkdir, writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';

import sharp from 'sharp';

import { figures } from './figures/index.mjs';
import { svg } from './kit.mjs';

const FOLDER = fileURLToPath(new URL('../server/course/media/figures/', import.meta.url));

/** The pictures of a part side by side. Each is cut off at its own edges. */
const row = ({ width, height, pictures }) =>
  svg(
    width * pictures.length,
    height,
    pictures.map(
      (picture, at) =>
        `<svg x="${at * width}" y="0" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" overflow="hidden">${[picture].flat(Infinity).join('')}</svg>`,
    ),
  );

async function drawPart(name, figure, part) {
  const { ratio = 3, quality = 82 } = figure;
  const { x = 0, y = 0, width = figure.width, height = figure.height, pictures, states } = part;
  const strip = `${part.name ? `${name}-${part.name}` : name}.webp`;
  await sharp(Buffer.from(row({ width, height, pictures })), { density: 72 * ratio })
    .webp({ quality, alphaQuality: 90, effort: 6 })
    .toFile(FOLDER + strip);
  return { strip, length: pictures.length, x, y, width, height, states };
}

async function draw(name, figure) {
  const { width, height, stateMachine, parts } = figure;
  const drawn = await Promise.all(parts.map((part) => drawPart(name, figure, part)));
  const record = { artboards: { main: { width, height, stateMachine, parts: drawn } } };
  await writeFile(`${FOLDER}${name}.json`, `${JSON.stringify(record)}\n`);
}

const wanted = process.argv.slice(2);
const names = Object.keys(figures).filter((name) => !wanted.length || wanted.includes(name));
await mkdir(FOLDER, { recursive: true });
for (const name of names) await draw(name, figures[name]);
console.log(`${names.length} figures drawn`);
