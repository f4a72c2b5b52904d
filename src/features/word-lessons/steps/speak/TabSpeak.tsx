import { GlobalButton } from '#/components/GlobalButton';

import type { StepProps } from '../../exercise';

export type TabSpeakProps = StepProps<
  | 'level'
  | 'turnPlay'
  | 'typeWord'
  | 'numberCorrect'
  | 'totalCorrect'
  | 'handleShowSkip'
  | 'isRelearn'
  | 'isPractice'
  | 'isTyping'
  | 'reportRef'
> & {
  /** A recording has ended. */
  finishTurn?: () => void;
};

export const TabSpeak = (props: TabSpeakProps) => (
  <GlobalButton isLinear text="TabSpeak" onPress={() => props.onNext?.()} />
);
