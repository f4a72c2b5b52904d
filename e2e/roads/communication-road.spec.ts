/*
 * Checks the road of communication topics: where it opens, how it grows while scrolling, what
 * floats above it, and how it recovers from failed loads. Most tests start from a fixture that
 * signs a learner in, places prepared replies on the server and opens the page. Tests about layout
 * compare measured positions on the screen, and tests about loading count the requests that
 * reached the server. Replies and failures have to be arranged before the press or page load that
 * asks for them.
 */
import type { Page } from '@playwright/test';

import { longRoadReplies } from '../../server/features/roads/communication-road/long-road';
import { changeReply, expect, holdBack, placeAtRest, test as base } from '../test';

const TOPICS = '/communicate/topics';

type Home = ReturnType<typeof longRoadReplies>['home'];

interface Fixtures {
  /** Signs in a learner who has come to topic 58 of 100, and opens the road. */
  openRoad: (change?: Partial<Home>) => Promise<void>;
}

/**
 * The change replaces whole top-level fields of the home reply. With popups: [], for example, the
 * prepared list of popups is dropped and the other fields stay as they are.
 */
const test = base.extend<Fixtures>({
  openRoad: async ({ page, server, signIn, baseURL }, provide) => {
    await provide(async (change) => {
      const { token } = await signIn();
      await server.standAt({ token, road: 'GIAO_TIEP' });
      const { home, lessons } = longRoadReplies(100, 58, new URL(baseURL ?? '').host);
      await server.answerWith('/communicate/lessons', lessons);
      await server.answerWith(TOPICS, { ...home, ...change });
      await page.goto('/');
    });
  },
});

test.use({ pageClock: 'fast' });

/**
 * The start anchor keeps topic 8 from matching "58. ", and the dot with its space keeps topic 5
 * from matching it.
 */
const topic = (page: Page, id: number) =>
  page.getByRole('button', { name: new RegExp(`^${id}\\. `) });
const learn = (page: Page) => page.getByRole('tab', { name: 'Learn' });

/** Scrolls to a topic, and returns all positions that it had on the screen in the next 60 frames. */
const scrollTo = (page: Page, id: number) =>
  topic(page, id).evaluate(async (card) => {
    card.scrollIntoView({ block: 'center' });
    const places = new Set<number>();
    for (let frame = 0; frame < 60; frame++) {
      // The promise's resolve function is itself the frame callback, so each turn of the loop
      // waits for the next frame.
      await new Promise(requestAnimationFrame);
      // Positions are rounded to whole pixels and kept in a set, so a card that stays still leaves
      // one entry, and a jump of a pixel or more adds another.
      places.add(Math.round(card.getBoundingClientRect().top));
    }
    return [...places];
  });

/**
 * Counts animations that are playing at this moment. Paused and finished ones don't count.
 */
const countMoving = (page: Page) =>
  page.evaluate(
    () => document.getAnimations().filter(({ playState }) => playState === 'running').length,
  );

test('the road opens at the learner’s topic, and doesn’t jump when more topics are added', async ({
  page,
  openRoad,
}) => {
  await openRoad();
  await expect(page.getByRole('button', { name: 'Bắt đầu học' })).toBeInViewport();
  await expect(topic(page, 58)).toBeInViewport();
  // The road first holds topics 39 to 76, which is 19 before the learner's topic and 18 after it.
  // toBeAttached is used for the ends because they are in the document but need not be on the
  // screen.
  await expect(topic(page, 39)).toBeAttached();
  await expect(topic(page, 38)).toBeHidden();
  await expect(topic(page, 76)).toBeAttached();
  await expect(topic(page, 77)).toBeHidden();
  // No animation runs while the learner only reads.
  await expect.poll(() => countMoving(page)).toBe(0);

  // Reaching the first topic makes the road add earlier ones above it, down to 20. One position in
  // 60 frames means that the added topics didn't push this one down.
  expect(await scrollTo(page, 39)).toHaveLength(1);
  await expect(topic(page, 20)).toBeAttached();
  await expect(topic(page, 19)).toBeHidden();

  const next = page.getByRole('button', { name: 'Bài học tiếp theo' });
  await expect(next).toContainText('Vào học');
  // The same check at the other end, where the added topics reach at least 95.
  expect(await scrollTo(page, 76)).toHaveLength(1);
  await expect(topic(page, 95)).toBeAttached();
  await next.click();
  await expect(page.getByRole('button', { name: 'Học cơ bản' })).toBeVisible();
});

test('the next lesson is offered while its topic is out of sight, but not once that topic has been folded up', async ({
  page,
  openRoad,
}) => {
  await openRoad();
  const next = page.getByRole('button', { name: 'Bài học tiếp theo' });
  await expect(page.getByRole('button', { name: 'Bắt đầu học' })).toBeInViewport();
  await expect(next).toBeHidden();
  // Scrolling one topic back is enough to move the next lesson out of sight, which brings up the
  // floating button.
  await scrollTo(page, 57);
  await expect(next).toBeVisible();
  await topic(page, 58).click();
  await expect(next).toBeHidden();
});

