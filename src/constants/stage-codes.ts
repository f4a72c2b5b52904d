import type { ValueOf } from '#/utils/value-of';

/** The types of questions in the test at the end of a stage, sent as `subtype`. */
export const STEP_FINISH_TEST = {
  TAB_CHOOSE_THE_RIGHT_SENTENCE: 'vocabulary_translate',
  TAB_FILL_WORDS_IN_THE_EXAMPLE: 'vocabulary_arrange_letter',
  TAB_CHOOSE_WORDS_COMPLETE_SENTENCE: 'vocabulary_picking_word',
  TAB_CHOOSE_RIGHT_QUESTION_TO_COMPLETE: 'vocabulary_picking_sentence',
  TAB_ARRANGE_WORDS_COMPLETE: 'vocabulary_arrange_word',
  TAB_JOINING_WORD: 'vocabulary_joining_word',
  TAB_PRONOUNCE_1: 'speaking_normal',
  TAB_PRONOUNCE_2: 'speaking_advance',
  TAB_LISTENING_2: 'listening_2',
  TAB_LISTENING_3: 'listening_3',
  TAB_LISTEN_AND_CHOOSE_RIGHT_WORD: 'listening_4',
  TAB_LISTEN_AND_CHOOSE_ANSWER: 'listening_5',
  TAB_LISTENING_5: 'listening_5',
  TAB_LISTENING_7: 'listening_7',
  TAB_LISTENING_8: 'listening_8',
  TAB_LISTENING_SUMMARY_1: 'listening_summary_1',
  TAB_LISTENING_SUMMARY_2: 'listening_summary_2',
  TAB_MAKE_SENTENCE_CHOOSE_MEANING: 'make_sentence_choose_meaning',
  TAB_MAKE_SENTENCE_CHOOSE_MULTIPLE: 'make_sentence_choose_multiple',
  TAB_MAKE_SENTENCE_CHOOSE_IMAGE: 'make_sentence_choose_image',
  TAB_MAKE_SENTENCE_ARRANGE_WORD: 'make_sentence_arrange_word',
  // The sections of the test.
  VOCABULARY: 'vocabulary',
  GRAMMAR: 'GRAMMAR',
  LISTENING: 'listening',
  SPEAKING: 'speaking',
  MAKE_SENTENCE: 'make_sentence',
  // The end of the test.
  END: 'END',
} as const;

/** Blocks of the summary of a finished stage. */
export const COMPLETE_STAGE_TYPE = {
  STAGE_COMPLETION_TIME: 'stage_completion_time',
  VOCAB_REWARD: 'vocab_reward',
  IPA_REWARD: 'ipa_reward',
  IPA_IMPROVE: 'ipa_improve',
  VOCAB_IMPROVE: 'vocab_improve',
} as const;
export type CompleteStageType = ValueOf<typeof COMPLETE_STAGE_TYPE>;

/** The names of the app's features. The summary of a stage says which of them the learner used most. */
export const completionStage = {
  LEARN_FEED: 'Learn feed',
  NGHE_HIEU: 'Nghe hiểu',
  IPA: 'Ngữ âm Ipa',
  THU_VIEN_VIDEO: 'Thư viện video',
  TU_DIEN: 'Từ điển',
  LONG_TIENG: 'Lồng tiếng cực mạnh',
} as const;
