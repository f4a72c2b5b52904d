import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { onboardingReducer } from './store/slice';

export const onboarding: Feature = {
  slices: { onboarding: onboardingReducer },
  screens: {
    [SCREEN_NAME.START_SCREEN]: () => import('./screens/NewStartScreen'),
    [SCREEN_NAME.QUESTION_START_SCREEN]: () => import('./questions/QuestionStartScreen'),
    [SCREEN_NAME.CIRCULAR_PROGRESS_SCREEN]: () => import('./path/CircularProgressScreen'),
    [SCREEN_NAME.REGISTRATION_PROPOSAL_SCREEN]: () => import('./path/RegistrationProposalScreen'),
    [SCREEN_NAME.REGISTRATION_PROPOSAL_SCREEN_FLOW_B]: () =>
      import('./path/RegistrationProposalScreenFlowB'),
    [SCREEN_NAME.KNOWLEDGE_ASSESSMENT_SCREEN]: () => import('./path/KnowledgeAssessmentScreen'),
    [SCREEN_NAME.SUITABLE_TOPIC_SCREEN]: () => import('./path/SuitableTopicScreen'),
    [SCREEN_NAME.CREATE_ROUTE_SCREEN]: () => import('./path/CreateRouteScreen'),
    [SCREEN_NAME.NAME_INPUT]: () => import('./legacy/NameInputScreen'),
    [SCREEN_NAME.QUESTION_JOB]: () => import('./legacy/QuestionJobScreen'),
    [SCREEN_NAME.MOTIVATION_SCREEN]: () => import('./legacy/MotivationScreen'),
    [SCREEN_NAME.QUESTION_LEVEL]: () => import('./legacy/QuestionLevelScreen'),
    [SCREEN_NAME.TRANSITION_ABTESTING_SCREEN]: () => import('./after-lesson/TransitionABTesting'),
    [SCREEN_NAME.CREATE_STAGE_ABTESTING_SCREEN]: () =>
      import('./after-lesson/CreateStageABTesting'),
    [SCREEN_NAME.REGISTER_SUCCESS_SCREEN]: () => import('./screens/RegisterSuccess'),
    [SCREEN_NAME.REGISTER_NOW_SCREEN]: () => import('./after-lesson/RegisterNow'),
    [SCREEN_NAME.ONBOARDING_SCREEN]: () => import('./small/Onboarding'),
    [SCREEN_NAME.REVIEW_APP]: () => import('./small/ReviewApp'),
  },
};
