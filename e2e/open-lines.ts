import type { Page } from '@playwright/test';

/** Lets a test ask what can be heard, and what hears. */
export async function listen(page: Page) {
  await page.addInitScript(() => {
    const sounds = new Set<HTMLMediaElement>();
    const tracks: MediaStreamTrack[] = [];
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      sounds.add(this);
      return play.call(this);
    };
    const { getUserMedia } = MediaDevices.prototype;
    MediaDevices.prototype.getUserMedia = async function (wanted) {
      const stream = await getUserMedia.call(this, wanted);
      tracks.push(...stream.getTracks());
      return stream;
    };
    Object.assign(window, {
      openLines: () => [
        ...[...sounds].filter(({ paused, muted }) => !paused && !muted).map(({ src }) => src),
        ...tracks.filter(({ readyState }) => readyState === 'live').map(({ kind }) => kind),
      ],
    });
  });
  return () =>
    page.evaluate(() => (window as unknown as { openLines: () => string[] }).openLines());
}
