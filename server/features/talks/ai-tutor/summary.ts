import type { ConversationSummary } from '../../../../src/features/talks/ai-tutor/result/requests';
import { isSameText } from '../../../../src/utils/texts';
import type { Call } from '../../../core/call';
import { mediaFor } from '../../../course/media-for';
import { mean } from '../../../speech/score';
import { savingOf } from '../../gym/lesson-sets/sets';
import { badWords, percent } from '../free-talk/talk-results';
import type { WrittenTalk } from '../voice-chat/written-talks';
import type { Situation } from './situations';
import { findTalk, markLearned } from './talks';

/** The texts under the title "Thật tuyệt vời!", each with the lowest average score for it, in percent. */
const PRAISE = [
  { from: 85, text: 'Bạn phát âm rất rõ. Cứ thế phát huy nhé!' },
  { from: 60, text: 'Bạn nói khá rõ rồi. Luyện thêm vài từ cho thật trôi chảy nhé!' },
  { from: 0, text: 'Dám nói là điều khó nhất, và bạn đã làm được. Nói lại cho quen miệng nhé!' },
];

/** The text after a talk in which nothing was heard. */
const SILENT = 'Tình huống đã được ghi nhận là hoàn thành. Lần tới, bạn nói thử vài câu nhé!';

const LEVELS = ['A1', 'A2', 'B1', 'B2'];

const SURVEY = 'QUIBO_LUCKY_NUMBER_TOPIC_SURVEY';

const surveyAfter = (call: Call, { endsInSurvey }: Situation) =>
  endsInSurvey && !call.learner.donePopups?.includes(SURVEY)
    ? { type: SURVEY, data: { survey_url: mediaFor(call).survey() } }
    : undefined;

/** The takes that were understood. The others say nothing about the learner's pronunciation. */
export const judgedTakes = ({ takes }: WrittenTalk) =>
  Object.values(takes).filter(({ isSure }) => isSure);

/**
 * Judges a talk, which then counts as done. It counts even if nothing was heard, because the app promises
 * that to learners who stop, and because their microphone may be at fault.
 */
export function summaryOf(call: Call): ConversationSummary {
  const { learner, query, body } = call;
  const { talk, dialogue, situation } = findTalk(
    learner,
    query.conversation_id ?? body.conversation_id,
  );
  markLearned(learner, situation);
  const { title, scene } = situation;
  const shown = { title, thumbnail: mediaFor(call).scene(scene) };
  if (!Object.keys(talk.takes).length) return { ...shown, heading: SILENT };

  const fix_sentences = dialogue.turns.flatMap(({ hint, mistake }, place) =>
    mistake && isSameText(talk.takes[place]?.said, mistake.said)
      ? {
          user_sentence: mistake.said,
          fixed_sentence: hint[0],
          explanation: mistake.why,
          ...savingOf(learner, hint[0]),
        }
      : [],
  );
  const takes = judgedTakes(talk);
  const score = percent(mean(takes.map((take) => take.score)));
  // The turns that weren't understood count as 0 here. Otherwise a talk with a single clear turn would be
  // praised.
  const said = percent(mean(Object.values(talk.takes).map((take) => take.score)));
  const { level } = situation.stage;
  const grammar = LEVELS[Math.max(0, LEVELS.indexOf(level) - fix_sentences.length)];
  return {
    heading: PRAISE.find(({ from }) => said >= from)?.text,
    ...shown,
    skills_detail: takes.length
      ? { pronunciation: { score }, grammar: { level: grammar }, vocabulary: { level } }
      : undefined,
    fix_sentences,
    improve_words: badWords(call, takes).map(({ word }) => word),
    popup: surveyAfter(call, situation),
  };
}
