import type { Page } from '@playwright/test';

import { listen, loudness } from '../open-lines';
import { button } from '../test';
import {
  begin,
  changeMessages,
  controlBroker,
  endPhase,
  enterClub,
  expect,
  leaveRoom,
  openGame,
  TALK,
  test,
  visitRoom,
  watchLines,
  WORDS,
} from './club';

test.use({ permissions: ['microphone'] });
// Each journey opens two or three pages, and calls take a while to connect on a busy machine.
test.describe.configure({ timeout: 120_000 });

/**
 * A voice counts as heard if its peak is above this, on a scale from 0 to 1. The value is low, because the
 * noise filter for calls leaves only a tenth of the tone that the test microphone plays.
 */
const AUDIBLE = 0.02;

/**
 * Waits until the text is on the screen. `toBeVisible` isn't enough, because it also accepts the text of a
 * closed sheet, which waits below the screen.
 */
const see = (page: Page, text: string) =>
  expect(page.getByText(text, { exact: true })).toBeInViewport();

/** Waits for a text that disappears again after a few seconds, by checking every frame from now on. */
const glimpse = (page: Page, text: string) =>
  page.waitForFunction((awaited) => document.body.innerText.includes(awaited), text);

const sentOver = (lines: ReturnType<typeof watchLines>) => lines.flatMap(({ sent }) => sent);

test('two learners take turns at guessing words', async ({ page, partner, server, signIn }) => {
  await signIn();
  const lines = watchLines(page);
  const partnerLines = watchLines(partner);
  await server.setGame({ pre_start: 1, playing: 300, pre_switch: 300 });
  await openGame(page, partner, WORDS);

  await see(page, 'coffee');
  await see(partner, 'c _ _ _ _ _');
  const guessed = glimpse(partner, 'coffee');
  await button(page, 'Chính xác').click();
  await guessed;
  await see(page, 'umbrella');
  await see(partner, 'u _ _ _ _ _ _ _');

  await endPhase(server, 'playing', () =>
    expect(page.getByText('1 từ được Anh trả lời chính xác')).toBeVisible(),
  );
  // The first player guesses now. They have already seen "umbrella", so the game has moved on to the next
  // word.
  await endPhase(server, 'pre_switch', () => see(partner, 'football'));
  const guessedToo = glimpse(page, 'football');
  await button(partner, 'Chính xác').click();
  await guessedToo;
  await expect(page.getByRole('img', { name: 'Đoán đúng 1 từ' })).toBeVisible();

  const join = ['join', expect.anything()];
  const correct = ['correct', { activity: 'guessing_word', level: 'A1' }];
  expect(sentOver(lines)).toEqual([join, ['activity/guessing_word'], ['start'], correct]);
  expect(sentOver(partnerLines)).toEqual([
    join,
    [expect.stringMatching(/^ready\/\d+$/)],
    ['data', { level: 'A1', activity: 'guessing_word', question_index: null }],
    ['time/guessing_word'],
    ['time/guessing_word'],
    correct,
  ]);
  const results = async () =>
    (await server.received('club/save_result'))
      .map(({ body }) => [body.club_learn_data_id, body.role])
      .sort();
  await expect.poll(results).toEqual([
    [1, 'owner1'],
    [1, 'owner2'],
    [3, 'owner1'],
    [3, 'owner2'],
  ]);
});

