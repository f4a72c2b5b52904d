/*
 * Draws one button that calls the onNext of a picture-choice step when pressed, if there is one.
 */
import { GlobalButton } from '#/components/GlobalButton';

import type { PictureChoiceData, StructStepProps } from '../step';

export type TabChoosePictureStructProps = StructStepProps<PictureChoiceData>;

export const TabChoosePictureStruct = (props: TabChoosePictureStructProps) => (
  <GlobalButton isLinear text="TabChoosePictureStruct" onPress={() => props.onNext?.()} />
);
