import { expect, test } from '../study';
import { button, learnTab } from '../test';
import { playLesson } from '../whole-study';

test.use({ permissions: ['microphone'] });

// A lesson with much speaking and listening takes a minute on the fast clock, and longer on a busy machine.
test.describe.configure({ timeout: 300_000 });

/** The lessons' titles, by the number of lessons before them in their topic. */
const LESSONS = { 1: 'For here or to go?', 2: 'No sugar, please', 3: 'At the coffee bar' };

for (const [before, title] of Object.entries(LESSONS)) {
  const done = Number(before);
  test(`a guest plays "${title}" from the road, which then shows it as done`, async ({
    page,
    server,
    study,
  }) => {
    await study.openRoad({ topic: 3, lessons: [301, 302, 303].slice(0, done) });
    const lesson = await playLesson(page, server, button(page, 'Học tiếp'));
    expect(lesson.lesson_id).toBe(301 + done);
    await expect(page.getByText('Order from Nora')).toBeVisible();
    // The role-play has three turns. A wrong answer would have added another request.
    const turns = lesson.lesson_details.some(({ type }) => type === 'ROLE_PLAY') ? 3 : 0;
    expect(await server.received('/role_play/chat_audio')).toHaveLength(turns);

    await button(page, 'Quay lại').click();
    await expect(learnTab(page)).toBeVisible();
    await expect(page.getByRole('img', { name: 'Đã học xong' })).toHaveCount(done + 1);
  });
}
