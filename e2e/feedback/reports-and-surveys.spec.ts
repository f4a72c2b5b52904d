/*
 * Opens lessons in a browser and checks what the learner can send from them: an error report with
 * a picture, and the reasons for stopping. The tests that send something read the request back
 * from the `server` fixture and parse its `issue_user` field, which holds JSON as a string. Other
 * tests check how the sheets react to swipes, scrolling and a shorter screen. Finger swipes start
 * at the point that `middleOf` finds, so they begin on a control that has come to rest and accepts
 * touches.
 */
import type { Locator, Page } from '@playwright/test';
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { setClock } from '../fast-clock';
import { exercise, expect, ONE_QUESTION, standsAt, test } from '../lessons';
import { button, learnTab, placeAtRest, writeStore } from '../test';

const word = [exercise('LEARN_SPEAKING_WORD', { word: 'tea' })];

async function middleOf(control: Locator) {
  // A sheet that has just appeared doesn't react to touches yet. The trial click waits until it does.
  await control.click({ trial: true });
  // The position is read after the trial click, because a sheet that is still sliding in would
  // give coordinates that are soon out of date.
  const { x, y, width, height } = await placeAtRest(control);
  return { x: x + width / 2, y: y + height / 2 };
}

/**
 * Both the finger swipes and the mouse drag are split into this many moves. A swipe by 150 pixels
 * moves 15 pixels at a time.
 */
const STEPS = 10;

/** Swipes with a finger, by this number of pixels: down if it is positive, up if it is negative. */
async function swipe(page: Page, from: Locator, by: number) {
  const { x, y } = await middleOf(from);
  // Playwright's own touchscreen can tap but not drag, so the touches are sent through the
  // DevTools protocol, which works only in Chromium.
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: object[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints: touchPoints as [] });
  await touch('touchStart', { x, y });
  // Counting starts at 1, as the finger already rests at `y`. With `by` at -300 the moves end 30,
  // 60 and finally 300 pixels above the start.
  for (let step = 1; step <= STEPS; step++)
    await touch('touchMove', { x, y: y + (by * step) / STEPS });
  // The protocol wants an empty list of points when the last finger is lifted.
  await touch('touchEnd');
}

