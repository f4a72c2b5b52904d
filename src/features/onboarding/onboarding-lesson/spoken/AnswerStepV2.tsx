import { SCREEN_NAME } from '#/constants/route-names';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { useWhenAwake } from '#/hooks/timers';
import { navigate } from '#/services/navigation';

import type { AnswerFeedback } from '../route-params';
import { OnboardAnswerScreenFlowB } from './OnboardAnswerScreenFlowB';
import { SKIPPED } from './skipped';

interface SpokenStep {
  description?: string;
  sentence_en?: string;
  sentence_vi?: string;
  intro_audio?: string;
  sentence_audio?: string;
}

type Props = Pick<
  StudyStepProps<SpokenStep>,
  'data' | 'lesson_id' | 'lesson_detail_id' | 'turnPlay' | 'onNext'
>;

/**
 * A question inside a lesson that the learner answers aloud. The lesson continues after the feedback on the
 * answer.
 */
export function AnswerStepV2({
  data: { data },
  lesson_id,
  lesson_detail_id,
  turnPlay,
  onNext,
}: Props) {
  const whenAwake = useWhenAwake();
  const openFeedback = (feedback: AnswerFeedback) =>
    whenAwake(() =>
      navigate(SCREEN_NAME.RIGHT_ANSWER_SCREEN, { data: feedback, onNext: () => onNext() }),
    );

  return (
    <OnboardAnswerScreenFlowB
      line={data.description}
      sentence={data.sentence_en}
      translation={data.sentence_vi}
      introAudio={data.intro_audio}
      questionAudio={data.sentence_audio}
      isHeardFirst={!!data.sentence_audio}
      ids={{ lesson_id, lesson_detail_id, lesson_turn_play: turnPlay }}
      onFeedback={openFeedback}
      onSkip={() => openFeedback(SKIPPED)}
    />
  );
}
