import type { FlowName } from '../../../core/newcomers';
import type { CourseMedia } from '../../../course/media-for';
import { partOf } from '../../study/study-lessons/course/parts';
import type { Draft, StudyLesson } from '../../study/study-lessons/course/types';
import { askBackLesson, freeTimeLesson } from './free-time';
import { greetingLesson } from './greeting';

interface Entry {
  english: string;
  vietnamese: string;
  picture: string;
  steps: (media: CourseMedia) => Draft[];
  next?: number;
}

/** The lessons of the onboarding, by their ids. No lesson of a road has the same id. */
const LESSONS: Record<number, Entry> = {
  91: {
    english: 'How are you today?',
    vietnamese: 'Hôm nay bạn thế nào?',
    picture: 'lesson-girl',
    steps: greetingLesson,
  },
  92: {
    english: 'What do you do in your free time?',
    vietnamese: 'Lúc rảnh rỗi bạn làm gì?',
    picture: 'lesson-girl',
    steps: freeTimeLesson,
    next: 93,
  },
  93: {
    english: 'How about you?',
    vietnamese: 'Còn bạn thì sao?',
    picture: 'lesson-chat',
    steps: askBackLesson,
  },
};

/**
 * The id of the first lesson in each kind of onboarding. The kinds that aren't listed have no lesson and
 * lead straight to the road.
 */
export const FIRST_LESSONS: Partial<Record<FlowName, number>> = { questions: 91, spoken: 92 };

export const onboardingLessonIds = Object.keys(LESSONS).map(Number);

export function onboardingLesson(media: CourseMedia, id: number): StudyLesson | undefined {
  const entry = LESSONS[id];
  if (!entry) return undefined;
  return {
    lesson_id: id,
    lesson_name_en: entry.english,
    lesson_name_vi: entry.vietnamese,
    lesson_thumbnail: media.picture(entry.picture),
    has_outline: false,
    is_show_drop_survey: false,
    is_onboard_lesson: true,
    next_lesson: entry.next ? { lesson_id: entry.next, has_outline: false } : undefined,
    parts: [partOf({ id }, 'BASIC', entry.steps(media))],
  };
}
