/** @jest-environment node */
import { ask } from '../core/ask';
import { openLearners } from '../core/learners';
import { courseVoice } from './course-voice';
import { realEar } from './real-ear';
import { sendTake } from './send-take';

jest.mock('./recordings', () => ({
  ...jest.requireActual('./recordings'),
  keepRecording: () => 'http://server/take.wav',
}));

const token = 'lan';
const learners = openLearners();
learners.add({ token, profile: { username: 'Lan' } });

/**
 * Each row has the onboarding lesson that asks the question, the voice that answers, and what the learner
 * then reads. "…" means that the answer wasn't understood.
 */
it.each([
  [91, 'im-good-thanks', "I'm good, thanks."],
  [91, 'i-am-very-tired', "I'm very tired."],
  [91, '../lines/woman/i-feel-better-now', 'I feel better now.'],
  [91, '../lines/woman/i-dont-feel-well-today', "I don't feel well today."],
  [91, '../lines/woman/im-not-going-to-school-today', '…'],
  [91, 'im-good-with-people', '…'],
  [91, 'how-are-you-today', '…'],
  [91, 'close-the-door', '…'],
  [91, 'what-time-is-it-now', '…'],
  [92, 'i-listen-to-music-in-my-free-time', 'I listen to music in my free time.'],
  [92, 'i-play-football-with-my-friends', 'I play football with my friends.'],
  [92, '../lines/woman/i-really-like-listening-to-music', 'I really like listening to music.'],
  [92, 'i-like-to-read', 'I like to read.'],
  [92, 'i-love-my-job', '…'],
  [92, 'close-the-door', '…'],
  [92, 'what-do-you-do-in-your-free-time', '…'],
  [92, 'i-like-tea-how-about-you', '…'],
])(
  'asks the question of lesson %i, hears the voice "%s" and shows "%s"',
  async (lesson, voice, heard) => {
    await ask(
      learners,
      `GET /kivo/api/v1/communicate/lesson_detail_data?lesson_id=${lesson}`,
      token,
    );
    const path = 'communicate/practice/speak/text_answer';
    const samples = await courseVoice(voice);
    expect((await sendTake(learners, { path, token, ear: realEar, samples })).data).toBe(heard);
  },
);
