import type { Page } from '@playwright/test';
import { readFile } from 'node:fs/promises';

import { longRoadReplies } from '../../server/features/roads/communication-road/long-road';
import { setClock } from '../fast-clock';
import { button, expect, test } from '../test';

test.use({ pageClock: 'fast' });

const TOPICS = '/communicate/topics';
const NAME = '/level_test/certificate_name';

/**
 * Presses a button that downloads a picture. Returns where the picture has dark pixels, as fractions of its
 * width and height.
 */
async function savedInk(page: Page, name: string) {
  const download = page.waitForEvent('download');
  await button(page, name).click();
  const file = await readFile(await (await download).path());
  return page.evaluate(async (base64) => {
    const blob = await (await fetch(`data:image/png;base64,${base64}`)).blob();
    const picture = await createImageBitmap(blob);
    const { width, height } = picture;
    const drawing = new OffscreenCanvas(width, height).getContext('2d')!;
    drawing.drawImage(picture, 0, 0);
    const { data } = drawing.getImageData(0, 0, width, height);
    const ink = { left: 1, right: 0, top: 1, bottom: 0 };
    for (let at = 0; at < width * height; at++) {
      if (data[at * 4]! > 128) continue;
      const x = (at % width) / width;
      const y = Math.floor(at / width) / height;
      ink.left = Math.min(ink.left, x);
      ink.right = Math.max(ink.right, x);
      ink.top = Math.min(ink.top, y);
      ink.bottom = Math.max(ink.bottom, y);
    }
    return ink;
  }, file.toString('base64'));
}

test('a learner changes the name on a new certificate, and downloads and shares it with that name', async ({
  page,
  server,
  signIn,
  baseURL,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP' });
  const { home } = longRoadReplies(100, 58, new URL(baseURL ?? '').host);
  // The certificate is an empty picture, so all dark pixels belong to the name.
  const sheet = `${baseURL}/empty-sheet.svg`;
  await page.route(sheet, (route) =>
    route.fulfill({
      contentType: 'image/svg+xml',
      body: '<svg xmlns="http://www.w3.org/2000/svg" width="343" height="237"><path d="M0 0h343v237H0z" fill="#fff"/></svg>',
    }),
  );
  const popup = { type: 'LEVEL_CERTIFICATE', level: 'A1', certificate: sheet, user_name: 'Lan' };
  await server.answerWith(TOPICS, { ...home, popups: [popup] });
  await page.goto('/');

  const short = await savedInk(page, 'Tải chứng chỉ xuống');
  await button(page, 'Đổi tên trên chứng chỉ').click();
  const field = page.getByLabel('Tên trên chứng chỉ');
  await field.fill('Nguyễn Thuỳ Dương');
  await expect(field).toHaveValue('Nguyễn Thuỳ Dươn');
  await server.answer(NAME, { body: { status: 100, message: 'Máy chủ bận' }, times: 1 });
  // On the fast clock, the toast would be gone too soon.
  await setClock(page, 'real');
  await button(page, 'Xác nhận').click();
  await expect(page.getByText('Máy chủ bận')).toBeInViewport();
  await setClock(page, 'fast');
  await server.answerWith(NAME, {});
  await button(page, 'Xác nhận').dblclick();
  await expect(field).toBeHidden();
  await expect(button(page, 'Đổi tên trên chứng chỉ')).toBeHidden();
  expect(await server.received(NAME)).toHaveLength(2);

  for (const way of ['Tải chứng chỉ xuống', 'Chia sẻ']) {
    const ink = await savedInk(page, way);
    expect(ink.left).toBeCloseTo(short.left, 1);
    expect(ink.right).toBeGreaterThan(short.right + 0.2);
    expect(ink.right).toBeLessThan(0.91);
    expect(ink.top).toBeGreaterThan(0.3);
    expect(ink.bottom).toBeLessThan(0.51);
  }
  await server.answerWith(TOPICS, home);
  await button(page, 'Quay lại').click();
  await expect(page.getByRole('tab', { name: 'Learn' })).toBeVisible();
});

test('a learner shares a certificate, and only a press on the certificate itself shows how to earn it', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP', topic: 2 });
  await server.answerWith('/level_test/level_certificates', {
    certificates: [
      {
        level_title: 'A1',
        certificate: '/media/pictures/certificate-a1.png',
        user_name: 'Lan',
        elements: [{ title: 'Bài học', current_quantity: 1, total_quantity: 2 }],
      },
    ],
  });
  await page.goto('/');
  await page.getByText('Không hiện thông báo này nữa').click();
  await button(page, /%$/).click();
  await expect(page.getByText('Lan', { exact: true })).toBeVisible();

  const download = page.waitForEvent('download');
  await button(page, 'Chia sẻ').dblclick();
  await download;
  await expect(page.getByText('Điều kiện để đạt được')).toBeHidden();

  await page.getByText('Lan', { exact: true }).click();
  await expect(page.getByText('1/2')).toBeVisible();
  await button(page, 'Đã hiểu').click();
  await expect(page.getByText('1/2')).toBeHidden();
});

test('a locked test lists the topics to learn first, and a press on one shows it on the road', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'TU_VUNG', level: 3, topic: 2 });
  await page.goto('/');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Kiểm tra trình độ nói').click();
  await button(page, /^Bài kiểm tra A1/).click();
  const topic = page.getByText('Tình huống').last().locator('..');
  const name = (await topic.innerText()).split('\n').at(-1)!;
  await button(page, 'Bắt đầu').last().click();
  // The learner sees this road for the first time, so a greeting opens.
  await page.getByText('Không hiện thông báo này nữa').click();
  const card = page.getByRole('button', { name });
  await expect(card).toHaveAttribute('aria-expanded', 'true');
  await expect(card).toBeInViewport();
});
