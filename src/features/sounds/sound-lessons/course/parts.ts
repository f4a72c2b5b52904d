import { IPA_TYPE } from '#/constants/pronunciation-codes';
import type { IpaLessonItem, IpaPartInfo } from '#/features/account/accounts/store/sound-lesson';

const PARTS = {
  pronounce: IPA_TYPE.HOC_PHAT_AM,
  pair: IPA_TYPE.CAP_TU,
  practice: IPA_TYPE.LUYEN_TAP,
} as const;
export type PartName = keyof typeof PARTS;

/** Returns one part of a lesson. Its `type_learn` is known even if the server leaves it out. */
export const partOf = (lesson: IpaLessonItem, name: PartName): IpaPartInfo => ({
  type_learn: PARTS[name],
  ...lesson[name],
});

/** The parts of a lesson, in the order in which they are played. */
export const partsOf = (lesson: IpaLessonItem) =>
  (Object.keys(PARTS) as PartName[]).map((name) => partOf(lesson, name));
