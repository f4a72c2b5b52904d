import type { ValueOf } from '#/utils/value-of';

/** Names under which analytics know the screens. */
export const SCREEN_TRACKING = {
  // Learn feed and lessons.
  HOME_SCREEN: 'home_screen',
  LEARN_FEED: 'tab_learnfeed',
  LEARN_FEED_PRACTICE: 'tab_learnfeed/on_tu',
  FINISH_LEARNING: 'tab_learnfeed/hoan_thanh_hoc_tu_on_tu',
  SKIP_WORD: 'tab_learnfeed/bo_qua_tu_vung',
  GYM_TO_VOCABULARY: 'tab_learngym/tu_vung',
  LEARN_WORD_PRONOUNCE_TAB: 'learn_word_pronounce_tab',
  POPUP_VIDEO: 'video_phat_am',
  VOCAB_INSTRUCTION: 'vocab_instruction',
  IPA_INSTRUCTION: 'ipa_instruction',
  LIST_PRACTICE_SCREEN: 'com_practice_lesson',
  LIST_SPEAKING_SCREEN: 'com_list_speaking_lesson',
  ADD_SPEAKING_SCREEN: 'com_add_speaking_topic',
  WATCH_VIDEO_SCREEN: 'video_gioi_thieu',
  // Onboarding and tests.
  ONBOARDING: 'onboarding',
  BEGIN: 'begin',
  CREATE_ROUTE_SCREEN: 'onboarding/tao_lo_trinh',
  FINISH_ROUTE: 'onboarding/gioi_thieu',
  TEST_INPUT: 'onboarding/kiem_tra',
  TEST_SPEAKING: 'onboarding/kiem_tra/kiem_tra_noi',
  TEST_FINISH: 'onboarding/kiem_tra/ket_qua',
  REGISTER_POPUP: 'onboarding/dung_thu/dang_ky',
  REGISTER_ONBOARD: 'onboarding/dang_ky',
  MOTIVATION: 'onboarding/dong_luc',
  LESSON_READY: 'lesson_ready',
  FIRST_VIDEO: 'first_video',
  FIRST_VIDEO_LOADING: 'first_video_loading',
  ONBOARDING_QUESTION: 'onboarding_question',
  ONBOARDING_RESULT: 'onboarding_result',
  TOPIC_SIGN_UP: 'topic_sign_up',
  // Gym tab courses.
  GYM_SCREEN: 'tab_learngym',
  LISTEN_LIST: 'tab_learngym/hoc_nghe/home',
  LISTEN_DETAIL: 'tab_learngym/hoc_nghe/giao_dien',
  LIST_STORY: 'tab_learngym/truyen_ngan',
  IPA_SCREEN: 'tab_learngym/phat_am_ipa',
  TEST_IPA_SCREEN: 'tab_learngym/phat_am_ipa',
  FINISH_IPA_SCREEN: 'finish_ipa',
  FINISH_IPA_NEW_SCREEN: 'finish_ipa_new',
  LONGTIENG_PRO: 'tab_learngym/long_tieng/done',
  // AI tutor.
  HOME_AI: 'quibo_gpt/home',
  CREATE_SITUATION: 'quibo_gpt/tao_tinh_huong',
  OUTLINE_AI: 'quibo_gpt/outline',
  LESSON_AI: 'quibo_gpt/baihoc',
  // Profile, league and certificates.
  PROFILE: 'tab_profile',
  LIST_WORD: 'tab_profile/kho_tu_vung',
  LEADERBOARD: 'tab_profile/leaderboard',
  OTHER_USER_LEADERBOARD: 'tab_profile/leaderboard/profile_user_khac',
  LEADERBOARD_TOP: 'tab_profile/leaderboard_top',
  LEADERBOARD_RESULT_SCREEN: 'Leaderboard_uprank',
  UPDATE_PROFILE: 'update_profile',
  CERTIFICATE_CONGRAT: 'certificate_congrat',
  MY_CERTIFICATE: 'my_certificate',
  NUDGE_PU: 'nudge_pu',
  NUDGE_FINISH: 'nudge_finish',
  // Guided practice.
  DELI_PRACTICE_FLUENCY: 'deli_practice_fluency',
  DELI_PRACTICE_FLUENCY_EXERCISE: 'deli_practice_fluency_exercise',
  DELI_PRACTICE_FLUENCY_COMPLETE: 'deli_practice_fluency_complete',
  DELI_PRACTICE_FLUENCY_CONTEXT: 'deli_practice_story_context',
  DELI_PRACTICE_LIS: 'deli_practice_lis',
  DELI_PRACTICE_LIS_EXERCISE: 'deli_practice_lis_exercise',
  DELI_PRACTICE_STORY: 'deli_practice_story',
  DELI_PRACTICE_STORY_EXERCISE: 'deli_practice_story_exercise',
  DELI_PRACTICE_STORY_COMPLETE: 'deli_practice_story_complete',
  // Return flows and plans.
  DAILY_GOAL_PROGRESS: 'daily_goal_progress',
  PLAN_SUGGESTION: 'plan_suggestion',
  REPORT_STUDY: 'report_study',
  // App-wide.
  POPUP_NOTIFICATION: 'pu_nhan_thong_bao',
} as const;
export type ScreenTracking = ValueOf<typeof SCREEN_TRACKING>;

/** Names under which analytics know the steps of a situation lesson. */
export const LESSON_SITUATION = {
  LEARN_MEANING_TAB: 'LEARN_MEANING_TAB',
} as const;