test('a report arrives with a picture of the lesson', async ({ page, server, lessons }) => {
  await lessons.openWords([word], { isSignedIn: true });
  await button(page, 'Báo lỗi').click();
  await expect(page.getByRole('radio')).not.toHaveCount(0);
  // No option is clicked in this test. Using the text field must be enough to select 'Lỗi khác'.
  await page.getByRole('textbox').click();
  await page.keyboard.type('Không có tiếng');
  await expect(page.getByRole('radio', { name: 'Lỗi khác' })).toBeChecked();

  // Back closes only the sheet, and keeps what the learner has written.
  await page.goBack();
  await expect(page.getByRole('textbox')).toBeHidden();
  await button(page, 'Báo lỗi').click();
  await setClock(page, 'real');
  // The wait starts together with the clicks, so a thank-you message that shows briefly isn't
  // missed. The double click must still send a single report, which the empty `others` proves
  // below.
  await Promise.all([page.getByText('Cảm ơn bạn!').waitFor(), button(page, 'Gửi').dblclick()]);

  const [report, ...others] = await server.received('POST /issue');
  expect(others).toEqual([]);
  // Without a report, `String` gives 'undefined', which isn't JSON, so the test fails here too.
  expect(JSON.parse(String(report?.body.issue_user))).toMatchObject({
    description: 'Không có tiếng',
    issue: 'Lỗi khác',
    feature: 'learn_feed_hoc_tu',
  });
  expect(report?.files.file_evidence).toMatchObject({
    name: 'image.jpeg',
    type: 'image/jpeg',
    // Every JPEG begins with these characters.
    base64: expect.stringMatching(/^\/9j\//),
  });
});

test('a finished step stays while the learner writes a report about it', async ({
  page,
  server,
  lessons,
}) => {
  // A second exercise gives the lesson somewhere to go. Otherwise staying on the finished step
  // would prove nothing.
  const next = exercise('LEARN_SPEAKING_PHRASE', { word: 'tea' });
  await lessons.openPhrases([[...ONE_QUESTION[0]!, next]], { isSignedIn: true });
  await button(page, 'chào buổi sáng').click();
  await button(page, 'Báo lỗi').click();
  await page.getByRole('textbox').click();
  await page.keyboard.type('Sai nghĩa');
  // If no report were open, the lesson would leave the finished step within this time.
  await page.waitForTimeout(1500);
  await standsAt(page, 1);
  await button(page, 'Gửi').click();
  // Sending the report releases the lesson, which then moves on by itself.
  await standsAt(page, 2);
  // The lesson may move on before the report has arrived, so the request is polled for. Its
  // `screen` must name the finished step, although the next one is showing by now.
  await expect.poll(() => server.received('POST /issue')).toHaveLength(1);
  const [report] = await server.received('POST /issue');
  expect(JSON.parse(String(report?.body.issue_user))).toMatchObject({
    description: 'Sai nghĩa',
    screen: 'LEARN_CHOOSE_MEANING_PHRASE',
  });
});

/**
 * Serves pictures from another host. `/never` gets no reply, and a page can read the other pictures only if
 * it requests them with CORS.
 */
async function servePictures() {
  const host = createServer(({ url, headers }, reply) => {
    // The request stays open without a reply, so the image is neither loaded nor failed.
    if (url === '/never') return;
    reply.setHeader('Content-Type', 'image/svg+xml');
    reply.setHeader('Cache-Control', 'max-age=60');
    // A plain `img` sends no `Origin` header, so its reply lacks this permission. The reply may
    // also be cached for a minute in that form.
    if (headers.origin) reply.setHeader('Access-Control-Allow-Origin', '*');
    reply.end(
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"><path d="M0 0h40v40H0z"/></svg>',
    );
  });
  // Port 0 lets the system pick a free port. The number is known only once the server is
  // listening.
  await once(host.listen(0), 'listening');
  const { port } = host.address() as AddressInfo;
  return {
    address: `http://localhost:${port}`,
    close() {
      // Ends the requests for `/never` that are still open. Closing the server alone would leave
      // them waiting.
      host.closeAllConnections();
      host.close();
    },
  };
}

test("the report's picture looks exactly like the screen, and doesn't wait for images that never load", async ({
  page,
  server,
  lessons,
}) => {
  const host = await servePictures();
  await lessons.openWords([word], { isSignedIn: true });
  await button(page, 'Dừng học').evaluate(async (place, address) => {
    // The caller's style comes last, so it can override the shared position and size.
    const add = (tag: string, style: string, more: object) => {
      const element = Object.assign(document.createElement(tag), more);
      element.style.cssText = `position:absolute; left:0; width:200px; height:40px; ${style}`;
      return place.appendChild(element);
    };
    // Adds a black square in a wide white frame, a full stop below it, and images that never load.
    const square = add('img', 'top:0; object-fit:contain; background:#fff', { src: address });
    // Waits until the square can be painted. Otherwise the report might be made before the square
    // is on the screen.
    await (square as HTMLImageElement).decode();
    // The text is transparent and shows only through a black background clipped to its shape. If
    // the picture lost that clipping, the whole 200 pixel wide box would be black.
    add(
      'div',
      'top:60px; font-size:40px; text-align:left; color:transparent; background:linear-gradient(#000, #000) text',
      {
        textContent: '.',
      },
    );
    for (let count = 0; count < 30; count++) {
      add('img', 'top:120px', { src: `${address}/never` });
    }
  }, host.address);
  const { x, y } = await placeAtRest(button(page, 'Dừng học').locator('img').first());
  await setClock(page, 'real');
  await button(page, 'Báo lỗi').click();
  await expect(page.getByRole('radio').first()).toBeVisible();
  // From here on the host answers nothing, so the report has to be finished without it.
  host.close();
  await page.getByRole('radio').first().click();
  await button(page, 'Gửi').click();
  await expect.poll(() => server.received('POST /issue')).toHaveLength(1);

  const [report] = await server.received('POST /issue');
  const isDark = await page.evaluate(
    async ({ base64, x, y }) => {
      const blob = await (await fetch(`data:image/jpeg;base64,${base64}`)).blob();
      // The picture is drawn without scaling, so positions on the page fit it only if it has one
      // pixel for each CSS pixel.
      const canvas = new OffscreenCanvas(375, 812).getContext('2d')!;
      canvas.drawImage(await createImageBitmap(blob), 0, 0);
      // Pixels are stored as four values, and every fourth one from 0 is red. Below 128 counts as
      // dark, because JPEG doesn't keep black and white exact.
      const hasInk = (left: number, top: number, width: number, height: number) =>
        canvas
          .getImageData(x + left, y + top, width, height)
          .data.some((value, at) => at % 4 === 0 && value < 128);
      // The 40 pixel square is centred in a 200 pixel box, so it covers 80 to 120 from the left.
      // The point at 100 is inside it and the one at 55 is in the white frame. A stretched image
      // would make both dark.
      return {
        besideSquare: hasInk(55, 15, 1, 1),
        square: hasInk(100, 15, 1, 1),
        point: hasInk(0, 60, 20, 40),
        besidePoint: hasInk(20, 60, 150, 40),
      };
    },
    { base64: report?.files.file_evidence?.base64, x, y },
  );
  expect(isDark).toEqual({ besideSquare: false, square: true, point: true, besidePoint: false });
});

test('the report sheet opens without scrolling the page, and stays above the keyboard', async ({
  page,
  lessons,
}) => {
  await lessons.openWords([word], { isSignedIn: true });
  await button(page, 'Báo lỗi').click();
  await page.getByRole('textbox').evaluate((field) => field.scrollIntoView());
  expect((await page.locator('#root').boundingBox())?.y).toBe(0);

  // Shortens the page, as an open keyboard would. A ratio of 1 requires the title and the button
  // to be visible in full.
  await page.setViewportSize({ width: 375, height: 420 });
  for (const part of [page.getByText('Bạn đang gặp lỗi'), button(page, 'Gửi')]) {
    await expect(part).toBeInViewport({ ratio: 1 });
  }
});

test('a swipe over the list of problems scrolls the list, and a swipe over the title closes the report sheet', async ({
  page,
  server,
  lessons,
}) => {
  const issue = Array.from({ length: 12 }, (_, index) => `Lỗi số ${index + 1}`);
  await server.answerWith('GET /issue', { issue });
  await lessons.openWords([word], { isSignedIn: true });
  await button(page, 'Báo lỗi').click();
  // Without `exact`, 'Lỗi số 1' would also match the options 10, 11 and 12.
  const option = (number: number) =>
    page.getByRole('radio', { name: `Lỗi số ${number}`, exact: true });
  const title = page.getByText('Bạn đang gặp lỗi');

  await swipe(page, option(6), -300);
  await expect(option(12)).toBeInViewport();
  // Waits until the list has stopped scrolling, so that the next swipe starts on an option at
  // rest.
  await placeAtRest(option(12));
  // Swipes down as far as the later swipe over the title does. Here the list must scroll back and
  // the sheet must stay open.
  await swipe(page, option(8), 450);
  await expect(option(1)).toBeInViewport();
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);

  await swipe(page, title, 450);
  await expect(title).toBeHidden();
});

