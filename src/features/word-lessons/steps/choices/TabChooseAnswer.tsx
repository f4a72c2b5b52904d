/*
 * Draws one button bearing the component's name; a press calls `onNext`, if given, without
 * arguments.
 */
import { GlobalButton } from '#/components/GlobalButton';

import type { StepProps } from '../../exercise';

export type TabChooseAnswerProps = StepProps<'isLoading' | 'numberCorrect' | 'totalCorrect'>;

export const TabChooseAnswer = (props: TabChooseAnswerProps) => (
  <GlobalButton isLinear text="TabChooseAnswer" onPress={() => props.onNext?.()} />
);
