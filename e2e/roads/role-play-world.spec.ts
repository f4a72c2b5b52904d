import type { Page } from '@playwright/test';

import { button, expect, test } from '../test';

test.use({ permissions: ['microphone'], pageClock: 'fast' });

/** Walks to the person with the only quest marker, and waits for their first line. */
async function visit(page: Page, name: string, line: string) {
  await expect(button(page, / có việc cho bạn$/)).toHaveCount(1);
  await button(page, `${name} có việc cho bạn`).click();
  await expect(page.getByText(line)).toBeVisible();
}

async function goOn(page: Page, lines: number) {
  for (let line = 0; line < lines; line++) await button(page, 'Nhấn để tiếp tục').click();
}

async function speak(page: Page) {
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click();
}

async function enter(page: Page) {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Quibo' }).click();
  await button(page, 'Khu phố nhỏ').click();
}

/** Enters the world and goes as far as the sentence that the learner has to say to the baker. */
async function goToBakery(page: Page) {
  await enter(page);
  await visit(page, 'Grandmother', 'Good morning, dear! My tea is ready.');
  await goOn(page, 1);
  await button(page, 'Sure! I can help you.').click();
  await goOn(page, 2);
  await visit(page, 'Anna', 'Shh! My bread is sleeping.');
  await goOn(page, 2);
  await expect(page.getByText('I would like some bread, please.')).toBeVisible();
}

async function bringBread(page: Page) {
  await visit(page, 'Grandmother', 'My bread! Thank you, dear.');
  await goOn(page, 1);
  await button(page, 'It was the cat!').click();
  await goOn(page, 2);
}

async function getIntoTaxi(page: Page) {
  await button(page, 'Đi gặp bác Tom').click();
  await visit(page, 'Tom', "Hello! I'm Tom. My radio is broken.");
  await goOn(page, 2);
}

test('the learner brings grandmother her bread, makes friends with the driver and saves the result', async ({
  page,
  server,
  signIn,
}) => {
  test.setTimeout(120_000);
  await signIn();
  await goToBakery(page);
  await server.answerCheck({ total_score: 0.3 });
  await speak(page);
  await expect(page.getByText('Sorry, my oven is very loud.')).toBeVisible();
  await goOn(page, 1);
  await server.answerCheck({ total_score: 0.856 });
  await speak(page);
  await expect(page.getByText('Wow! Even my bread understands you.')).toBeVisible();
  await goOn(page, 2);

  await bringBread(page);
  await expect(page.getByText('Bạn phát âm tuyệt quá!')).toBeVisible();
  await getIntoTaxi(page);
  const answers = ['What do you like to eat there?', 'Do you like my taxi?', 'I forgot to start'];
  for (const answer of answers) {
    await speak(page);
    await expect(page.getByText(answer)).toBeVisible();
  }
  await expect(page.getByText('You are better than my radio!')).toBeVisible();
  await goOn(page, 1);

  await expect(page.getByText('Bạn có thêm một người bạn!')).toBeVisible();
  await button(page, 'Lưu kết quả và về').click();
  await expect(button(page, 'Khu phố nhỏ')).toBeVisible();
  const [saved] = await server.received('/role_play_complete');
  expect(saved!.body).toMatchObject({ topic_id: 1 });
});

test.describe('without a microphone', () => {
  test.use({ permissions: [] });

  test('the learner reaches the end of the world by skipping whatever has to be said', async ({
    page,
    signIn,
  }) => {
    await signIn();
    await goToBakery(page);
    await button(page, 'Ghi âm').click();
    await button(page, 'Không').click();
    await button(page, 'Bỏ qua').click();
    await goOn(page, 2);

    await bringBread(page);
    await getIntoTaxi(page);
    await button(page, 'Bỏ qua').dblclick();
    await expect(page.getByText('You are better than my radio!')).toBeVisible();
    await goOn(page, 1);
    await expect(page.getByText('Bạn có thêm một người bạn!')).toBeVisible();
  });
});

test('in Safari, music starts with the first press after it has loaded, and voices then play without a press', async ({
  page,
  signIn,
}) => {
  // Imitates Safari, which plays nothing without a press. Only elements that have been played or loaded
  // during a press may play at any time.
  await page.addInitScript(() => {
    const heard: string[] = [];
    const refused: string[] = [];
    Object.assign(window, { heard, refused });
    let isPressed = false;
    const press = () => {
      isPressed = true;
      setTimeout(() => (isPressed = false));
    };
    window.addEventListener('click', press, true);
    const trusted = new Set<HTMLMediaElement>();
    const { play, load } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.load = function () {
      if (isPressed) trusted.add(this);
      load.call(this);
    };
    HTMLMediaElement.prototype.play = function () {
      if (isPressed) trusted.add(this);
      const isAllowed = trusted.has(this);
      (isAllowed ? heard : refused).push(this.src.split('/').at(-1)!);
      return isAllowed ? play.call(this) : Promise.reject(new DOMException('', 'NotAllowedError'));
    };
  });
  const sounds = (list: 'heard' | 'refused') =>
    page.evaluate((name) => (window as unknown as Record<string, string[]>)[name], list);
  await signIn();
  await enter(page);
  await expect.poll(() => sounds('refused')).toEqual(['world-town.mp3']);
  await visit(page, 'Grandmother', 'Good morning, dear! My tea is ready.');
  await expect
    .poll(() => sounds('heard'))
    .toEqual(expect.arrayContaining(['world-town.mp3', 'good-morning-dear-my-tea-is-ready.mp3']));
});

for (const [place, way] of [
  ['if the page may read the sound file', 'gain'],
  ['even if the page may play the sound file but not read it', 'player'],
] as const) {
  test(`buttons click quietly ${place}`, async ({ page, signIn }) => {
    await page.addInitScript(() => {
      const note = (by: string, volume?: number) =>
        Object.assign(window, { click: `${by} ${volume?.toFixed(1)}` });
      const { play } = HTMLMediaElement.prototype;
      HTMLMediaElement.prototype.play = function () {
        if (this.src.includes('world-click')) note('player', this.volume);
        return play.call(this);
      };
      let latest: GainNode | undefined;
      const { createGain } = AudioContext.prototype;
      AudioContext.prototype.createGain = function () {
        latest = createGain.call(this);
        return latest;
      };
      const { start } = AudioBufferSourceNode.prototype;
      AudioBufferSourceNode.prototype.start = function (...times) {
        note('gain', latest?.gain.value);
        start.apply(this, times);
      };
    });
    if (way === 'player') {
      await page.route(/world-click/, (route) =>
        route.request().resourceType() === 'fetch' ? route.abort() : route.fallback(),
      );
    }
    await signIn();
    await enter(page);
    await visit(page, 'Grandmother', 'Good morning, dear! My tea is ready.');
    await goOn(page, 1);
    await expect
      .poll(() => page.evaluate(() => (window as { click?: string }).click))
      .toBe(`${way} 0.2`);
  });
}
