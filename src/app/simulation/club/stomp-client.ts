import { readPass } from '../../../../server/core/passes';
import { leave, mayHear, take } from '../../../../server/features/club/club-base/addresses';
import type { Peer } from '../../../../server/features/club/club-base/club';
import { complain, note, world } from '../world';
import { club, learnerNamed, makeWay, type Line } from './server';

interface Settings {
  webSocketFactory: () => { address: string; session: string };
  onConnect: () => void;
  onWebSocketClose: () => void;
}

type Hear = (message: { body: string }) => void;

/**
 * Makes the class that takes the place of the STOMP client on a learner's phone. It also does the work of the
 * server's broker, without frames and sockets.
 */
export const clientFor = (name: string, line: Line, open: Set<{ cut(): void }>) =>
  class Client {
    connected = false;
    private isClosed = false;
    /** Whether the line is cut. All messages are lost then. */
    private isCut = line.isOffline;
    private readonly up = makeWay(line, () => !this.isCut);
    private readonly down = makeWay(line, () => !this.isCut && !this.isClosed);
    /** What the phone listens to, and the topics as the server knows them, by subscription. */
    private readonly listeners = new Map<number, Hear>();
    private readonly topics = new Map<number, string>();
    private subscriptions = 0;
    private peer?: Peer;

    constructor(private readonly settings: Settings) {}

    activate() {
      open.add(this);
      const { address, session } = this.settings.webSocketFactory();
      const pass = new URL(address).searchParams.get('authentication')!;
      this.up(() => {
        this.peer = {
          learner: learnerNamed(name),
          session,
          room: readPass(club.learners, pass)!.room,
          headers: { host: 'server' },
          hears: (topic) => [...this.topics.values()].includes(topic),
          deliver: (topic, body) => this.deliver(topic, JSON.stringify(body)),
        };
        club.peers.add(this.peer);
        this.down(() => {
          this.connected = true;
          // A stall holds back what the app sends now, or only the reply to it.
          if (world.lineDice.happens(0.3)) this.stallIfWeak();
          this.settings.onConnect();
          this.stallIfWeak();
        });
      });
    }

    private stallIfWeak() {
      if (!line.isWeak) return;
      const time = world.lineDice.between(15_000, 30_000);
      note(`${name}'s line stalls for ${(time / 1000).toFixed(2)} seconds`);
      Object.assign(line, { isWeak: false, stalledUntil: Date.now() + time });
    }

    private deliver(topic: string, body: string) {
      for (const [id, heard] of this.topics) {
        if (heard !== topic) continue;
        this.down(() => {
          const hear = this.listeners.get(id);
          if (!hear) return;
          // The clock would fill the story.
          if (!topic.endsWith('/time')) note(`  ${name} hears: ${topic}`);
          hear({ body });
        });
      }
    }

    subscribe(destination: string, hear: Hear) {
      const id = (this.subscriptions += 1);
      const topic = destination.replace('/ovtopic-stream/', '');
      this.listeners.set(id, hear);
      this.up(() => {
        if (!this.peer) return;
        if (mayHear(this.peer, topic)) this.topics.set(id, topic);
        else complain(`somebody still listens to a room that they have left: ${name}, ${topic}`);
      });
      return {
        unsubscribe: () => {
          this.listeners.delete(id);
          this.up(() => void this.topics.delete(id));
        },
      };
    }

    publish({ destination, body = '{}' }: { destination: string; body?: string }) {
      const address = destination.replace('/app/ovdiscuss-stream', '');
      note(`  ${name} sends: ${address}`);
      this.up(() => {
        if (this.peer) take({ club, peer: this.peer, body: JSON.parse(body) }, address);
      });
    }

    /** Closes the connection once the server has confirmed it. */
    deactivate() {
      this.up(() => this.down(() => this.forceDisconnect()));
    }

    forceDisconnect() {
      this.up(() => this.leaveServer());
      setTimeout(() => this.close(), 0);
    }

    /** Called when the phone notices that the connection is closed. */
    private close() {
      if (this.isClosed) return;
      this.isClosed = true;
      this.connected = false;
      open.delete(this);
      this.settings.onWebSocketClose();
    }

    /** Called when the server notices it. */
    private leaveServer() {
      if (this.peer) leave(club, this.peer);
      this.peer = undefined;
    }

    /** Cuts the line. The phone and the server notice it only later. */
    cut() {
      const { between } = world.lineDice;
      this.isCut = true;
      setTimeout(() => this.close(), between(0, 5000));
      setTimeout(() => this.leaveServer(), between(0, 30_000));
    }
  };
