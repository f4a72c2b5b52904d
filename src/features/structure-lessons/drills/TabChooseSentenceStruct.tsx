/*
 * Draws one button that calls the onNext of a word-choice step when pressed, if there is one.
 */
import { GlobalButton } from '#/components/GlobalButton';

import type { StructStepProps, WordChoiceData } from '../step';

export type TabChooseSentenceStructProps = StructStepProps<WordChoiceData>;

export const TabChooseSentenceStruct = (props: TabChooseSentenceStructProps) => (
  <GlobalButton isLinear text="TabChooseSentenceStruct" onPress={() => props.onNext?.()} />
);
