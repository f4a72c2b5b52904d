import type { OnboardTopic } from '../../src/features/study-requests/topics';
import type { Learner } from '../learners';
import { pictureOf, type Asker } from '../media';
import { FIRST_LESSONS } from './onboarding/lessons';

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

/** Whoever has been handed the lesson finds the road open, however they leave it. */
export function noteLesson(learner: Learner, lessonId: number) {
  const { onboarding } = learner;
  if (onboarding && lessonId === firstLessonOf(learner)) onboarding.isBegun = true;
}
