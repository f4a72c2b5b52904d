/*
 * Maps each type of drill step to the component that plays it. Components that already take the
 * common step props are listed directly, and small adapters rename `onNext` for the others.
 */
import type { StepPlayers, StudyStepProps } from '#/features/study/study-lessons/step';

import type { MeaningQuestion } from './meaning/answers';
import { LearnMeaningTab } from './meaning/LearnMeaningTab';
import spokenSteps from './spoken-steps';
import { ChooseAnswer } from './words/ChooseAnswer';
import { CodeSwitchingWordTab } from './words/CodeSwitchingWordTab';
import { FinishPhrase } from './words/FinishPhrase';
import { Listen2Tab, type ListenQuestion } from './words/Listen2Tab';
import { ListenArrangeWordTab } from './words/ListenArrangeWordTab';
import { MoveToChooseAnswer } from './words/MoveToChooseAnswer';

/**
 * Serves two step types, and is the only adapter here that passes `handleUpdateCount` on.
 */
const Meaning = ({ data, onNext, handleUpdateCount }: StudyStepProps<MeaningQuestion>) => (
  <LearnMeaningTab data={data} toNextModule={onNext} handleUpdateCount={handleUpdateCount} />
);

const Listening = ({ data, onNext }: StudyStepProps<ListenQuestion>) => (
  <Listen2Tab data={data} toNextModule={onNext} />
);

/**
 * The spoken steps are spread last, so they would win if a key appeared twice. `satisfies` checks
 * the table but keeps its exact keys, from which the tests derive their step types.
 */
export default {
  LEARNING_MEANING: Meaning,
  CHOOSE_PHRASE: Meaning,
  LISTEN_AND_CHOOSE_ANSWER_WORD: Listening,
  DRAG_DROP_WORD: MoveToChooseAnswer,
  GUESSING_SENTENCE_WORD: FinishPhrase,
  CODE_SWITCHING_WORD: CodeSwitchingWordTab,
  LISTEN_ARRANGE_WORD: ListenArrangeWordTab,
  LISTEN_VIDEO_WORD: ChooseAnswer,
  ...spokenSteps,
} satisfies StepPlayers;
