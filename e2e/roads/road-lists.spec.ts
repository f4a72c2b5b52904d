import { button, expect, learnTab, placeAtRest, test } from '../test';
import { watchToasts } from '../toasts';

const SWAP = 'PUT /learnfeed/branch';
const STAGES = 'GET /learnfeed/stage';

test('a road that fits the screen shows all of its stages', async ({ page, server, signIn }) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP' });
  await server.answerWith('/campaign/1', {
    id: 8,
    type: 'ROUTE',
    is_open: true,
    title: 'Xem lộ trình nhé?',
    router_button_tab: 'STAGES_SCREEN',
  });
  await server.answerWith(STAGES, {
    branch_type: 'GIAO_TIEP',
    stages: [
      { id: 1, stage_name: 'Chặng đầu', situations: [] },
      { id: 2, stage_name: 'Chặng sau', situations: [] },
    ],
    current_stage_index: 1,
  });
  await page.goto('/');
  await button(page, 'Xem ngay').click();
  for (const name of ['Chặng sau', 'Chặng đầu']) {
    await expect(page.getByRole('heading', { name })).toBeInViewport();
  }
});

test('a learner switches to the other road, and picks one of its topics', async ({
  page,
  server,
  signIn,
}) => {
  const toasts = await watchToasts(page);
  const { token } = await signIn();
  await server.standAt({ token, road: 'TU_VUNG', level: 3, topic: 6 });
  await server.answerWith('/campaign/1', {
    id: 8,
    type: 'ROUTE',
    is_open: true,
    title: 'Đổi lộ trình nhé?',
    router_button_tab: 'JOURNEY_LIST_SCREEN',
  });
  await page.goto('/');
  await button(page, 'Xem ngay').click();

  // Turns the cards by dragging them with the mouse.
  const words = page.getByRole('heading', { name: 'Lộ trình nền tảng' });
  const talks = page.getByRole('heading', { name: 'Lộ trình giao tiếp' });
  await expect(words).toBeInViewport();
  const { x, y } = await placeAtRest(words);
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x - 120, y, { steps: 8 });
  await page.mouse.up();
  await expect(talks).toBeInViewport({ ratio: 1 });
  await placeAtRest(talks);

  await server.answer(SWAP, { times: 1, body: { status: 100, message: 'Chưa đổi được.' } });
  await button(page, 'Tiếp tục').last().click();
  await expect.poll(() => toasts).toContain('Chưa đổi được.');
  await expect(talks).toBeInViewport();

  await server.answer(STAGES, { times: 1, httpStatus: 500, body: {} });
  await button(page, 'Tiếp tục').last().click();
  await expect(page.getByRole('heading', { name: 'Ăn uống mỗi ngày' })).toBeInViewport();
  await expect(button(page, /BÀI TIẾP THEO.*Hỏi giờ và hẹn giờ/)).toBeInViewport({ ratio: 1 });

  await button(page, /Gọi món/).click();
  await expect(learnTab(page)).toBeVisible();
  const topic = page.getByRole('button', { name: /Gọi món/, expanded: true });
  await expect(topic).toBeInViewport();
});
