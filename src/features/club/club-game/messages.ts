import {
  ROLE,
  STATUS_PLAYING,
  type ClubRoomUser,
  type RoomInfo,
} from '#/features/club/club-base/records';
import { isSame, type Id } from '#/utils/id';

import { isUsedUp, toCards, type RoomLearnData } from './records';
import { isGuessing, isPlayer, levelOf, ownEntry, partnerOf, userAs, type Room } from './room';
import {
  breakUp,
  closeChoice,
  endStay,
  forgetGame,
  hasBothPlayers,
  notify,
  openChoice,
  startWait,
  takeRecord,
  type Turn,
} from './turn';

/** What comes on a room's topics: mostly the whole record of the room. */
export type RoomMessage = Partial<RoomInfo> & { club_user_id?: Id; favorite_score?: number };

type Hearing = (turn: Turn, message: RoomMessage) => void;

/** For a topic that tells of the people: without them it says nothing. */
const withUsers =
  (hear: (turn: Turn, info: RoomInfo & { users: ClubRoomUser[] }) => void): Hearing =>
  (turn, message) => {
    if (message.users) hear(turn, message as RoomInfo & { users: ClubRoomUser[] });
  };

/** Takes over one fact about each player. */
function takeFact(room: Room, users: ClubRoomUser[], fact: 'score' | 'is_turn_off_mic') {
  for (const user of room.info.users ?? []) {
    const told = users.find(({ role }) => role === user.role);
    if (told) Object.assign(user, { [fact]: told[fact] });
  }
}

const playersOf = ({ users = [] }: Partial<RoomInfo>) =>
  users
    .filter(({ role }) => isPlayer(role))
    .map(({ club_user_id }) => String(club_user_id))
    .sort()
    .join();

/** Whoever joined over a new line finds the game still on, or over. */
function comeBack(turn: Turn, info: RoomInfo) {
  const { room, order } = turn;
  room.isAway = false;
  delete room.ends.return;
  if (info.start_at) {
    takeRecord(room, info);
    order({ type: 'loadCards' });
  } else breakUp(turn, info);
}

/** A word was guessed, or given up. It stays in sight for a moment before the next one comes. */
const judge =
  (kind: 'correct' | 'skip'): Hearing =>
  ({ room, order }, message) => {
    if (!message.learn_data) return;
    endReveal(room);
    const { cards, role } = room;
    const card = cards?.data[cards.current_learn_index];
    const turn_play = ownEntry(room)?.turn_play;
    if (card?.id !== undefined && turn_play !== undefined) {
      order({ type: 'saveResult', result: { club_learn_data_id: card.id, role, turn_play } });
    }
    room.reveal = { kind, next: toCards(message) };
    startWait(room, 'reveal');
    if (kind === 'correct' && role !== ROLE.owner1) {
      room.toast = { text: 'Chính xác', icon: 'check' };
    }
    order({ type: 'sound', sound: kind === 'correct' ? 'right' : 'next_exam_test' });
  };

/** The next card comes, or, after the last one, what the game has brought. */
export function endReveal(room: Room) {
  if (!room.reveal) return;
  room.cards = room.reveal.next;
  room.reveal = undefined;
  delete room.ends.reveal;
  if (isPlayer(room.role) && isUsedUp(room.cards)) room.isScoreOpen = true;
}

const isSameDeck = (a: RoomLearnData, b: RoomLearnData) =>
  JSON.stringify(a.data) === JSON.stringify(b.data);

