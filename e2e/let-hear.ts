import type { Page } from '@playwright/test';

import { courseVoice } from '../server/speech/course-voice';
import { SAMPLE_RATE } from '../server/speech/hearing';
import { button } from './test';

interface Heard {
  samples: Int16Array;
  /** Called when the app has received all samples. */
  end: () => void;
  hasEnded: Promise<void>;
}

declare global {
  interface Window {
    heard?: Heard;
  }
}

/**
 * Runs in the page. Makes the app receive the given speech instead of what the microphone records. The
 * browser's own fake microphone isn't enough, because it starts to speak as soon as it opens, and a busy
 * page would miss the first word.
 */
function speak(base64: string) {
  if (!isSecureContext) return;
  const isFirst = !window.heard;
  const bytes = Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
  let end = () => {};
  const hasEnded = new Promise<void>((resolve) => (end = resolve));
  window.heard = { samples: new Int16Array(bytes.buffer), end, hasEnded };
  if (!isFirst) return;

  window.AudioWorkletNode = class extends AudioWorkletNode {
    constructor(...values: ConstructorParameters<typeof AudioWorkletNode>) {
      super(...values);
      const { samples, end: tellEnd } = window.heard!;
      let place = 0;
      // This listener is called before the app's, so the app receives the changed samples.
      this.port.addEventListener('message', ({ data }: MessageEvent<Int16Array>) => {
        data.fill(0);
        data.set(samples.subarray(place, place + data.length));
        place += data.length;
        if (place >= samples.length) tellEnd();
      });
    }
  };
}

const silence = (seconds: number) => new Int16Array(seconds * SAMPLE_RATE);

/** Whenever the microphone opens from now on, it hears this recording from the course, and then silence. */
export async function letHear(page: Page, name: string, folder?: string) {
  const parts = [silence(0.5), await courseVoice(name, folder), silence(0.5)];
  const base64 = Buffer.concat(parts.map(({ buffer }) => Buffer.from(buffer))).toString('base64');
  await page.addInitScript(speak, base64);
  await page.evaluate(speak, base64);
}

/**
 * Starts a take, lets the microphone hear this recording from the course, and stops the take when the
 * recording has ended.
 */
export async function say(page: Page, name: string, folder?: string) {
  await letHear(page, name, folder);
  await button(page, 'Ghi âm').click({ timeout: 30_000 });
  await button(page, 'Dừng ghi âm').hover();
  // Holds the mouse button down while the voice speaks, because the fast clock runs in real time during a
  // press.
  await page.mouse.down();
  await page.evaluate(() => window.heard!.hasEnded);
  await page.mouse.up();
}
