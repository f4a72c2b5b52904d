import { useEffect, useEffectEvent, useReducer } from 'react';

import { useClub } from '#/features/club/club-base/club';
import {
  listenToReconnect,
  sendSocketChat,
  subscribeSocketChat,
} from '#/features/club/club-base/connection/connections';
import { APP } from '#/features/club/club-base/records';
import { useNetworkInfo } from '#/hooks/network-info';
import { useTimers } from '#/hooks/timers';
import { useRequest } from '#/store/use-request';
import { isSame, type Id } from '#/utils/id';

import type { ChatMessage, ClubConversation } from '../records';
import { getHistoryMessageUser, getListConversation } from '../requests';
import { converse, openConversation, type PageName } from './conversation';
import { randomUuid } from './random-uuid';

/** Milliseconds until the server's history contains what has just been written. */
const SETTLING = 1000;

interface Confirmation {
  conversation_id: Id;
  receiver_id: Id;
}

/** The messages between the learner and one other person. */
export function useConversation({ conversation_id, club_user_id: partner }: ClubConversation) {
  const { user, whenKnown } = useClub();
  const [state, tell] = useReducer(converse, conversation_id, openConversation);
  const { id, cursor, page } = state;
  const [ask] = useRequest(getHistoryMessageUser);
  const [askConversations] = useRequest(getListConversation);
  const { isOffline } = useNetworkInfo();
  const after = useTimers();

  function load(name: PageName) {
    if (id === undefined) return;
    tell({ type: 'asked', name });
    ask({
      data: {
        conversation_id: id,
        previous_messages_param: name === 'older' ? cursor : undefined,
      },
      onSuccess: (reply) =>
        tell({
          type: 'answered',
          messages: reply?.messages,
          cursor: reply?.previous_messages_param,
        }),
      onFail: () => tell({ type: 'failed' }),
    });
  }
  /**
   * Asks the server for the conversation's id, if it isn't known yet. The other person may have begun the
   * conversation, or its confirmation was lost with the connection.
   */
  const findConversation = useEffectEvent(() => {
    if (id !== undefined) return;
    askConversations({
      data: { max_quantity_ratio: 1 },
      onSuccess(reply) {
        const found = reply?.conversations?.find((each) => isSame(each.club_user_id, partner));
        if (found) tell({ type: 'found', id: found.conversation_id });
        else if (!reply?.has_more) tell({ type: 'missed' });
      },
    });
  });
  const loadNewest = useEffectEvent(() => load('newest'));

  const hear = useEffectEvent(({ id: messageId, ...message }: Partial<ChatMessage>) => {
    if (messageId === undefined) return;
    if (isSame(message.club_user_id, partner))
      tell({ type: 'heard', message: { ...message, id: messageId } });
    else tell({ type: 'delivered', id: messageId });
  });

  // Listens for messages of the conversation or, before it has an id, for the news that it was created. Runs
  // before the effect that loads the history, so that no message is missed in between.
  const clubId = user?.id;
  useEffect(() => {
    if (id !== undefined) {
      return subscribeSocketChat<ChatMessage>(`/ovtopic-stream/detail_conversation/${id}`, (each) =>
        hear(each),
      );
    }
    if (clubId === undefined) return undefined;
    const endings = [
      subscribeSocketChat<Confirmation>(
        `/ovtopic-stream/message_success/${clubId}`,
        // A late confirmation may be about somebody to whom the learner has written before.
        ({ conversation_id: confirmed, receiver_id = partner }) => {
          if (isSame(receiver_id, partner)) tell({ type: 'confirmed', id: confirmed });
        },
      ),
      subscribeSocketChat(`/ovtopic-stream/list_conversation/${clubId}`, () =>
        after(SETTLING, () => findConversation()),
      ),
    ];
    return () => endings.forEach((end) => end());
  }, [id, clubId, partner, after]);

  useEffect(() => {
    if (id === conversation_id) loadNewest();
    else after(SETTLING, () => loadNewest());
  }, [id, conversation_id, after]);

  useEffect(
    () =>
      listenToReconnect((isConnected) => {
        if (!isConnected) return;
        tell({ type: 'reconnected' });
        after(SETTLING, () => {
          loadNewest();
          findConversation();
        });
      }),
    [after],
  );

  const write = (content: string) =>
    whenKnown(({ id: me }) => {
      const message = {
        receiver_id: partner,
        parent_message_id: cursor ?? null,
        media_message_type: null,
        user_from: APP,
        id: randomUuid(),
        content,
        club_user_id: me,
        conversation_id: conversation_id ?? null,
        created_at: new Date().toISOString(),
        sender_id: me,
        isError: isOffline,
      };
      const isOut = sendSocketChat('/app/ovdiscuss-stream/chat/normal_message', message);
      tell({ type: 'sent', message: { ...message, isError: isOffline || !isOut } });
    });

  return {
    messages: state.messages,
    page,
    write,
    reload: () => load('newest'),
    loadOlder() {
      if (cursor !== undefined) load('older');
    },
  };
}