/** How the room takes what it hears, in the order in which it listens to the topics. */
export const hearings = {
  join: withUsers((turn, info) => {
    const { room, order } = turn;
    if (room.isAway) {
      comeBack(turn, info);
      return;
    }
    if (!hasBothPlayers(room)) order({ type: 'sound', sound: 'right' });
    takeRecord(room, info);
    if (!userAs(room, ROLE.owner2)) room.isReady = false;
  }),

  time({ room }, { room_status: status, time_remaining = 0 }) {
    if (!status) return;
    room.asked = undefined;
    if (room.phase?.status !== status) {
      room.phase = { status, length: time_remaining };
      if (status === STATUS_PLAYING.PLAYING) {
        startWait(room, 'lock');
        room.speakingMinutes ??= Math.floor(time_remaining / (isGuessing(room) ? 30 : 60));
      }
    }
    room.ends.phase = room.now + time_remaining * 1000;
  },

  rating_partner({ room }, { club_user_id, favorite_score }) {
    if (!isSame(club_user_id, room.me)) return;
    notify(room, { title: `Bạn chơi đã gửi tặng bạn ${favorite_score || 1} tim` });
  },

  change_mic_status: withUsers(({ room }, { users }) => takeFact(room, users, 'is_turn_off_mic')),

  start: withUsers(({ room, order }, info) => {
    room.info = { ...info, room: room.info.room };
    if (info.activity) closeChoice(room);
    if (!info.start_at) return;
    room.asked = undefined;
    room.hasPlayed = true;
    if (isPlayer(room.role)) room.meeting ??= 'connecting';
    if (room.role !== ROLE.owner2) return;
    order({ type: 'send', to: 'data', body: { ...levelOf(room), question_index: null } });
    order({ type: 'send', to: `time/${info.activity}` });
  }),

  data({ room }, message) {
    if (!message.learn_data) return;
    const next = toCards(message);
    const known = room.reveal?.next ?? room.cards;
    if (known && !isSameDeck(known, next)) {
      const text =
        room.role === ROLE.owner1
          ? 'Đổi chủ đề thành công'
          : 'Người chơi đã thay đổi nội dung trò chuyện';
      room.toast = { text, icon: 'topic' };
    }
    if (room.reveal) room.reveal.next = next;
    else room.cards = next;
    room.isLoading = false;
  },

  finish(turn) {
    const { room, order } = turn;
    if (!isPlayer(room.role)) {
      endStay(turn, 'Thời gian chơi đã hết');
      return;
    }
    const partner = partnerOf(room);
    const { activity } = room.info;
    room.isScoreOpen = true;
    room.meeting = undefined;
    order({
      type: 'saveSummary',
      summary: {
        turn_play: ownEntry(room)?.turn_play,
        activity,
        partner_id: partner ? [partner.club_user_id] : [],
      },
    });
  },

  /** Whoever has guessed describes now. */
  switch: withUsers(({ room, order }, info) => {
    if (room.role !== ROLE.owner1) order({ type: 'send', to: `time/${room.info.activity}` });
    if (!isPlayer(room.role)) room.info = { ...info, room: room.info.room };
    for (const user of room.info.users ?? []) {
      const told = info.users.find((each) => isSame(each.club_user_id, user.club_user_id));
      if (told) user.role = told.role;
      if (user.role === ROLE.owner2) user.score = 0;
    }
    room.role = ownEntry(room)?.role ?? ROLE.notSet;
  }),

  exit: withUsers((turn, info) => {
    const { room } = turn;
    // A spectator has gone: the players play on.
    if (playersOf(info) === playersOf(room.info) && ownEntry({ me: room.me, info })) {
      room.info = { ...info, room: room.info.room };
    } else breakUp(turn, info);
  }),

  ready: withUsers(({ room }, { users }) => {
    room.isReady = !!users.find(({ role }) => role === ROLE.owner2)?.is_ready;
    room.asked = undefined;
  }),

  correct: judge('correct'),
  score: withUsers(({ room }, { users }) => takeFact(room, users, 'score')),
  skip: judge('skip'),

  continue: withUsers(({ room }, { users }) => {
    const own = users.find((user) => isSame(user.club_user_id, room.me));
    if (own && !own.is_continue && isPlayer(room.role)) room.isInvited = true;
  }),

  restart({ room }) {
    forgetGame(room);
    room.info.activity = '';
    if (room.role === ROLE.owner1) openChoice(room, false);
  },
} satisfies Record<string, Hearing>;

export type RoomTopic = keyof typeof hearings;
export const ROOM_TOPICS = Object.keys(hearings) as RoomTopic[];
