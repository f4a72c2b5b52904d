import type { Page } from '@playwright/test';

import type { PracticeDetail } from '../../src/features/gym/topic-review/exercises/exercise';
import type {
  PracticeExerciseSet,
  PracticeSearchResult,
  PracticeTopic,
  PracticeTopicDetail,
} from '../../src/features/gym/topic-review/requests';
import { button, expect, learnTab, test } from '../test';

test.use({ pageClock: 'fast' });

const PATH = '/communicate/practice_structure';

const topic = (page: Page, { title, topic_name }: PracticeTopic = {}) =>
  button(page, `${title}, ${topic_name}`);

/** Waits for the next reply to a request, and returns its data. */
async function reply<Data>(page: Page, what: string) {
  const response = await page.waitForResponse((each) =>
    new URL(each.url()).pathname.endsWith(`${PATH}/${what}`),
  );
  return ((await response.json()) as { data: Data }).data;
}

/**
 * Takes these words from the word bank, in this order. The sentence above the bank may already contain the
 * same word, so we press the last match.
 */
async function pick(page: Page, words: string[]) {
  for (const name of words) {
    await page.getByRole('button', { name, exact: true, disabled: false }).last().click();
  }
}

async function solve(page: Page, { type, data }: PracticeDetail) {
  if (type === 'LEARNING_MEANING') {
    const right = Object.values(data?.answers ?? {}).find((answer) => answer?.is_true_answer);
    return button(page, right?.text ?? '').click();
  }
  if (type === 'SHUFFLE_SENTENCE') {
    await pick(page, data?.words ?? []);
  } else {
    const split = (text = '') => text.replace(/[.,?!]/g, '').split(' ');
    const heard = split(data?.sentence);
    await pick(
      page,
      split(data?.question).flatMap((word, at) => (word === '_' ? heard[at]! : [])),
    );
  }
  await button(page, 'Kiểm tra').click();
  await button(page, 'Tiếp tục').click();
}

test.beforeEach(async ({ page, server, signIn }) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP', topic: 6 });
  await page.goto('/');
  await page.getByText('Không hiện thông báo này nữa').click();
  const current = reply<PracticeTopicDetail>(page, 'current_topic');
  await button(page, 'Ôn tập mẫu câu').click();
  await expect(topic(page, (await current).current_topic)).toBeVisible();
});

test('the learner reviews a topic, and is led to the next one', async ({ page, server }) => {
  const set = reply<PracticeExerciseSet>(page, 'exercise');
  await button(page, 'Bắt đầu').click();
  const { practice_details = [], turn_play } = await set;
  expect(new Set(practice_details.map(({ type }) => type)).size).toBe(3);

  const line = page.getByRole('progressbar', { name: 'Tiến trình bài học' });
  for (const [index, exercise] of practice_details.entries()) {
    await expect(line).toHaveAttribute('aria-valuenow', `${index + 1}`);
    await solve(page, exercise);
  }
  await expect(page.getByText(/^\+\d+$/)).toBeVisible();
  const saves = await server.received(`${PATH}/exercise_result`);
  expect(saves.map(({ body }) => body)).toEqual(
    practice_details.map(({ practice_detail_id }) =>
      expect.objectContaining({ practice_detail_id, turn_play }),
    ),
  );

  const next = reply<PracticeTopicDetail>(page, 'current_topic');
  await button(page, 'Ôn tình huống tiếp theo').click();
  await expect(topic(page, (await next).current_topic)).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(learnTab(page)).toBeVisible();
});

test('the learner adds a topic to the list, and can review it at once', async ({
  page,
  server,
}) => {
  await button(page, 'Chọn bài ôn tập').click();
  // On the first visit, a tooltip points at the button. A press anywhere closes it.
  const hint = button(page, 'Thêm tình huống bạn muốn ôn ở đây nhé!');
  await hint.click();
  await expect(hint).toBeHidden();
  const search = reply<PracticeSearchResult>(page, 'topics/search');
  await button(page, 'Thêm tình huống').click();
  const [first, second] = (await search).communicate_topic ?? [];
  await expect(topic(page, first)).toBeVisible();

  const refusal = { status: 201, message: 'Chưa thêm được tình huống này' };
  await server.answer(`${PATH}/add_topic`, { body: refusal, times: 1 });
  await topic(page, second).click();
  await expect(page.getByText(refusal.message)).toBeVisible();

  await page.getByPlaceholder('Tìm tình huống bạn muốn ôn tập').fill(second!.topic_name!);
  await expect(topic(page, first)).toBeHidden();
  await topic(page, second).click();
  await expect(page.getByRole('radio', { name: 'Làm bài tập' })).toBeChecked();
  await expect(topic(page, second)).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(learnTab(page)).toBeVisible();
});
