import type { Page } from '@playwright/test';

import type { LevelTestSections } from '../src/features/tests/placement-test/records';
import { button, type ServerDesk } from './test';

/**
 * Opens the start screen of a placement test from a campaign, and presses through the cards before it. The
 * `turn_play` of the test is 3.
 */
export async function openStart(page: Page, server: ServerDesk, sections: LevelTestSections) {
  await server.answerWith('/campaign/1', {
    id: 1,
    type: 'ROUTE',
    is_open: true,
    title: 'Trình độ của bạn',
    router_button_tab: 'REVIEW_APP',
    banner_url: '/no-picture.png',
  });
  await server.answerWith('GET /aptitude-test', { ...sections, turn_play: 3, question_code: 'x' });
  await page.goto('/');
  await button(page, 'Xem ngay').click();
  for (const yes of ['Có chứ', 'Tất nhiên', 'Chắc chắn', 'Đương nhiên']) {
    await button(page, yes).click();
  }
}
