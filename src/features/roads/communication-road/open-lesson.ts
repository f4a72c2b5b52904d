import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { openGuidedPractice } from '#/features/course/learn-feed/guided-practice';
import { ACCESS_TYPE, type SuggestLesson } from '#/features/course/learn-feed/topics';
import { GlobalVariable } from '#/services/global-variable';
import { navigate } from '#/services/navigation';

const WITH_ACCOUNT: unknown[] = [ACCESS_TYPE.USER, ACCESS_TYPE.PRO];

export const needsAccount = ({ access_type }: SuggestLesson) => WITH_ACCOUNT.includes(access_type);

/** A guest is invited to sign up instead. */
export function mayLearn(lesson: SuggestLesson) {
  const isAllowed = !needsAccount(lesson) || !!GlobalVariable.accessToken;
  if (!isAllowed) handleShowPopupRegister();
  return isAllowed;
}

/** Opens the lesson as an ordinary one, whatever its type. */
export const openPlainLesson = ({ lesson_id, has_outline }: SuggestLesson) =>
  navigate(has_outline ? SCREEN_NAME.OUTLINE_SCREEN : SCREEN_NAME.STUDY_SCREEN, { lesson_id });

/** Opens the lesson that the server would have the learner take next. */
export function openSuggestedLesson(lesson: SuggestLesson) {
  if (lesson.lesson_type === 'GPT_PRODUCE') {
    navigate(SCREEN_NAME.SITUATION_OUTLINE_FROM_LEARNFEED, { item: lesson, isFromLearnfeed: true });
  } else if (lesson.lesson_type === 'DELIBERATE_PRACTICE') {
    openGuidedPractice(lesson);
  } else {
    openPlainLesson(lesson);
  }
}
