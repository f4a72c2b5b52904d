import type {
  OnboardTopic,
  SuggestLesson,
} from '../../../../src/features/course/learn-feed/topics';
import type { Learner } from '../../../core/learner';
import { pictureOf, type Asker } from '../../../core/media';
import { studyLesson } from '../../study/study-lessons/course/lesson';
import { FIRST_LESSONS } from './lessons';

/** The id of the first lesson in the learner's onboarding. Some onboardings have none. */
const firstLessonOf = ({ onboarding }: Learner) => onboarding && FIRST_LESSONS[onboarding.flow];

/**
 * The card on the road that opens the learner's first lesson. As long as the server sends it, the app keeps
 * all other lessons locked.
 */
export function firstTopic(asker: Asker): OnboardTopic | undefined {
  const lesson_id = firstLessonOf(asker.learner);
  if (!lesson_id || asker.learner.onboarding?.isBegun) return undefined;
  return {
    stage_name: 'Bắt đầu từ đây',
    name: 'Bài học đầu tiên của bạn',
    button_text: 'Học ngay',
    thumbnail: pictureOf(asker, 'topic-friends'),
    current_lesson: { lesson_id },
  };
}

/** The first lesson as the road's suggestion of what to learn next. */
export function firstSuggestion(asker: Asker): SuggestLesson | undefined {
  const lesson = studyLesson(asker, Number(firstLessonOf(asker.learner)));
  return (
    lesson && {
      lesson_id: lesson.lesson_id,
      lesson_name: lesson.lesson_name_en,
      lesson_name_vi: lesson.lesson_name_vi,
      thumbnail: lesson.lesson_thumbnail,
      access_type: 'DEVICE',
      has_outline: lesson.has_outline,
      is_first_lesson: true,
      button_text: 'Học ngay',
    }
  );
}

/**
 * Called when a learner is given a lesson. Once they have been given their first one, the road is open, even
 * if they leave that lesson.
 */
export function noteLesson(learner: Learner, lessonId: number) {
  const { onboarding } = learner;
  if (onboarding && lessonId === firstLessonOf(learner)) onboarding.isBegun = true;
}
