// Draws the pictures that are packaged with the app, and those of the local server's course.
//
//   node art/draw.mjs            all pictures
//   node art/draw.mjs img_pan    those whose names contain "img_pan"
import { mkdir } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';

import sharp from 'sharp';

import { androidIcon, appIcon, favicon, notificationIcon } from './app-icon.mjs';
import { coursePictures } from './course/index.mjs';
import { folders } from './pictures/index.mjs';

const ASSETS = fileURLToPath(new URL('../src/assets/', import.meta.url));
const COURSE = fileURLToPath(new URL('../server/course/media/pictures/', import.meta.url));
const wanted = process.argv[2] ?? '';

/** Pixels per design unit: 3 for the sharpest phones, fewer for large pictures. */
function pixelRatio(name, [width, height]) {
  if (name.endsWith('_low_density')) return 1;
  if (height > 1000) return 1.5;
  return width * height > 120000 ? 2 : 3;
}

const sizeOf = (svg) =>
  svg
    .match(/width="([\d.]+)" height="([\d.]+)"/)
    .slice(1)
    .map(Number);

async function draw(svg, file, ratio) {
  // Dithering hides the steps that large gradients would show with 256 colours. Small drawings don't need
  // it, and it would only enlarge their files.
  const dither = sizeOf(svg)[0] > 150 ? 0.5 : 0;
  await sharp(Buffer.from(svg), { density: 72 * ratio })
    .png({ palette: true, quality: 90, effort: 10, dither })
    .toFile(file);
}

const jobs = Object.entries(folders).flatMap(([folder, pictures]) =>
  Object.entries(pictures).map(([name, svg]) => ({
    name,
    svg,
    file: `${ASSETS}images/${folder}/${name}.png`,
    ratio: pixelRatio(name, sizeOf(svg)),
  })),
);
const icons = {
  icon: appIcon,
  'android-icon': androidIcon,
  'notification-icon': notificationIcon,
  favicon,
};
for (const [name, svg] of Object.entries(icons)) {
  jobs.push({ name, svg, file: `${ASSETS}${name}.png`, ratio: 1 });
}

for (const [name, svg] of Object.entries(coursePictures)) {
  // Small pictures and certificates are drawn for the sharpest phones. The others have fewer pixels, so that
  // they load fast.
  const ratio = sizeOf(svg)[0] < 80 || name.startsWith('certificate-') ? 3 : 2;
  jobs.push({ name, svg, file: `${COURSE}${name}.png`, ratio });
}

await mkdir(COURSE, { recursive: true });
for (const folder of Object.keys(folders)) {
  await mkdir(`${ASSETS}images/${folder}`, { recursive: true });
}
const drawn = jobs.filter(({ name }) => name.includes(wanted));
await Promise.all(drawn.map(({ svg, file, ratio }) => draw(svg, file, ratio)));
console.log(`${drawn.length} pictures drawn`);
