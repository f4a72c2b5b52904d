import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';

import { openClub } from './club/club';
import { expect, ONE_QUESTION, standsAt, SUMMARY, test } from './lessons';
import { button } from './test';

/** Rules about colours, which the design sets, and about landmarks, which websites have and apps don't. */
const LEFT_OUT = ['color-contrast', 'landmark-one-main', 'page-has-heading-one', 'region'];

/**
 * Fails if a screen reader can't tell what the page shows, for example because a picture has no name, or
 * because a button has a state that only tabs have.
 */
async function expectReadable(page: Page) {
  const { violations } = await new AxeBuilder({ page }).disableRules(LEFT_OUT).analyze();
  const faults = violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
  expect(faults).toEqual([]);
}

test('a screen reader can read the start screen, all tabs and the lobby of the club', async ({
  page,
  signIn,
}) => {
  await page.goto('/');
  await button(page, 'Bắt đầu ngay').waitFor();
  await expectReadable(page);

  await signIn();
  await page.goto('/');
  for (const [tab, content] of [
    ['Learn', 'Bắt đầu'],
    ['Quibo', 'Khu phố nhỏ'],
    ['Gym', 'Tìm bạn luyện nói'],
    ['Profile', 'Cài đặt'],
  ] as const) {
    await page.getByRole('tab', { name: tab }).click();
    await button(page, content).waitFor();
    await expectReadable(page);
  }

  await openClub(page);
  await button(page, 'Tham gia phòng 1').waitFor();
  await expectReadable(page);
});

test('a screen reader can read a lesson, a popup and a result', async ({
  page,
  server,
  lessons,
}) => {
  await server.answerWith(SUMMARY, [
    { word_data: { word: 'good morning', meaning_vi: 'chào buổi sáng' }, interval: 1 },
  ]);
  await lessons.openPhrases(ONE_QUESTION);
  await standsAt(page, 1);
  await expectReadable(page);

  await button(page, 'Dừng học').click();
  await button(page, 'Học tiếp').waitFor();
  await expectReadable(page);
  await button(page, 'Học tiếp').click();

  await button(page, 'chào buổi sáng').click();
  await button(page, /good morning.*Ôn lại sau/).waitFor();
  await expectReadable(page);
});
