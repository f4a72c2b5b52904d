import type { StatusLearn } from '#/constants/server-codes';
import type { AccessType, LessonType } from '#/features/course/learn-feed/topics';
import type { Duel } from '#/features/league/weekly-league/nudge/duel';
import type { Id } from '#/utils/id';

/** The data of a popup that compares the learner with a friend, and suggests a lesson. */
export interface NudgePopup {
  access_type?: AccessType;
  status?: StatusLearn;
  lesson_id: Id;
  thumbnail?: string;
  data?: {
    lesson?: {
      lesson_description?: string;
      lesson_name?: string;
      lesson_id?: Id;
      lesson_type?: LessonType;
      has_outline?: boolean;
    };
    detail?: Duel & { title?: string };
  };
}
