import { tinyWorld } from '../../src/features/roads/role-play-world/tiny-world';
import { expect, placeAtRest, test } from '../test';

test.use({ pageClock: 'fast', hasTouch: true });

test('a tap hits the person who is drawn there, even while the camera is close', async ({
  page,
  server,
  signIn,
}) => {
  const objects = tinyWorld.objects!.map((object) =>
    object.resource_id === 'ben' ? { ...object, dialogue: undefined } : object,
  );
  const environment = { grid: { x: 10, y: 18 } };
  await server.answerWith('/role_play_data', { data: { ...tinyWorld, environment, objects } });
  await signIn();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Quibo' }).click();
  await page.getByText('Khu phố nhỏ').click();

  const ground = page.getByTestId('ground');
  async function placeOf(column: number, row: number) {
    const { x, y, width, height } = await placeAtRest(ground);
    return [x + ((column + 0.5) / 10) * width, y + ((17.5 - row) / 18) * height] as const;
  }
  const { width } = await placeAtRest(ground);
  // The camera moves back when a talk ends. Ben has nothing to say, so the camera stays close.
  await page.mouse.click(...(await placeOf(4, 4)));
  await expect.poll(async () => (await ground.boundingBox())!.width).toBeGreaterThan(width * 1.29);
  await page.touchscreen.tap(...(await placeOf(2, 3)));
  await expect(page.getByText('Hi!')).toBeVisible();
});
