/*
 * Maps three step types to the components that play them, and passes the lesson's `onNext` to the
 * first two as `toNextModule`.
 */
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StepPlayers, StudyStepProps } from '#/features/study/study-lessons/step';

import type { RepeatSentenceData } from './content';
import { ClusterReflection } from './reflex/ClusterReflection';
import { RepeatSentences, sayable } from './repeat/RepeatSentences';
import { PronunciationTestScreen } from './weak-card/PronunciationTestScreen';

export default {
  LOOP_SENTENCE({ data: step, onNext, ...lesson }: StudyStepProps<RepeatSentenceData>) {
    const data = sayable(step.data);
    // Without an English sentence the learner would have nothing to say, so they get a button past
    // the step instead of an empty drill.
    if (!data.sentence_en) return <NextQuestion onNext={onNext} />;
    return <RepeatSentences {...lesson} data={data} toNextModule={onNext} />;
  },
  WEAK_CARD: ({ lesson_detail_id, turnPlay, onNext }: StudyStepProps) => (
    <PronunciationTestScreen {...{ lesson_detail_id, turnPlay }} toNextModule={onNext} />
  ),
  REFLEX: ClusterReflection,
} satisfies StepPlayers;
