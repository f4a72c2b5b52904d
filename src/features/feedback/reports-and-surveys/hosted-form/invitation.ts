import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';
import { isSafeAddress } from '#/services/safe-address';

interface Form {
  link: string;
  /**
   * Called when the learner closes the survey without an answer. By default they go one screen back, as they
   * always do after an answer.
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

/**
 * Invites the learner to a survey on another company's website. Returns false if there is no link, or if it
 * isn't safe to open.
 */
export function inviteToSurvey({ link = '', ...invitation }: Partial<Invitation>) {
  if (!isSafeAddress(link)) return false;
  navigate(SCREEN_NAME.SURVEY_LEARN_SCREEN, { ...invitation, link });
  return true;
}
