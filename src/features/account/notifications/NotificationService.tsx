import { useEffect, useSyncExternalStore } from 'react';
import { useDispatch } from 'react-redux';

import { openNotificationChannel } from '#/platform/push/local-notifications';
import { onPushArrival, onPushTap, type PushData } from '#/platform/push/pushes';
import { GlobalVariable } from '#/services/global-variable';
import { getFirstRoot, subscribeToFirstRoot } from '#/services/navigation';
import { allUsersTopic, subscribeToTopic } from '#/services/push-topics';

import { handOverPushToken } from './push-token';
import { onUpdateNotiAction, type PushMessage } from './store/actions';

/**
 * A push that has started the app is stored after this many milliseconds, because the app must load first.
 */
const START = 1000;

/**
 * Keeps only the strings in the data of a push. The data comes from outside the app, and could contain
 * anything.
 */
const textsOf = (data: PushData): NonNullable<PushMessage['data']> =>
  Object.fromEntries(Object.entries(data).filter(([, value]) => typeof value === 'string'));

/**
 * Notes what a push is about, such as a kind of lesson. The next request for the road's topics sends this to
 * the server.
 */
function notePlace({ router_button_discovery }: NonNullable<PushMessage['data']>) {
  if (router_button_discovery) GlobalVariable.router_button_discovery = router_button_discovery;
}

/**
 * Registers this device for pushes each time the app starts, and stores the pushes that the learner taps.
 * Renders nothing.
 */
export function NotificationService() {
  const dispatch = useDispatch();
  // Until the first screen opens, it isn't known who is learning, so the push token isn't sent yet.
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
      // A push without data for the app only opens it.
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
