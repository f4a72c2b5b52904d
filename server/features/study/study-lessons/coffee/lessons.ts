import type { Sentence } from '../../../../course/content/types';
import type { CourseMedia } from '../../../../course/media-for';
import type { Lesson } from '../../../../course/topics';
import type { Draft } from '../course/types';
import { coffeeBarLines, coffeeDrills } from './at-the-coffee-bar';
import { forHereOrToGo } from './for-here-or-to-go';
import { noSugarLines, noSugarPlease } from './no-sugar-please';

type Write = (media: CourseMedia, lessonId: number) => Draft[];

/** Lessons of the road that are written out step by step and have no outline, by their English titles. */
const LESSONS: Partial<Record<string, Write>> = {
  'For here or to go?': forHereOrToGo,
  'No sugar, please': noSugarPlease,
};

export const writtenSteps = ({ english }: Lesson) => LESSONS[english];

export const hasOutline = (lesson: Lesson) => lesson.type === 'LEARN' && !writtenSteps(lesson);

/** Phases of a review that take the place of those that every review has. */
export const reviewDrills = ({ english }: Lesson, media: CourseMedia) =>
  english === 'At the coffee bar' ? { 'Luyện nói': coffeeDrills(media) } : {};

/** All that is said in these lessons' chats. */
export const coffeeLines: Sentence[] = [...noSugarLines, ...coffeeBarLines];
