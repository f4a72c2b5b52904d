import { readdirSync } from 'node:fs';

import { load, median, openAsGuest, openBrowser, serveApp, slowDown } from './measuring.mjs';

const { button, writeStore } = load('./e2e/test.ts');
const { localDay } = load('./src/utils/times.ts');

const LINES = 8;
/** Milliseconds from the start of one line to the next, and the length of each line. */
const EACH = 2000;
const LENGTH = 1500;

const voices = readdirSync(new URL('../../server/course/media/lines/woman', import.meta.url));

/** Records the delay of each take: how long after the start of its line it begins to play. */
function watchTakes(each) {
  window.delays = [];
  const { play } = HTMLMediaElement.prototype;
  const heard = new WeakSet();
  HTMLMediaElement.prototype.play = function () {
    const note = () => {
      const film = document.querySelector('video');
      const line = Math.round((film.currentTime * 1000) / each);
      window.delays.push((film.currentTime - this.currentTime) * 1000 - line * each);
    };
    if (this instanceof HTMLAudioElement && !heard.has(this)) {
      heard.add(this);
      this.addEventListener('playing', note);
    }
    return play.call(this);
  };
}

/** Measures how well a learner's takes match the times of their lines when a dub is replayed. */
export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const { page, server, inspector } = await openAsGuest(browser, address, {});
  const film = { id: 1, name: 'Phim của tôi' };
  const token = `dub-${Date.now()}`;
  const { id } = await server.addLearner(token, {});
  // The learner was already asked for notifications today, so the question doesn't cover the film.
  const lastDateShowPopupNoti = localDay();
  await writeStore(page, {
    user: {
      access_token: token,
      profile: { id },
      lastDateShowPopupNoti,
      countShowPermissionNoti: 9,
    },
  });
  await server.answerWith('/campaign/1', {
    id: 1,
    type: 'ROUTE',
    is_open: true,
    title: 'Lồng tiếng',
    router_button_tab: 'LIST_WATCHED_SCREEN',
    banner_url: '/no-picture.png',
  });
  await server.answerWith('/video/dub/history', { videos: [film], total_page: 1 });
  await server.answerWith('/video/dub/history_detail', {
    name: film.name,
    score: 80,
    link_background: `${address}/media/films/at-the-market.mp4`,
    responses_speech: Array.from({ length: LINES }, (_, place) => ({
      id: place + 1,
      start_time: ((place + 1) * EACH) / 1000,
      end_time: ((place + 1) * EACH + LENGTH) / 1000,
      script_en: `Line ${place + 1}`,
      audio_url: `${address}/media/lines/woman/${voices[place]}`,
    })),
  });
  await page.addInitScript(watchTakes, EACH);
  await page.goto(address);
  await button(page, 'Xem ngay').click();
  await slowDown(inspector);
  await button(page, /Phim của tôi/).click();
  await page.waitForFunction((count) => window.delays.length >= count, LINES, { timeout: 60_000 });

  const delays = (await page.evaluate('window.delays')).map(Math.abs);
  // Measured on a slowed-down processor. No take should start more than 100 ms too early or too late.
  return {
    'Take beside its line, ms': { Median: median(delays), Slowest: Math.max(...delays) },
  };
}
