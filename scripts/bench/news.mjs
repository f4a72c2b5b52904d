import {
  inTurns,
  load,
  median,
  openAsGuest,
  openBrowser,
  serveApp,
  slowDown,
} from './measuring.mjs';

const { button, writeStore } = load('./e2e/test.ts');

/** The number of posts in a short list, and in one that a learner has scrolled through for a while. */
const LISTS = [10, 200];
const PRESSES = 15;

const postOf = (post_id) => ({
  post_id,
  owner_name: `Author ${post_id}`,
  created_at: '2026-01-01 09:00:00',
  favorite_counts: 5,
  details: [
    { type: 'TEXT', data: { text: `Post ${post_id}` } },
    {
      type: 'SELECT_QUESTION',
      data: { question: 'Which one?', answers: [{ text: 'This' }, { text: 'That' }] },
    },
  ],
});

const feedOf = (length) => ({
  tabs: [
    {
      type: 'NEWSFEED',
      is_current: true,
      data: { posts: Array.from({ length }, (_, place) => postOf(place + 1)), total_page: 1 },
    },
  ],
});

/** Milliseconds from the next press until its effect has been drawn. */
const nextPress = () =>
  new Promise((resolve) => {
    const watch = ({ timeStamp }) => {
      const tell = () => resolve(performance.now() - timeStamp);
      requestAnimationFrame(() => scheduler.postTask(tell, { priority: 'user-blocking' }));
    };
    document.addEventListener('click', watch, { capture: true, once: true });
  });

/**
 * Opens a list with this many posts. Returns a function that presses a like button there, and measures how
 * soon the change is drawn.
 */
async function openNews(browser, address, length) {
  const { page, server, inspector } = await openAsGuest(browser, address, { road: 'GIAO_TIEP' });
  const { id } = await server.addLearner(`bench-${length}`, {});
  await writeStore(page, { user: { access_token: `bench-${length}`, profile: { id } } });
  await server.answerWith('GET /feed', feedOf(length));
  await page.goto(address);
  await button(page, /^Thông báo/).click();
  await page.getByText('Post 1', { exact: true }).waitFor();
  // Scrolls through the whole list, so that every post has been drawn before the first like.
  for (let place = 0; place < length / 4; place++) {
    await page.mouse.move(180, 500);
    await page.mouse.wheel(0, 2000);
    await page.waitForTimeout(50);
  }
  await page.mouse.wheel(0, -1_000_000);
  await page.waitForTimeout(1000);

  await slowDown(inspector);
  return async () => {
    const time = page.evaluate(nextPress);
    await button(page, /thích, \d lượt/i)
      .first()
      .click();
    return time;
  };
}

export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const lists = [];
  for (const length of LISTS) lists.push(await openNews(browser, address, length));
  const [few, many] = (await inTurns(PRESSES, ...lists)).map(median);
  return {
    // Measured on a slowed-down processor. The long list may take up to 1.5 times as long as the short one.
    [`Like among ${LISTS[0]} posts, ms`]: few,
    [`Like among ${LISTS[1]} posts, ms`]: many,
    'Long to short': many / few,
  };
}
