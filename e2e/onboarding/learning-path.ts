import type { Page } from '@playwright/test';

import type { LearningPathResult } from '../../src/features/onboarding/first-questions/records';
import { button, type ServerDesk } from '../test';

/**
 * Leads a guest to their learning path through an onboarding with only one question. Call `server.onboard`
 * first.
 */
export async function answerOnboarding(page: Page, server: ServerDesk, path?: LearningPathResult) {
  // An answer is offered only to the age groups in `display_object`. The empty one stands for learners who
  // haven't been asked for their age.
  const answers = [{ answer: 'Du lịch', submit_answer: 'giai_tri', display_object: [''] }];
  await server.answerWith('GET /onboarding', [{ type: 'MOTIVATION', data: { answers } }]);
  if (path) await server.answerWith('POST /onboarding', path);
  await page.goto('/');
  await button(page, 'Bắt đầu ngay').click();
  await page.getByText('Du lịch').click();
  await button(page, 'Tiếp tục').click();
}
