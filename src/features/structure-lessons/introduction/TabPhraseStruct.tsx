/*
 * Shows one button that calls the optional handleNextIndex; where none is given, a press does
 * nothing.
 */
import { GlobalButton } from '#/components/GlobalButton';

import type { IntroductionStep } from '../step';

export type TabPhraseStructProps = { data?: IntroductionStep; handleNextIndex?: () => void };

export const TabPhraseStruct = (props: TabPhraseStructProps) => (
  <GlobalButton isLinear text="TabPhraseStruct" onPress={() => props.handleNextIndex?.()} />
);
