import type { Page } from '@playwright/test';

import film from '../server/course/first-talk.json';
import type { ConversationContent } from '../src/features/study-requests/conversation';
import { expect, plainStep, step, test as base } from './study';
import { button, learnTab, type ServerDesk } from './test';

const OPENING = '/communicate/init_conversation';
const TURN = '/communicate/conversation_response_speech';
const SUMMARY = '/communicate/video_produce_summary';

/** A film takes its time, also on the fast clock. */
const FILM = { timeout: 30_000 };

type LineName = keyof typeof film.lines;

function says(...names: LineName[]): ConversationContent {
  const [record_video_start_time, record_video_end_time] = film.listening;
  return {
    conversation_id: 5,
    conversation_messages: names.map((name) => {
      const { en, vi, time } = film.lines[name];
      return {
        conversation_text: en,
        conversation_text_translated: vi,
        conversation_status: name === 'goodbye' ? 'END' : 'CHAT',
        message_video_start_time: time[0],
        message_video_end_time: time[1],
      };
    }),
    record_video_start_time,
    record_video_end_time,
    check_correct_answer: true,
  };
}

const talk = step('CONVERSATION', { video_url: '/media/first-talk.mp4' });

const test = base.extend<{ talkServer: ServerDesk }>({
  /** It asks one question, hears "hello", and says goodbye. */
  talkServer: async ({ server }, provide) => {
    await server.answerWith(OPENING, {
      lesson_id: 101,
      lesson_detail_id: 1,
      lesson_turn_play: 7,
      content: says('name'),
    });
    await server.answerWith(TURN, { content: says('goodbye') });
    await server.answerWith('/asr_en', { audio_url: '/take.wav', audio_script: 'hello' });
    await server.answerWith(SUMMARY, {
      true_sentence: [{}],
      summary_data: {
        true_sentence: [{ question: 'Hello', user_correct_audio: '/media/voices/hello.mp3' }],
        total_sentence: 1,
        pronounce_score: 0.55,
        response_time: 5.006,
      },
      elements: [{ category: 'Phát âm', result: '80%' }],
    });
    await provide(server);
  },
});
test.describe.configure({ timeout: 120_000 });
test.use({ permissions: ['microphone'] });

const line = (page: Page, text: string) => page.getByText(text, { exact: true });

async function answer(page: Page) {
  await expect(line(page, film.lines.name.en)).toBeVisible(FILM);
  await button(page, 'Ghi âm').click(FILM);
  await button(page, 'Dừng ghi âm').click();
}

test('a learner answers, is judged, hears the goodbye, and sees how it went', async ({
  page,
  talkServer,
  study,
}) => {
  await study.open([talk]);
  await answer(page);
  await expect(line(page, 'Hello')).toBeVisible();
  await expect(page.getByLabel('Chính xác')).toBeVisible();
  await page.screenshot({ path: '/tmp/vt-judged.png' });
  await expect(line(page, film.lines.goodbye.en)).toBeVisible(FILM);
  await expect(page.getByRole('heading', { name: 'Thật tuyệt vời' })).toBeVisible(FILM);
  await expect(line(page, '55%')).toBeVisible();
  await expect(line(page, '5.01s')).toBeVisible();
  await page.screenshot({ path: '/tmp/vt-sum.png' });

  expect(await talkServer.received(TURN)).toMatchObject([
    {
      body: {
        conversation_id: 5,
        lesson_turn_play: 7,
        message: 'hello',
        message_url: '/take.wav',
        response_time: expect.stringMatching(/^\d+\.\d$/),
      },
    },
  ]);
  expect(await study.saves()).toMatchObject([{ lesson_detail_id: 1 }]);
  await button(page, 'Đóng').click();
  await expect(learnTab(page)).toBeVisible();
});
