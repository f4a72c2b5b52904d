import { emit, listen } from '#/utils/event-bus';

import { makeConnection } from './make-connection';

/** Milliseconds from a loss to the next attempt. */
export const CHAT_RETURNS_AFTER = 12_000;

const room = makeConnection({ reconnectDelay: 0 });
const chat = makeConnection({ reconnectDelay: CHAT_RETURNS_AFTER });

/** The line to one room, or to the queue for a partner. It ends with its first loss. */
export const initSocket = room.open;
export const takeOverSocket = room.takeOver;
export const holdSocket = room.hold;
export const disconnectSocket = room.close;
export const sendSocket = room.send;
export const subscribeSocket = room.subscribe;
export const getSessionId = room.getSessionId;

/** Tells true whenever the chat's line has come up, and false when it is lost. */
const RECONNECT = 'RECONNECT';

/** The line for messages. It stays open while the learner is in the club. */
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
