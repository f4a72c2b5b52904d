import type { Page } from '@playwright/test';

import type { LearningPathResult } from '../../src/features/onboarding/first-questions/records';
import { button, type ServerDesk } from '../test';

/** Leads a guest whom `server.onboard` has made a newcomer to their learning path, by one question. */
export async function answerOnboarding(page: Page, server: ServerDesk, path?: LearningPathResult) {
  // Offered to whoever has told no age.
  const answers = [{ answer: 'Du lịch', submit_answer: 'giai_tri', display_object: [''] }];
  await server.answerWith('GET /onboarding', [{ type: 'MOTIVATION', data: { answers } }]);
  if (path) await server.answerWith('POST /onboarding', path);
  await page.goto('/');
  await button(page, 'Bắt đầu ngay').click();
  await page.getByText('Du lịch').click();
  await button(page, 'Tiếp tục').click();
}
