// Draws the people, things and grounds of the worlds that learners walk through. Each figure gets sheets of
// pictures, and a JSON file that describes how it moves.
//
//   node art/figures.mjs              all figures
//   node art/figures.mjs baker cat    only these
import { mkdir, writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';

import sharp from 'sharp';

import { figures } from './figures/index.mjs';
import { svg } from './kit.mjs';

const FOLDER = fileURLToPath(new URL('../server/course/media/figures/', import.meta.url));

/** The longest side of a sheet, in pixels. Some phones can't show larger pictures. */
const LARGEST = 4096;
/**
 * The empty margin around each picture on a sheet, in units. Without it, the edges of the neighbours would
 * show when the sheet is scaled down.
 */
const GAP = 2;

/** A sheet with the pictures for one part of a figure, in rows. Each picture is cut off at its own edges. */
const sheet = ({ width, height, pictures }, columns, gap) =>
  svg(
    (width + 2 * gap) * columns,
    (height + 2 * gap) * Math.ceil(pictures.length / columns),
    pictures.map((picture, at) => {
      const x = (at % columns) * (width + 2 * gap) + gap;
      const y = Math.floor(at / columns) * (height + 2 * gap) + gap;
      return `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" overflow="hidden">${[picture].flat(Infinity).join('')}</svg>`;
    }),
  );

/**
 * Compresses a sheet. Flat drawings are reduced to a few colours, which keeps them sharp and small. A figure
 * with many soft shades sets a `quality` for lossy compression instead.
 */
const packed = async (picture, quality) =>
  quality
    ? picture.webp({ quality, alphaQuality: 90, effort: 6 })
    : sharp(await picture.png({ palette: true, dither: 0.5 }).toBuffer()).webp({
        lossless: true,
        effort: 6,
      });

async function drawPart(name, figure, part) {
  const { ratio = 3, quality } = figure;
  const { x = 0, y = 0, width = figure.width, height = figure.height, pictures, states } = part;
  const gap = pictures.length > 1 ? GAP : 0;
  const rows = Math.ceil((pictures.length * (width + 2 * gap) * ratio) / LARGEST);
  const columns = Math.ceil(pictures.length / rows);
  const strip = `${part.name ? `${name}-${part.name}` : name}.webp`;
  const drawing = Buffer.from(sheet({ width, height, pictures }, columns, gap));
  const picture = await packed(sharp(drawing, { density: 72 * ratio }), quality);
  await picture.toFile(FOLDER + strip);
  const box = { x: x - gap, y: y - gap, width: width + 2 * gap, height: height + 2 * gap };
  return { strip, length: pictures.length, columns, ...box, states };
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
