import { isSameAnswer } from '#/utils/answers';

import { THREE_TRIES } from '../parts/scores';
import { HEAD_START } from '../parts/timing';
import type { ListenStepProps } from '../step';
import { QuestionStep, type QuestionData } from './QuestionStep';

/** The first of `answers` is the right one. */
type WithTexts = QuestionData & { answers?: string[] };
type WithMeanings = QuestionData & { answers?: { answer_en?: string; answer_vi?: string }[] };

/** If another answer has the same text as the right one, it is right, too. */
const textAnswers = ({ answers = [] }: WithTexts) =>
  answers.map((title) => ({ title, isRight: isSameAnswer(title, answers[0]) }));

/** Asks for the synonym or antonym of a word. */
export const TabChooseSynonymAntonym = (step: ListenStepProps<WithMeanings>) => (
  <QuestionStep
    step={step}
    answers={(step.data.answers ?? []).map(({ answer_en, answer_vi }, place) => ({
      title: answer_en,
      titleVI: answer_vi,
      isRight: place === 0,
    }))}
    scores={THREE_TRIES}
    isBrisk
    isGrid
    clipAfter={HEAD_START}
  />
);

export const TabTranslateWords = (step: ListenStepProps<WithTexts>) => (
  <QuestionStep
    step={step}
    answers={textAnswers(step.data)}
    scores={THREE_TRIES}
    isBrisk
    hasClip={false}
  />
);

/** Asks for the word that completes a sentence. */
export const TabCompleteSentence = (step: ListenStepProps<WithTexts>) => (
  <QuestionStep
    step={step}
    answers={textAnswers(step.data)}
    scores={[100]}
    clipAfter={HEAD_START}
  />
);

/** Asks about something that is said in the film. */
export const TabAnswerQuestion = (step: ListenStepProps<WithTexts>) => (
  <QuestionStep
    step={step}
    answers={textAnswers(step.data)}
    scores={[100, 60]}
    wayOn={step.isLast ? 'Hoàn thành' : undefined}
  />
);
