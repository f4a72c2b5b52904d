/*
 * Checks how the recording widgets open, use and release the microphone, and what they tell the
 * learner when they can't. A script placed in the page before it loads keeps notes on the record
 * button and the microphone tracks, and the tests read these notes back by evaluating expressions
 * in the page. Tests with a permission examine the uploaded WAV file and the release of the
 * microphone. The others replace browser functions to force a certain error, or go without the
 * permission.
 */
import type { Page } from '@playwright/test';

import { expect, test } from './test';
import { VOICE } from './voice';

interface Notes {
  /** How long the first record button was on the page before it became visible, in milliseconds. */
  hiddenFor?: number;
  /**
   * Keeps each track that the page has been given, even after it has stopped, so a test can tell a
   * released microphone from one that was never opened.
   */
  microphones: MediaStreamTrack[];
}

/** Runs in the page. Collects in `window.notes` what a test can't observe from outside. */
function watch() {
  const notes: Notes = { microphones: [] };
  // Puts the notes on `window`, where expressions evaluated later find them under the plain name
  // `notes`.
  Object.assign(window, { notes });

  const findButton = () =>
    document.querySelector('[aria-label="mic-test"]')?.closest('button, [role=button]');
  // Uses an observer, because a busy page renders its next frame late but reports a change at once.
  const mounting = new MutationObserver(() => {
    // Runs on each change of the document until the button exists, and then disconnects, so
    // `mountedAt` is taken once.
    if (!findButton()) return;
    mounting.disconnect();
    const mountedAt = performance.now();
    const look = () => {
      const button = findButton();
      // Looks the button up again in each frame, so a replaced element does no harm. `hiddenFor`
      // stays undefined until the opacity leaves 0.
      if (button && getComputedStyle(button).opacity !== '0')
        notes.hiddenFor = performance.now() - mountedAt;
      else requestAnimationFrame(look);
    };
    look();
  });
  mounting.observe(document, { childList: true, subtree: true });

  const { mediaDevices } = navigator;
  // Bound to `mediaDevices`, because the browser rejects a call of this method without its own
  // object.
  const open = mediaDevices.getUserMedia.bind(mediaDevices);
  // Hands the page the same stream that the browser gave, so the recording itself is unchanged.
  mediaDevices.getUserMedia = async (wanted) => {
    const stream = await open(wanted);
    notes.microphones.push(...stream.getTracks());
    return stream;
  };
}

async function open(page: Page, widget: string) {
  // Must come before `goto`, so that the observer and the wrapped `getUserMedia` are there before
  // the app's own scripts run.
  await page.addInitScript(watch);
  await page.goto(`/NETWORK_LOGGER_SCREEN?widget=${widget}`);
}

/** The first record button. It scores a text of 15 characters. */
const mic = (page: Page) => page.getByLabel('mic-test').first();
const look = <Value>(page: Page, what: string) => page.evaluate<Value>(`notes.${what}`);
/**
 * Maps the tracks to their states inside the page, because a track itself can't be passed to the
 * test. One microphone in use gives `['live']`, and a released one `['ended']`.
 */
const microphones = (page: Page) => look(page, 'microphones.map((track) => track.readyState)');

/**
 * Runs in the page. Presses the stop button as soon as it accepts presses, because a press from outside
 * might come too late.
 */
function pressStopAtOnce() {
  const stop = document.querySelector<HTMLButtonElement>('[aria-label="Dừng ghi âm"]');
  stop?.click();
  // Goes on while the button is missing or still enabled, and ends in the first frame that finds
  // it disabled. It can therefore start before the recording does.
  if (!stop?.disabled) requestAnimationFrame(pressStopAtOnce);
}

/** Reads the format, the length and the pitch of a WAV file. */
function readWav(base64: string) {
  const bytes = Buffer.from(base64, 'base64');
  // Skips bytes 4 to 7, which hold the file size and so differ between recordings.
  expect(bytes.toString('latin1', 0, 4) + bytes.toString('latin1', 8, 16)).toBe('RIFFWAVEfmt ');
  // Assumes a header of 44 bytes and 2 bytes per sample: a file of 160,044 bytes has 80,000
  // samples, or 5 seconds at a rate of 16,000.
  const samples = Array.from({ length: (bytes.length - 44) / 2 }, (_, index) =>
    bytes.readInt16LE(44 + 2 * index),
  );
  const rate = bytes.readUInt32LE(24);
  // Counts the places where the wave rises through zero, one for each cycle of a pure tone. For
  // example, 2,200 crossings in 80,000 samples at a rate of 16,000 give a tone of 440 Hz. The
  // first sample has no predecessor and never counts.
  const crossings = samples.filter((value, index) => value >= 0 && (samples[index - 1] ?? 0) < 0);
  return {
    channels: bytes.readUInt16LE(22),
    bits: bytes.readUInt16LE(34),
    rate,
    seconds: samples.length / rate,
    tone: (crossings.length * rate) / samples.length,
  };
}

