/*
 * Maps each classic step code to the component that plays it.
 */
import type { StepListen } from '#/constants/listening-codes';

import type { ListenStepPlayer } from '../step';
import { TabAction4 } from './blanks';
import { TabAction5, TabAction6, TabAction7, TabAction8, TabSummary2 } from './checks';
import { TabAction1, TabAction2, TabSummary } from './choices';
import { TabAction3 } from './TabAction3';

/**
 * The satisfies check rejects a missing or unknown code at compile time, yet keeps the exact type
 * of each component, which a plain annotation would widen.
 */
export default {
  NGHE_HIEU_1: TabAction1,
  NGHE_HIEU_2: TabAction2,
  NGHE_HIEU_3: TabAction3,
  NGHE_HIEU_4: TabAction4,
  NGHE_HIEU_5: TabAction5,
  NGHE_HIEU_6: TabAction6,
  NGHE_HIEU_7: TabAction7,
  NGHE_HIEU_8: TabAction8,
  SUMMARY_1: TabSummary,
  SUMMARY_2: TabSummary2,
} satisfies Record<StepListen, ListenStepPlayer>;
