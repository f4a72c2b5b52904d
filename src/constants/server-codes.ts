import type { ValueOf } from '#/utils/value-of';

/** The types of missions on the road, sent as `type_learn_symbol`. */
export const LEARN_TYPE = {
  HOC_TU: 'hoc_tu',
  ON_TU: 'on_tu',
  HOC_CUM: 'hoc_cum',
  ON_CUM: 'on_cum',
  HOC_CAU_TRUC: 'hoc_cau_truc',
  ON_CAU_TRUC: 'ON_CAU_TRUC',
  LO_TRINH: 'lo_trinh',
  PHAT_AM: 'phat_am',
  ipa_learn_pair: 'ipa_learn_pair',
  ipa_div_pair: 'ipa_div_pair',
  ipa_practice: 'ipa_practice',
  NGHE_HIEU: 'nghe_hieu',
  XEM_VIDEO: 'xem_video',
  LONG_TIENG: 'long_tieng',
  TRA_TU: 'tra_tu',
  GIAO_TIEP: 'giao_tiep',
  AI_LUMORA: 'ai_lumora',
  DANH_GIA_CHANG: 'danh_gia_chang',
  TEST_CUOI_CHANG: 'test_cuoi_chang',
  CHUNG_CHI_HOAN_THANH: 'chung_chi_hoan_thanh',
} as const;
export type LearnType = ValueOf<typeof LEARN_TYPE>;

/** How far the learner has come with a topic's lesson. */
export const STATUS_LEARN = {
  DONE: 'DONE',
  OPEN: 'OPEN',
  CURRENT: 'CURRENT',
  LOCK: 'LOCK',
} as const;
export type StatusLearn = ValueOf<typeof STATUS_LEARN>;

/** Course cards of the Gym tab. @public */
export const GYM_SKILL_TYPE = {
  NGHE_HIEU: 'NGHE_HIEU',
  IPA: 'IPA',
  GIAO_TIEP: 'GIAO_TIEP',
  NGU_PHAP: 'NGU_PHAP',
  TU_VUNG: 'TU_VUNG',
  LONG_TIENG_VIDEO: 'LONG_TIENG_VIDEO',
} as const;

/**
 * The screens that can greet a returning learner when the app starts: a bottle with the daily report, and a
 * welcome. The server may send one of them, both or none.
 */
export const HOME_ENTRY_TYPE = {
  RETENTION_SUMMARY_BOTTLE: 'RETENTION_SUMMARY_BOTTLE',
  RETENTION_WELCOME_BACK: 'RETENTION_WELCOME_BACK',
} as const;

/** Which popup tells the learner that today's speech checks are used up. */
export const POPUP_TYPE = {
  SIGN_UP: 'SIGN_UP',
  MOTIVATE: 'MOTIVATE',
} as const;
export type PopupType = ValueOf<typeof POPUP_TYPE>;

/** Ways of sending a one-time code. */
export const OTP = {
  SMS_BRANDNAME: 'SMS_BRANDNAME',
  SMS_ZALO: 'SMS_ZALO',
  SMS_VOICE: 'SMS_VOICE',
} as const;
export type OtpChannel = ValueOf<typeof OTP>;
