/*
 * Subscribes the device to the topic of all users and reads its push token, once for each mount.
 * The token is kept in `GlobalVariable`, outside React, so learning it redraws nothing.
 */
import { useEffect } from 'react';

import { readPushToken } from '#/platform/push-token';
import { GlobalVariable } from '#/services/global-variable';
import { logLocally } from '#/services/local-log';
import { allUsersTopic, subscribeToTopic } from '#/services/push-topics';

async function learnToken() {
  const token = await readPushToken();
  // Without a token, the one known before stays in place.
  if (token) GlobalVariable.fcmToken = token;
  return token;
}

/** Joins this device to the push service at every start. Draws nothing. */
export function NotificationService() {
  useEffect(() => {
    subscribeToTopic(allUsersTopic());
    logLocally('push messages', 'ask for the token', undefined, learnToken());
  }, []);

  return null;
}
