import type { ScreenType } from '#/constants/study-step-codes';

import type { StepRecord } from '../records';

const isOneOf =
  (...types: ScreenType[]) =>
  ({ type }: StepRecord) =>
    types.includes(type as ScreenType);

/** These fill the screen, and have their own way out where they need one. */
export const hidesHeader = isOneOf(
  'OUTLINE',
  'OUTLINE_PRACTICE_SPEAK',
  'MINI_PRODUCE',
  'PRACTICE',
  'WATCH_VIDEO',
  'TOPIC_INTRO',
  'ROADMAP_INTRO',
  'ROADMAP_OUTLINE',
  'ONBOARD_ANSWER',
  'ONBOARD_ANSWER_V2',
  'ROLE_PLAY',
  'SALE_CONVERSATION',
);

/** These are answered by voice alone, and have no way past it of their own. */
export const needsVoice = isOneOf(
  'LEARNING_CARD',
  'SPEAKING_PHRASE',
  'SPEAKING_WORD',
  'FLEXIBLE_PHRASE',
  'LEARNING_PHRASE_QNA',
  'EXTEND_IDEA_QNA',
  'GUESSING_IMAGE',
  'LISTEN_ARRANGE_WORD_SPEAK',
  'LISTEN_VIDEO_WORD_SPEAK',
  'ANSWER_WITH_PICTURE',
  'CONVERSATION_COMPLETED',
  'MINI_PRODUCE',
  'PRACTICE',
  'ROLE_PLAY',
  'LOOP_SENTENCE',
  'WEAK_CARD',
  'REFLEX',
);

const savesItself = isOneOf(
  'CONVERSATION',
  'GPT_PRODUCE',
  'LEVEL_ASSESSMENT',
  'ONBOARD_LESSON_ASSESSMENT',
  'MKT_VIDEO',
);

/** The step has saved itself by the time it ends, which only steps of onboarding lessons do. */
export const isNewNextAction = (
  step: StepRecord,
  { isOnboarding, isRetentionFlow }: { isOnboarding: boolean; isRetentionFlow: boolean },
) => isOnboarding && (savesItself(step) || (isRetentionFlow && step.type === 'ONBOARD_SUMMARY'));

const isChunking = isOneOf(
  'ROLE_PLAY',
  'CHOOSE_PICTURE',
  'WARM_UP',
  'OPEN_DIALOGUE',
  'CONVERSATION_COMPLETED',
  'ANSWER_WITH_PICTURE',
  'WRAP_UP_KNOWLEDGE',
);

/** Decides which problems the report sheet offers. */
export const reportFeatureOf = (step: StepRecord) =>
  isChunking(step) ? 'new_chunking' : 'giao_tiep';

const CLOSE_EVENTS = new Map<unknown, [screen: string, widget: string]>([
  ['OPEN_DIALOGUE', ['start_conversation', 'start_conversation_exit']],
  ['CHOOSE_PICTURE', ['suitable_image', 'suitable_image_exit']],
  ['WARM_UP', ['warm_up_question', 'warm_up_question_exit']],
  ['ANSWER_WITH_PICTURE', ['guessing_image', 'guessing_image_exit']],
  ['CONVERSATION_COMPLETED', ['conversation_complete', 'conversation_complete_exit']],
  ['ROLE_PLAY', ['role_play_1', 'role_play_1_exit']],
  ['LEARNING_CARD', ['learning_card', 'learning_card_act_exit']],
]);

/** What analytics is told of a press on the close icon, for the few steps where it wants to know. */
export const closeEventOf = ({ type }: StepRecord) => CLOSE_EVENTS.get(type);
