import type { IpaType } from '#/constants/pronunciation-codes';
import type { Id } from '#/utils/id';

export interface IpaPartInfo {
  type_learn?: IpaType;
  is_lock?: boolean;
}

/** A lesson of the course: one sound, in three parts that are played in this order. */
export interface IpaLessonItem {
  id?: Id;
  description?: string;
  /** It needs an account, unless it is the first one. */
  is_lock_register?: boolean;
  pronounce?: IpaPartInfo;
  pair?: IpaPartInfo;
  practice?: IpaPartInfo;
}
