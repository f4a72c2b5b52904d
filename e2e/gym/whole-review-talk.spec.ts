import { say } from '../let-hear';
import { button, expect, test } from '../test';

test.use({ permissions: ['microphone'], pageClock: 'fast' });

test('a learner reviews a topic in a talk, by voice and by typing, and continues with the next one', async ({
  page,
  server,
  signIn,
}) => {
  test.setTimeout(120_000);
  await server.askForRealEar();
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP', topic: 20 });
  await page.goto('/');
  await expect(button(page, 'Bắt đầu bài test')).toBeVisible();
  await button(page, 'Đóng').click({ position: { x: 10, y: 10 } });
  await button(page, 'Ôn tập mẫu câu').click();

  const startTalk = async () => {
    await page.getByRole('radio', { name: 'Trò chuyện với Quibo' }).click();
    await button(page, 'Bắt đầu').click();
  };
  const text = (words: string) => page.getByText(words, { exact: true });
  const write = async (words: string) => {
    await page.getByLabel('Câu trả lời').fill(words);
    await button(page, 'Gửi').click({ timeout: 30_000 });
  };

  await startTalk();
  await expect(page.getByText(/^Hi there!/)).toBeVisible();
  await say(page, 'which-bus-goes-downtown');
  await expect(text('Which bus goes downtown?')).toBeVisible({ timeout: 20_000 });
  // This reply follows only the right answer. After any other answer, the tutor says the right one itself,
  // so the check above would pass, too.
  await expect(text('Number eight. I take it every day.')).toBeVisible({ timeout: 20_000 });

  await button(page, 'Trả lời bằng bàn phím').click({ timeout: 30_000 });
  await write('is this seat have people');
  await button(page, 'Cải thiện').click();
  await expect(text('Is this seat taken?')).toBeVisible();
  await button(page, 'Đóng').last().click();
  await write('I get off at the museum');
  await button(page, 'Kết thúc').click({ timeout: 30_000 });

  await expect(page.getByText('Bạn đã mở lời!')).toBeVisible();
  await button(page, 'Tiếp tục').click();
  await expect(button(page, /^Which bus goes downtown/)).not.toContainText('Ôn sau');
  await expect(button(page, /^Is this seat taken/)).toContainText('2 ngày');
  await button(page, 'Ôn tình huống tiếp theo').click();

  await expect(button(page, 'Đời sống, Đi taxi')).toBeVisible();
  await startTalk();
  await expect(text('Good afternoon! Where are you going?')).toBeVisible();
});
