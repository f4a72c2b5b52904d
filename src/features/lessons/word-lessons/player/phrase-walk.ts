import { LESSON_LEARN, type LessonLearn } from '#/constants/word-lesson-codes';

import type { LearnExercise } from '../exercise';
import { isPlayable, lacksContent } from './exercise-kinds';

/**
 * The exercises of one word or phrase, as the server sends them. In a review, an exercise can be a list of
 * its forms for the two answer modes, and all of them are played.
 */
export type SentGroup = (LearnExercise | LearnExercise[])[];

export interface SentLesson {
  data_detail?: SentGroup[];
  turn_play?: number;
}

/**
 * Flattens each group: first the exercises that have a single form, then all forms of the others. @public
 */
export const refactorPractice = (groups: SentGroup[]): LearnExercise[][] =>
  groups.map((items) => [
    ...items.filter((item): item is LearnExercise => !Array.isArray(item)),
    ...items.filter((item) => Array.isArray(item)).flat(),
  ]);

/** The two kinds of exercise that are moved to the end of a lesson. */
const CLOSING_KINDS = {
  PHRASE: [LESSON_LEARN.LEARN_CHOOSE_SENTENCE_PHRASE, LESSON_LEARN.LEARN_LISTEN_ARRANGE_PHRASE],
  WORD: [LESSON_LEARN.LEARN_LISTEN_VIDEO_WORD, LESSON_LEARN.LEARN_TRANSLATE_WORD],
} as const;

type Learned = keyof typeof CLOSING_KINDS;

/**
 * Moves the closing exercises into a group of their own at the end of the lesson. The two kinds alternate
 * there, and come from groups that are half a lesson apart, so that the same phrase seldom comes twice in a
 * row. If the number of groups is even and above two, one exercise of the second kind stays in its group.
 */
export function formatPhraseData(sent: SentGroup[], learned: Learned): LearnExercise[][] {
  const groups = refactorPractice(sent).map((group) => group.filter(isPlayable));
  const [first, second] = CLOSING_KINDS[learned];
  const half = Math.floor(groups.length / 2);

  function take(kind: LessonLearn, index: number) {
    const group = groups[index];
    if (!group) return [];
    groups[index] = group.filter(({ type }) => type !== kind);
    return group.filter(({ type }) => type === kind).slice(0, 1);
  }

  const closing = [...groups.keys()].flatMap((index) => {
    if (groups.length === 2 && index === 1) return [...take(second, 0), ...take(first, 1)];
    const partner = index <= half ? index + half : index - half - 1;
    return [...take(first, index), ...take(second, partner)];
  });
  return closing.length ? [...groups, closing] : groups;
}

export interface FunFact {
  title?: string;
  content?: string;
  image?: string;
}

/** The indexes of the groups that a fun fact follows. */
const FUN_AFTER = [2, 8, 12];

const TELLS_FUN: LessonLearn[] = [
  LESSON_LEARN.LEARN_SENTENCE_CODE_SWITCHING_WORD,
  LESSON_LEARN.LEARN_SENTENCE_CODE_SWITCHING_PHRASE,
];

/** Picks one of the first two fun facts of a group at random. Any part of a fact may be missing. */
function funFactOf(group: LearnExercise[]): FunFact | undefined {
  const { fun_title, fun_content, fun_image } =
    group.find(({ type }) => TELLS_FUN.includes(type)) ?? {};
  const pick = (fun_title?.length ?? 0) > 1 && Math.random() < 0.5 ? 1 : 0;
  const fact = {
    title: fun_title?.[pick] ?? undefined,
    content: fun_content?.[pick] ?? undefined,
    image: fun_image,
  };
  return Object.values(fact).some(Boolean) ? fact : undefined;
}

export interface PhraseTurn {
  exercise: LearnExercise;
  cursor: { indexNow: number; step: number };
  /** The fun fact to show when the exercise is done. */
  funFact?: FunFact;
}

/** Lists the exercises of all groups in order, each with its position and the fun fact that follows it. */
export const turnsOf = (groups: LearnExercise[][]): PhraseTurn[] =>
  groups.flatMap((group, indexNow) =>
    group.map((exercise, step) => ({
      exercise,
      cursor: { indexNow, step },
      funFact:
        step === group.length - 1 && FUN_AFTER.includes(indexNow) ? funFactOf(group) : undefined,
    })),
  );

/**
 * Returns the index of the next word's first exercise, or the length of the lesson if this is the last word.
 */
export function nextGroup(turns: PhraseTurn[], index: number) {
  const group = turns[index]?.cursor.indexNow ?? 0;
  const next = turns.findIndex(({ cursor }) => cursor.indexNow > group);
  return next < 0 ? turns.length : next;
}

/** Turns the server's reply into a lesson. Returns undefined if it has no exercises. */
export function shapePhraseLesson({ data_detail, turn_play }: SentLesson, learned: Learned) {
  const groups = formatPhraseData(data_detail ?? [], learned);
  const turns = turnsOf(groups.map((group) => group.filter((each) => !lacksContent(each))));
  return turns.length ? { turns, turnPlay: turn_play } : undefined;
}
