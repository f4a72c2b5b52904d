import type { Page } from '@playwright/test';

interface Listened {
  openLines: () => string[];
  /** The voices that arrive through a call. */
  voices: () => MediaStream[];
  together: Together[];
}

interface Together {
  heard: number;
  /** How many muted videos were playing at the same time. */
  mute: number;
}

/**
 * Observes the sounds and microphones of the pages that open from now on. Returns a function that lists the
 * sounds that are playing, and the microphones that are open.
 */
export async function listen(page: Page) {
  await page.addInitScript(() => {
    const sounds = new Set<HTMLMediaElement>();
    const tracks: MediaStreamTrack[] = [];
    const together: Together[] = [];
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      sounds.add(this);
      const played = play.call(this);
      const running = [...sounds].filter(({ paused }) => !paused);
      const heard = running.filter(({ muted }) => !muted).length;
      together.push({ heard, mute: running.length - heard });
      return played;
    };
    const { getUserMedia } = MediaDevices.prototype;
    MediaDevices.prototype.getUserMedia = async function (wanted) {
      const stream = await getUserMedia.call(this, wanted);
      tracks.push(...stream.getTracks());
      return stream;
    };
    const playing = () => [...sounds].filter(({ paused, muted }) => !paused && !muted);
    const listened: Listened = {
      openLines: () => [
        ...playing().map(({ src }) => src),
        ...tracks.filter(({ readyState }) => readyState === 'live').map(({ kind }) => kind),
      ],
      voices: () => playing().flatMap(({ srcObject }) => (srcObject as MediaStream | null) ?? []),
      together,
    };
    Object.assign(window, listened);
  });
  return () => page.evaluate(() => (window as unknown as Listened).openLines());
}

/**
 * Returns, for each time that a sound or video started, how many of them were playing at that moment. This
 * includes sounds that end before a slow test could look. Call `listen` before.
 */
export const playedTogether = (page: Page) =>
  page.evaluate(() => (window as unknown as Listened).together);

/**
 * Measures for a second how loud the other people in a call are. Returns the peak of each voice that the
 * page plays, from 0 for silence to 1. Call `listen` before.
 */
export const loudness = (page: Page) =>
  page.evaluate(async () => {
    const context = new AudioContext();
    const meters = (window as unknown as Listened).voices().map((voice) => {
      const meter = context.createAnalyser();
      context.createMediaStreamSource(voice).connect(meter);
      return { meter, peak: 0 };
    });
    const samples = new Float32Array(2048);
    while (context.currentTime < 1) {
      await new Promise((resolve) => setTimeout(resolve, 20));
      for (const each of meters) {
        each.meter.getFloatTimeDomainData(samples);
        each.peak = Math.max(each.peak, ...samples.map(Math.abs));
      }
    }
    await context.close();
    return meters.map(({ peak }) => Math.round(peak * 100) / 100);
  });
