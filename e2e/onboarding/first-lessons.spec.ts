import type { LessonData } from '../../src/features/study/study-lessons/records';
import { expect, test } from '../study';
import { button, changeReply, learnTab } from '../test';
import { playSteps } from '../whole-study';

// The tests play whole lessons, which takes minutes on a busy machine.
test.describe.configure({ timeout: 240_000 });

for (const [flow, ids] of [
  ['questions', [91]],
  ['spoken', [92, 93]],
] as const) {
  test(`a guest finishes the first lessons of the onboarding "${flow}" without speaking, and the road opens`, async ({
    page,
    server,
    deviceId,
  }) => {
    await server.onboard(flow);
    await page.request.post('/kivo/api/v2/kivo-open/onboarding', {
      data: { device_id: deviceId, onboarding_answers: [] },
    });
    // Removes the popups, which would otherwise open a talk or a greeting above the road.
    await changeReply(page, /\/communicate\/topics\?/, () => ({ popups: [] }));
    const replies = ids.map((id) =>
      page.waitForResponse((response) => response.url().includes(`lesson_id=${id}`), {
        timeout: 200_000,
      }),
    );

    await page.goto('/');
    await button(page, 'Bắt đầu ngay').click();
    await button(page, 'Học ngay').click();
    for (const reply of replies) {
      await playSteps(page, server, (await (await reply).json()).data as LessonData);
    }

    await expect(learnTab(page)).toBeVisible();
    await expect(button(page, 'Học ngay')).toBeHidden();
    await button(page, 'Bắt đầu học').click();
    await expect(button(page, 'Học cơ bản')).toBeVisible();
  });
}
