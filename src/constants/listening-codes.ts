import type { ValueOf } from '#/utils/value-of';

/** Steps of a listening lesson. Its saved results use the same codes. */
export const STEP_LISTEN = {
  NGHE_HIEU_1: 'NGHE_HIEU_1',
  NGHE_HIEU_2: 'NGHE_HIEU_2',
  NGHE_HIEU_3: 'NGHE_HIEU_3',
  NGHE_HIEU_4: 'NGHE_HIEU_4',
  NGHE_HIEU_5: 'NGHE_HIEU_5',
  NGHE_HIEU_6: 'NGHE_HIEU_6',
  NGHE_HIEU_7: 'NGHE_HIEU_7',
  NGHE_HIEU_8: 'NGHE_HIEU_8',
  SUMMARY_1: 'SUMMARY_1',
  SUMMARY_2: 'SUMMARY_2',
} as const;
export type StepListen = ValueOf<typeof STEP_LISTEN>;

/** Steps of a listening lesson built around a video. */
export const LESSON_REALISTIC_LISTEN = {
  PREPARING_TO_WATCH_THE_VIDEO_1: 'NGHE_THUC_TE_1',
  PREPARING_TO_WATCH_THE_VIDEO_2: 'NGHE_THUC_TE_2',
  LISTEN_VIDEO: 'NGHE_THUC_TE_3',
  CHOOSE_SYNONYM_ANTONYM: 'NGHE_THUC_TE_4',
  TRANSLATE_WORDS: 'NGHE_THUC_TE_5',
  CHOOSE_THE_WORD_TO_COMPLETE_THE_SENTENCE: 'NGHE_THUC_TE_6',
  LISTEN_AND_CHOOSE_THE_WORD: 'NGHE_THUC_TE_7',
  ANSWER_QUESTION: 'NGHE_THUC_TE_8',
} as const;
export type LessonRealisticListen = ValueOf<typeof LESSON_REALISTIC_LISTEN>;

/** Whether a listening lesson is locked until the learner signs in. */
export const LOCK_TYPE = {
  UNLOCK: null,
  LOCK_SIGN_IN: 'LOCK_SIGN_IN',
} as const;
export type LockType = ValueOf<typeof LOCK_TYPE>;
