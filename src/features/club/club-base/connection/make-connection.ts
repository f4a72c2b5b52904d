import NetInfo from '@react-native-community/netinfo';
import { Client, type IStompSocket, type StompSubscription } from '@stomp/stompjs';
import SockJS from 'sockjs-client';

import { onLongAbsence } from '#/platform/long-absence';
import { clubEnv } from '#/services/club-env';
import { GlobalVariable } from '#/services/global-variable';
import { withoutNulls } from '#/utils/nulls';

/** What is no record comes as an empty one: some topics only say that something has changed. */
type Hear<Message> = (message: Message, isGarbled?: boolean) => void;

/** One subscription, however many listen. */
interface Topic {
  listeners: Set<{ hear: Hear<never> }>;
  subscription?: StompSubscription;
}

interface Callbacks {
  /** Also after each loss that the connection has recovered from. */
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

/** Nothing else tells a line at once that the device has lost its network. */
function onNetworkLost(act: () => void) {
  let wasThere = false;
  return NetInfo.addEventListener(({ isConnected }) => {
    if (wasThere && isConnected === false) act();
    wasThere = !!isConnected;
  });
}

/** Milliseconds that the broker may take to say that the line is open. */
const PATIENCE = 10_000;

/** A line to the club's message broker. It comes back by itself only where it has a delay for that. */
export function makeConnection({ reconnectDelay }: { reconnectDelay: number }) {
  const topics = new Map<string, Topic>();
  let client: Client | undefined;
  let owner: Callbacks = {};
  let sessionId = '';
  let stopWatching = () => {};

  function join(topic: Topic, address: string) {
    topic.subscription = client?.subscribe(address, ({ body }) => {
      const said = read(body) as [never, boolean?];
      // Whoever begins to listen over it hears the next message first.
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
    /** Does nothing where the line is up. One that is still being opened gives way to this one. */
    open(token: string, callbacks: Callbacks = {}) {
      if (!token || client?.connected) return;
      close();
      owner = callbacks;
      const server = clubEnv.globalVariant?.API_URL ?? '';
      const address = `${server}/ovsocket/ovdiscuss-stream?authentication=${encodeURIComponent(token)}`;

      // The client's own limit would outlive a line that is closed before it.
      let patience: ReturnType<typeof setTimeout>;
      const opened = new Client({
        reconnectDelay,
        webSocketFactory() {
          patience = setTimeout(() => opened.forceDisconnect(), PATIENCE);
          const id = `${GlobalVariable.deviceId}${Date.now()}`;
          sessionId = id;
          // By itself it gives a WebSocket up after less than a second.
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
        // The broker has refused something, and says nothing more on this line.
        onStompError: () => opened.forceDisconnect(),
      });
      client = opened;
      const giveUp = () => opened.forceDisconnect();
      // Not every broker sends the signs of life by which the client would notice a dead line.
      const endings = [onNetworkLost(giveUp), onLongAbsence(giveUp)];
      stopWatching = () => endings.forEach((end) => end());
      opened.activate();
    },
    close,

    /**
     * Gives the way to close this line, which leaves a later one alone: a screen may still be on its
     * way out when the learner has opened the next room.
     */
    hold() {
      const held = client;
      return () => {
        if (client === held) close();
      };
    },

    /** For whoever goes on with a line that another one has opened. It may be lost by then. */
    takeOver(callbacks: Callbacks) {
      owner = callbacks;
      if (!client?.connected) callbacks.onLost?.();
    },

    /** Whether it went out. */
    send(destination: string, body?: object) {
      if (!client?.connected) return false;
      try {
        client.publish({ destination, body: body && JSON.stringify(body) });
        return true;
      } catch {
        return false;
      }
    },

    /** Holds until the result is called, also over losses of the line and before it is open. */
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
        // A broker may close the line over a subscription that it doesn't know any more.
        if (client?.connected) topic.subscription?.unsubscribe();
      };
    },

    /** Names the line that was opened last. */
    getSessionId: () => sessionId,
  };
}
