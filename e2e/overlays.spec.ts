import type { Page } from '@playwright/test';

import { button, expect, placeAtRest, test } from './test';

async function openWidget(page: Page, name: string) {
  await page.goto(`/NETWORK_LOGGER_SCREEN?widget=${name}`);
  await page.getByText(name, { exact: true }).waitFor();
}
/** Waits until a window that has just opened accepts touches. */
const comeToRest = (page: Page) => page.waitForTimeout(500);

test('a tooltip is closed by a tap or by Back, and the screen beneath stays', async ({
  page,
  context,
}) => {
  await openWidget(page, 'TooltipCustom');
  const hint = page.getByText('Hiện ngay khi nút đã đứng yên');
  await expect(hint).toBeVisible();
  await comeToRest(page);
  // A double tap closes only the tooltip.
  await page.mouse.dblclick(187, 700);
  await expect(hint).toBeHidden();

  // Makes the offline bar appear, which moves the screens down. The tooltip has to allow for this.
  await context.setOffline(true);
  await expect(page.getByText('Không có kết nối internet')).toBeVisible();
  await button(page, 'LEFT').click();
  const message = page.getByText('Khi chưa biết diễn đạt');
  await expect(message).toBeVisible();
  // To highlight a button, the tooltip shows a copy of it, which must cover the button exactly.
  const [control, copy] = await page.getByLabel('LEFT').all();
  expect(await copy?.boundingBox()).toEqual(await control?.boundingBox());
  await page.evaluate(() => history.back());
  await expect(message).toBeHidden();
  await expect(page.getByText('TooltipCustom')).toBeVisible();
});

test("a web page is shown in a frame that can't reach the app", async ({ page }) => {
  const script = 'try { parent.document.title = "taken"; } catch { document.title = "kept out"; }';
  await page.route('https://example.com/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: `<h1>Terms</h1><script>${script}</script>` }),
  );
  await openWidget(page, 'WebPages');
  await button(page, 'Có tiêu đề').click();
  const frame = page.frameLocator('iframe');
  await expect(frame.getByText('Terms')).toBeVisible();
  expect(await frame.locator('html').evaluate(() => document.title)).toBe('kept out');

  await button(page, 'Quay lại').click();
  await button(page, 'Không mã hoá').click();
  await expect(page.getByText('Trang này không mở được.')).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(0);
  await button(page, 'Quay lại').last().click();
  await expect(button(page, 'Có tiêu đề')).toBeVisible();
});

test('a sheet can be dragged away, and springs back after a short drag', async ({ page }) => {
  await openWidget(page, 'SheetCustom');
  const question = page.getByText('Vì sao bạn muốn dừng bài học?');
  const drag = async (down: number) => {
    await page.mouse.move(187, 650);
    await page.mouse.down();
    await page.mouse.move(187, 650 + down, { steps: 5 });
    await page.mouse.up();
  };
  await button(page, 'Mở bảng hỏi').click();
  await expect(question).toBeInViewport({ ratio: 1 });
  const place = await placeAtRest(question);
  await comeToRest(page);
  await drag(30);
  await expect.poll(() => question.boundingBox()).toEqual(place);
  await drag(90);
  await expect(question).toBeHidden();
});

test('a tap on a word shows its translation', async ({ page }) => {
  await openWidget(page, 'GlobalTranslateText');
  await page.getByText('breakfast').click();
  await expect(page.getByText('bữa sáng')).toBeVisible();
  await expect(page.getByText('bữa sáng')).toBeHidden();
});

test('an alert stays for its full time, even with reduced motion', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await openWidget(page, 'AlertModal');
  await button(page, 'Đã tải xong').click();
  const alert = page.getByText('Đã tải xuống bộ nhớ thiết bị');
  await page.waitForTimeout(2000);
  await expect(alert).toBeInViewport();
  await expect(alert).toBeHidden();
});
