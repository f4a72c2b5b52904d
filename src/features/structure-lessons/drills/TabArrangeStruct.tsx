/*
 * Draws one button that calls handleNext, if given. The step's onNext is taken out of the props,
 * so handleNext is the only way on.
 */
import { GlobalButton } from '#/components/GlobalButton';

import type { ArrangeStep, StructStepProps } from '../step';

export type TabArrangeStructProps = Omit<StructStepProps<ArrangeStep>, 'onNext'> & {
  handleNext?: () => void;
};

export const TabArrangeStruct = (props: TabArrangeStructProps) => (
  <GlobalButton isLinear text="TabArrangeStruct" onPress={() => props.handleNext?.()} />
);
