import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

export const openLearner = (user_id: number) =>
  navigate(SCREEN_NAME.PROFILE_USER_OTHER_SCREEN, { data: { user_id } });
