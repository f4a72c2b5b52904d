import type { PlacedWord } from '#/components/word-bank/answer';
import type { STEP_FINISH_TEST } from '#/constants/stage-codes';
import type { SubtitleLine } from '#/media/players/GlobalAudioPlayer/subtitles';
import type { ScoredWord } from '#/media/speech/types';
import type { Id } from '#/utils/id';

/** What every question of a test has. Once answered, it is kept with the answer written into it. */
interface Question {
  question_id: Id;
  /** Answered in this attempt already: it is not asked again. */
  is_pass?: boolean | null;
  content_status?: AnswerMark;
}

/** Right, or wrong. The result shows these texts. */
export type AnswerMark = 'Đúng' | 'Sai';

export interface ChoiceAnswer {
  /** A text, or the address of a picture. */
  answer: string;
  is_correct?: boolean | null;
  /** Written into the answers of the questions that mark the choice there. */
  is_selected?: boolean | null;
}

/** Each kind shows some of these texts. */
export interface ChoiceQuestion extends Question {
  /** What to do. */
  description?: string | null;
  title?: string | null;
  question?: string | null;
  /** A second line. */
  question_vi?: string | null;
  detail?: string | null;
  type?: string | null;
  audio?: string | null;
  answers?: ChoiceAnswer[] | null;
  selected?: ChoiceAnswer | null;
}

/** The best of the learner's takes, and how many there were. */
export interface SpokenTry {
  /** From 0 to 100; absent until a take has been scored. */
  score?: number;
  dataRecord: ScoredWord[] | null;
  myAudio: string | null;
  countRecord: number;
  isNewDataLookup?: boolean;
  isRecording: boolean;
  isLoading: boolean;
}

export interface SpokenQuestion extends Question {
  description?: string | null;
  /** What is to be said. */
  word?: string | null;
  meaning_vi?: string | null;
  ipa_symbols?: string | null;
  audio?: string | null;
  selected?: SpokenTry | null;
}

/** A word that is missing from a sentence, to be put together from its pieces. */
export interface PiecesQuestion extends Question {
  description?: string | null;
  /** The gap is a run of "_". */
  question?: string | null;
  question_vi?: string | null;
  answers?: string[] | null;
  true_answer?: string | null;
  selected?: string | null;
}

export interface ArrangedWords {
  /** As the bank showed them, with its remove key. */
  arrAnswer: string[];
  answeredWords: PlacedWord[];
}

export interface ArrangeQuestion extends Question {
  description?: string | null;
  question?: string | null;
  /** In the right order. */
  answers?: string[] | null;
  true_answer?: string | null;
  selected?: ArrangedWords | null;
}

export interface FilledBlanks {
  history_replace: string[];
  right_answer: string[];
  list_answer: string[];
}

export interface BlanksQuestion extends Question {
  title?: string | null;
  /** Each "_" is a blank. */
  question?: string | null;
  audio?: string | null;
  /** Those for the blanks come first, in their order. */
  answers?: string[] | null;
  selected?: FilledBlanks | null;
}

export interface PlacedIdea {
  value: string;
  /** Its right place, from 1. */
  order: number;
}

export interface IdeasQuestion extends Question {
  audio?: string | null;
  subtitles?: SubtitleLine[] | null;
  /** In the right order; once answered, in the learner's. */
  answers?: string[] | PlacedIdea[] | null;
}

type Codes = typeof STEP_FINISH_TEST;

/** By their `subtype`. */
export interface Questions {
  vocabulary_translate: ChoiceQuestion;
  vocabulary_picking_word: ChoiceQuestion;
  vocabulary_picking_sentence: ChoiceQuestion;
  vocabulary_arrange_letter: PiecesQuestion;
  vocabulary_arrange_word: ArrangeQuestion;
  /** Is never shown, and always right. */
  vocabulary_joining_word: Question;
  speaking_normal: SpokenQuestion;
  speaking_advance: ChoiceQuestion;
  listening_2: ChoiceQuestion;
  listening_3: IdeasQuestion;
  listening_4: BlanksQuestion;
  listening_5: ChoiceQuestion;
  listening_7: ChoiceQuestion;
  listening_8: ChoiceQuestion;
  listening_summary_1: ChoiceQuestion;
  listening_summary_2: ChoiceQuestion;
  make_sentence_choose_meaning: ChoiceQuestion;
  make_sentence_choose_multiple: ChoiceQuestion;
  make_sentence_choose_image: ChoiceQuestion;
  make_sentence_arrange_word: ArrangeQuestion;
}

export type QuestionCode = keyof Questions & Codes[keyof Codes];

export type QuestionOf<Code extends QuestionCode> = Questions[Code] & { subtype: Code };

/** A question as the test has it. Whoever shows it knows its kind by its code. */
export type TestQuestion = { [Code in QuestionCode]: QuestionOf<Code> }[QuestionCode];
