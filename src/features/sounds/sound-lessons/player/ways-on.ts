import { TITLE_SCREEN } from '#/constants/interface';
import { IPA_TYPE, type IpaType } from '#/constants/pronunciation-codes';

import type { PartName } from '../course/parts';

/** The next part after each part of a lesson, and the texts that announce it. */
const NEXT_PART: { [part in IpaType]?: { name: PartName; title: string; message: string } } = {
  HOC_PHAT_AM: {
    name: 'pair',
    title: TITLE_SCREEN.CAP_AM,
    message: 'Luyện tập phát âm cặp từ dễ nhầm lẫn để nhanh chóng nhận biết',
  },
  CAP_TU: {
    name: 'practice',
    title: TITLE_SCREEN.LUYEN_IPA,
    message: 'Tăng cường độ phơi để cải thiện phát âm nhanh gọn hơn',
  },
};

/** The texts on the end screen, by the part that has ended. */
export const END_TEXTS: { [part in IpaType]?: { title?: string; message: string } } = {
  HOC_PHAT_AM: { message: 'Bạn đã hoàn thành nhiệm vụ Hướng dẫn phát âm' },
  CAP_TU: { message: 'Bạn đã hoàn thành nhiệm vụ Phân biệt cặp âm' },
  LUYEN_TAP: {
    title: 'Tuyệt vời!',
    message: 'Tăng cường luyện tập để cải thiện khả năng phát âm bạn nhé!',
  },
};

interface Flows {
  isRetentionFlow: boolean;
  isLearningChoiceFlow: boolean;
}

interface EndedPart extends Flows {
  part: IpaType;
  /** Whether the part was played as a mission, without the rest of the lesson. */
  isMission: boolean;
  fromLearningChoice: boolean;
}

/** Returns what follows the end of a part. Often, that is the next part. */
export function afterPart(ended: EndedPart) {
  const next = NEXT_PART[ended.part];
  if (next && !ended.isMission) return next;
  const isPlanned = ended.part === IPA_TYPE.LUYEN_TAP && ended.fromLearningChoice;
  if (isPlanned && ended.isLearningChoiceFlow) return 'plan';
  return ended.isRetentionFlow ? 'return flow' : 'end';
}

interface LeftLesson extends Flows {
  isSignedIn: boolean;
  /** The longest streak of right answers in the lesson so far. */
  maxComboCorrect?: number;
  fromLearningChoice?: boolean;
}

/** Returns where the learner goes when they leave the lesson between two parts. */
export function afterTransition(left: LeftLesson) {
  const { isRetentionFlow, isLearningChoiceFlow } = left;
  const hasOwnFlow = isRetentionFlow || isLearningChoiceFlow;
  if (left.maxComboCorrect && left.isSignedIn && !hasOwnFlow) return 'points';
  if (isLearningChoiceFlow && left.fromLearningChoice) return 'back';
  return isRetentionFlow ? 'return flow' : 'list';
}

interface EndedLesson extends Flows {
  isSignedIn: boolean;
  hasLesson: boolean;
  isLearningEnergy: boolean;
}

/** Returns what follows the end screen, before the learner goes home or back to the list of sounds. */
export function afterLesson(ended: EndedLesson) {
  if (ended.isLearningEnergy || ended.isLearningChoiceFlow) return 'nothing';
  if (ended.isRetentionFlow) return 'return flow';
  return ended.hasLesson && ended.isSignedIn ? 'points' : 'nothing';
}
