import type { Page } from '@playwright/test';

import { expect, test } from '../lessons';
import { button, learnTab } from '../test';
import { passLeague, playPhrases, playStructures, playWords } from '../whole-lessons';

test.use({ permissions: ['microphone'] });

// A whole lesson of words takes a minute on the fast clock, and longer on a busy machine.
test.describe.configure({ timeout: 240_000 });

/** The progress of a mission on the level's card, such as "3/5". */
const countOf = (page: Page, mission: string) =>
  page
    .getByText(mission, { exact: true })
    .locator('../..')
    .getByText(/^\d+\/\d+$/);

const WORDS_DONE = { 201: 5, 202: 5 };
const PHRASES_DONE = { ...WORDS_DONE, 203: 3, 204: 3 };

/**
 * The lessons to play, with the missions that a guest and a signed-in learner have done before. One of the
 * two plays the whole lesson, the other only its last part.
 */
const LESSONS = [
  {
    mission: 'Học từ mới',
    play: playWords,
    result: 'goodbye',
    level: 1,
    guest: {},
    signedIn: { 101: 4, 102: 4 },
  },
  {
    mission: 'Học cụm từ',
    play: playPhrases,
    result: 'See you later',
    level: 2,
    guest: { ...WORDS_DONE, 203: 2, 204: 2 },
    signedIn: WORDS_DONE,
  },
  {
    mission: 'Học cấu trúc',
    play: playStructures,
    result: 'Bạn đã thu nạp thêm được 2 cấu trúc mới',
    level: 2,
    guest: PHRASES_DONE,
    signedIn: { ...PHRASES_DONE, 205: 1 },
  },
];

for (const { mission, play, result, level, ...doneBy } of LESSONS) {
  for (const who of ['guest', 'signedIn'] as const) {
    const isGuest = who === 'guest';
    const learner = isGuest ? 'a guest' : 'a signed-in learner';

    test(`${learner} does "${mission}", and the road shows it done`, async ({
      page,
      server,
      signIn,
    }) => {
      const token = isGuest ? undefined : (await signIn()).token;
      await server.standAt({
        token,
        road: 'TU_VUNG',
        level,
        missions: doneBy[who] as Record<number, number>,
      });
      await page.goto('/');
      if (isGuest) await button(page, 'Bắt đầu ngay').click();

      await play(page, server);
      if (play === playStructures) {
        await expect(page.getByText(result)).toBeVisible();
        await button(page, 'Tiếp tục').click();
      } else {
        await expect(button(page, new RegExp(`${result}.*Ôn lại sau`))).toBeVisible();
        await button(page, 'Hoàn thành').click();
        if (!isGuest) await button(page, 'Để sau').click();
      }
      if (!isGuest) await passLeague(page);

      await expect(learnTab(page)).toBeVisible();
      // The road shows level 2 after each lesson: the word lesson completes level 1, and the others belong to
      // level 2.
      await expect(page.getByText('LEVEL 2')).toBeVisible();
      if (level > 1) await expect(countOf(page, mission)).toHaveText(/^(\d)\/\1$/);
    });
  }
}

test('a level is complete once the learner has reviewed its structures', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  const missions = { 1001: 1, 1002: 5, 1003: 5, 1004: 3, 1005: 2, 1006: 1, 1007: 0 };
  await server.standAt({ token, road: 'TU_VUNG', level: 10, missions });
  await page.goto('/');
  await playStructures(page);
  await button(page, 'Tiếp tục').click();
  await passLeague(page);
  await expect(learnTab(page)).toBeVisible();
  await expect(page.getByText('LEVEL 11', { exact: true })).toBeVisible();
});
