import type { Page } from '@playwright/test';

import type { LessonData } from '../../src/features/study/study-lessons/records';
import { expect, test } from '../study';
import { button, learnTab } from '../test';
import { passLeague } from '../whole-lessons';
import { playLesson, playSteps, talk } from '../whole-study';

test.use({ permissions: ['microphone'] });

// A whole lesson takes half a minute on the fast clock, and much longer on a busy machine.
test.describe.configure({ timeout: 300_000 });

const POINTS = '/leaderboard/learn_result';

const nextLesson = (page: Page) => button(page, /^(Bắt đầu học|Học tiếp)$/);
const points = (page: Page) => page.getByRole('group', { name: /^Điểm nhận được: [1-9]/ });
const lessonsLeft = (page: Page, count: number) => page.getByText(`Còn ${count} bài bạn sẽ tới`);

/** Expects the road to be open, and to show this number of lessons as done. */
async function expectRoadWithDone(page: Page, count: number) {
  await expect(learnTab(page)).toBeVisible();
  await expect(page.getByRole('img', { name: 'Đã học xong' })).toHaveCount(count);
}

test('a guest plays two lessons from the road, which then shows them as done', async ({
  page,
  server,
  study,
}) => {
  await study.openRoad();
  await nextLesson(page).click();
  await playLesson(page, server, button(page, 'Học cơ bản'));
  await expect(lessonsLeft(page, 3)).toBeVisible();

  await button(page, 'Học bài tiếp theo').click();
  const second = await playLesson(page, server, button(page, 'Học cơ bản'));
  expect(second.lesson_id).toBe(102);
  await expect(lessonsLeft(page, 2)).toBeVisible();

  await button(page, 'Quay lại').click();
  await expectRoadWithDone(page, 2);
  expect(await server.received(POINTS)).toEqual([]);
  // The last words that the server recognised in each lesson must begin the sentence that the learner was
  // asked to say.
  const takes = await server.received('/learn_lesson_detail_response_speech');
  const heard = new Map(takes.map(({ body }) => [body.lesson_id, body.message]));
  expect(heard.get(101)).toMatch(/^i'm happy to/);
  expect(heard.get(102)).toMatch(/^where do you/);
});

test('a learner gets the points before the summary, and none for the extended part', async ({
  page,
  server,
  study,
}) => {
  await study.openRoad({ isSignedIn: true, topic: 2 });
  await nextLesson(page).click();
  await playLesson(page, server, button(page, 'Học cơ bản'));
  await expect(points(page)).toBeVisible();
  await button(page, 'Tiếp tục').click();
  await expect(page.getByText('Chúc mừng Minh An')).toBeVisible();

  await button(page, 'Học cụm mở rộng').click();
  await playLesson(page, server, button(page, 'Học mở rộng'));
  await expect(page.getByText('Các cụm bạn đã học xong')).toBeVisible();
  await expect(page.getByRole('button', { name: /^I'm a student, so/ })).toBeVisible();
  await button(page, 'Tiếp tục').click();
  await expect(button(page, 'Học cơ bản')).toBeVisible();
  await button(page, 'Quay lại').click();
  await expectRoadWithDone(page, 1);
  expect(await server.received(POINTS)).toHaveLength(1);
});

test('a lesson continues where the learner left it, and earns points for all of the visits', async ({
  page,
  server,
  study,
}) => {
  await study.openRoad({ isSignedIn: true });
  async function visit(stepsToPlay: number) {
    await nextLesson(page).click();
    const [reply] = await Promise.all([
      page.waitForResponse(/\/lesson_detail_data\?/),
      button(page, 'Học cơ bản').click(),
    ]);
    const lesson = (await reply.json()).data as Required<LessonData>;
    const lesson_details = lesson.lesson_details.slice(0, stepsToPlay);
    await playSteps(page, server, { ...lesson, lesson_details });
    return lesson.lesson_details;
  }
  async function leave() {
    await button(page, 'Dừng học').click();
    await button(page, 'Tạm dừng').click();
    await expect(learnTab(page)).toBeVisible();
  }

  const steps = await visit(3);
  await leave();
  await nextLesson(page).click();
  await expect(button(page, 'Học cơ bản')).toBeVisible();
  await button(page, 'Quay lại').click();
  expect(await visit(1)).toEqual(steps.slice(3));
  await leave();
  expect(await visit(Infinity)).toEqual(steps.slice(4));

  // This praises a streak of three right first tries, one in each visit.
  await expect(page.getByText('Phong độ tuyệt vời!')).toBeVisible();
  await button(page, 'Tiếp tục').click();
  await expect(lessonsLeft(page, 3)).toBeVisible();
});

test("a lesson with its outline as the first step leads on to the topic's situation", async ({
  page,
  server,
  study,
}) => {
  await study.openRoad({ topic: 2, lessons: [201], hasOutlines: false });
  await playLesson(page, server, nextLesson(page));
  await expect(page.getByText('Bạn đã đến bài học')).toBeVisible();
  const situation = await playLesson(page, server, button(page, 'Nhập vai tình huống'));
  expect(situation.lesson_id).toBe(203);
  await expect(lessonsLeft(page, 5)).toBeVisible();
});

test("after a topic's last lesson come the points, the league position and the next topic", async ({
  page,
  server,
  study,
}) => {
  await study.openRoad({ isSignedIn: true, topic: 2, lessons: [201, 202, 203] });
  await playLesson(page, server, nextLesson(page));
  await passLeague(page);

  await expect(learnTab(page)).toBeVisible();
  await expect(page.getByText('Can I get a latte, please?').first()).toBeVisible();
  await page.getByRole('button', { name: /^Giới thiệu bản thân/ }).click();
  await expectRoadWithDone(page, 4);
});

test('"Luyện tập" in the outline opens the talk, and the learner repeats it', async ({
  page,
  study,
}) => {
  await study.openRoad();
  await nextLesson(page).click();
  await button(page, /Luyện tập/).click();
  await talk(page);
  await expect(page.getByText('CÂU TIẾNG ANH ĐẦY ĐỦ')).toBeVisible();
  await expect(page.getByText('Trả lời đúng 1/1 câu')).toBeInViewport();

  await button(page, 'Làm lại').click();
  await talk(page);
  await expect(page.getByText('Well done!').filter({ visible: true })).toBeVisible();
  await button(page, 'Hoàn thành').click();
  await expect(lessonsLeft(page, 3)).toBeVisible();
  await button(page, 'Quay lại').click();
  await expectRoadWithDone(page, 1);
});

test('a video lesson leads back to the road, and unlocks the review, which ends with a survey', async ({
  page,
  server,
  study,
}) => {
  await study.openRoad({ lessons: [101, 102] });
  await playLesson(page, server, nextLesson(page));
  await expectRoadWithDone(page, 3);

  const review = await playLesson(page, server, nextLesson(page));
  expect(review.lesson_details.at(-1)?.type).toBe('SURVEY');
  await expect(page.getByText('Bạn đã đến bài học')).toBeVisible();
});

for (const isSignedIn of [false, true]) {
  test(`a mission of the vocabulary road is done after its lesson${isSignedIn ? ', with points' : ''}`, async ({
    page,
    server,
    signIn,
  }) => {
    const token = isSignedIn ? (await signIn()).token : undefined;
    const missions = { 201: 5, 202: 5, 203: 3, 204: 3, 205: 2 };
    await server.standAt({ token, road: 'TU_VUNG', level: 2, missions });
    await page.goto('/');
    if (!isSignedIn) await button(page, 'Bắt đầu ngay').click();

    await playLesson(page, server, button(page, /^(Bắt đầu|Tiếp tục)$/));
    if (isSignedIn) {
      await expect(points(page)).toBeVisible();
      await button(page, 'Tiếp tục').click();
    }
    // The mission was a lesson of the learner's first situation, so their progress towards its role-play is
    // shown.
    await expect(page.getByText('Nhập vai tình huống')).toBeVisible();
    await button(page, 'Quay lại').click();
    await expect(learnTab(page)).toBeVisible();
    const mission = page.getByText('Học giao tiếp', { exact: true }).locator('../..');
    await expect(mission.getByText('1/1')).toBeVisible();
  });
}
