/*
 * Shows a single button that moves the lesson on through the optional `onNext`; other props go
 * unread.
 */
import { GlobalButton } from '#/components/GlobalButton';

import type { StepProps } from '../../exercise';

export type TabChooseMeaningProps = StepProps<'isLoading' | 'totalCorrect' | 'isTitleVN'>;

export const TabChooseMeaning = (props: TabChooseMeaningProps) => (
  <GlobalButton isLinear text="TabChooseMeaning" onPress={() => props.onNext?.()} />
);
