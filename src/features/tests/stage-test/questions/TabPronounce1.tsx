import { useMicrophoneAhead } from '#/media/microphone/ask-ahead';

import type { StageTestQuestionProps } from '../question';
import type { QuestionOf } from '../records';
import { SpokenAnswer } from './SpokenAnswer';
import { SpokenReplay } from './SpokenReplay';

export type SpokenStep = StageTestQuestionProps<QuestionOf<'speaking_normal'>>;

/** A word that the learner says, up to three times. The best take counts. */
export function TabPronounce1(step: SpokenStep) {
  useMicrophoneAhead();
  return step.isShowResult ? <SpokenReplay {...step} /> : <SpokenAnswer {...step} />;
}
