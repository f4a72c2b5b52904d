import { ask } from '#/store/ask';
import { isSame } from '#/utils/id';

import {
  disconnectSocket,
  getSessionId,
  initSocket,
  sendSocket,
  subscribeSocket,
} from '../connection/connections';
import type { AppLearner } from '../learner';
import {
  APP,
  NAMELESS,
  ROLE,
  type ClubActivity,
  type ClubRoomUser,
  type DetailUserClub,
  type RoomInfo,
} from '../records';
import { getActivity, getTokenJitsi } from '../requests';
import { catchUp, listenAhead } from './meanwhile';

/** Into the room of a card, or to whoever wants to do the same. */
export type Goal =
  { room: string; activity?: undefined } | { activity: ClubActivity; room?: undefined };

export interface Learner {
  user: DetailUserClub;
  userInfoFromApp: AppLearner;
}

/** What a game room opens with. */
export interface Entry {
  jitsiToken: string;
  roomInfo: RoomInfo;
  /** The learner's own place in the room. */
  userInfo: ClubRoomUser;
}

/** Nobody was found, the room's game is over, or something has failed. */
type Obstacle = 'nobody' | 'over' | 'failure';

interface Outcome {
  onEntered: (entry: Entry) => void;
  onStopped: (why: Obstacle) => void;
}

/** Takes a place in a room, as somebody new or over a new line. */
export const joinRoom = (room: string, { user, userInfoFromApp }: Learner, isNamed = true) =>
  sendSocket(`/app/ovdiscuss-stream/v2/${room}/join`, {
    club_user_id: user.id,
    username: userInfoFromApp.name || NAMELESS,
    email: userInfoFromApp.email,
    ...(isNamed && { room }),
    avatar: userInfoFromApp.avatar,
    age: user.age,
  });

/** For whoever has turned back before the screen of their room was there to close its line. */
export function abandonRoom() {
  catchUp();
  disconnectSocket();
}

/** Milliseconds from the opening of a room's line to the word that the learner is in. */
const PATIENCE = 10_000;
/** The same for a partner who was found: they may have left at that very moment. */
const PARTNER_COMES_WITHIN = 30_000;

/**
 * Takes the learner into a room, and tells the outcome once. Whoever wants to do something with a
 * partner waits in a queue first, for as long as it takes. The result ends the attempt; after an entry
 * the line belongs to the game room, and the result does nothing.
 */
export function enterRoom(
  { room: wanted, activity }: Goal,
  { user, userInfoFromApp }: Learner,
  { onEntered, onStopped }: Outcome,
) {
  const { name, phone } = userInfoFromApp;
  const who = { name, phone, club_user_id: user.id };
  let isOver = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stopListening = () => {};

  function settle() {
    isOver = true;
    clearTimeout(timer);
    stopListening();
  }

  function leave() {
    if (isOver) return;
    settle();
    disconnectSocket();
  }

  function stop(why: Obstacle) {
    if (isOver) return;
    leave();
    onStopped(why);
  }

  /** A step that fails ends the attempt. */
  const go = (steps: Promise<void>) => void steps.catch(() => stop('failure'));

  /** The line leads to one place only: the one before is closed. */
  function connect(token: string, onConnect: () => void) {
    stopListening();
    catchUp();
    disconnectSocket();
    initSocket(token, { onConnect, onLost: () => stop('failure') });
  }

  async function seek(sought: ClubActivity) {
    const token = await ask(getTokenJitsi, { ...who, room: sought });
    if (isOver) return;
    connect(token, () => {
      // The answer may be quick: it is listened for before the question goes out.
      const topic = `/ovtopic-stream/${getSessionId()}/matching`;
      stopListening = subscribeSocket<{ room: string }>(topic, ({ room }) => {
        stopListening();
        if (room) go(join(room));
        else stop('nobody');
      });
      sendSocket(`/app/ovdiscuss-stream/v2/matching/${sought}`, {
        club_user_id: user.id,
        age: user.age,
      });
    });
  }

  async function join(room: string) {
    const fields = { ...who, user_from: APP, room, is_playing_channel: true } as const;
    const jitsiToken = await ask(getTokenJitsi, fields);
    if (isOver) return;
    await ask(getActivity, jitsiToken);
    if (isOver) return;
    connect(jitsiToken, () => {
      const topic = `/ovtopic-stream/${room}/join`;
      stopListening = subscribeSocket<RoomInfo>(topic, (info) => hearJoin(jitsiToken, info));
      joinRoom(room, { user, userInfoFromApp }, !activity);
    });
    timer = activity
      ? setTimeout(() => stop('nobody'), PARTNER_COMES_WITHIN)
      : setTimeout(() => stop('failure'), PATIENCE);
  }

  function hearJoin(jitsiToken: string, { room, users = [], ...info }: Partial<RoomInfo>) {
    const userInfo = users.find(({ club_user_id }) => isSame(club_user_id, user.id));
    if (isOver || !room || !userInfo) return;
    if (activity && users.length !== 2) return;
    if (users.length > 2 && !info.activity) {
      stop('over');
      return;
    }
    if (activity && userInfo.role === ROLE.owner2) {
      sendSocket(`/app/ovdiscuss-stream/v2/${room}/activity/${activity}`);
    }
    listenAhead(room);
    settle();
    const roomInfo = { ...info, room, users, ...(activity && { activity }) };
    onEntered({ jitsiToken, roomInfo, userInfo });
  }

  go(wanted === undefined ? seek(activity) : join(wanted));
  return leave;
}
