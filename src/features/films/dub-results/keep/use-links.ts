import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import type { Id } from '#/utils/id';

import type { DubLinks, getRerezOzaDownload, getRerezOzaShare } from '../requests';
import { usePoll } from './use-poll';

/**
 * Returns the links of a dub that are ready so far. While the screen is in front, asks the server again and
 * again until all `wanted` links are ready.
 */
export function useLinks(
  request: typeof getRerezOzaDownload | typeof getRerezOzaShare,
  id: Id,
  wanted: readonly (keyof DubLinks)[],
) {
  const isFocused = useIsFocused();
  const [links, setLinks] = useState<DubLinks>({});
  const [poll, stop] = usePoll(request);
  const isWhole = (found: DubLinks) => wanted.every((name) => found[name]);
  const isWaiting = isFocused && !isWhole(links);

  const begin = useEffectEvent(() =>
    poll({ id }, ({ data }) => {
      const found = data ?? {};
      setLinks(found);
      return isWhole(found);
    }),
  );
  const end = useEffectEvent(stop);
  useEffect(() => {
    if (!isWaiting) return undefined;
    begin();
    return () => end();
  }, [isWaiting]);

  return links;
}
