import type { Entry, Goal } from '#/features/club/club-base/entering/enter-room';
import { CLUB_ACTIVITY, ROLE } from '#/features/club/club-base/records';
import type { Press } from '#/features/club/club-game/presses';
import { isJudging, type Room } from '#/features/club/club-game/room';

import { note, world } from '../world';
import type { Phone } from './phone';

/** A learner in the club: the screens between which they move, and what they press there. */

const { GUESSING_WORD, MINI_TALK } = CLUB_ACTIVITY;

/** What leads on in the room, as its screen offers it. */
function waysOn(room: Room): Press[] {
  const { role, isReady, info } = room;
  const { pick } = world.dice;
  const isFirst = role === ROLE.owner1;
  if (room.choice) return [{ type: 'choose', activity: pick(GUESSING_WORD, MINI_TALK) }];
  if (room.patience === 'asked') return [{ type: 'waitOn' }];
  if (room.isInvited) return [{ type: 'accept' }];
  if (room.isScoreOpen) return [{ type: 'invite' }];
  if (isJudging(room)) return [{ type: pick('correct', 'skip') }];
  const isStarting = !room.phase && !!info.activity && !room.asked && isFirst === isReady;
  return isStarting && role !== ROLE.guest ? [{ type: 'startNow' }] : [];
}

export function bring(phone: Phone) {
  const { app, name } = phone;
  const { dice } = world;
  const learner = { user: { id: phone.id() }, userInfoFromApp: { id: phone.id(), name } };
  let game: ReturnType<Phone['app']['openGame']> | undefined;
  /** Stops entering a room, or closes its screen. Absent in the lobby. */
  let turnBack: (() => void) | undefined;
  /** When the learner was last in a game. */
  let playedAt = 0;

  function goHome() {
    turnBack?.();
    turnBack = undefined;
    game = undefined;
    app.abandonRoom();
  }

  /** Opens the room's screen, and keeps its clock going. */
  function open(entry: Entry) {
    const opened = app.openGame(entry, learner);
    const { getRoom, tell } = opened;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let known: Room['due'];
    const look = () => {
      const { due, exit, ended, phase } = getRoom();
      if (phase) playedAt = Date.now();
      if (due !== known) {
        clearTimeout(timer);
        if (due) timer = setTimeout(() => tell(due.event), due.after);
        known = due;
      }
      if (game !== opened || !(exit || ended)) return;
      note(`${name} goes back to the lobby: ${ended ?? exit}`);
      goHome();
    };
    const stopWatching = opened.watch(look);
    const end = opened.begin();
    game = opened;
    const close = () => {
      clearTimeout(timer);
      stopWatching();
      end();
    };
    // The lobby is in front before the room's screen has closed.
    turnBack = () => void setTimeout(close, dice.between(0, 400));
    look();
  }

  function enter(goal: Goal) {
    note(`${name} wants to enter: ${goal.room ?? goal.activity}`);
    turnBack = app.enterRoom(goal, learner, {
      onEntered(entry) {
        const opening = setTimeout(() => open(entry), dice.between(0, 500));
        turnBack = () => clearTimeout(opening);
      },
      onStopped(why) {
        note(`${name} can't enter: ${why}`);
        turnBack = undefined;
      },
    });
  }

  function press(event: Press) {
    note(`${name} presses: ${Object.values(event).join(' ')}`);
    if (!game!.press(event)) note('  in vain');
  }

  return {
    phone,
    /** The room's state on the phone. Absent unless its screen is open. */
    see: () => game?.getRoom(),
    isEntering: () => !!turnBack && !game,
    playedAt: () => playedAt,

    /** Does what leads on, if there is anything. */
    goOn() {
      const [way] = game ? waysOn(game.getRoom()) : [];
      if (way) press(way);
    },

    /** Does anything at all. */
    act() {
      const { happens, pick, between } = dice;
      if (!turnBack) {
        if (phone.isOffline()) return;
        const room = pick('room-1', 'room-1', 'room-1', 'room-2');
        enter(happens(0.7) ? { room } : { activity: pick(GUESSING_WORD, MINI_TALK) });
      } else if (happens(0.05)) phone.goOffline();
      else if (happens(game ? 0.05 : 0.1)) {
        note(`${name} turns back`);
        if (game) press({ type: 'leave', to: 'back' });
        else goHome();
      } else if (game && happens(0.15)) game.tell({ type: 'switchMic' });
      else if (game && happens(0.1)) press({ type: 'turnTo', place: between(0, 3) });
      else this.goOn();
    },
    goHome,
  };
}

export type Visitor = ReturnType<typeof bring>;
