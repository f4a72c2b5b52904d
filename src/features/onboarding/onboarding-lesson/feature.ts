import { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

/** The steps of the first lessons. Some are shown inside the lesson, others on screens of their own. */
export const onboardingLesson: Feature = {
  steps: stepFamily(
    {
      TOPIC_INTRO: { hidesHeader: true },
      ROADMAP_INTRO: { hidesHeader: true },
      ROADMAP_OUTLINE: { hidesHeader: true },
      CHUNKING_BREAK: {},
      ONBOARD_ANSWER: { hidesHeader: true, hasOwnWayOn: true },
      ONBOARD_ANSWER_V2: { hidesHeader: true, hasOwnWayOn: true },
    },
    () => import('./steps'),
  ),
  screens: {
    [SCREEN_NAME.ONBOARD_ANSWER_FLOW_B]: () => import('./spoken/AnswerFlowBRoute'),
    [SCREEN_NAME.RIGHT_ANSWER_SCREEN]: () => import('./spoken/RightAnswerScreen'),
    [SCREEN_NAME.START_ONBOARD_SCREEN]: () => import('./showing/StartOnboardScreen'),
    [SCREEN_NAME.INTRODUCE_SCREEN]: () => import('./showing/IntroduceScreen'),
    [SCREEN_NAME.LOADING_POBO_SCREEN]: () => import('./showing/LoadingPobo'),
    [MODAL_NAME.REPLAY_AUDIO_SCREEN]: () => import('./showing/ReplayAudioScreen'),
    [MODAL_NAME.CHANGE_POST_SCREEN]: () => import('./showing/ChangePostScreen'),
    [MODAL_NAME.SELVAN_SCREEN]: () => import('./showing/SelvanScreen'),
    [MODAL_NAME.DO_YOU_KNOW_SCREEN]: () => import('./showing/DoYouKnowScreen'),
    [MODAL_NAME.SUMMARY_LEARN_SCREEN]: () => import('./asking/summary/SummaryLearnScreen'),
    [MODAL_NAME.ABSOLUTE_LEARN_SCREEN]: () => import('./asking/summary/AbsoluteLearnScreen'),
    [MODAL_NAME.SATISFACTION_SURVEY_SCREEN]: () =>
      import('./asking/survey/SatisfactionSurveyScreen'),
    [MODAL_NAME.SURVEY_LEVEL_SCREEN]: () => import('./asking/survey/SurveyLevelScreen'),
    [MODAL_NAME.MKT_VIDEO_SCREEN]: () => import('./asking/marketing-video/MKTVideoScreen'),
  },
};
