import type { Page } from '@playwright/test';

import { button, expect, test } from '../test';

test.use({ permissions: ['microphone'] });

const SETS = '/kivo/api/v1/personal_vocab_bucket';

const scored = (text: string, score: number) => ({
  total_score: score,
  result: text.split(' ').map((word) => ({
    score,
    letters: [...word].map((letter) => ({ letter, score, phones: [] })),
  })),
});

async function say(page: Page) {
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click();
}

/** Creates a set with these phrases, and opens it. Its newest phrase comes first. */
async function openSet(page: Page, token: string, phrases: string[]) {
  const post = async (path: string, data: object) => {
    const headers = { Authorization: token };
    const reply = await page.request.post(`${SETS}/${path}`, { headers, data });
    return (await reply.json()).data;
  };
  const { bucket_id } = await post('create_bucket', { bucket_name: 'Đi chợ' });
  const sentences = phrases.map((sentence_en) => ({ sentence_en }));
  await post('add_sentence', { sentences, bucket_ids: [bucket_id] });

  await page.goto('/');
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, /Bộ bài học của tôi/).click();
  await button(page, /Đi chợ/).click();
}

const expectPlace = (page: Page, place: number) =>
  expect(page.getByRole('progressbar')).toHaveAttribute('aria-valuenow', String(place));

test('the learner says a phrase of a set until it is right, and the set shows the score', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await openSet(page, token, ['Nice to meet you!', 'Where are you from?']);
  await button(page, 'Nice to meet you!').click();
  await expect(page.getByText('rất vui được gặp bạn')).toBeVisible();

  const goOn = button(page, 'Tiếp tục');
  for (const [score, verdict] of [
    [0.29, 'Có vẻ chưa đúng'],
    [0.29, 'Thử lại nữa nhé'],
    [0.74, 'Gần đúng rồi'],
    [0.75, 'Đúng rồi bạn ơi!'],
  ] as const) {
    await expect(goOn).toBeHidden();
    await server.answerCheck(scored('nice to meet you', score));
    await say(page);
    await page.getByText(verdict).waitFor();
  }
  const results = await server.received(`POST ${SETS}/pronounce_practice_result`);
  expect(results.map(({ body }) => body)).toMatchObject(
    [0.29, 0.29, 0.74, 0.75].map((total_score) => ({ result: { total_score } })),
  );

  await goOn.dblclick();
  await expectPlace(page, 2);
  await expect(goOn).toBeHidden();
  await button(page, 'Đóng').click();
  await expect(button(page, 'Nice to meet you!')).toContainText('75%');
});

test("a learner who can't be heard can skip the phrases of a set, one at a time", async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await openSet(page, token, ['Nice to meet you!', 'Where are you from?', 'Green tea, please.']);
  await server.answer('/speech', { httpStatus: 500, body: {} });
  await button(page, 'Luyện tập phát âm').click();
  const pass = button(page, 'Bỏ qua');
  await say(page);
  await expect(button(page, 'Ghi âm')).toBeEnabled();
  await expect(pass).toBeHidden();
  await say(page);
  for (const place of [1, 2, 3]) {
    await expectPlace(page, place);
    await pass.dblclick({ delay: 50 });
  }
  await expect(button(page, 'Luyện tập phát âm')).toBeVisible();
});

test('the learner adds phrases in either language, and practises one that has no translation', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, /Bộ bài học của tôi/).click();
  await button(page, 'Tạo bộ bài học').click();
  await page.getByLabel('Chủ đề mới').fill('Ở nhà');
  await button(page, 'Tạo mới').click();

  const field = page.getByLabel('Thêm cụm từ mới');
  const add = async (text: string) => {
    await field.fill(text);
    await button(page, 'Thêm mới').click();
  };
  await add('Xe tôi bị hỏng');
  await expect(page.getByText('Mình chưa dịch được câu này')).toBeVisible();
  await expect(field).toHaveValue('Xe tôi bị hỏng');
  await add('Mẹ em 52 tuổi');
  await expect(button(page, 'Nghe My mother is 52 years old.')).toBeVisible();
  await add("She's been waiting for an hour.");
  await expect(button(page, "Nghe She's been waiting for an hour.")).toBeVisible();
  await button(page, 'Xong').click();

  await button(page, 'My mother is 52 years old.').click();
  await expect(page.getByText('mẹ em 52 tuổi')).toBeVisible();
  await button(page, 'Đóng').click();
  const asked = page.waitForResponse(/\/translate\?/);
  await button(page, "She's been waiting for an hour.").click();
  expect(await (await asked).json()).toEqual({});
  await expect(page.getByRole('alert')).toBeHidden();
});
