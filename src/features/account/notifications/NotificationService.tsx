import { useEffect, useSyncExternalStore } from 'react';
import { useDispatch } from 'react-redux';

import { openNotificationChannel } from '#/platform/push/local-notifications';
import { onPushArrival, onPushTap, type PushData } from '#/platform/push/pushes';
import { GlobalVariable } from '#/services/global-variable';
import { getFirstRoot, subscribeToFirstRoot } from '#/services/navigation';
import { allUsersTopic, subscribeToTopic } from '#/services/push-topics';

import { handOverPushToken } from './push-token';
import { onUpdateNotiAction, type PushMessage } from './store/actions';

/** Milliseconds in which the app comes up before the push that has started it counts as tapped. */
const START = 1000;

/** A push comes from outside: nothing but its texts is read. */
const textsOf = (data: PushData): NonNullable<PushMessage['data']> =>
  Object.fromEntries(Object.entries(data).filter(([, value]) => typeof value === 'string'));

/** The next topics that the learner asks for depend on the last push that has named a place. */
function notePlace({ router_button_discovery }: NonNullable<PushMessage['data']>) {
  if (router_button_discovery) GlobalVariable.router_button_discovery = router_button_discovery;
}

/** Joins this device to the push service at every start, and keeps what is tapped. Draws nothing. */
export function NotificationService() {
  const dispatch = useDispatch();
  // Only then is it known who is learning.
  const hasStarted = useSyncExternalStore(subscribeToFirstRoot, getFirstRoot) !== undefined;

  useEffect(() => {
    if (hasStarted) void handOverPushToken();
  }, [hasStarted]);

  useEffect(() => {
    subscribeToTopic(allUsersTopic());
    openNotificationChannel().catch(() => {});
    return onPushArrival((data) => notePlace(textsOf(data)));
  }, []);

  useEffect(() => {
    let start: ReturnType<typeof setTimeout> | undefined;
    const stop = onPushTap(({ data, isLaunch }) => {
      const texts = textsOf(data);
      // It has only opened the app.
      if (!Object.keys(texts).length) return;
      notePlace(texts);
      const keep = () => void dispatch(onUpdateNotiAction({ data: { notiData: { data: texts } } }));
      if (isLaunch) start = setTimeout(keep, START);
      else keep();
    });
    return () => {
      clearTimeout(start);
      stop();
    };
  }, [dispatch]);

  return null;
}
