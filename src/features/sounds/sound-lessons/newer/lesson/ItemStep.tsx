import type { InteractiveVideo, IpaDetailItem } from '#/features/sounds/pronunciation/newer-course';

import { LevelOneStepThreeScreen } from '../speak/LevelOneStepThreeScreen';
import { LevelOneStepTwoScreen } from '../speak/LevelOneStepTwoScreen';
import { LevelTwoScreen } from '../speak/LevelTwoScreen';
import { LevelOneStepOneScreen } from '../video/LevelOneStepOneScreen';
import type { IpaLearnContext } from './step';

/** Renders one item of a lesson. An item of an unknown type is shown as a video. */
export function ItemStep(step: IpaLearnContext & { item: IpaDetailItem }) {
  const { item } = step;
  switch (item.type) {
    case 'IPA_PAIR':
      return <LevelOneStepTwoScreen {...step} content={item.data ?? {}} />;
    case 'IPA_SELECT':
      return <LevelOneStepThreeScreen {...step} content={item.data ?? {}} />;
    case 'IPA_PRONUNCIATION':
      return <LevelTwoScreen {...step} content={item.data ?? {}} />;
    default:
      return <LevelOneStepOneScreen {...step} content={(item.data ?? {}) as InteractiveVideo} />;
  }
}
