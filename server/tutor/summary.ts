/*
 * Sums up a tutor's talk from the takes that were stored with it. The takes give the pronunciation
 * score, the words to improve and the sentences to correct, while the levels for grammar and
 * vocabulary are those of the situation's stage. Asking for the summary also marks the situation
 * as learned.
 */
import type { ConversationSummary } from '../../src/features/ai-requests/records';
import type { Call } from '../call';
import { Refusal } from '../routes';
import { mean } from '../speech/score';
import { mediaFor } from '../study/course/lesson';
import { badWords, percent } from '../study/talk-results';
import { findTalk, markLearned } from './talks';

/** From this pronunciation score on. */
const PRAISE = [
  { from: 85, text: 'Bạn nói rất tự nhiên. Cứ thế phát huy nhé!' },
  { from: 60, text: 'Bạn nói khá rõ rồi. Luyện thêm vài từ nữa là thật tuyệt!' },
  { from: 0, text: 'Bạn đã dám nói, đó là điều khó nhất. Mình nói lại cho quen miệng nhé!' },
];

export function summaryOf(call: Call): ConversationSummary {
  const { learner, query, body } = call;
  const found = findTalk(learner, query.conversation_id ?? body.conversation_id);
  const { talk, dialogue, situation } = found;
  const takes = Object.entries(talk.takes);
  // This stands before `markLearned`, so that a talk in which nothing was said doesn't count as
  // learned.
  if (!takes.length)
    throw new Refusal(201, 'Bạn chưa nói câu nào. Thử nói vài câu rồi xem kết quả nhé!');
  markLearned(learner, situation);

  // Takes are kept by the place of their turn in the dialogue. A correction appears only if the
  // turn has a hint and the learner said exactly the wording that its mistake describes.
  const fix_sentences = takes.flatMap(([place, { said }]) => {
    const { hint, mistake } = dialogue.turns[Number(place)] ?? {};
    if (!hint || mistake?.said !== said) return [];
    return { user_sentence: said, fixed_sentence: hint[0], explanation: mistake.why };
  });
  const score = percent(mean(takes.map(([, take]) => take.score)));
  const { level } = situation.stage;
  // The first praise that fits is taken, so `PRAISE` must run from the highest score down: 72
  // misses 85 and gets the text for 60.
  return {
    heading: PRAISE.find(({ from }) => score >= from)?.text,
    title: situation.title,
    thumbnail: mediaFor(call).scene(situation.scene),
    skills_detail: { pronunciation: { score }, grammar: { level }, vocabulary: { level } },
    fix_sentences,
    improve_words: badWords(
      call,
      takes.map(([, take]) => take),
    ).map(({ word }) => word),
  };
}

export const MECHANISM = {
  mechanism: [
    {
      title: 'PHÁT ÂM',
      content:
        'Là điểm trung bình của các câu bạn đã nói, trên thang điểm 100. Từng âm của bạn được so với cách đọc chuẩn.',
    },
    {
      title: 'NGỮ PHÁP',
      content: 'Xếp theo chuẩn CEFR, từ A1 đến C2, dựa trên độ chính xác của các câu bạn dùng.',
    },
    {
      title: 'TỪ VỰNG',
      content:
        'Xếp theo chuẩn CEFR, từ A1 đến C2, dựa trên độ khó của các từ bạn dùng trong tình huống.',
    },
  ],
};
