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
import { catchUp, forgetMissed, listenAhead } from './meanwhile';

/**
 * What the learner wants to enter: the room of a card in the lobby, or a room with a partner for an
 * activity.
 */
export type Goal =
  { room: string; activity?: undefined } | { activity: ClubActivity; room?: undefined };

export interface Learner {
  user: DetailUserClub;
  userInfoFromApp: AppLearner;
}

/** The parameters of the game room's screen. */
export interface Entry {
  jitsiToken: string;
  roomInfo: RoomInfo;
  /** The learner's own entry among the room's users. */
  userInfo: ClubRoomUser;
}

/** Why the learner couldn't enter: nobody was found, the room's game is over, or something has failed. */
type Obstacle = 'nobody' | 'over' | 'failure';

interface Outcome {
  onEntered: (entry: Entry) => void;
  onStopped: (why: Obstacle) => void;
}

/** Asks the room to let the learner in, for the first time or after the connection was lost. */
export const joinRoom = (room: string, { user, userInfoFromApp }: Learner, isNamed = true) =>
  sendSocket(`/app/ovdiscuss-stream/v2/${room}/join`, {
    club_user_id: user.id,
    username: userInfoFromApp.name || NAMELESS,
    email: userInfoFromApp.email,
    ...(isNamed && { room }),
    avatar: userInfoFromApp.avatar,
    age: user.age,
  });

/**
 * Closes any connection to a room, and forgets what the room has sent. A connection is left open if the
 * learner turned back before the room's screen could take it over.
 */
export function abandonRoom() {
  disconnectSocket();
  catchUp();
}

/** How long connecting to a room and joining it may take, in milliseconds. */
const PATIENCE = 10_000;
/**
 * How long the learner waits in the room for the partner who was found, in milliseconds. The partner may
 * never come.
 */
const PARTNER_COMES_WITHIN = 30_000;

/**
 * Takes the learner into a room, and reports the outcome once. To find a partner, the learner first waits in
 * a queue, without a time limit. Call the returned function to give up. It does nothing once the learner has
 * entered, because the connection then belongs to the game room.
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
    abandonRoom();
  }

  function stop(why: Obstacle) {
    if (isOver) return;
    leave();
    onStopped(why);
  }

  /** Ends the attempt if the promise rejects. */
  const go = (steps: Promise<void>) => void steps.catch(() => stop('failure'));

  /** Replaces the connection, because each one is for a single queue or room. */
  function connect(token: string, onConnect: () => void) {
    stopListening();
    abandonRoom();
    initSocket(token, { onConnect, onLost: () => stop('failure') });
  }

  async function seek(sought: ClubActivity) {
    const token = await ask(getTokenJitsi, { ...who, room: sought });
    if (isOver) return;
    connect(token, () => {
      // Subscribes before asking, because the answer may come at once.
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
      // Listens to everything before joining, because the others may go on before the room's answer arrives.
      listenAhead(room);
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
    // This record is newer than everything that has come before it.
    forgetMissed();
    settle();
    const roomInfo = { ...info, room, users, ...(activity && { activity }) };
    onEntered({ jitsiToken, roomInfo, userInfo });
  }

  go(wanted === undefined ? seek(activity) : join(wanted));
  return leave;
}
