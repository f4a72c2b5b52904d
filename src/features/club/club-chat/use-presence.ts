import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

import { presenceOf, type Presence } from './presence';
import type { ClubUserStatus } from './records';
import { getStatusUser } from './requests';

interface Manner {
  /** How often the server is asked and `presence` is updated, in milliseconds. */
  period: number;
  /** How many seconds a person who has left still counts as online. */
  grace: number;
}

/**
 * When each of these people was last online, by their ids. The result is updated as long as `isDue` is true.
 */
export function usePresence(ids: Id[], isDue: boolean, { period, grace }: Manner) {
  const [ask] = useRequest(getStatusUser);
  const known = useRef<Record<string, ClubUserStatus>>({});
  const [presence, setPresence] = useState<Record<string, Presence | undefined>>({});

  function tell() {
    const each = Object.entries(known.current);
    setPresence(Object.fromEntries(each.map(([id, status]) => [id, presenceOf(status, grace)])));
  }

  const renew = useEffectEvent(() => {
    tell();
    if (!ids.length) return;
    ask({
      data: ids,
      onSuccess(reply) {
        known.current = reply ?? {};
        tell();
      },
    });
  });
  useEffect(() => {
    if (!isDue) return undefined;
    renew();
    const timer = setInterval(() => renew(), period);
    return () => clearInterval(timer);
  }, [isDue, period]);

  return presence;
}
