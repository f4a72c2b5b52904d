import {
  frameRate,
  load,
  median,
  openAsGuest,
  openBrowser,
  serveApp,
  slowDown,
} from './measuring.mjs';

const { button } = load('./e2e/test.ts');

const CARDS = 200;
/**
 * Milliseconds for each subtitle. They follow each other so quickly that the cards hardly ever stop moving.
 */
const LINE = 1000;

const TURNS = 3;
const WATCHED_FOR = 8000;

/** A lesson with a single film. Its subtitle cards continue long after the film's end. */
const lesson = {
  lesson_data: [
    {
      id: 1,
      type_learn: 'NGHE_THUC_TE_3',
      data: {
        video: '/media/films/a-taxi-to-the-airport.mp4',
        subtitles: Array.from({ length: CARDS }, (_, line) => ({
          id: line,
          start_time: line * LINE,
          end_time: (line + 1) * LINE - 100,
          script_en: `This is what somebody says in line ${line + 1} of the film.`,
        })),
      },
    },
  ],
};

/** Measures how smoothly a film plays while many subtitle cards follow it. */
export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const { page, server, inspector } = await openAsGuest(browser, address, {});
  await server.answerWith('/course/listening/lesson/11', lesson);
  await page.goto(address);
  await page.getByText('Bắt đầu ngay').click();
  await page.getByRole('tab', { name: 'Gym' }).click();
  await page.getByRole('button', { name: 'Học nghe' }).click();
  await page.getByText('Người bạn mới').click();

  // The subtitles are available once the film has been watched, so this jumps to its end.
  const film = page.locator('video');
  await film.evaluate((video) => {
    const goToEnd = () => (video.currentTime = video.duration - 0.3);
    video.addEventListener('playing', goToEnd, { once: true });
  });
  await button(page, 'Phụ đề OFF').click();
  await slowDown(inspector);

  const rates = [];
  for (let turn = 0; turn < TURNS; turn++) {
    await button(page, 'Câu sau').click();
    rates.push(await frameRate(page, WATCHED_FOR));
    await film.evaluate((video) => (video.currentTime = 0));
  }
  // Measured on a slowed-down processor. This should stay at 55 or more.
  return { [`Film with ${CARDS} subtitle cards, frames a second`]: median(rates) };
}
