import type { ValueOf } from '#/utils/value-of';

/** The types of onboarding questions. Answers are sent to the server under the same types. */
export const ONBOARD_TYPE = {
  TYPE_START: 'START',
  TYPE_USERNAME: 'USERNAME',
  TYPE_AGE: 'AGE',
  TYPE_IMPORTANCE: 'IMPORTANCE',
  TYPE_MOTIVATION: 'MOTIVATION',
  TYPE_LEVEL: 'LEVEL',
  TYPE_SOURCE: 'SOURCE',
  TYPE_PERSONALIZED_TOPIC: 'PERSONALIZED_TOPIC',
  TYPE_QUESTION: 'QUESTION',
} as const;
export type OnboardType = ValueOf<typeof ONBOARD_TYPE>;

/** Answers to the onboarding questions. */
export const START_ANSWER_TYPE = {
  // Occupation.
  NGUOI_DI_LAM: 'nguoi_di_lam',
  SINH_VIEN: 'sinh_vien',
  HOC_SINH: 'hoc_sinh',
  // Importance.
  QUAN_TRONG: 'quan_trong',
  BINH_THUONG: 'binh_thuong',
  RAT_QUAN_TRONG: 'rat_quan_trong',
  // Motivation.
  GIAO_TIEP_DOI_SONG: 'giao_tiep_doi_song',
  GIAO_TIEP_CONG_VIEC: 'giao_tiep_cong_viec',
  CHUYEN_NGANH: 'chuyen_nganh',
  THI_CU: 'thi_cu',
  GIAI_TRI: 'giai_tri',
  // Level.
  VUNG_CO_BAN: 'vung_co_ban',
  BIET_MOT_CHUT: 'biet_mot_chut',
  KHONG_BIET_GI: 'khong_biet_gi',
} as const;
