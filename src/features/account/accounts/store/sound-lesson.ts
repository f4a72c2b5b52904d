import type { IpaType } from '#/constants/pronunciation-codes';
import type { Id } from '#/utils/id';

export interface IpaPartInfo {
  type_learn?: IpaType;
  is_lock?: boolean;
}

/** A lesson of the pronunciation course, about one sound. Its three parts are played in the order below. */
export interface IpaLessonItem {
  id?: Id;
  description?: string;
  /** Whether guests need an account for this lesson. */
  is_lock_register?: boolean;
  pronounce?: IpaPartInfo;
  pair?: IpaPartInfo;
  practice?: IpaPartInfo;
}
