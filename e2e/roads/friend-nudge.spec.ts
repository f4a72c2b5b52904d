import { button, expect, learnTab, test } from '../test';

test('a friend invites the learner to a lesson', async ({ page, server, signIn }) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP' });
  const popup = {
    type: 'NUDGE_PARTNER_SUGGEST_LESSON',
    access_type: 'USER',
    data: {
      lesson: { lesson_id: 101, lesson_name: 'Nice to meet you', has_outline: true },
      detail: {
        title: 'Trang đang dẫn trước!',
        user: { username: 'Minh Anh', score: 45 },
        partner: { username: 'Trang', score: 80 },
      },
    },
  };
  await page.route(/\/communicate\/topics\?.*is_open_app=true/, async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    json.data.popups = [popup];
    await route.fulfill({ response, json });
  });

  await page.goto('/');
  // Beside the card.
  await button(page, 'Đóng')
    .first()
    .click({ position: { x: 5, y: 400 } });
  await expect(page.getByText('Trang đang dẫn trước!')).toBeHidden();
  await expect(learnTab(page)).toBeVisible();

  await page.reload();
  await button(page, 'Vào học ngay').click();
  await expect(button(page, 'Học cơ bản')).toBeVisible();
  expect(await server.received('PUT /communicate/nudge_action')).toHaveLength(1);
});
