import { pass } from '#/components/testing/render-in-host';
import { press, renderLesson } from '#/features/lessons/lesson-base/render-lesson';
import { submitSpeakNewWord } from '#/features/lessons/lesson-base/requests';
import type { SavePayload } from '#/store/saves/save-progress';

import { requestDataLearning, requestPracticeLevel, saveResultPracticeWord } from '../requests';
import LearnPhraseScreen from '../screens/LearnPhraseScreen';
import LearnPracticeScreen from '../screens/LearnPracticeScreen';

jest.mock('#/features/feedback/reports-and-surveys/GlobalReport', () => ({
  GlobalReport: () => null,
}));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/services/problems');

const slices = {
  user: { access_token: 'token' },
  app: { isModalShow: false },
  micPermission: { permissionStatusMic: 'blocked' },
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function skipBoth() {
  for (let step = 0; step < 2; step++) {
    pass(1500);
    press('Bỏ qua');
  }
}

it('counts new phrases as learned if a learner without a microphone skips them', () => {
  const lesson = renderLesson(LearnPhraseScreen, { level_id: 2, type: 'hoc_cum' }, slices);
  const phrase = (word_id: number) => [
    { type: 'LEARN_SPEAKING_PHRASE', data: { word_id, word: 'hi' } },
  ];
  lesson.answer(requestDataLearning, { data_detail: [phrase(1), phrase(2)] });
  skipBoth();
  const learned = [{ data: { word_id: 1 } }, { data: { word_id: 2 } }];
  expect(lesson.sent(submitSpeakNewWord)).toMatchObject(learned);
});

it('counts words of a review as not known if a learner without a microphone skips them', () => {
  const lesson = renderLesson(LearnPracticeScreen, {}, slices);
  const tea = [[{ type: 'PRACTICE_WORD_LEVEL_3', data: { word_id: 1, word: 'tea' } }]];
  lesson.answer(requestPracticeLevel, { data_detail: [tea, tea] });
  skipBoth();
  const missed = { data: { word_id: 1, is_correct_answer: false } };
  const results = lesson.sent(saveResultPracticeWord) as SavePayload<unknown>[];
  expect(results).toMatchObject([missed, missed]);
  // An unsent result is dropped when a newer one is about the same thing.
  expect(results[0]?.thing).not.toBe(results[1]?.thing);
});
