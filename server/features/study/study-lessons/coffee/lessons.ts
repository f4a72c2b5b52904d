import type { Sentence } from '../../../../course/content/types';
import type { CourseMedia } from '../../../../course/media-for';
import type { Lesson } from '../../../../course/topics';
import type { Draft } from '../course/types';
import { coffeeBarLines, coffeeDrills } from './at-the-coffee-bar';
import { forHereOrToGo } from './for-here-or-to-go';
import { noSugarLines, noSugarPlease } from './no-sugar-please';

type Write = (media: CourseMedia, lessonId: number) => Draft[];

/**
 * The road's lessons whose steps are written by hand, keyed by the lessons' English titles. They have no
 * outline.
 */
const LESSONS: Partial<Record<string, Write>> = {
  'For here or to go?': forHereOrToGo,
  'No sugar, please': noSugarPlease,
};

export const writtenSteps = ({ english }: Lesson) => LESSONS[english];

export const hasOutline = (lesson: Lesson) => lesson.type === 'LEARN' && !writtenSteps(lesson);

/** Phases that replace those with the same name in a topic's review. */
export const reviewDrills = ({ english }: Lesson, media: CourseMedia) =>
  english === 'At the coffee bar' ? { 'Luyện nói': coffeeDrills(media) } : {};

/** Lines of the chats in these lessons, with their translations. */
export const coffeeLines: Sentence[] = [...noSugarLines, ...coffeeBarLines];
