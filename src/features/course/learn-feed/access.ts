import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { GlobalVariable } from '#/services/global-variable';

import { ACCESS_TYPE, type AccessType } from './topics';

interface GuardedLesson {
  access_type?: AccessType;
}

const WITH_ACCOUNT: readonly AccessType[] = [ACCESS_TYPE.USER, ACCESS_TYPE.PRO];

export const needsAccount = ({ access_type }: GuardedLesson, guarded = WITH_ACCOUNT) =>
  !!access_type && guarded.includes(access_type);

/**
 * Whether the learner may open the lesson. Lessons with an access type in `guarded` need an account, so a
 * guest is asked to sign up.
 */
export function mayLearn(lesson: GuardedLesson, guarded?: readonly AccessType[]) {
  const isAllowed = !needsAccount(lesson, guarded) || !!GlobalVariable.accessToken;
  if (!isAllowed) handleShowPopupRegister();
  return isAllowed;
}
