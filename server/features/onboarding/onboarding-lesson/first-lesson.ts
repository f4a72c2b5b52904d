import type {
  OnboardTopic,
  SuggestLesson,
} from '../../../../src/features/course/learn-feed/topics';
import type { Learner } from '../../../core/learner';
import { pictureOf, type Asker } from '../../../core/media';
import { studyLesson } from '../../study/study-lessons/course/lesson';
import { FIRST_LESSONS } from './lessons';

/** With which lesson the flow of a newcomer begins. */
const firstLessonOf = ({ onboarding }: Learner) => onboarding && FIRST_LESSONS[onboarding.flow];

/** While the road is told of a first lesson, it keeps all others shut. */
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

/** The same lesson as the one to take next. */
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

/** Whoever has been handed the lesson finds the road open, however they leave it. */
export function noteLesson(learner: Learner, lessonId: number) {
  const { onboarding } = learner;
  if (onboarding && lessonId === firstLessonOf(learner)) onboarding.isBegun = true;
}
