import type { ValueOf } from '#/utils/value-of';

/** What the learner did, in a "gesture" event. */
export const GESTURE = {
  TAP: 'tap',
  TYPE: 'type',
  WATCH: 'watch',
  SWIPE: 'swipe',
} as const;

/** The kind of control that a "gesture" event is about. */
export const WIDGET = {
  BUTTON: 'button',
  TEXT_BOX: 'text_box',
  XEM_VIDEO: 'xem_video',
  ITEM_LIST: 'item_list',
} as const;

/** The names of controls in analytics. */
export const WIDGET_NAME = {
  CONFIRM_UPDATE_PROFILE: 'confirm_update_profile',
  USER_AVATAR: 'user_avatar',
  SHARE_EXP: 'share_exp',
  SHARE_RANK: 'share_rank',
  SHARE_TOP: 'share_top',
  SHARE_UP_RANK: 'share_uprank',
  DOWNLOAD_VIDEO: 'download_video',
  SHARE_VIDEO: 'share_video',
  SKIP_QUESTION: 'skip_question',
  ANSWERS_QUESTION: 'answer_question',
  NEXT_QUESTION: 'next_question',
  START_LEARNING: 'start_learning',
  CHOOSE: 'choose',
} as const;

/** The part of the app that a monitoring action or error belongs to. */
export const DD_RUM_SERVICE = {
  ONBOARD: 'onboarding',
  QUIBO_GPT: 'quibo_gpt',
  VIDEO: 'video',
  IMAGE: 'image',
  AUDIO: 'audio',
  AUTH: 'auth',
} as const;

/** The place in the app from which a learner reports a problem. */
export const REPORT_FEATURE = {
  learn_feed_hoc_tu: 'learn_feed_hoc_tu',
  learn_feed_hoc_cum: 'learn_feed_hoc_cum',
  learn_feed_drop: 'learn_feed_drop',
  learn_feed_hoc_cau_truc: 'learn_feed_hoc_cau_truc',
  gym_ipa: 'gym_ipa',
  quibo_gpt: 'quibo_gpt',
  level_test: 'level_test',
  gym_nghe_hieu: 'gym_nghe_hieu',
  gym_thu_vien_video: 'gym_thu_vien_video',
  gym_long_tieng_video: 'gym_long_tieng_video',
  gop_y: 'gop_y',
} as const;

/** The log line and the attribute names in the report of an error that the app survives. */
export const CRASHLYTICS = {
  ERROR: 'bao_loi',
  ERROR_TYPE: 'error_type',
  LINK: 'LINK',
  WIDGET: 'widget_name',
  TIME_RESPONSE: 'time_response',
  SCREEN: 'screen_name',
} as const;

/**
 * The events that are reported to the attribution service. Its codes for them differ by build, and are
 * listed in the setting `ADJUST_EVENT_CODES`.
 */
export const ADJUST_EVENT = {
  REGISTER_SUCCESS: 'REGISTER_SUCCESS',
  HOC_SINH: 'HOC_SINH',
  SINH_VIEN: 'SINH_VIEN',
  NGUOI_DI_LAM: 'NGUOI_DI_LAM',
  GIAO_TIEP_DOI_SONG: 'GIAO_TIEP_DOI_SONG',
  GIAO_TIEP_CONG_VIEC: 'GIAO_TIEP_CONG_VIEC',
  CHUYEN_NGANH: 'CHUYEN_NGANH',
  THI_CU: 'THI_CU',
  GIAI_TRI: 'GIAI_TRI',
  KHAC: 'KHAC',
  TRINH_DO: 'TRINH_DO',
} as const;
export type AdjustEvent = ValueOf<typeof ADJUST_EVENT>;
