/*
 * Takes a spoken test by playing the course's recordings to the app and waiting until each one has
 * been understood. `PARTS` holds both sides of this: which recording to play and which text must
 * appear. After the result, the test leaves it and opens it again from the profile, to check that
 * it was kept.
 */
import { say } from '../let-hear';
import { button, expect, test } from '../test';

test.use({ permissions: ['microphone'], pageClock: 'fast' });

// Runs before the page is opened, so that the whole conversation depends on what is actually heard
// in the recordings.
test.beforeEach(({ server }) => server.askForRealEar());

/** The answers in each part: the name of the course's recording, and what the examiner understands. */
const PARTS = [
  {
    'im-a-student': "I'm a student.",
    'i-like-to-read': 'I like to read.',
    'its-really-hot-today': "It's really hot today.",
  },
  {
    'can-i-get-a-latte-please': 'Can I get a latte, please?',
    'for-here-please': 'For here, please.',
    // A mistake, because the question is about several apples.
    'how-much-is-it': 'How much is it?',
  },
];

test('a learner passes the spoken test of their level, and earns its certificate', async ({
  page,
  server,
  signIn,
}) => {
  test.setTimeout(180_000);
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP', topic: 17 });
  await page.goto('/');
  await button(page, 'Bắt đầu bài test').click();
  await button(page, 'Bắt đầu').click();

  for (const [index, answers] of PARTS.entries()) {
    // The first part has index 0 and starts by itself. Only the second one needs a button, which
    // appears after the first part has been completed.
    if (index) await button(page, 'Làm tiếp phần 2').click({ timeout: 30_000 });
    for (const [voice, text] of Object.entries(answers)) {
      await say(page, voice);
      // The text must appear before the next recording is played, so that two answers don't run
      // into each other.
      await expect(page.getByText(text, { exact: true })).toBeVisible({ timeout: 20_000 });
    }
  }
  await button(page, 'Xem kết quả').click({ timeout: 30_000 });

  await expect(page.getByText('Chúc mừng bạn đạt A1!')).toBeVisible();
  await button(page, 'Xem nhận xét').click();
  // The correction of the mistaken "How much is it?" above. The learner passes in spite of that
  // mistake.
  await expect(page.getByText('How much are they?')).toBeVisible();

  await button(page, 'Quay về').click();
  await expect(page.getByText('Bạn đã đạt A1!')).toBeVisible();
  await button(page, 'Quay lại').click();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Kiểm tra trình độ nói').click();
  await button(page, 'Xem lại kết quả').click();
  await button(page, /^Bài kiểm tra A1/).click();
  // Reached by a different way than the first time, through the profile, and the result must be
  // the same.
  await expect(page.getByText('Chúc mừng bạn đạt A1!')).toBeVisible();
});
