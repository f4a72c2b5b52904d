import { LOCK_TYPE, type LockType } from '#/constants/listening-codes';
import { IPA_TYPE } from '#/constants/pronunciation-codes';
import { SCREEN_NAME } from '#/constants/route-names';
import type { IpaLessonItem } from '#/features/account/accounts/store/sound-lesson';
import { mayLearn } from '#/features/course/learn-feed/access';
import { openLesson, type NamedLesson } from '#/features/course/learn-feed/open-lesson';
import { ACCESS_TYPE } from '#/features/course/learn-feed/topics';
import type { PlanDetail } from '#/features/course/learning-plans/records';
import { updateIPASelected } from '#/features/sounds/pronunciation/selected-lesson';
import { push } from '#/services/navigation';
import { actionRenderGym } from '#/store/flags';
import { store } from '#/store/store';
import type { Id } from '#/utils/id';

interface ListeningLesson extends NamedLesson {
  stage_id?: Id;
  lock_type?: LockType;
}
type SoundLesson = NamedLesson & IpaLessonItem;

/** Reloads the Gym tab, which shows the progress of the listening and pronunciation courses. */
const reloadGym = () => store.dispatch(actionRenderGym({ data: { isRenderGym: true } }));

function goListeningScreen({ lesson_id, stage_id }: ListeningLesson) {
  const place = { lessonId: lesson_id, course_stage_id: stage_id };
  push(SCREEN_NAME.LISTENING_SCREEN, { ...place, fromLearningChoice: true });
  reloadGym();
}

function goIpaScreen(lesson: SoundLesson) {
  reloadGym();
  store.dispatch(updateIPASelected({ info: lesson }));
  const info = { type_learn: IPA_TYPE.HOC_PHAT_AM, is_lock: false };
  push(SCREEN_NAME.LEARN_IPA_SCREEN, { info, infoLession: lesson, fromLearningChoice: true });
}

/**
 * Whether a lesson of the listening or pronunciation course needs an account. These courses have locks of
 * their own, besides the lesson's access type.
 */
function isLocked({ type, lesson_data = {} }: PlanDetail) {
  const { lock_type, is_lock_register }: ListeningLesson & SoundLesson = lesson_data;
  if (type === 'NGHE_HIEU') return lock_type === LOCK_TYPE.LOCK_SIGN_IN;
  return type === 'IPA' && !!is_lock_register;
}

/**
 * Opens a lesson of the plan. If a guest needs an account for the lesson, invites them to sign up and
 * returns false.
 */
export function openDetail(detail: PlanDetail) {
  const { type, lesson_data: lesson = {} } = detail;
  if (!mayLearn(isLocked(detail) ? { access_type: ACCESS_TYPE.USER } : lesson)) return false;

  if (type === 'NGHE_HIEU') return goListeningScreen(lesson);
  if (type === 'IPA') return goIpaScreen(lesson);
  return openLesson(lesson, { how: 'push', plan: { fromLearningChoice: true } });
}
