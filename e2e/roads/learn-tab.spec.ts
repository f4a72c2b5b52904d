import { expect, test } from '../test';

const BRANCHES = '/learnfeed/branches';

test('the learner changes roads, and changes back', async ({ page, server, signIn }) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'TU_VUNG', level: 3, topic: 2 });
  await page.goto('/');
  await page.getByRole('button', { name: 'Lộ trình nền tảng' }).click();
  await page.getByText('Không hiện thông báo này nữa').click();
  const [change] = await server.received('PUT /learnfeed/branch');
  const [roads] = await server.received(BRANCHES);
  expect(roads?.query.device_id).toBeTruthy();
  expect(change?.body.branch_id).toEqual(expect.any(Number));

  await page.getByRole('button', { name: 'Lộ trình giao tiếp' }).click();
  await expect(page.getByText('LEVEL 3')).toBeVisible();
});

test('a Learn tab that couldn’t load its road offers to load it again', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await server.answer(BRANCHES, { httpStatus: 500, body: { status: 500 }, times: 1 });
  await page.goto('/');
  await expect(page.getByText('Đã có lỗi xảy ra, bạn thử lại sau nha!')).toBeVisible();
  await page.getByRole('button', { name: 'Thử lại' }).click();
  await expect(page.getByText('LEVEL 1')).toBeVisible();
});

test('a level whose reply is invalid can be loaded again', async ({ page, server, signIn }) => {
  await signIn();
  const data = { level_view_id: 'LEVEL 1', mission: { type_learn: 'Học từ' } };
  await server.answer('/learnfeed/level/1', { body: { status: 200, data }, times: 1 });
  await page.goto('/');
  // This button is on the level's card: only the card shows an error, not the whole tab.
  await page.getByRole('button', { name: 'Tải lại' }).click();
  await expect(page.getByRole('button', { name: 'Bắt đầu', exact: true })).toBeVisible();
});

test('the Back button cancels a lesson whose introduction is still on screen', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.goto('/');
  await page.getByRole('button', { name: 'Bắt đầu', exact: true }).click();
  await page.waitForTimeout(500);
  await page.goBack();
  await page.waitForTimeout(1500);
  await expect(page.getByText('LEVEL 1')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Dừng học' })).toBeHidden();
});