for (const viewport of [
  { width: 375, height: 812 },
  { width: 320, height: 568 },
]) {
  // The viewport is set for a whole describe block, because test.use can't be called inside a
  // test. The width in the title keeps the two tests apart.
  test.describe(`after a lesson, on a screen ${viewport.width} wide`, () => {
    test.use({ viewport });

    test('the buttons that float over the road don’t cover the next lesson', async ({
      page,
      server,
      signIn,
    }) => {
      const { token } = await signIn();
      const place = { token, road: 'GIAO_TIEP', topic: 3 } as const;
      await server.standAt({ ...place, lessons: [301, 302] });
      // Without popups nothing lies over the road when the lesson is pressed and the buttons are
      // measured.
      await changeReply(page, new RegExp(TOPICS), () => ({ popups: [] }));
      await page.goto('/');
      const start = page.getByRole('button', { name: 'Học tiếp' });
      await start.click();
      await page.getByRole('button', { name: 'Dừng học' }).click();
      // Lesson 303 is marked as done on the server while its screen is open, which saves playing
      // it. This must come before the press that leaves the lesson, so that the road shows the
      // fourth lesson as next.
      await server.standAt({ ...place, lessons: [301, 302, 303] });
      await page.getByRole('button', { name: 'Tạm dừng' }).click();

      await expect(page.getByText('04', { exact: true })).toBeInViewport();
      const { y, height } = await placeAtRest(start);
      const { y: top } = await placeAtRest(page.getByRole('button', { name: 'Ôn tập mẫu câu' }));
      // The lower edge of the lesson must lie above the upper edge of the floating button. With y
      // 500 and height 60, the lesson ends at 560, so a button that starts at 570 passes and one
      // at 560 fails.
      expect(y + height).toBeLessThan(top);
      // The lesson is already in sight, so no button offers it.
      await expect(page.getByRole('button', { name: 'Bạn đang học' })).toBeHidden();
    });
  });
}

test('after a certificate has been closed, the buttons that float over the road don’t cover the next lesson', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP', topic: 3, lessons: [301, 302] });
  const certificate = '/media/pictures/certificate-a1.png';
  const popup = { type: 'LEVEL_CERTIFICATE', level: 'A1', certificate, user_name: 'Lan' };
  await changeReply(page, new RegExp(TOPICS), () => ({ popups: [popup] }));
  await page.goto('/');
  const leave = page.getByRole('button', { name: 'Quay lại' });
  await leave.waitFor();
  // The changed reply is removed before the certificate is closed, so later loads of the road get
  // the server's own reply without this popup.
  await page.unroute(new RegExp(TOPICS));
  await leave.click();

  const { y, height } = await placeAtRest(page.getByRole('button', { name: 'Học tiếp' }));
  const review = page.getByRole('button', { name: 'Ôn tập mẫu câu' }).locator('img').first();
  const { y: top } = await placeAtRest(review);
  expect(y + height).toBeLessThan(top);
});

test('a road that could not be loaded can be loaded again', async ({ page, server, openRoad }) => {
  await openRoad();
  // The two failures are used up by the reload and by the press on the retry button. The press on
  // the tab after them is the third load, and it succeeds.
  await server.answer(TOPICS, { httpStatus: 500, body: { status: 500 }, times: 2 });
  await page.reload();
  const again = page.getByRole('button', { name: 'Thử lại' });
  await again.waitFor();
  // Holding the reply gives the test time to see that the retry button goes away during loading.
  // After the release the second failure brings it back.
  const release = await holdBack(page, new RegExp(TOPICS));
  await again.click();
  await expect(again).toBeHidden();
  release();
  await expect(again).toBeVisible();
  await learn(page).click();
  await expect(topic(page, 58)).toBeInViewport();

  // If a later load fails, the road stays on screen, and pressing the tab loads it again.
  await server.answer(TOPICS, { isDropped: true, times: 1 });
  // The first press meets the dropped connection and the second loads normally.
  await learn(page).click();
  await learn(page).click();
  await expect(topic(page, 58)).toBeInViewport();
  // This failure is told in the body of the reply, and its message must reach the learner.
  await server.answer(TOPICS, { body: { status: 500, message: 'Đang bận' }, times: 1 });
  await learn(page).click();
  await expect(page.getByText('Đang bận')).toBeVisible();
});

test('on a screen of its own, the road has a Back button, and leaves no space for a tab bar', async ({
  page,
  server,
  openRoad,
}) => {
  await server.answerWith('/campaign/1', {
    id: 8,
    type: 'ROUTE',
    is_open: true,
    title: 'Tình huống mới',
    router_button_tab: 'COMMUNICATE_SITUATION_HOME_SCREEN',
    banner_url: '/no-picture.png',
  });
  // The popups are emptied so that none lies over the campaign's button.
  await openRoad({ popups: [] });
  await page.getByRole('button', { name: 'Xem ngay' }).click();
  await expect(learn(page)).toBeHidden();
  await scrollTo(page, 76);
  const next = page.getByRole('button', { name: 'Bài học tiếp theo' });
  const { y } = await placeAtRest(next.getByText('Vào học'));
  await page.getByRole('button', { name: 'Quay lại' }).click();
  // A larger y is lower on the screen. The floating button on the separate screen must sit lower
  // than the Learn tab does at home, which means that it uses the space the tab bar would take.
  expect(y).toBeGreaterThan((await placeAtRest(learn(page))).y);
});

