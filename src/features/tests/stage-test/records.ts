import type { PlacedWord } from '#/components/word-bank/answer';
import type { STEP_FINISH_TEST } from '#/constants/stage-codes';
import type { SubtitleLine } from '#/media/players/GlobalAudioPlayer/subtitles';
import type { ScoredWord } from '#/media/speech/types';
import type { Id } from '#/utils/id';

/**
 * The fields that all questions of a test share. The learner's answer is later saved as part of the
 * question's record.
 */
interface Question {
  question_id: Id;
  /** Whether the question was answered earlier in this attempt. If so, it isn't asked again. */
  is_pass?: boolean | null;
  content_status?: AnswerMark;
}

/** "Right" or "wrong", in the words that the result shows. */
export type AnswerMark = 'Đúng' | 'Sai';

export interface ChoiceAnswer {
  /** A text, or the address of a picture. */
  answer: string;
  is_correct?: boolean | null;
  /**
   * Whether the learner has chosen this answer. Some types of question save the choice in `selected`
   * instead.
   */
  is_selected?: boolean | null;
}

/** A question with answers to choose from. Each type of question shows some of these texts. */
export interface ChoiceQuestion extends Question {
  /** The instruction. */
  description?: string | null;
  title?: string | null;
  question?: string | null;
  /** A second line below the question. Some types of question show `detail` or `type` there instead. */
  question_vi?: string | null;
  detail?: string | null;
  type?: string | null;
  audio?: string | null;
  answers?: ChoiceAnswer[] | null;
  selected?: ChoiceAnswer | null;
}

/** The learner's best take, and how many takes there were. */
export interface SpokenTry {
  /** The score of the best take, from 0 to 100. Absent until a take has been scored. */
  score?: number;
  dataRecord: ScoredWord[] | null;
  myAudio: string | null;
  countRecord: number;
  isNewDataLookup?: boolean;
  isRecording: boolean;
  isLoading: boolean;
}

interface SpokenQuestion extends Question {
  description?: string | null;
  word?: string | null;
  meaning_vi?: string | null;
  ipa_symbols?: string | null;
  audio?: string | null;
  selected?: SpokenTry | null;
}

/** A sentence in which a word is missing. The learner builds the word from its pieces. */
interface PiecesQuestion extends Question {
  description?: string | null;
  /** The sentence. Its gap is written as one or more "_". */
  question?: string | null;
  question_vi?: string | null;
  answers?: string[] | null;
  true_answer?: string | null;
  selected?: string | null;
}

export interface ArrangedWords {
  /** The words in the order in which the bank showed them, including its remove key. */
  arrAnswer: string[];
  answeredWords: PlacedWord[];
}

export interface ArrangeQuestion extends Question {
  description?: string | null;
  question?: string | null;
  /** The words in the right order. */
  answers?: string[] | null;
  true_answer?: string | null;
  selected?: ArrangedWords | null;
}

interface FilledBlanks {
  history_replace: string[];
  right_answer: string[];
  list_answer: string[];
}

interface BlanksQuestion extends Question {
  title?: string | null;
  /** The sentence. Each "_" is a blank. */
  question?: string | null;
  audio?: string | null;
  /**
   * The words of the bank. Until the question is answered, the right ones come first, in the order of the
   * blanks.
   */
  answers?: string[] | null;
  selected?: FilledBlanks | null;
}

export interface PlacedIdea {
  value: string;
  /** The idea's right place, counted from 1. */
  order: number;
}

export interface IdeasQuestion extends Question {
  audio?: string | null;
  subtitles?: SubtitleLine[] | null;
  /** The ideas in the right order or, once answered, in the learner's order. */
  answers?: string[] | PlacedIdea[] | null;
}

type Codes = typeof STEP_FINISH_TEST;

/** The record of each type of question, by its `subtype`. */
export interface Questions {
  vocabulary_translate: ChoiceQuestion;
  vocabulary_picking_word: ChoiceQuestion;
  vocabulary_picking_sentence: ChoiceQuestion;
  vocabulary_arrange_letter: PiecesQuestion;
  vocabulary_arrange_word: ArrangeQuestion;
  /** Never shown, and always counted as right. */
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

/** Any question of the test. Its `subtype` determines the other fields. */
export type TestQuestion = { [Code in QuestionCode]: QuestionOf<Code> }[QuestionCode];