test('a learner who stops the first lesson is asked why, and may stay', async ({
  page,
  server,
  lessons,
}) => {
  await writeStore(page, { setting: { isShowReportFirstLearn: true } });
  await lessons.openWords([word]);
  // Used twice, because the finger swipe below closes the sheet and the learner has to stop the
  // lesson again.
  const stop = async () => {
    await button(page, 'Dừng học').click();
    await button(page, 'Tạm dừng').click();
  };
  const reason = page.getByRole('checkbox', { name: 'Bài học khó quá' });

  // Dragging an option with the mouse doesn't tick it. Dragging one with a finger closes the sheet.
  await stop();
  const { x, y } = await middleOf(reason);
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x, y + 45, { steps: STEPS });
  await page.mouse.up();
  await expect(reason).not.toBeChecked();
  await swipe(page, reason, 150);
  await expect(reason).toBeHidden();

  await stop();
  await reason.click();
  await page.getByRole('checkbox', { name: 'Lý do khác' }).click();
  await page.getByRole('textbox').fill('Mình đang ở trên xe buýt');
  await button(page, 'Gửi và thoát').click();
  await expect(learnTab(page)).toBeVisible();
  await expect.poll(() => server.received('POST /kivo-open/issue')).toHaveLength(1);
  const [answer] = await server.received('POST /kivo-open/issue');
  // Arrays must match in length and order, so this also proves that the earlier drags added no
  // reason.
  expect(JSON.parse(String(answer?.body.issue_user))).toMatchObject({
    issues: ['Bài học khó quá', 'Lý do khác'],
    description: 'Mình đang ở trên xe buýt',
  });
});
