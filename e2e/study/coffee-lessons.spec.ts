import { expect, test } from '../study';
import { button, learnTab } from '../test';
import { playLesson } from '../whole-study';

test.use({ permissions: ['microphone'] });

// A lesson in which much is said and heard takes a minute on the fast clock, and longer on a busy machine.
test.describe.configure({ timeout: 300_000 });

/** By how many lessons of their topic come before them. */
const LESSONS = { 1: 'For here or to go?', 2: 'No sugar, please', 3: 'At the coffee bar' };

for (const [before, title] of Object.entries(LESSONS)) {
  const done = Number(before);
  test(`a guest plays "${title}" from the road, which then shows it done`, async ({
    page,
    server,
    study,
  }) => {
    await study.openRoad({ topic: 3, lessons: [301, 302, 303].slice(0, done) });
    const lesson = await playLesson(page, server, button(page, 'Học tiếp'));
    expect(lesson.lesson_id).toBe(301 + done);
    await expect(page.getByText('Order from Nora')).toBeVisible();
    // A role-play has three turns, and each was right at once.
    const turns = lesson.lesson_details.some(({ type }) => type === 'ROLE_PLAY') ? 3 : 0;
    expect(await server.received('/role_play/chat_audio')).toHaveLength(turns);

    await button(page, 'Quay lại').click();
    await expect(learnTab(page)).toBeVisible();
    await expect(page.getByRole('img', { name: 'Đã học xong' })).toHaveCount(done + 1);
  });
}
