/*
 * Tells the lesson which component plays each type of step, and adapts the common step props to
 * what that component expects. satisfies checks the table against StepPlayers but keeps its exact
 * keys, which the tests use as types.
 */
import type { StepPlayers, StudyStepProps } from '#/features/study/study-lessons/step';

import { AnswerByPictures, type ExtendIdeaQnaData } from './extend-idea/chat/AnswerByPictures';
import { Intro } from './extend-idea/intro/Intro';
import type { ExtendIdeaIntroData } from './extend-idea/intro/items';
import { DynamicPhraseTab, type FlexiblePhraseData } from './phrases/DynamicPhraseTab';
import { QnaPhraseClone, type PhraseQnaData } from './phrases/QnaPhraseClone';

/**
 * Renames data and onNext for the spoken steps. reportRef isn't included, so the entries that need
 * it pass it themselves.
 */
const ofSpokenStep = <Data,>({ data, lesson_id, turnPlay, onNext }: StudyStepProps<Data>) => ({
  dataProp: data,
  lesson_id,
  turnPlay,
  toNextModule: onNext,
});

export default {
  FLEXIBLE_PHRASE: (step: StudyStepProps<FlexiblePhraseData>) => (
    <DynamicPhraseTab {...ofSpokenStep(step)} reportRef={step.reportRef} />
  ),
  LEARNING_PHRASE_QNA: (step: StudyStepProps<PhraseQnaData>) => (
    <QnaPhraseClone {...ofSpokenStep(step)} reportRef={step.reportRef} />
  ),
  INSTRUCTION_EXTEND_IDEA: ({ data, onNext }: StudyStepProps<ExtendIdeaIntroData>) => (
    <Intro data={data.data} onNext={onNext} />
  ),
  EXTEND_IDEA_QNA: (step: StudyStepProps<ExtendIdeaQnaData>) => (
    <AnswerByPictures {...ofSpokenStep(step)} isLastLesson={step.isLastLesson} />
  ),
} satisfies StepPlayers;
