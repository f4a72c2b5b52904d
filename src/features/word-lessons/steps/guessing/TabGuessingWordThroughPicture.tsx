/*
 * Shows one button that hands control back to the lesson through `onNext`, and does nothing
 * without it.
 */
import { GlobalButton } from '#/components/GlobalButton';

import type { StepProps } from '../../exercise';

export type TabGuessingWordThroughPictureProps = StepProps<
  'isLoading' | 'isTyping' | 'totalCorrect'
>;

export const TabGuessingWordThroughPicture = (props: TabGuessingWordThroughPictureProps) => (
  <GlobalButton isLinear text="TabGuessingWordThroughPicture" onPress={() => props.onNext?.()} />
);
