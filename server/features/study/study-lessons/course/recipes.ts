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

/** Makes nothing where the lesson's entry lacks what the step needs. */
type Maker<From> = (taught: From, media: CourseMedia) => Draft | undefined;

const ofVariant =
  (make: Maker<TaughtInFull>): Maker<TaughtInFull> =>
  (taught, media) =>
    make(varied(taught), media);

/** Each ends with the whole sentence. Together they hold every kind of drill. */
const FULL_RECIPES: Maker<TaughtInFull>[][] = [
  [guessMeaning, sayWord, chooseMeaning, readCard, ofVariant(answerCue)],
  [watchAndChoose, listenAndChoose, readCard, placeWord, ofVariant(fillByPicture), translate],
  [introducePattern, arrangeWord, chooseSentence, readCard, ofVariant(fillSentence), recapPattern],
  [readCard, watchAndSay, ofVariant(listenAndSay), namePicture, typeWord, answerCue],
];

/** For a lesson that has nothing but its titles. */
const PLAIN_RECIPES: Maker<Taught>[][] = [
  [chooseMeaning, readCard, fillSentence, translate],
  [listenAndChoose, arrangeWord, readCard, chooseSentence, fillSentence],
  [chooseMeaning, readCard, arrangeWord, fillSentence, translate],
];

const inTurn = <Choice>(choices: Choice[], turn: number) => choices[turn % choices.length]!;

/** The steps that teach a sentence. `turn` counts the lessons before it. */
export const learningSteps = (taught: Taught, turn: number, media: CourseMedia) =>
  (isInFull(taught)
    ? inTurn(FULL_RECIPES, turn).map((make) => make(taught, media))
    : inTurn(PLAIN_RECIPES, turn).map((make) => make(taught, media))
  ).filter((step) => step !== undefined);

/** A topic's sentences are recognised first, and then said. */
export const reviewPhases = (all: Taught[], media: CourseMedia) => ({
  'Nhớ lại': all.map((taught, at) => inTurn([listenAndChoose, chooseSentence], at)(taught, media)),
  'Luyện nói': all.map((taught, at) => inTurn([translate, fillSentence], at)(taught, media)),
});
