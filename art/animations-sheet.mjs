// Shows ten frames of each animation side by side, all on one picture:
//   node art/animations-sheet.mjs <picture.png> [names...]
import { readFileSync, readdirSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

import { openStage } from './animations-stage.mjs';

const FOLDER = fileURLToPath(new URL('../src/assets/animations/', import.meta.url));
const FRAMES = 10;
const HEIGHT = 150;

const [, , picture, ...wanted] = process.argv;
const names = readdirSync(FOLDER)
  .map((file) => file.replace('.json', ''))
  .filter((name) => !wanted.length || wanted.includes(name));

const stage = await openStage();
// The screenshot takes only the viewport, so it has to hold every row: 150 pixels and a margin of
// 6.
await stage.page.setViewportSize({ width: FRAMES * 160, height: names.length * (HEIGHT + 6) });
for (const name of names) {
  const document = JSON.parse(readFileSync(`${FOLDER}${name}.json`, 'utf8'));
  const row = { display: 'flex', gap: '4px', height: `${HEIGHT}px`, marginBottom: '6px' };
  await stage.page.evaluate(
    ({ data, style, count }) => {
      const line = Object.assign(window.document.createElement('div'), { className: 'row' });
      Object.assign(line.style, style);
      window.document.body.append(line);
      for (let index = 0; index < count; index += 1) {
        const cell = window.document.createElement('div');
        Object.assign(cell.style, {
          aspectRatio: `${data.w} / ${data.h}`,
          height: '100%',
          background: '#9fb6c3',
        });
        line.append(cell);
        // The player changes the data it is given, so each one gets a copy of its own.
        const player = window.lottie.loadAnimation({
          container: cell,
          renderer: 'svg',
          autoplay: false,
          animationData: structuredClone(data),
        });
        // The cells spread evenly from frame 0 to just before `op`, the frame at which the layer
        // ends: for 90 frames at about 0, 10, 20 and so on up to 89.99. `true` means that the
        // value is in frames, not milliseconds.
        player.addEventListener('DOMLoaded', () =>
          player.goToAndStop((index / (count - 1)) * (data.op - 0.01), true),
        );
      }
    },
    { data: document, style: row, count: FRAMES },
  );
}
// `evaluate` doesn't wait for `DOMLoaded`, so the players get time here to draw their frames.
await stage.page.waitForTimeout(500);
writeFileSync(picture, await stage.page.screenshot());
await stage.close();
