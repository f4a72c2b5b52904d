import NetInfo from '@react-native-community/netinfo';

import { Sounds } from '#/assets/sounds';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { isMember } from '#/features/club/club-base/club';
import {
  holdSocket,
  initSocket,
  sendSocket,
  subscribeSocket,
  takeOverSocket,
} from '#/features/club/club-base/connection/connections';
import { joinRoom, type Entry, type Learner } from '#/features/club/club-base/entering/enter-room';
import { catchUp } from '#/features/club/club-base/entering/meanwhile';
import { ROOM_TOPICS } from '#/features/club/club-base/records';
import { finishClub } from '#/features/club/club-base/requests';
import { playAudio } from '#/media/global-audio';
import { ask as request } from '#/store/ask';
import { store } from '#/store/store';

import { play, type RoomEvent } from './play';
import type { Press } from './presses';
import { getDataClub, saveResultClub, USAGE, usingClub } from './requests';
import { enterGame, type Room } from './room';
import type { Errand } from './turn';

const ignore = () => {};

/**
 * Manages the learner's stay in a room. It keeps the room's state, and carries out the errands that events
 * cause, such as sending a message.
 */
export function openGame(entry: Entry, learner: Learner) {
  const { jitsiToken: token } = entry;
  const { room: name } = entry.roomInfo;
  let room = enterGame(entry, Date.now());
  const watchers = new Set<() => void>();
  let closeLine = ignore;
  let stopListening = ignore;

  const send = ({ to, body }: Extract<Errand, { type: 'send' }>) =>
    sendSocket(`/app/ovdiscuss-stream/v2/${name}/${to}`, body);

  /**
   * Handles an event, and returns whether all messages that it causes were sent to the room. If they
   * weren't, a press changes nothing.
   */
  function take(event: RoomEvent, isPress = false) {
    const { room: next, errands } = play(room, event, Date.now());
    const isSent = errands.filter((errand) => errand.type === 'send').every(send);
    if (isPress && !isSent) return false;
    room = next;
    watchers.forEach((look) => look());
    for (const errand of errands) run(errand);
    return isSent;
  }

  const tell = (event: RoomEvent) => void take(event);

  /**
   * Handles a press, and returns whether it has reached the room. If not, an error is shown, and nothing
   * changes.
   */
  function press(event: Press) {
    const isSent = take(event, true);
    if (!isSent) showError();
    return isSent;
  }

  const owner = {
    onConnect: () => void joinRoom(name, learner),
    onLost: () => tell({ type: 'lineLost' }),
  };

  function run(errand: Errand) {
    switch (errand.type) {
      case 'sound':
        playAudio(Sounds[errand.sound]);
        break;
      case 'saveResult':
        void saveResult(errand.result);
        break;
      case 'saveSummary':
        store.dispatch(finishClub({ data: { ...errand.summary, token } }));
        break;
      case 'loadCards':
        request(getDataClub, { token, room_name: name }).then(
          (message) => tell({ type: 'cards', message }),
          () => tell({ type: 'cards' }),
        );
        break;
      case 'chooseAny': {
        const { activities } = store.getState().club;
        const any = activities[Math.floor(Math.random() * activities.length)];
        if (any) take({ type: 'choose', activity: any.activity }, true);
        break;
      }
      case 'openLine':
        closeLine();
        initSocket(token, owner);
        closeLine = holdSocket();
        break;
      case 'closeLine':
        hangUp();
    }
  }

  function hangUp() {
    closeLine();
    stopListening();
  }

  async function saveResult(result: Extract<Errand, { type: 'saveResult' }>['result']) {
    // NetInfo reports no IP address for some kinds of network.
    const network = await NetInfo.fetch().catch(ignore);
    const { ipAddress } = { ...network?.details } as { ipAddress?: string };
    const data = { ...result, token, ip: ipAddress ?? undefined };
    // Quiet, because an error message would disturb the game.
    store.dispatch(saveResultClub({ data, isQuiet: true }));
  }

  function tellUsage() {
    if (!isMember()) return;
    const { info, hasPlayed } = room;
    const data = {
      activity: info.activity,
      screen_type: SCREEN_NAME.ROOM_GAME_SCREEN,
      is_playing: hasPlayed,
      token,
    };
    store.dispatch(usingClub({ data }));
  }

  return {
    getRoom: () => room,
    watch(look: () => void) {
      watchers.add(look);
      return () => void watchers.delete(look);
    },
    tell,
    press,

    /** Listens to the room until the returned function is called. */
    begin() {
      const endings = ROOM_TOPICS.map((topic) =>
        subscribeSocket(`/ovtopic-stream/${name}/${topic}`, (message, isGarbled) => {
          if (!isGarbled) tell({ type: 'heard', topic, message });
        }),
      );
      stopListening = () => endings.forEach((end) => end());
      closeLine = holdSocket();
      if (room.isAway) tell({ type: 'heard', topic: 'join', message: entry.roomInfo });
      for (const heard of catchUp()) tell({ type: 'heard', ...heard });
      // If one of these messages has ended the stay, the connection is closed already.
      if (!room.ended) takeOverSocket(owner);
      if (room.isLoading) run({ type: 'loadCards' });
      tell({ type: 'time' });
      const usage = setInterval(tellUsage, USAGE);
      return () => {
        clearInterval(usage);
        hangUp();
      };
    },
  };
}

/** What most parts of the room's screen need: the room's state, and the function that handles presses. */
export interface RoomProps {
  room: Room;
  press: ReturnType<typeof openGame>['press'];
}
