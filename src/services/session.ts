import { SCREEN_NAME } from '#/constants/route-names';
import { settings } from '#/constants/settings';
import { logoutUser, persistor, store } from '#/store/store';

import { handleInitEnv } from './club-env';
import { GlobalVariable } from './global-variable';
import { endSession } from './http/session';
import { setRoot } from './navigation';
import { allUsersTopic, handleRemoveALlTopicTime, unsubscribeFromTopic } from './push-topics';

/**
 * Signs the learner out on this device. Every sign-out goes through this function. The emptied store is
 * saved first: if the app is killed half-way, it mustn't come back with the old token.
 */
export const handleLogout = () =>
  endSession(async () => {
    store.dispatch(logoutUser());
    await persistor.flush();
    unsubscribeFromTopic(allUsersTopic());
    await handleRemoveALlTopicTime();
    setRoot(SCREEN_NAME.START_SCREEN);
    GlobalVariable.accessToken = undefined;
    GlobalVariable.userId = undefined;
    GlobalVariable.app_user_tier = undefined;
    handleInitEnv({ globalVariant: { accessToken: undefined, API_URL: settings.API_URL } });
  });
