/*
 * Sends a comment with a picture from the settings, then examines the request that the server
 * received. The text, the origin of the comment and the size of the picture are all checked there.
 */
import { button, expect, test } from '../test';

test.use({ pageClock: 'fast' });

/** A picture as large as a phone's screenshot: 750 × 1624 pixels. */
const SCREENSHOT = 'src/assets/images/stage-map/img_satisfaction_survey.png';

test('a double press sends a comment once, with its screenshot in full size', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Cài đặt').click();
  await button(page, 'Góp ý').click();

  // The wait begins before the click, because the event would be missed if the chooser opened
  // first.
  const choosing = page.waitForEvent('filechooser');
  await button(page, 'Thêm ảnh').click();
  await (await choosing).setFiles(SCREENSHOT);
  await expect(button(page, 'Đổi ảnh')).toBeVisible();
  // A picture without text isn't enough to send.
  await expect(button(page, 'Gửi')).toBeDisabled();
  await page.getByPlaceholder('Góp ý của bạn').fill('Chữ hơi nhỏ');
  await button(page, 'Gửi').dblclick();
  await expect(page.getByText('Cảm ơn bạn!')).toBeVisible();
  await expect(page.getByText('Cài đặt tài khoản')).toBeVisible();

  // A second request from the double click would end up in the others.
  const [comment, ...others] = await server.received('POST /issue');
  expect(others).toEqual([]);
  expect(JSON.parse(String(comment?.body.issue_user))).toMatchObject({
    description: 'Chữ hơi nhỏ',
    screen: 'CA_NHAN',
    feature: 'gop_y',
  });
  // The browser decodes the picture that was sent, so a copy that had been scaled down would show
  // its smaller size here.
  const size = await page.evaluate(async (base64) => {
    const picture = await fetch(`data:image/jpeg;base64,${base64}`);
    const { width, height } = await createImageBitmap(await picture.blob());
    return [width, height];
  }, comment?.files.file_evidence?.base64);
  expect(size).toEqual([750, 1624]);
});
