import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import { useClub } from '#/features/club/club-base/club';
import {
  listenToReconnect,
  subscribeSocketChat,
} from '#/features/club/club-base/connection/connections';
import { useTimers } from '#/hooks/timers';
import { useRequest } from '#/store/use-request';
import { isSame } from '#/utils/id';

import type { ClubConversation } from '../records';
import { getListConversation, getListConversationSuggest } from '../requests';
import { loadTeam } from './team';

/**
 * How long the server takes after a reconnect to restore all subscriptions, in milliseconds. The list
 * reloads only then, so that no change is missed.
 */
const RECOVERY = 1000;

interface Found {
  conversations?: ClubConversation[];
  has_more?: boolean;
}

/**
 * The learner's conversations, and people to get to know. Both load whenever `isInFront` becomes true. The
 * conversations also reload when somebody writes. Each reply contains all pages from the first one on, so it
 * replaces the whole list.
 */
export function useConversations(isInFront: boolean) {
  const { user } = useClub();
  const after = useTimers();
  const [found, setFound] = useState<Found>();
  const [suggested, setSuggested] = useState<ClubConversation[]>([]);
  const [team, setTeam] = useState<ClubConversation>();
  const [hasFailed, setFailed] = useState(false);
  const [isLoadingMore, setLoadingMore] = useState(false);
  const pages = useRef({ shown: 0, wanted: 1 });
  const [askConversations, isBusy] = useRequest(getListConversation);
  const [askSuggested, isSuggesting] = useRequest(getListConversationSuggest);

  function load() {
    const { wanted } = pages.current;
    askConversations({
      data: { max_quantity_ratio: wanted },
      onSuccess(reply) {
        pages.current.shown = wanted;
        setFound(reply ?? {});
        setLoadingMore(false);
      },
      onFail(failure) {
        setFailed(true);
        setLoadingMore(false);
        const { shown } = pages.current;
        if (!shown || wanted === shown) return;
        pages.current.wanted = shown;
        showFailure(failure);
      },
    });
  }

  function loadMore() {
    pages.current.wanted = pages.current.shown + 1;
    setLoadingMore(true);
    load();
  }

  function loadAll() {
    void loadTeam().then(setTeam);
    load();
    askSuggested({
      data: { max_quantity_ratio: pages.current.wanted },
      onSuccess: (people) => setSuggested(people ?? []),
    });
  }

  const come = useEffectEvent(loadAll);
  const follow = useEffectEvent(load);
  const recover = useEffectEvent((isConnected: boolean) => {
    if (isConnected) after(RECOVERY, load);
  });

  useEffect(() => {
    if (!isInFront) return undefined;
    come();
    return listenToReconnect((isConnected) => recover(isConnected));
  }, [isInFront]);

  const id = user?.id;
  useEffect(() => {
    if (id === undefined) return undefined;
    return subscribeSocketChat(`/ovtopic-stream/list_conversation/${id}`, () => follow());
  }, [id]);

  const written = found?.conversations ?? [];
  const isWritten = ({ club_user_id }: ClubConversation) =>
    written.some((each) => isSame(each.club_user_id, club_user_id));

  return {
    conversations: team ? [...written, team] : written,
    // Somebody who has just written is no longer suggested.
    suggested: suggested.filter((person) => !isWritten(person)),
    hasMore: !!found?.has_more,
    isLoadingMore,
    loadMore,
    isBusy: isBusy || isSuggesting,
    frame: { isLoading: !found && (isBusy || !hasFailed), isFailed: !found, onReload: loadAll },
  };
}