test('everybody in a room hears the players, unless they are muted, and the players can start another talk', async ({
  page,
  partner,
  spectator,
  server,
  signIn,
}) => {
  await signIn();
  const everybody = [page, partner, spectator];
  const [openLines, , spectatorsLines] = await Promise.all(everybody.map(listen));
  /**
   * Waits until each learner hears the given number of voices. The numbers are in the order of `everybody`.
   */
  const expectVoices = (...counts: number[]) =>
    expect
      .poll(
        async () => {
          const voices = await Promise.all(everybody.slice(0, counts.length).map(loudness));
          return voices.map((peaks) => peaks.filter((peak) => peak > AUDIBLE).length);
        },
        { timeout: 30_000 },
      )
      .toEqual(counts);
  const lines = watchLines(page);
  // The code for voice calls fails to load the first time, so the app has to load it again.
  await partner.route(/open-meeting/, (route) => route.abort(), { times: 1 });
  await server.setGame({ pre_start: 1, talk: 300 });
  await Promise.all([openGame(page, partner, TALK), enterClub(spectator)]);
  await visitRoom(spectator, 'Vào xem phòng 1');
  await expectVoices(1, 1, 2);

  await partner.getByRole('switch', { name: 'Micro của bạn' }).click();
  await expectVoices(0, 1, 1);
  await expect(page.getByRole('img', { name: 'Micro tắt' })).toBeVisible();
  await leaveRoom(spectator);
  await expect.poll(spectatorsLines!).toEqual([]);

  await button(page, 'Chủ đề sau').click();
  await see(partner, 'Do you eat at home or eat out?');
  await endPhase(server, 'talk', () => see(page, 'Hoàn thành hoạt động'));
  const thanked = glimpse(partner, 'Bạn chơi đã gửi tặng bạn 2 tim');
  await button(page, '2 tim').click();
  await thanked;
  expect(sentOver(lines).at(-1)).toEqual([
    expect.stringMatching(/^rating_partner/),
    {
      club_partner_id: expect.any(Number),
      favorite_score: 2,
      turn_play: expect.any(Number),
      activity: 'mini_talk',
    },
  ]);

  await button(partner, 'Mời An chơi tiếp').click();
  await button(page, 'Chấp nhận').click();
  await button(page, TALK).click();
  await begin(page, partner);
  await expectVoices(0, 1);
  await partner.getByRole('switch', { name: 'Micro của bạn' }).click();
  await expectVoices(1, 1);

  const left = glimpse(partner, 'Bạn chơi đã thoát');
  await leaveRoom(page);
  await left;
  await expect(button(page, 'Tìm bạn chơi ngay')).toBeVisible();
  await expect.poll(openLines!).toEqual([]);
  expect(lines.map(({ isOpen }) => isOpen)).toEqual([true, false]);
});

test('a player who loses the connection comes back, and both play again', async ({
  page,
  partner,
  signIn,
}) => {
  await signIn();
  const broker = await controlBroker(partner);
  await openGame(page, partner, WORDS);
  await expect(page.getByText('Lượt chơi đầu tiên')).toBeVisible();

  const left = glimpse(page, 'Bạn chơi đã thoát');
  await broker.stop();
  await expect(partner.getByText('Đang kết nối')).toBeVisible();
  await left;
  broker.said.length = 0;
  broker.start();
  await button(page, WORDS).click();
  await begin(page, partner);
  await expect(partner.getByText('Lượt chơi đầu tiên')).toBeVisible();
  const said = broker.said.filter((text) => text.includes('/room-1/')).join('\n');
  expect(said.match(/SUBSCRIBE/g)).toHaveLength(15);
  expect(said.match(/v2\/room-1\/join/g)).toHaveLength(1);
});

test('a game continues without a microphone or a voice call, and in spite of broken messages', async ({
  page,
  partner,
  server,
  signIn,
}) => {
  await signIn();
  await page.context().clearPermissions();
  await partner.route(/http-bind/, () => {});
  for (const side of [page, partner]) {
    await changeMessages(side, '/room-1/\\w+', ({ learn_data, ...body }) => {
      const cards = (learn_data as object[] | undefined)?.map((card) => ({
        ...card,
        owner_hint: 'null',
        user2_hint: 'null',
      }));
      return ['Something happens', '{}', JSON.stringify({ ...body, learn_data: cards })];
    });
  }
  await server.setGame({ pre_start: 1, playing: 300 });
  await openGame(page, partner, WORDS);
  await expect(page.getByRole('switch', { name: 'Micro của bạn' })).not.toBeChecked();
  await button(page, 'Chính xác').click();
  await see(page, 'umbrella');
  await see(partner, 'u _ _ _ _ _ _ _');
  await expect(partner.getByText('Đang kết nối')).toBeVisible();
  await leaveRoom(partner);
  await expect(button(partner, 'Tìm bạn chơi ngay')).toBeVisible();
});
