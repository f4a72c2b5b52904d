import { ONBOARD_TYPE, START_ANSWER_TYPE } from '#/constants/onboarding-codes';
import { ADJUST_EVENT } from '#/constants/tracking';
import { sendAttributionEvent } from '#/services/attribution';
import {
  newEventLog,
  trackingScreen,
  trackingUserEngagement,
  trackPress,
} from '#/services/tracking';

import type { Answers } from './question-flow';

const { HOC_SINH, SINH_VIEN, NGUOI_DI_LAM, GIAO_TIEP_CONG_VIEC } = START_ANSWER_TYPE;

/** The names of the questions in analytics. */
const NAMES = new Map<unknown, string>([
  [ONBOARD_TYPE.TYPE_AGE, 'age'],
  [ONBOARD_TYPE.TYPE_SOURCE, 'source'],
  [ONBOARD_TYPE.TYPE_LEVEL, 'level'],
  [ONBOARD_TYPE.TYPE_MOTIVATION, 'motivation'],
  [ONBOARD_TYPE.TYPE_PERSONALIZED_TOPIC, 'situation'],
]);

const ATTRIBUTED = new Map([
  [HOC_SINH as string, ADJUST_EVENT.HOC_SINH],
  [SINH_VIEN, ADJUST_EVENT.SINH_VIEN],
  [NGUOI_DI_LAM, ADJUST_EVENT.NGUOI_DI_LAM],
]);

/**
 * Reports to analytics that a question is shown. Returns whether the learner's time to answer is measured
 * from now on.
 */
export function reportQuestion(type: unknown) {
  const name = type === ONBOARD_TYPE.TYPE_START ? 'name' : NAMES.get(type);
  if (name) trackingScreen(`ask_${name}`);
  return NAMES.has(type);
}

export function reportAnswer(type: unknown, code: string, startedAt: number) {
  const name = type === ONBOARD_TYPE.TYPE_USERNAME ? 'name' : NAMES.get(type);
  if (name) {
    trackingUserEngagement({ [`engagement_time_msec_${name}`]: Date.now() - startedAt });
    trackPress(`ask_${name}`, `ask_${name}_next`);
  }
  switch (type) {
    case ONBOARD_TYPE.TYPE_AGE: {
      const event = ATTRIBUTED.get(code);
      newEventLog(code);
      if (event) sendAttributionEvent(event);
      break;
    }
    case ONBOARD_TYPE.TYPE_IMPORTANCE:
      newEventLog(code);
      break;
    case ONBOARD_TYPE.TYPE_MOTIVATION:
      if (code.includes(GIAO_TIEP_CONG_VIEC)) newEventLog(GIAO_TIEP_CONG_VIEC);
      break;
  }
}

/** Called just before the answers are posted. Reports learners who have a job and need English for it. */
export function reportPost({ age, motivation }: Answers) {
  if (age === NGUOI_DI_LAM && motivation.includes(GIAO_TIEP_CONG_VIEC)) newEventLog('ndl_gtcv');
}
