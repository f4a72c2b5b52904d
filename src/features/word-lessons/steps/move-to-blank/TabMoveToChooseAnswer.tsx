/*
 * Draws a single button; a press calls `onNext` with no arguments, if present.
 */
import { GlobalButton } from '#/components/GlobalButton';

import type { StepProps } from '../../exercise';

export type TabMoveToChooseAnswerProps = StepProps<'type'>;

export const TabMoveToChooseAnswer = (props: TabMoveToChooseAnswerProps) => (
  <GlobalButton isLinear text="TabMoveToChooseAnswer" onPress={() => props.onNext?.()} />
);
