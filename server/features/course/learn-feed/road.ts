import type { RoadType } from '../../../../src/features/account/way-in/levels';
import type { Learner } from '../../../core/learner';
import { flowOf } from '../../../core/newcomers';

declare module '../../../core/learner' {
  interface Learner {
    /** The road that the learner chose last. */
    road?: RoadType;
  }
}

export const roadOf = (learner: Learner) => learner.road ?? flowOf(learner)?.road ?? 'TU_VUNG';
