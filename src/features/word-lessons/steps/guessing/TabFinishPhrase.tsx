/*
 * Draws a button with the component's name; pressing it calls the optional `onNext`, the one prop
 * read.
 */
import { GlobalButton } from '#/components/GlobalButton';

import type { StepProps } from '../../exercise';

export type TabFinishPhraseProps = StepProps<
  'isLoading' | 'isTyping' | 'isPractice' | 'turnPlay' | 'levelMissionId' | 'type'
>;

export const TabFinishPhrase = (props: TabFinishPhraseProps) => (
  <GlobalButton isLinear text="TabFinishPhrase" onPress={() => props.onNext?.()} />
);
