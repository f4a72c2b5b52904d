/*
 * Collects the sentences of all guided lessons into two flat lists, built once when the module
 * loads. One holds English answers alone, the other pairs of English and Vietnamese, including the
 * tutor's reactions.
 */
import type { Sentence } from '../../../course/content/types';
import { guidedLessons } from './content/lessons';
import type { ListenEntry } from './content/types';
import { gapped, REACTIONS, whole } from './listening';

function linesIn(entry: ListenEntry): Sentence[] {
  if ('ask' in entry) return [...entry.about.map(({ en, vi }): Sentence => [en, vi]), entry.ask];
  const { en, vi } = 'arrange' in entry ? entry.arrange : entry.type;
  return [
    [whole(en), vi],
    [gapped(en), vi],
  ];
}

const stories = Object.values(guidedLessons).map(({ story }) => story);

/** The likeliest answers to the questions that are answered aloud. */
export const likeliestAnswers = [
  ...Object.values(guidedLessons)
    .flatMap(({ listening }) => listening)
    .flatMap((entry) => ('right' in entry ? [entry.right[0]!, entry.wrong[0]!] : [])),
  ...stories.flatMap(({ questions }) => questions.map(({ answers }) => answers[0][0])),
];

/** All lines of the listening exercises and the stories. */
export const guidedLines: Sentence[] = [
  ...Object.values(guidedLessons).flatMap(({ listening }) => listening.flatMap(linesIn)),
  ...Object.values(REACTIONS).flat(),
  ...stories.flatMap(({ about, questions }) => [
    about,
    ...questions.flatMap(({ ask, answers }) => [ask, ...answers]),
  ]),
];
