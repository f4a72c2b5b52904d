import { isRightFilling } from '#/components/chips/filling';
import { areInPlace } from '#/components/sentences/in-place';
import { isPlayable, rightWordsOf } from '#/features/gym/topic-review/exercises/playable';
import { piecesOf } from '#/features/lessons/word-lessons/steps/rearrange/pieces';
import { answerCards } from '#/features/sounds/sound-lessons/classic/answer-cards';
import { isAnswerable as isAnswerableInPlacement } from '#/features/tests/placement-test/questions/answerable';
import {
  areRightWords,
  isRightChoice,
  isUnderstood,
} from '#/features/tests/placement-test/questions/verdicts';
import type { LevelQuestionType, LevelTestQuestion } from '#/features/tests/placement-test/records';
import { isAnswerable } from '#/features/tests/stage-test/logic/content';
import { isRightSentence } from '#/features/tests/stage-test/questions/verdicts';
import type { ArrangeQuestion, TestQuestion } from '#/features/tests/stage-test/records';
import { plainText } from '#/utils/texts';

import { talkStages, topicsOf } from '../../../server/course/topics';
import { exercisesOf } from '../../../server/features/gym/topic-review/exercises';
import { everySoundLesson } from '../../../server/features/sounds/sound-lessons/every-lesson';
import { placementQuestions } from '../../../server/features/tests/placement-test/questions';
import { everyStageTest } from '../../../server/features/tests/stage-test/tests';
import { areRight, turned } from './answers';
import { media, misjudged, type Judge } from './respelled';

const choosing =
  (isRight: typeof isRightChoice): Judge<LevelTestQuestion> =>
  (question) =>
    question.answer_obfuscate!.map((answer) => isRight(question, answer));

/** Builds the sentence from its words, as they are in the word bank. */
const building: Judge<LevelTestQuestion> = ({ answer_obfuscate = [], answer_right }, known) => {
  const words = plainText(known.answer_right![0]).split(' ');
  const pieces = words.map((word) => answer_obfuscate[known.answer_obfuscate!.indexOf(word)]!);
  const question = { true_answer: answer_right?.[0] };
  return [isRightSentence(question, pieces), isRightSentence(question, turned(pieces))];
};

const PLACEMENT: Partial<Record<LevelQuestionType, Judge<LevelTestQuestion>>> = {
  knowledge1(question) {
    const words = question.answer_obfuscate!;
    return [areRightWords(question, words), areRightWords(question, turned(words))];
  },
  knowledge2: building,
  listening1: building,
  knowledge3: choosing(isRightChoice),
  knowledge4: choosing(isRightChoice),
  listening2: choosing(isUnderstood),
};

it('judges the answers of the placement test', () => {
  const questions = Object.values(placementQuestions(media)).flat();
  const faults = questions.flatMap((question) => {
    const judge = PLACEMENT[question.type];
    if (!judge) return [];
    return misjudged([question], (data, known) => [
      isAnswerableInPlacement(data),
      ...judge(data, known),
    ]);
  });
  expect(faults).toEqual([]);
});

it('judges what is arranged in the tests at the end of a stage', () => {
  const questions = everyStageTest(media)
    .flatMap(({ sections }) => Object.values(sections).flatMap((section) => section ?? []))
    .filter(({ subtype }) => subtype.includes('arrange')) as (ArrangeQuestion & TestQuestion)[];
  const faults = misjudged(questions, (question) => {
    const answers = question.answers as string[];
    const word = question.true_answer ?? '';
    const isRight = (pieces: string[]) =>
      question.subtype === 'vocabulary_arrange_letter'
        ? isRightFilling(piecesOf({ word, answers: pieces }), { right: word, separator: '' })
        : isRightSentence(question, pieces);
    return [isAnswerable(question), isRight(answers), isRight(turned(answers))];
  });
  expect(faults).toEqual([]);
});

it('keeps the exercises of a review, and knows the right word for each blank', () => {
  const exercises = topicsOf(talkStages).flatMap((topic) => exercisesOf(topic, media));
  const faults = exercises.flatMap(({ type, data }) =>
    type === 'LISTENING'
      ? misjudged([data!], (now, known) => {
          const right = rightWordsOf(now);
          const places = rightWordsOf(known).map((word) => known.words!.indexOf(word));
          const words = places.map((place) => now.words![place]!);
          return [
            isPlayable({ type, data: now }),
            areInPlace(words, right),
            areInPlace(
              words.map(() => ''),
              right,
            ),
          ];
        })
      : [],
  );
  expect(faults).toEqual([]);
});

it('judges the answers to questions about a word of the pronunciation course', () => {
  const { lessons } = everySoundLesson(media);
  const questions = lessons.flatMap(({ parts }) => parts.flatMap((part) => part.questions));
  const asked = questions.flatMap(({ data }) => (data?.answer_list ? data : []));
  expect(misjudged(asked, (data) => areRight(answerCards(data)))).toEqual([]);
});
