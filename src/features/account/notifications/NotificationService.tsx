import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { onPushTap, type PushData } from '#/platform/push/push-taps';
import { GlobalVariable } from '#/services/global-variable';
import { allUsersTopic, subscribeToTopic } from '#/services/push-topics';

import { learnPushToken } from './push-token';
import { onUpdateNotiAction, type PushMessage } from './store/actions';

/** Milliseconds in which the app comes up before the push that has started it counts as tapped. */
const START = 1000;

/** A push comes from outside: nothing but its texts is read. */
const toMessage = (data: PushData): PushMessage => ({
  data: Object.fromEntries(Object.entries(data).filter(([, value]) => typeof value === 'string')),
});

/** Joins this device to the push service at every start, and keeps what is tapped. Draws nothing. */
export function NotificationService() {
  const dispatch = useDispatch();

  useEffect(() => {
    subscribeToTopic(allUsersTopic());
    void learnPushToken();
  }, []);

  useEffect(() => {
    let start: ReturnType<typeof setTimeout> | undefined;
    const stop = onPushTap(({ data, isLaunch }) => {
      const notiData = toMessage(data);
      const place = notiData.data?.router_button_discovery;
      if (place) GlobalVariable.router_button_discovery = place;
      const keep = () => void dispatch(onUpdateNotiAction({ data: { notiData } }));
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
