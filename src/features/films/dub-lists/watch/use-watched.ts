import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import type { RerezOzaDetail } from '#/features/films/videos/records';
import { getRerezOzaDetail } from '#/features/films/videos/requests';
import { useRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

/**
 * Loads the film that the learner watches. It is loaded again whenever they come back to the screen, because
 * the reply contains the number of the next attempt at dubbing.
 */
export function useWatched(opened: Id) {
  const [id, choose] = useState(opened);
  const [lastOpened, setLastOpened] = useState(opened);
  if (opened !== lastOpened) {
    setLastOpened(opened);
    choose(opened);
  }

  const [shown, setShown] = useState<{ id: Id; detail: RerezOzaDetail }>();
  const [isFailed, setFailed] = useState(false);
  const [send, isBusy] = useRequest(getRerezOzaDetail);

  const load = () =>
    send({
      data: { video_id: id },
      onSuccess: ({ data }) => data && setShown({ id, detail: data }),
      onFail(failure) {
        if (!shown) return setFailed(true);
        if (shown.id === id) return;
        showFailure(failure);
        choose(shown.id);
      },
    });

  const isInFront = useIsFocused();
  const loadChosen = useEffectEvent(load);
  useEffect(() => {
    if (isInFront) loadChosen();
  }, [isInFront, id]);

  return {
    detail: shown?.detail,
    /** Whether the chosen film hasn't loaded yet. */
    isChanging: shown?.id !== id,
    isBusy,
    /** Whether loading has failed, and there is no other film to show. */
    isFailed: isFailed && !shown && !isBusy,
    reload: load,
    choose,
  };
}
