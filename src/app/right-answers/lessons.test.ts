import { renderHook } from '@testing-library/react-native';

import { isRight as isRightDrill } from '#/features/lessons/structure-lessons/drills/choices';
import { shapeStructureLesson } from '#/features/lessons/structure-lessons/player/structure-walk';
import type { SentencesChoiceData, StructStep } from '#/features/lessons/structure-lessons/step';
import type { LearnStepData } from '#/features/lessons/word-lessons/exercise';
import { canBeFinished } from '#/features/lessons/word-lessons/player/can-be-finished';
import {
  phraseStep,
  wordStep,
  type StepChoice,
  type StepName,
} from '#/features/lessons/word-lessons/player/dispatch';
import {
  meaningCards,
  sentenceCards,
  wordCards,
} from '#/features/lessons/word-lessons/steps/choices/cards';
import { isSpelledRight, lettersOf } from '#/features/lessons/word-lessons/steps/letters/spelling';
import { useLetterInput } from '#/features/lessons/word-lessons/steps/letters/use-letter-input';

import { everyExercise } from '../../../server/features/lessons/lesson-base/every-exercise';
import { areRight, arranging, placing, turned } from './answers';
import { media, misjudged, type Judge } from './respelled';

function typing({ word }: LearnStepData, known: LearnStepData) {
  const { result } = renderHook(() => useLetterInput({ word, onSubmit() {} }));
  const slots = lettersOf(result.current.word);
  const letters = lettersOf(known.word!);
  return [isSpelledRight(slots, letters), isSpelledRight(slots, turned(letters))];
}

const judgesOfWords = (choice: StepChoice): Record<StepName, Judge<LearnStepData>> => ({
  TabChooseAnswer: (data) => areRight(wordCards(data)),
  VocabularyReview: (data) => areRight(wordCards(data)),
  TabChooseMeaning: (data) => areRight(meaningCards(data)),
  TabChooseSentence: (data) => areRight(sentenceCards(data)),
  TabFinishPhrase: typing,
  TabGuessingWordThroughPicture: typing,
  TabSpeak: typing,
  TabMoveToChooseAnswer: placing,
  TabRearrange: arranging(choice.type),
});

const { exercises, steps: drills } = everyExercise(media);

it.each([
  ['words', /WORD/, wordStep, 'hoc_tu'],
  ['phrases', /PHRASE/, phraseStep, 'hoc_cum'],
] as const)('judges the answers to exercises of %s', (_, types, stepOf, type) => {
  const faults = exercises
    .filter((exercise) => types.test(exercise.type))
    .flatMap((exercise) => {
      const choice = stepOf(exercise.type, { params: { type } });
      const judge = judgesOfWords(choice)[choice.step];
      return misjudged([exercise.data!], (data, known) => [
        canBeFinished(choice, data),
        ...judge(data, known),
      ]);
    });
  expect(faults).toEqual([]);
});

it('judges the answers to drills of structures', () => {
  const faults = drills
    .filter(({ type }) => /WORD|MULTIPLE/.test(type))
    .flatMap((drill) =>
      misjudged([drill.data as SentencesChoiceData], (data) => [
        !!shapeStructureLesson({ data_detail: [[{ ...drill, data } as StructStep]] }),
        ...data.answers!.map((answer) => isRightDrill(answer, data)),
      ]),
    );
  expect(faults).toEqual([]);
});
