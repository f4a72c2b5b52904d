import {
  ROLE,
  type ClubRoomUser,
  type RoomInfo,
} from '../../../../src/features/club/club-base/records';
import type { Learner } from '../../../core/learner';
import type { Ear } from '../../../speech/ear';
import { take } from '../club-base/addresses';
import type { Club, Peer } from '../club-base/club';
import { memberIds } from '../club-base/members';
import type { Room } from '../club-game/rooms';
import { openHearing } from './hearing';
import { pause } from './pause';
import { cardIn, sceneFor, scenes, type Actor } from './scenes';
import { SENTENCES } from './sentences';
import type { OpenVoice, Voice } from './voice';

/** What the members played by the server need: speech recognition and voices. */
export interface Means {
  earFor(learner?: Learner): Ear;
  openVoice(...about: Parameters<OpenVoice>): Promise<Voice>;
}

interface Place extends Means {
  club: Club;
  room: Room;
  id: number;
  /** Called with each text that this member has said, to pass it on to the other members. */
  onSaid: (text: string) => void;
}

/** How long a member waits for somebody to join the meeting before saying hello anyway, in milliseconds. */
const JOINING = 3000;
const LOOK = 200;

const MOST_HEARTS = 3;

/** A member's time in the room's audio meeting, from the start of a game to its end. */
interface Call {
  voice?: Voice;
  isReady: Promise<void>;
  end: AbortController;
}

/**
 * For each room, a promise that resolves when the latest sentence has been said. Members wait for it, so
 * that they don't interrupt each other.
 */
const speeches = new WeakMap<Room, Promise<void>>();

/**
 * Lets the server play a member in a room. The member sends and receives the same messages as a learner's
 * device, but without a network.
 */
