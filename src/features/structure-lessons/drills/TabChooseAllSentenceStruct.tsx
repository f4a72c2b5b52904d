/*
 * Draws one button that calls the step's onNext when pressed, if there is one. The props are those
 * of a sentence-choice step plus two optional ones.
 */
import { GlobalButton } from '#/components/GlobalButton';

import type { SentencesChoiceData, StructStepProps } from '../step';
import type { Id } from '#/features/learn-feed/store/road';

export type TabChooseAllSentenceStructProps = StructStepProps<SentencesChoiceData> & {
  turnPlay?: number;
  levelMissionUserId?: Id;
};

export const TabChooseAllSentenceStruct = (props: TabChooseAllSentenceStructProps) => (
  <GlobalButton isLinear text="TabChooseAllSentenceStruct" onPress={() => props.onNext?.()} />
);
