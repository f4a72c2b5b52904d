import type { LessonLearn } from '#/constants/word-lesson-codes';

import type { LearnStepProps } from '../exercise';
import type { LearnWordParams } from '../route-params';
import { baseTypeOf, isTypingForm, kindOf, practisedIn, type ExerciseKind } from './exercise-kinds';
import { isPhraseLesson, learnedIn, missionsOf } from './mission';

export type StepName =
  | 'TabChooseAnswer'
  | 'TabChooseMeaning'
  | 'TabChooseSentence'
  | 'TabFinishPhrase'
  | 'TabGuessingWordThroughPicture'
  | 'TabMoveToChooseAnswer'
  | 'TabRearrange'
  | 'TabSpeak'
  | 'VocabularyReview';

/** A step, and the props that it gets besides `data`, `onNext` and `isLoading`. */
export type StepChoice = { step: StepName } & Omit<LearnStepProps, 'data' | 'onNext' | 'isLoading'>;

/** What a player provides for its steps. */
export type Host = { params: LearnWordParams } & Pick<
  LearnStepProps,
  'turnPlay' | 'totalCorrect' | 'numberCorrect' | 'handleShowSkip' | 'finishTurn' | 'reportRef'
>;

/**
 * The step for each kind of exercise, with the props that all players pass to it. Each player adds more
 * props.
 */
function sharedRows(type: LessonLearn, host: Host) {
  const { params, turnPlay, totalCorrect, reportRef, finishTurn } = host;
  const { level, levelMissionId } = missionsOf(params);
  const saves = { turnPlay, levelMissionId, type: learnedIn(params) } as const;
  const isPhrase = isPhraseLesson(params);
  const chooseSentence = { step: 'TabChooseSentence', type: params.type } as const;
  const arrange = { step: 'TabRearrange', type: params.type } as const;

  return {
    codeSwitching: { step: 'TabChooseAnswer' },
    recognise: isPhrase ? { step: 'TabChooseMeaning' } : { ...arrange, totalCorrect },
    speak: {
      step: 'TabSpeak',
      typeWord: params.type,
      level,
      turnPlay,
      totalCorrect,
      reportRef,
      finishTurn,
    },
    moveToBlank: { step: 'TabMoveToChooseAnswer', type: params.type },
    chooseExample: chooseSentence,
    guessPicture: { step: 'TabGuessingWordThroughPicture' },
    finishSentence: { step: 'TabFinishPhrase' },
    arrange,
    inContext: isPhrase ? chooseSentence : { step: 'VocabularyReview', ...saves, isSubmit: false },
    translate: { step: 'TabChooseMeaning', isTitleVN: true },
    review: {
      step: 'VocabularyReview',
      ...saves,
      // A review mixes words and phrases, so `type` depends on the exercise.
      ...(params.isPractice && { type: practisedIn(type) }),
      isPractice: true,
      isShowIconPractice: true,
    },
  } satisfies Record<ExerciseKind, StepChoice>;
}

type Additions = Partial<Record<ExerciseKind, Partial<StepChoice>>>;

/** Returns the word player's step for a type of exercise. */
export function wordStep(type: LessonLearn, host: Host): StepChoice {
  const { params, turnPlay, totalCorrect, numberCorrect, handleShowSkip } = host;
  const kind = kindOf(type);
  const form = isTypingForm(type);
  const isPhrase = isPhraseLesson(params);
  // Practice exercises count as practice even in an ordinary lesson, except `arrange` exercises whose type
  // names an answer mode, such as `PRACTICE_WORD_LEVEL_2_TYPE_MODE`.
  const practised = kind === 'arrange' && form !== undefined ? undefined : practisedIn(type);
  const lessonKind = practised ?? params.type;
  const isPractice = !!practised || params.isPractice;
  const { levelMissionId } = missionsOf(params);
  const practice = { type: lessonKind, isPractice, turnPlay, levelMissionId };

  const additions: Additions = {
    codeSwitching: { numberCorrect, totalCorrect },
    recognise: isPhrase
      ? {}
      : { isTyping: form ?? type === 'LEARN_LISTEN_ARRANGE_WORD', numberCorrect },
    speak: {
      typeWord: lessonKind,
      isTyping: form ?? false,
      isPractice,
      isRelearn: params.isRelearn ?? false,
      numberCorrect,
      handleShowSkip,
    },
    guessPicture: { isTyping: form ?? true, totalCorrect },
    finishSentence: { ...practice, isTyping: form ?? type === 'LEARN_GUESSING_SENTENCE_WORD' },
    arrange: practice,
    inContext: isPhrase
      ? {}
      : { isTyping: form ?? type === 'LEARN_LISTEN_VIDEO_WORD', isChooseFull: true, totalCorrect },
    review: { isTyping: true },
  };
  return { ...sharedRows(type, host)[kind], ...additions[kind] };
}

/**
 * Returns the phrase player's step for a type of exercise. The learner can't change the answer mode in this
 * player, so `isTyping` is only set if the type names a mode.
 */
export function phraseStep(type: LessonLearn, host: Host): StepChoice {
  // In a phrase lesson, `PRACTICE_WORD_LEVEL_2` lets the learner choose the meaning instead of arranging
  // pieces.
  const kind = baseTypeOf(type) === 'PRACTICE_WORD_LEVEL_2' ? 'recognise' : kindOf(type);
  const isTyping = isTypingForm(type);
  const run = { totalCorrect: host.totalCorrect };

  const additions: Additions = {
    recognise: run,
    chooseExample: run,
    arrange: run,
    inContext: isPhraseLesson(host.params) ? run : {},
    review: run,
  };
  const row = sharedRows(type, host)[kind];
  return {
    ...row,
    ...additions[kind],
    ...(isTyping !== undefined && { isTyping }),
    // Ends a spoken `VocabularyReview` after three wrong tries. Otherwise, a learner who can't get the word
    // right would be stuck, because they can't switch to touch in this player.
    ...(row.step === 'VocabularyReview' && isTyping === false && { isChooseFull: true }),
  };
}

/**
 * Returns a review's step for a type of exercise. Practice exercises get the word player's step, which saves
 * the result. All others get the phrase player's step.
 */
export function reviewStep(type: LessonLearn, host: Host): StepChoice {
  if (!practisedIn(type)) return phraseStep(type, host);
  const row = wordStep(type, host);
  return row.step === 'TabFinishPhrase'
    ? { ...row, isTyping: isTypingForm(type) }
    : { ...row, totalCorrect: host.totalCorrect };
}