test.describe('with a microphone', () => {
  test.use({ permissions: ['microphone'] });

  for (const { name, isStopped, seconds } of [
    {
      name: 'a recording lasts at least 1.5 s, even if it is stopped earlier',
      isStopped: true,
      seconds: 1.5,
    },
    {
      name: 'a recording stops by itself after the time that its text takes',
      isStopped: false,
      seconds: 5,
    },
  ]) {
    test(name, async ({ page, server }) => {
      await open(page, 'MicSet');
      // Starts before the record button is pressed, so the first frame with a stop button gets the
      // press.
      if (isStopped) await page.evaluate(pressStopAtOnce);
      await mic(page).click();
      await expect(page.getByText('Đang thu...')).toBeVisible();
      await expect(page.getByText(/^\d+ %$/)).toBeVisible({ timeout: 10_000 });
      await expect(page.getByText('Đang thu...')).toBeHidden();

      const requests = await server.received('/speech');
      expect(requests).toHaveLength(1);
      expect(requests[0]?.body['text-refs']).toHaveLength(15);
      const file = requests[0]?.files['audio-file'];
      expect(file).toMatchObject({ name: 'micrecord.wav', type: 'audio/wav' });
      const wav = readWav(file?.base64 ?? '');
      expect(wav).toMatchObject({ channels: 1, bits: 16, rate: 16_000 });
      // The recording is a little shorter, because the microphone needs time to open, especially on a busy
      // machine.
      expect(wav.seconds).toBeGreaterThan(seconds - 0.7);
      // On a busy machine, the press comes late. Without the press, the recording would last five seconds.
      if (isStopped) expect(wav.seconds).toBeLessThan(4.5);
      // Compares the pitch as well as the header: sound taken at 48,000 samples a second but
      // labelled 16,000 would come out at a third of its pitch.
      expect(Math.abs(wav.tone - VOICE)).toBeLessThan(50);

      expect(await look(page, 'hiddenFor')).toBeGreaterThan(1800);
      // One entry means that the microphone was opened once, and "ended" that it was released
      // after the recording.
      expect(await microphones(page)).toEqual(['ended']);
    });
  }

  for (const { widget, button } of [
    { widget: 'MicSet', button: 'Ghi âm' },
    { widget: 'SpeechRecognitionWave', button: 'Nói' },
    { widget: 'SpeechRecognitionUpload', button: 'Nói tiếng Anh' },
  ]) {
    test(`${widget} stops listening when the page is in the background`, async ({ page }) => {
      await open(page, widget);
      await page.getByRole('button', { name: button }).first().click();
      // Waits for a live track first, or the page might go to the background before the microphone
      // has opened.
      await expect.poll(() => microphones(page)).toEqual(['live']);
      await page.evaluate(() => {
        // The browser keeps this property on the prototype, so defining it on `document` hides the
        // real value. The page isn't really hidden, so the event has to be sent by hand.
        Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
        document.dispatchEvent(new Event('visibilitychange'));
      });
      await expect.poll(() => microphones(page)).toEqual(['ended']);
    });
  }
});

for (const { widget, button } of [
  { widget: 'MicSet', button: 'Ghi âm' },
  { widget: 'MicBars', button: 'Ghi âm' },
  { widget: 'SpeechRecognitionWave', button: 'Nói' },
  { widget: 'SpeechRecognitionUpload', button: 'Nói tiếng Anh' },
]) {
  for (const { error, permissions, told } of [
    { error: 'NotReadableError', permissions: ['microphone'], told: 'Không bật được micro' },
    { error: 'NotFoundError', permissions: [], told: 'Không tìm thấy micro' },
  ]) {
    test(`${widget} says why it can't record: "${told}"`, async ({ page, context }) => {
      await context.grantPermissions(permissions);
      // The function is sent to the page as text and can't see the test's variables, so the error
      // name goes along as an argument.
      await page.addInitScript((name) => {
        navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', name));
        // A missing microphone must also be missing from the device list, to agree with the error.
        if (name === 'NotFoundError') navigator.mediaDevices.enumerateDevices = async () => [];
      }, error);
      await open(page, widget);
      await page.getByRole('button', { name: button }).first().click();
      await expect(page.getByText(told)).toBeVisible();
      await expect(page.getByText('Bạn chưa cấp quyền')).toBeHidden();
      // No stop button may be left, since no recording has begun.
      await expect(page.getByRole('button', { name: /^Dừng/ })).toHaveCount(0);
    });
  }
}

test("a busy microphone doesn't count as refused, even if the browser forgets permissions", async ({
  page,
}) => {
  await page.addInitScript(() => {
    const busy = new DOMException('', 'NotReadableError');
    navigator.mediaDevices.getUserMedia = () => Promise.reject(busy);
    // Reports "prompt" although the microphone has failed as busy, so the app can't tell the cause
    // from the permission state and has to go by the error's name. An `EventTarget` lets the app
    // listen for changes.
    const status = Object.assign(new EventTarget(), { state: 'prompt' });
    navigator.permissions.query = async () => status as PermissionStatus;
  });
  await open(page, 'MicSet');
  await mic(page).click();
  await expect(page.getByText('Không bật được micro')).toBeVisible();
  await expect(page.getByText('Bạn chưa cấp quyền')).toBeHidden();
});

test('a learner who has refused the microphone is told how to allow it', async ({
  page,
  server,
}) => {
  await open(page, 'MicSet');
  await mic(page).click();
  await expect(page.getByText('Bạn chưa cấp quyền truy cập mic để ghi âm.')).toBeVisible();
  await expect(page.getByText('Đang thu...')).toBeHidden();
  // Agreeing leads to instructions, which the learner has to close.
  await page.getByRole('button', { name: 'Đồng ý' }).click();
  await expect(page.getByText('cho phép dùng Micrô')).toBeVisible();
  await page.getByRole('button', { name: 'Đã hiểu' }).click();
  expect(await server.received('/retention/speak')).toHaveLength(1);
});