export function openMember({ club, room, id, earFor, openVoice, onSaid }: Place) {
  let info: RoomInfo = { room: room.name };
  let isOver = false;
  let call: Call | undefined;
  let scene = { key: '', end: new AbortController() };
  /**
   * The greeting for each partner, by their id. It says that the member is a computer, and each partner gets
   * it only once.
   */
  const greetings = new Map<ClubRoomUser['club_user_id'], Promise<void>>();
  /**
   * How many sentences the partner has said in this game. After the game, the member gives them one heart
   * for each, three at most.
   */
  let heard = 0;

  const playerWho = (isMeant: (id: ClubRoomUser['club_user_id']) => boolean) =>
    info.users?.find(({ club_user_id, role }) => role !== ROLE.guest && isMeant(club_user_id));
  const partner = () => playerWho((each) => each !== id);
  const own = () => playerWho((each) => each === id);

  const hearing = openHearing(() => {
    const { club_user_id } = partner() ?? {};
    return !!call?.voice?.isSpeaking(Number(club_user_id));
  });

  const peer: Peer = {
    learner: { id, profile: { username: '' } },
    session: `played-${id}`,
    room: room.name,
    headers: {},
    hears: (topic) => topic.startsWith(`${room.name}/`),
    deliver(topic, message) {
      const event = topic.slice(room.name.length + 1);
      info = 'users' in message ? (message as RoomInfo) : { ...info, ...message };
      if (event === 'finish') isOver = true;
      if (event === 'restart' || !partner()) isOver = false;
      follow();
    },
  };

  const press = (to: string, body = {}) => take({ club, peer, body }, `/v2/${room.name}/${to}`);

  function hearVoice(samples: Int16Array, from: number) {
    const speaker = partner();
    if (speaker?.club_user_id !== from || speaker.is_turn_off_mic) return;
    heard++;
    const ear = earFor(club.learners.byId(from));
    hearing.hear({
      recognise: async (...sentences) => (await ear.recognise(samples, ...sentences))?.sentence,
    });
  }

  function joinMeeting() {
    const end = new AbortController();
    const isReady = openVoice(room, id, hearVoice).then((voice) => {
      if (end.signal.aborted) voice.leave();
      else joined.voice = voice;
    });
    // Prevents an unhandled rejection. `say` waits for `isReady`, and so gets the error.
    isReady.catch(() => {});
    const joined: Call = { end, isReady };
    call = joined;
    heard = 0;
  }

  function leaveMeeting() {
    call?.end.abort();
    call?.voice?.leave();
    call = undefined;
  }

  async function say(text: string, signal: AbortSignal) {
    if (!call) return;
    const { end, isReady } = call;
    const either = AbortSignal.any([signal, end.signal]);
    const spoken = Promise.all([isReady, speeches.get(room)]).then(async () => {
      either.throwIfAborted();
      await call?.voice?.say(text, either);
      onSaid(text);
    });
    speeches.set(
      room,
      spoken.catch(() => {}),
    );
    await spoken;
  }

  /** Says hello as soon as somebody in the meeting can hear it, or after three seconds at the latest. */
  async function sayHello() {
    if (!call) return;
    const { end } = call;
    const latest = Date.now() + JOINING;
    while (!call?.voice?.isHeard() && Date.now() < latest) await pause(LOOK, end.signal);
    await say(SENTENCES.greeting, end.signal);
  }

  function actorFor({ signal }: AbortController, { role }: ClubRoomUser, to: ClubRoomUser): Actor {
    const partnerId = Number(to.club_user_id);
    return {
      id,
      isFirst: role === ROLE.owner1,
      isAmongMembers: memberIds.includes(partnerId),
      info: () => info,
      pause: (milliseconds) => pause(milliseconds, signal),
      say: (text) => say(text, signal),
      async greet() {
        if (!greetings.has(partnerId)) {
          // If the greeting was cut off, the partner is greeted again next time.
          const greeting = sayHello().catch(() => void greetings.delete(partnerId));
          greetings.set(partnerId, greeting);
        }
        await greetings.get(partnerId);
      },
      heard: () => hearing.heard(signal),
      hearOut: (milliseconds) => hearing.hearOut(milliseconds, signal),
      ask: (text, sentences, due, milliseconds) =>
        hearing.within(
          signal,
          async (either) => {
            await say(text, either);
            await pause(milliseconds, either);
          },
          ({ recognise }) => recognise(sentences, due),
        ),
      press,
      giveHearts() {
        if (heard) press(`rating_partner/${id}`, { favorite_score: Math.min(heard, MOST_HEARTS) });
      },
    };
  }

  async function play(name: keyof typeof scenes, end: AbortController, actor: Actor) {
    // Lets the message that started this scene reach everyone else first.
    await Promise.resolve();
    try {
      end.signal.throwIfAborted();
      await scenes[name](actor);
    } catch (error) {
      if (!end.signal.aborted) console.error('A member of the club falls silent.', error);
    }
  }

  /**
   * Joins or leaves the meeting, and plays the scene that fits the room's state. A new scene ends the one
   * before.
   */
  function follow() {
    const [me, other] = [own(), partner()];
    const isInGame = !!me && !!other && !!info.start_at && !isOver;
    if (isInGame && !call) joinMeeting();
    if (!isInGame) leaveMeeting();

    const name = me && other && sceneFor(info, me, other, isOver);
    const key = name ? [name, me.role, other.club_user_id, cardIn(name, info)].join() : '';
    if (key === scene.key) return;
    scene.end.abort();
    scene = { key, end: new AbortController() };
    if (name) void play(name, scene.end, actorFor(scene.end, me, other));
  }

  club.peers.add(peer);
  return {
    room,
    peer,
    /** Called when another member has said something. */
    hear(text: string) {
      hearing.hear({ recognise: async (sentences) => sentences.find((each) => each === text) });
    },
    leave() {
      club.peers.delete(peer);
      scene.end.abort();
      leaveMeeting();
    },
  };
}

export type Member = ReturnType<typeof openMember>;
