import NetInfo from '@react-native-community/netinfo';
import { Client, type IStompSocket, type StompSubscription } from '@stomp/stompjs';
import SockJS from 'sockjs-client';

import { onLongAbsence } from '#/platform/long-absence';
import { clubEnv } from '#/services/club-env';
import { GlobalVariable } from '#/services/global-variable';
import { withoutNulls } from '#/utils/nulls';

/**
 * Receives a topic's messages. Anything but a JSON object arrives as `{}`, because some topics only signal
 * that something has changed. `isGarbled` means that the message wasn't JSON at all.
 */
type Hear<Message> = (message: Message, isGarbled?: boolean) => void;

/** One subscription at the broker, which all listeners of the topic share. */
interface Topic {
  listeners: Set<{ hear: Hear<never> }>;
  subscription?: StompSubscription;
}

interface Callbacks {
  /** Called each time the connection opens, also after a loss. */
  onConnect?: () => void;
  onLost?: () => void;
}

function read(body: string): [message: object, isGarbled?: boolean] {
  try {
    const message: unknown = JSON.parse(body);
    return [message && typeof message === 'object' ? withoutNulls(message) : {}];
  } catch {
    return [{}, true];
  }
}

/** Calls `act` when the device loses its network. The connection itself would notice that much later. */
function onNetworkLost(act: () => void) {
  let wasThere = false;
  return NetInfo.addEventListener(({ isConnected }) => {
    if (wasThere && isConnected === false) act();
    wasThere = !!isConnected;
  });
}

/** How long opening a connection may take, in milliseconds. */
const PATIENCE = 10_000;

/**
 * Makes a connection to the club's message broker. It reconnects automatically after `reconnectDelay`
 * milliseconds, or never if that is 0.
 */
export function makeConnection({ reconnectDelay }: { reconnectDelay: number }) {
  const topics = new Map<string, Topic>();
  let client: Client | undefined;
  let owner: Callbacks = {};
  let sessionId = '';
  let stopWatching = () => {};

  function join(topic: Topic, address: string) {
    const joined = client;
    topic.subscription = joined?.subscribe(address, ({ body }) => {
      // On a slow line, messages still arrive after their connection was replaced.
      if (client !== joined) return;
      const said = read(body) as [never, boolean?];
      // A copy, so that a listener that is added in this loop only gets later messages.
      const listeners = [...topic.listeners];
      listeners.forEach(({ hear }) => hear(...said));
    });
  }

  function close() {
    const closed = client;
    client = undefined;
    stopWatching();
    void closed?.deactivate();
  }

  return {
    /** Opens the connection. Does nothing if it is open already, and starts again if it is still opening. */
    open(token: string, callbacks: Callbacks = {}) {
      if (!token || client?.connected) return;
      close();
      owner = callbacks;
      const server = clubEnv.globalVariant?.API_URL ?? '';
      const address = `${server}/ovsocket/ovdiscuss-stream?authentication=${encodeURIComponent(token)}`;

      // Our own timeout, because the client's would keep running after the connection was closed.
      let patience: ReturnType<typeof setTimeout>;
      const opened = new Client({
        reconnectDelay,
        webSocketFactory() {
          patience = setTimeout(() => opened.forceDisconnect(), PATIENCE);
          const id = `${GlobalVariable.deviceId}${Date.now()}`;
          sessionId = id;
          // Without this timeout, SockJS may give up on a WebSocket after less than a second.
          const options = { sessionId: () => id, timeout: PATIENCE };
          return new SockJS(address, undefined, options) as IStompSocket;
        },
        onConnect() {
          clearTimeout(patience);
          if (client !== opened) return;
          topics.forEach(join);
          owner.onConnect?.();
        },
        onWebSocketClose() {
          clearTimeout(patience);
          if (client === opened) owner.onLost?.();
        },
        // After an error, the broker sends nothing more on this connection, so we close it.
        onStompError: () => opened.forceDisconnect(),
      });
      client = opened;
      const giveUp = () => opened.forceDisconnect();
      // Not every broker sends the heartbeats by which the client would notice a dead connection. So we
      // close it ourselves when it has probably died.
      const endings = [onNetworkLost(giveUp), onLongAbsence(giveUp)];
      stopWatching = () => endings.forEach((end) => end());
      opened.activate();
    },
    close,

    /**
     * Returns a function that closes this connection, but no later one. The learner may already have opened
     * the next room while the old room's screen is still closing.
     */
    hold() {
      const held = client;
      return () => {
        if (client === held) close();
      };
    },

    /**
     * Sets the callbacks of a connection that other code has opened. If the connection has already been
     * lost, `onLost` is called at once.
     */
    takeOver(callbacks: Callbacks) {
      owner = callbacks;
      if (!client?.connected) callbacks.onLost?.();
    },

    /** Returns whether the message was sent. */
    send(destination: string, body?: object) {
      if (!client?.connected) return false;
      try {
        client.publish({ destination, body: body && JSON.stringify(body) });
        return true;
      } catch {
        return false;
      }
    },

    /**
     * Listens to a topic until the returned function is called. Works before the connection is open, and
     * survives reconnects.
     */
    subscribe<Message>(address: string, hear: Hear<Partial<Message>>) {
      const listener = { hear };
      const known = topics.get(address);
      const topic: Topic = known ?? { listeners: new Set() };
      topic.listeners.add(listener);
      if (!known) {
        topics.set(address, topic);
        if (client?.connected) join(topic, address);
      }
      return () => {
        if (!topic.listeners.delete(listener) || topic.listeners.size) return;
        topics.delete(address);
        // Ends the subscription only while connected. After a loss, the broker no longer knows it, and might
        // close the next connection because of the unknown subscription.
        if (client?.connected) topic.subscription?.unsubscribe();
      };
    },

    /** The session id of the connection that was opened last. */
    getSessionId: () => sessionId,
  };
}
