import type { Sentence } from '../../course/content/types';
import type { Lesson } from '../../course/topics';
import type { Draft, StudyMedia } from '../course/types';
import { coffeeBarLines } from './at-the-coffee-bar';
import { forHereOrToGo } from './for-here-or-to-go';
import { noSugarLines, noSugarPlease } from './no-sugar-please';

type Write = (media: StudyMedia, lessonId: number) => Draft[];

/** Lessons of the road that are written out step by step and have no outline, by their English titles. */
const LESSONS: Partial<Record<string, Write>> = {
  'For here or to go?': forHereOrToGo,
  'No sugar, please': noSugarPlease,
};

export const writtenSteps = ({ english }: Pick<Lesson, 'english'>) => LESSONS[english];

/** All that is said in these lessons' chats. */
export const coffeeLines: Sentence[] = [...noSugarLines, ...coffeeBarLines];
