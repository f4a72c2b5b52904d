// Opens a browser page with the animation player, to take pictures of single frames.
import { createRequire } from 'node:module';

import { chromium } from '@playwright/test';

import { requireBrowser } from '../scripts/browser.mjs';

const PLAYER = createRequire(import.meta.url).resolve('lottie-web/build/player/lottie_light.js');

export async function openStage() {
  const browser = await chromium.launch({ executablePath: await requireBrowser() });
  const page = await browser.newPage();
  page.on('pageerror', (error) => console.error(error));
  await page.setContent('<body style="margin:0">');
  await page.addScriptTag({ path: PLAYER });
  return { page, close: () => browser.close() };
}
