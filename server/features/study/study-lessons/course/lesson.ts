import type { Asker } from '../../../../core/media';
import { mediaFor, type CourseMedia } from '../../../../course/media-for';
import { findLesson, type Lesson } from '../../../../course/topics';
import { onboardingLesson } from '../../../onboarding/onboarding-lesson/lessons';
import { hasOutline } from '../coffee/lessons';
import { learnParts, partsOf } from './parts';
import type { StudyLesson } from './types';

/**
 * The lessons of the vocabulary road's "giao_tiep" missions. Those of the communication road begin
 * at 101.
 */
const missionLessons: (Lesson & { mission: number })[] = [
  {
    id: 99,
    mission: 207,
    type: 'LEARN',
    access: 'DEVICE',
    picture: 'girl',
    english: 'This is my mother',
    vietnamese: 'Đây là mẹ mình',
  },
  {
    id: 98,
    mission: 706,
    type: 'LEARN',
    access: 'DEVICE',
    picture: 'calendar',
    english: 'What time is it?',
    vietnamese: 'Mấy giờ rồi?',
  },
];

export const missionLessonIds = missionLessons.map(({ id }) => id);

export const lessonOfMission = (missionId: number) =>
  missionLessons.find(({ mission }) => mission === missionId)?.id;

const findMissionLesson = (lessonId: number) => missionLessons.find(({ id }) => id === lessonId);

/** The saves of such a lesson don't name its mission. */
export const missionOfLesson = (lessonId: number) => findMissionLesson(lessonId)?.mission;

/** Whoever leaves this one is asked why. */
const DROP_SURVEY_LESSON = 201;

/** Of a step or a part. `lesson_id * 100` itself is nobody's, and free for the OUTLINE step. */
export const lessonIdOf = (detailId: number) => Math.floor(detailId / 100);

export function lessonWith(media: CourseMedia, lessonId: number): StudyLesson | undefined {
  const about = (lesson: Lesson) => ({
    lesson_id: lesson.id,
    lesson_name_en: lesson.english,
    lesson_name_vi: lesson.vietnamese,
    lesson_thumbnail: media.picture(`lesson-${lesson.picture}`),
    is_show_drop_survey: lesson.id === DROP_SURVEY_LESSON,
  });
  // An outline would open the lesson anew, apart from its mission.
  const missionLesson = findMissionLesson(lessonId);
  if (missionLesson) {
    return { ...about(missionLesson), has_outline: false, parts: learnParts(missionLesson, media) };
  }
  const found = findLesson(lessonId);
  if (!found) return onboardingLesson(media, lessonId);
  const { lesson, topic } = found;
  const parts = partsOf(lesson, topic, media);
  return { ...about(lesson), has_outline: hasOutline(lesson), parts };
}

export const studyLesson = (asker: Asker, lessonId: number) =>
  lessonWith(mediaFor(asker), lessonId);
