import { ROLE, type ClubActivity } from '#/features/club/club-base/records';

import { isJudging, levelOf, partnerOf, type Room } from './room';
import { closeChoice, endWait, startWait, type Turn } from './turn';

/** Something that the learner does in the room. */
export type Press =
  | { type: 'choose'; activity: ClubActivity }
  /**
   * The button at the bottom. For "owner1" it starts the game. For "owner2" it says that they are ready or,
   * once they are, leaves the room.
   */
  | { type: 'startNow' }
  | { type: 'correct' | 'skip' }
  /** The learner has turned to another topic of the talk. */
  | { type: 'turnTo'; place: number }
  | { type: 'setTopics'; topics: string[] }
  | { type: 'giveHearts'; hearts: number }
  | { type: 'invite' | 'accept' }
  | { type: 'waitOn' }
  | { type: 'closeNotice' }
  | { type: 'leave'; to: NonNullable<Room['exit']> };

export function handlePress(turn: Turn, press: Press) {
  const { room, order } = turn;
  const { me } = room;
  const send = (to: string, body?: object) => order({ type: 'send', to, body });

  switch (press.type) {
    case 'choose':
      if (!room.choice) return;
      closeChoice(room);
      send(`activity/${press.activity}`);
      return;

    case 'startNow':
      if (room.asked) return;
      if (room.role === ROLE.owner2 && room.isReady) leave(turn, 'lobby');
      else ask(turn);
      return;

    case 'correct':
    case 'skip':
      if (room.ends.lock || !isJudging(room)) return;
      startWait(room, 'lock');
      send(press.type, { activity: room.info.activity, level: 'A1' });
      return;

    case 'turnTo':
      send(`data/index/${press.place}`);
      return;

    case 'setTopics':
      send('mini_talk/data', { ...levelOf(room), topics: press.topics });
      return;

    case 'giveHearts': {
      const partner = partnerOf(room);
      if (room.heartsGiven || !partner) return;
      room.heartsGiven = press.hearts;
      send(`rating_partner/${me}`, {
        club_partner_id: partner.club_user_id,
        favorite_score: press.hearts,
        turn_play: partner.turn_play,
        activity: room.info.activity,
      });
      return;
    }

    case 'invite':
      room.toast = { text: 'Đã gửi lời mời', icon: 'message' };
      send(`continue/${me}`);
      return;

    case 'accept':
      if (!room.isInvited) return;
      room.isInvited = false;
      send('restart');
      return;

    case 'waitOn':
      room.patience = 'given';
      return;

    case 'closeNotice':
      room.notice = undefined;
      endWait(room, 'notice');
      return;

    case 'leave':
      leave(turn, press.to);
  }
}

/**
 * Leaves the room. The connection closes at once, so that the others see that the learner is gone even
 * before the screen has closed.
 */
export function leave({ room, order }: Turn, to: NonNullable<Room['exit']>) {
  room.exit = to;
  room.meeting = undefined;
  order({ type: 'closeLine' });
}

/** Tells the room that "owner2" is ready, or that "owner1" starts the game. This stops the countdown. */
export function ask({ room, order }: Turn) {
  const isFirst = room.role === ROLE.owner1;
  room.asked = isFirst ? 'start' : 'ready';
  order({ type: 'send', to: isFirst ? 'start' : `ready/${room.me}` });
}
