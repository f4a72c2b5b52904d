import { GlobalButton } from '#/components/GlobalButton';

import type { StepProps } from '../../exercise';

export type TabRearrangeProps = StepProps<
  | 'type'
  | 'isTyping'
  | 'numberCorrect'
  | 'totalCorrect'
  | 'isPractice'
  | 'turnPlay'
  | 'levelMissionId'
>;

export const TabRearrange = (props: TabRearrangeProps) => (
  <GlobalButton isLinear text="TabRearrange" onPress={() => props.onNext?.()} />
);
