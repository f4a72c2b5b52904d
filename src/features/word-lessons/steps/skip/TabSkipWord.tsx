import { GlobalButton } from '#/components/GlobalButton';

import type { LearnStepData } from '../../exercise';

export interface TabSkipWordProps {
  data?: LearnStepData;
  /** With `isJump` the rest of the word is passed over. */
  handleNextStep: (ignored: boolean, isSkipMove: boolean, isJump: boolean) => void;
}

export const TabSkipWord = (props: TabSkipWordProps) => (
  <GlobalButton
    isLinear
    text="TabSkipWord"
    onPress={() => props.handleNextStep(false, true, true)}
  />
);
