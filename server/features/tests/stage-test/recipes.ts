/*
 * Joins the word and listening recipes into the one `ask` object that test contents call. Recipe
 * names must differ, as a listening recipe would replace a word recipe of the same name.
 */
import type { LessonMedia } from '../../../course/lesson-media';
import type { Drafts } from './draft';
import { listeningQuestions, passageNamed } from './listening-questions';
import { wordQuestions } from './word-questions';

export const recipes = (media: LessonMedia) => ({
  ...wordQuestions(media),
  ...listeningQuestions(media),
});

/** Creates the questions of a stage's test. */
export type TestContent = (ask: ReturnType<typeof recipes>, find: typeof passageNamed) => Drafts;
