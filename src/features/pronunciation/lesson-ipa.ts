import type { IpaType } from '#/constants/pronunciation-codes';
import type { Id } from '#/features/learn-feed/store/road';

/** A lesson of the pronunciation course, as it is offered outside of it. */
export interface LessonIpa {
  id?: Id;
  pronounce?: { type_learn?: IpaType };
}

/** The course fetches the questions of such a lesson itself. */
export interface OfferedLessonParams {
  info: LessonIpa['pronounce'];
  infoLession: LessonIpa;
}