test('the road still loads after the learner has picked a situation that isn’t on it', async ({
  page,
  server,
  openRoad,
}) => {
  await openRoad();
  await expect(topic(page, 58)).toBeInViewport();
  const topics = [{ id: 999, name: 'Đã gỡ xuống' }];
  await server.answerWith('/communicate/topics/search', { topics, categories: [] });
  await page.getByRole('button', { name: 'Tìm tình huống' }).click();
  await page.getByRole('button', { name: 'Đã gỡ xuống' }).click();
  await expect(topic(page, 58)).toBeInViewport();

  const loads = async () => (await server.received(`GET ${TOPICS}`)).length;
  // Picking the situation loads the road a second time, and coming back from another tab loads it
  // a third time. The unknown topic must not stop either load.
  await expect.poll(loads).toBe(2);
  await page.getByRole('tab', { name: 'Gym' }).click();
  await learn(page).click();
  await expect.poll(loads).toBe(3);
});

test('the learner turns off the suggestions of the next lesson', async ({
  page,
  server,
  openRoad,
}) => {
  await openRoad({ popups: [{ type: 'COMMUNICATE_SUGGEST_LESSON', title: 'Học tiếp nhé!' }] });
  await page.getByText('Không hiện thông báo này nữa').click();
  await expect(page.getByText('Học tiếp nhé!')).toBeHidden();
  await expect.poll(() => server.received('/communicate/save_popup')).toHaveLength(1);
  await learn(page).click();
  await expect.poll(() => server.received(`GET ${TOPICS}`)).toHaveLength(2);
  const asked = (await server.received(`GET ${TOPICS}`)).map(({ query }) => query.is_open_app);
  // The first load says that the app has just been opened, and the load after a press on the tab
  // says that it hasn't.
  expect(asked).toEqual(['true', 'false']);
});

for (const isPressed of [false, true]) {
  test(`a video for newcomers opens above the road${isPressed ? ', unless a lesson was pressed' : ''}`, async ({
    page,
    openRoad,
    baseURL,
  }) => {
    // Takes the resolve function out of the promise so that the test can release the video later.
    // The empty function gives the variable a value before the promise is made.
    let letThrough = () => {};
    const held = new Promise<void>((resolve) => {
      letThrough = resolve;
    });
    // The video request waits here, which keeps the video from opening until the test has had time
    // to press a lesson or leave the road alone.
    await page.route('**/weekend.mp4', (route) => held.then(() => route.continue()));
    const video_url = `${baseURL}/media/weekend.mp4`;
    const data = { communicate_lesson_detail_id: 1, data: { video_url } };
    await openRoad({ popups: [{ type: 'VIDEO_ONBOARD', data }] });
    const lesson = page.getByRole('button', { name: 'Bắt đầu học' });
    await expect(lesson).toBeInViewport();
    if (isPressed) {
      await lesson.click();
      await page.getByRole('button', { name: 'Quay lại' }).click();
      await expect(topic(page, 58)).toBeInViewport();
    }
    letThrough();
    const video = page.getByRole('button', { name: 'Dừng video' });
    if (isPressed) {
      // The video gets a second to appear by mistake, since toBeHidden would otherwise pass at
      // once.
      await page.waitForTimeout(1000);
      await expect(video).toBeHidden();
    } else await expect(video).toBeVisible();
  });
}

test('a guest is asked to sign up before a lesson that needs an account', async ({
  page,
  server,
  baseURL,
}) => {
  // openRoad signs the learner in, so this guest test has to prepare its own replies. They must be
  // in place before the press on "Bắt đầu ngay", which leads to the road.
  const { home } = longRoadReplies(100, 58, new URL(baseURL ?? '').host);
  await page.goto('/');
  await server.standAt({ road: 'GIAO_TIEP' });
  // Just the suggested lesson is changed to need an account. The rest of the road stays as it was.
  const suggest_lesson = { ...home.suggest_lesson, access_type: 'PRO' };
  await server.answerWith(TOPICS, { ...home, suggest_lesson });
  await page.getByRole('button', { name: 'Bắt đầu ngay' }).click();
  await expect(topic(page, 58)).toBeInViewport();
  // The floating button is offered while the lesson is out of sight, so the road is first moved
  // away from topic 58.
  await scrollTo(page, 45);
  await page.getByRole('button', { name: 'Bài học tiếp theo' }).click();
  await expect(page.getByText('Bạn chưa đăng nhập')).toBeVisible();
});
