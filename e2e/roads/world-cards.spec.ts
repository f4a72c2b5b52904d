import { tinyWorld } from '../../src/features/roads/role-play-world/tiny-world';
import { button, expect, test } from '../test';

test.use({ pageClock: 'fast' });

test('the card that opens with a world covers the exit only if the card itself has buttons', async ({
  page,
  server,
  signIn,
}) => {
  const serveCard = (choices: object[]) =>
    server.answerWith('/role_play_data', {
      data: { ...tinyWorld, config: { popup: { title: 'Welcome!', choices } } },
    });
  const open = async () => {
    await button(page, 'Khu phố nhỏ').click();
    await expect(page.getByText('Welcome!')).toBeVisible();
  };
  const leave = button(page, 'Thoát');
  await signIn();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Quibo' }).click();

  await serveCard([]);
  await open();
  await leave.click();
  await serveCard([{ choice: 'Start' }]);
  await open();
  await expect(leave.click({ trial: true, timeout: 1000 })).rejects.toThrow('intercepts');
  await button(page, 'Start').click();
  await leave.click();
  await expect(button(page, 'Khu phố nhỏ')).toBeVisible();
});
