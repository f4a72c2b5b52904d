import type { CourseMedia } from '../../../../course/media-for';
import { chooseMeaning, chooseSentence, listenAndChoose } from './choice-steps';
import { introducePattern, recapPattern } from './pattern-steps';
import { answerCue, fillByPicture, fillSentence, readCard, translate } from './speaking-steps';
import { isInFull, varied, type Taught, type TaughtInFull } from './taught';
import type { Draft } from './types';
import {
  arrangeWord,
  guessMeaning,
  listenAndSay,
  namePicture,
  placeWord,
  sayWord,
  typeWord,
  watchAndChoose,
  watchAndSay,
} from './word-steps';

/** Makes a step, or returns undefined if the lesson lacks the content for it. */
type Maker<From> = (taught: From, media: CourseMedia) => Draft | undefined;

const ofVariant =
  (make: Maker<TaughtInFull>): Maker<TaughtInFull> =>
  (taught, media) =>
    make(varied(taught), media);

/**
 * Recipes for lessons with an entry in `first-sentences.ts`. Each recipe lists the steps of one lesson, and
 * the next lesson uses the next recipe. Every recipe leads up to saying the whole sentence, and together
 * they contain every kind of drill.
 */
const FULL_RECIPES: Maker<TaughtInFull>[][] = [
  [guessMeaning, sayWord, chooseMeaning, readCard, ofVariant(answerCue)],
  [watchAndChoose, listenAndChoose, readCard, placeWord, ofVariant(fillByPicture), translate],
  [introducePattern, arrangeWord, chooseSentence, readCard, ofVariant(fillSentence), recapPattern],
  [readCard, watchAndSay, ofVariant(listenAndSay), namePicture, typeWord, answerCue],
];

/** Recipes for all other lessons. They only need the lesson's titles. */
const PLAIN_RECIPES: Maker<Taught>[][] = [
  [chooseMeaning, readCard, fillSentence, translate],
  [listenAndChoose, arrangeWord, readCard, chooseSentence, fillSentence],
  [chooseMeaning, readCard, arrangeWord, fillSentence, translate],
];

const inTurn = <Choice>(choices: Choice[], turn: number) => choices[turn % choices.length]!;

/** The steps that teach a sentence. `turn` decides which recipe is used. */
export const learningSteps = (taught: Taught, turn: number, media: CourseMedia) =>
  (isInFull(taught)
    ? inTurn(FULL_RECIPES, turn).map((make) => make(taught, media))
    : inTurn(PLAIN_RECIPES, turn).map((make) => make(taught, media))
  ).filter((step) => step !== undefined);

/**
 * The exercises of a topic's review. The learner first recognises the topic's sentences, and then says them.
 */
export const reviewPhases = (all: Taught[], media: CourseMedia) => ({
  'Nhớ lại': all.map((taught, at) => inTurn([listenAndChoose, chooseSentence], at)(taught, media)),
  'Luyện nói': all.map((taught, at) => inTurn([translate, fillSentence], at)(taught, media)),
});
