import { button, expect, test } from '../test';
test.use({ pageClock: 'fast' });
for (const [width, height] of [[375, 812], [320, 568]] as const) {
  test(`look ${width}`, async ({ page, server, signIn }) => {
    let n = 0;
    const shot = async (name: string) => { await page.waitForTimeout(900); await page.screenshot({ path: `/tmp/c5look/whole/${width}-${String(n++).padStart(2, '0')}-${name}.png` }); };
    await page.setViewportSize({ width, height });
    const { token } = await signIn();
    await server.standAt({ token, road: 'GIAO_TIEP', topic: 21 });
    await page.goto('/');
    await expect(button(page, 'Bắt đầu bài test')).toBeVisible();
    await page.reload();
    await expect(button(page, 'Trải nghiệm ngay')).toBeVisible();
    await shot('invite');
    const q = { question_en: 'I would like to return this, please.', question_vi: 'Tôi muốn trả lại món này.', practice_after: 2 };
    await server.answer('/practice_structure/summary', { delay: 3000, body: { status: 200, data: { questions: [q, { ...q, is_remember: true }, q, q, q, q], buttons: [{ type: 'NEXT_TOPIC', button_text: 'Ôn tình huống tiếp theo' }, { type: 'CONVERSATION_FLOW', button_text: 'Trò chuyện lần nữa' }, { type: 'EXERCISE_FLOW', button_text: 'Làm bài tập' }] } } });
    await page.goto('/NETWORK_LOGGER_SCREEN?widget=ReviewTalk');
    await button(page, 'Kết quả ôn tập').click();
    await shot('wait');
    await expect(button(page, 'Làm bài tập')).toBeVisible();
    await shot('summary');
    await server.answerWith('/practice_structure/summary', {});
    await page.goto('/NETWORK_LOGGER_SCREEN?widget=ReviewTalk');
    await button(page, 'Kết quả ôn tập').click();
    await expect(page.getByText('Làm tốt lắm bạn ơi')).toBeVisible();
    await shot('none');
  });
}
