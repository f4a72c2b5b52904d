import { drawingTime, load, openAsGuest, slowDown } from './measuring.mjs';

const { writeStore } = load('./e2e/test.ts');

/** Records in the page when this text has been drawn on a line of its own. */
function watchForText(text) {
  const look = () => {
    if (document.body?.innerText.includes(`${text}\n`)) window.drawnAt = performance.now();
    else requestAnimationFrame(look);
  };
  look();
}

/**
 * Milliseconds from the server's reply to `path` until the screen that requested it shows this text. The
 * learner is signed in.
 */
export async function firstRows(browser, address, { route, path, reply, text }) {
  const { context, page, server, inspector } = await openAsGuest(browser, address, {});
  const token = `${route}-${Date.now()}`;
  const { id } = await server.addLearner(token, {});
  await writeStore(page, { user: { access_token: token, profile: { id } } });
  await server.answerWith(path, reply);
  // A campaign's banner is the shortest way to any screen.
  await server.answerWith('/campaign/1', {
    id: 1,
    type: 'ROUTE',
    is_open: true,
    title: 'Xem thử',
    router_button_tab: route,
    banner_url: '/no-picture.png',
  });
  await page.goto('/');
  const way = page.getByRole('button', { name: 'Xem ngay' });
  await way.waitFor();
  await slowDown(inspector);
  await page.evaluate(watchForText, text);
  await way.click();
  const time = await drawingTime(page, `${path}?`);
  await context.close();
  return time;
}
