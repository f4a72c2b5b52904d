/*
 * Takes a learner through a guest start, a sign-in, a lesson and a sign-out in a browser that
 * refuses all the storage that `blockSiteData` covers. The replies and the blocked storage are
 * prepared before the first page loads. At the end, the collected toasts show whether any of the
 * refusals reached the learner.
 */
import type { Page } from '@playwright/test';

import { exercise, LESSON } from './lessons';
import { button, changeReply, expect, learnTab, newPhone, test } from './test';
import { watchToasts } from './toasts';
import { passLeague } from './whole-lessons';

test.use({ pageClock: 'fast' });

const PASSWORD = 'bi-mat';

/** Makes the page's storage fail as in a browser whose user has blocked site data. */
const blockSiteData = (page: Page) =>
  page.addInitScript(() => {
    const denied = () => new DOMException('Access is denied.', 'SecurityError');
    // Reading the property itself has to throw, before any method of the storage is called.
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw denied();
      },
    });
    // Opening a database throws at once, while caches and locks below return a rejected promise.
    // The app has to survive both kinds of failure.
    IDBFactory.prototype.open = () => {
      throw denied();
    };
    for (const [type, name] of [
      [CacheStorage, 'open'],
      [LockManager, 'request'],
      [LockManager, 'query'],
    ] as const) {
      Object.assign(type.prototype, { [name]: () => Promise.reject(denied()) });
    }
  });

test('a learner whose browser blocks site data starts as a guest, signs in, learns and signs out', async ({
  page,
  server,
}) => {
  const phone = newPhone();
  const token = `before-${phone}`;
  await server.addLearner(token, { phone }, PASSWORD);
  await server.standAt({ token, road: 'TU_VUNG', level: 1 });
  const tea = { word: 'tea', sentence: 'Mình uống tea.', word_en1: 'tea', word_vi1: 'trà' };
  const data_detail = [[[exercise('LEARN_SENTENCE_CODE_SWITCHING_WORD', tea)]]];
  // The page can't keep the test's device id, so the server wouldn't know that this reply is for it.
  await changeReply(page, new RegExp(`${LESSON}\\?`), () => ({ data_detail, turn_play: 7 }));
  // Only affects pages that load afterwards, so it must come before `goto`.
  await blockSiteData(page);
  const toasts = await watchToasts(page);

  await page.goto('/');
  await page.getByText('Bắt đầu ngay').click();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Tôi đã có tài khoản').click();
  await page.getByPlaceholder('Nhập số điện thoại của bạn').fill(phone);
  await page.getByPlaceholder('Nhập mật khẩu').fill(PASSWORD);
  await button(page, 'Đăng nhập').click();

  await button(page, 'Bắt đầu').click();
  await button(page, 'trà').click();
  await button(page, 'Hoàn thành').click();
  await button(page, 'Để sau').click();
  await passLeague(page);
  await expect(learnTab(page)).toBeVisible();

  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Cài đặt').click();
  await button(page, 'Đăng xuất').click();
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();
  // A storage error shown as a toast would make this list longer.
  expect(toasts, 'only the praise for the right answer').toHaveLength(1);
});
