import type { Asker } from '../../../../core/media';
import { mediaFor, type CourseMedia } from '../../../../course/media-for';
import { findLesson, type Lesson } from '../../../../course/topics';
import { onboardingLesson } from '../../../onboarding/onboarding-lesson/lessons';
import { hasOutline } from '../coffee/lessons';
import { learnParts, partsOf } from './parts';
import type { StudyLesson } from './types';

/**
 * The lessons of the vocabulary road's "giao_tiep" missions. Their ids are below 101, where those of the
 * communication road begin.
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

/** The mission that a lesson belongs to. Needed because the app's saves name only the lesson. */
export const missionOfLesson = (lessonId: number) => findMissionLesson(lessonId)?.mission;

/** A learner who leaves this lesson early is asked why. */
const DROP_SURVEY_LESSON = 201;

/**
 * Returns the lesson's id, given the id of a step or a part. No step or part has the id `lesson_id * 100`,
 * which is kept for the OUTLINE step.
 */
export const lessonIdOf = (detailId: number) => Math.floor(detailId / 100);

export function lessonWith(media: CourseMedia, lessonId: number): StudyLesson | undefined {
  const about = (lesson: Lesson) => ({
    lesson_id: lesson.id,
    lesson_name_en: lesson.english,
    lesson_name_vi: lesson.vietnamese,
    lesson_thumbnail: media.picture(`lesson-${lesson.picture}`),
    is_show_drop_survey: lesson.id === DROP_SURVEY_LESSON,
  });
  // A mission's lesson has no outline, because the outline would open the lesson again without its mission.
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
