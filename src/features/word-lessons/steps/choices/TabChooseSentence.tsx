/*
 * Offers one named button, whose press passes control back through `onNext` when there is one.
 */
import { GlobalButton } from '#/components/GlobalButton';

import type { StepProps } from '../../exercise';

export type TabChooseSentenceProps = StepProps<'isLoading' | 'totalCorrect' | 'type'>;

export const TabChooseSentence = (props: TabChooseSentenceProps) => (
  <GlobalButton isLinear text="TabChooseSentence" onPress={() => props.onNext?.()} />
);
