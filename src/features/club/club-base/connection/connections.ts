import { emit, listen } from '#/utils/event-bus';

import { makeConnection } from './make-connection';

/** Milliseconds until the next attempt after the chat connection was lost or couldn't be opened. */
export const CHAT_RETURNS_AFTER = 12_000;

const room = makeConnection({ reconnectDelay: 0 });
const chat = makeConnection({ reconnectDelay: CHAT_RETURNS_AFTER });

/**
 * The functions for the connection to a room, or to the queue for a partner. This connection doesn't
 * reconnect automatically.
 */
export const initSocket = room.open;
export const takeOverSocket = room.takeOver;
export const holdSocket = room.hold;
export const disconnectSocket = room.close;
export const sendSocket = room.send;
export const subscribeSocket = room.subscribe;
export const getSessionId = room.getSessionId;

/** The event that reports the chat connection: `true` when it opens, and `false` when it is lost. */
const RECONNECT = 'RECONNECT';

/** Opens the chat connection. It stays open as long as the learner is in the club. */
export const initSocketChat = (token: string, onConnect: () => void) =>
  chat.open(token, {
    onConnect() {
      onConnect();
      emit(RECONNECT, true);
    },
    onLost: () => emit(RECONNECT, false),
  });
export const disconnectSocketChat = chat.close;
export const sendSocketChat = chat.send;
export const subscribeSocketChat = chat.subscribe;

export const listenToReconnect = (hear: (isConnected: boolean) => void) =>
  listen(RECONNECT, (isConnected) => hear(isConnected === true));
