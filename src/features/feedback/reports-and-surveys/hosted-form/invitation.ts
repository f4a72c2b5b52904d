import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';
import { isSafeAddress } from '#/services/safe-address';

interface Form {
  link: string;
  /**
   * Where a learner goes on who closes the survey; one screen back when absent. Once it has been
   * answered, it always leads back there.
   */
  onBack?: () => void;
}

interface Invitation extends Form {
  title?: string;
  description?: string;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.SURVEY_LEARN_SCREEN]: Invitation;
    [SCREEN_NAME.SURVEY_WEB_SCREEN]: Form;
  }
}

/** Invites to a survey of a form service. False where there is none, or none that may be opened. */
export function inviteToSurvey({ link = '', ...invitation }: Partial<Invitation>) {
  if (!isSafeAddress(link)) return false;
  navigate(SCREEN_NAME.SURVEY_LEARN_SCREEN, { ...invitation, link });
  return true;
}
