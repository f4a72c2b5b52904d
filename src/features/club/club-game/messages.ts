import {
  ROLE,
  STATUS_PLAYING,
  type ClubRoomUser,
  type RoomInfo,
  type RoomTopic,
} from '#/features/club/club-base/records';
import { isSame, type Id } from '#/utils/id';

import { isUsedUp, toCards, type RoomLearnData } from './records';
import {
  isGuessing,
  isPlayer,
  levelOf,
  ownEntry,
  partnerOf,
  secondsLeft,
  userAs,
  type Room,
} from './room';
import {
  breakUp,
  changeUsers,
  endStay,
  endWait,
  forgetGame,
  hasBothPlayers,
  LINE_LOST,
  notify,
  openChoice,
  PLAYER_LEFT,
  startWait,
  takeRecord,
  type Turn,
} from './turn';

/** A message from the room, on one of the `ROOM_TOPICS`. Most contain the whole record of the room. */
export type RoomMessage = Partial<RoomInfo> & { club_user_id?: Id; favorite_score?: number };

type Hearing = (turn: Turn, message: RoomMessage) => void;

type Peopled = RoomInfo & { users: ClubRoomUser[] };

/** Wraps the handler of a message that has to list the room's users. Messages without users are ignored. */
const withUsers =
  (hear: (turn: Turn, info: Peopled) => void): Hearing =>
  (turn, message) => {
    if (message.users) hear(turn, message as Peopled);
  };

/** Makes a handler that updates one field of each player. */
const takeFact = (fact: 'score' | 'is_turn_off_mic') =>
  withUsers(({ room }, { users }) =>
    changeUsers(room, ({ role }) => {
      const told = users.find((user) => user.role === role);
      return told ? { [fact]: told[fact] } : {};
    }),
  );

const playersOf = ({ users = [] }: Partial<RoomInfo>) =>
  users
    .filter(({ role }) => isPlayer(role))
    .map(({ club_user_id }) => String(club_user_id))
    .sort()
    .join();

const hasSamePlayers = (a: RoomInfo, b: RoomInfo) => playersOf(a) === playersOf(b);

/**
 * Begins the game: the voice call starts, and the second player's device asks the room to send the cards and
 * to start the clock.
 */
function beginGame({ room, order }: Turn) {
  room.hasPlayed = true;
  if (isPlayer(room.role)) room.meeting ??= 'connecting';
  if (room.role !== ROLE.owner2) return;
  order({ type: 'send', to: 'data', body: { ...levelOf(room), question_index: null } });
  order({ type: 'send', to: `time/${room.info.activity}` });
}

function endGame(turn: Turn) {
  const { room, order } = turn;
  if (!isPlayer(room.role)) {
    endStay(turn, 'Thời gian chơi đã hết');
    return;
  }
  const partner = partnerOf(room);
  openScore(room);
  room.meeting = undefined;
  order({
    type: 'saveSummary',
    summary: {
      turn_play: ownEntry(room)?.turn_play,
      activity: room.info.activity,
      partner_id: partner ? [partner.club_user_id] : [],
    },
  });
}

const CUT_OFF = {
  title: LINE_LOST,
  content: 'Hai bạn cùng bắt đầu một hoạt động mới nhé.',
};

/**
 * Whether the record is about the game that the learner was in. Players keep their `turn_play` after a game,
 * until they agree to play again.
 */
function isSameGame({ me, info: before, phase }: Room, info: Peopled) {
  const turn = ownEntry({ me, info })?.turn_play;
  const isTheirs = turn !== undefined && turn === ownEntry({ me, info: before })?.turn_play;
  return !!phase && !!info.activity && isTheirs;
}

/**
 * Called when the learner is in the room again after their connection was lost. A game may have begun or
 * ended meanwhile.
 */
function comeBack(turn: Turn, info: Peopled) {
  const { room, order } = turn;
  const isWatching = !isPlayer(room.role);
  room.isAway = false;
  endWait(room, 'return', 'away');
  // If a player has left, the room may have given their place to this spectator, who only wanted to watch.
  if (isWatching && !hasSamePlayers(info, room.info)) {
    endStay(turn, PLAYER_LEFT);
    return;
  }
  // `start_at` may still be that of an earlier game. A player without a `turn_play` isn't in a game.
  const wasInGame = !!(room.phase || room.meeting);
  const hasTurn = isWatching || ownEntry({ me: room.me, info })?.turn_play !== undefined;
  const isOn = !!info.start_at && hasTurn && (wasInGame || info.start_at !== room.info.start_at);
  const isOver = !info.start_at && isSameGame(room, info);
  if (isOn || isOver) {
    const { role } = room;
    takeRecord(room, info);
    // When the players swap roles, one word is passed over without an answer. The device can't tell which
    // one, so it forgets the old cards instead of saving answers that were never given.
    if (room.role !== role) room.cards = undefined;
    room.isBehind = true;
    order({ type: 'loadCards' });
    if (isOver) {
      if (room.meeting) endGame(turn);
      room.isInvited = !!partnerOf(room)?.is_continue;
    } else if (!room.phase) beginGame(turn);
  } else if (isWatching && !room.phase) takeRecord(room, info);
  else {
    const wasPlaying = !!room.phase;
    breakUp(turn, info);
    if (wasPlaying && partnerOf(room)) notify(room, CUT_OFF);
  }

  room.isReady = !!userAs(room, ROLE.owner2)?.is_ready;
  const isMicOn = !ownEntry(room)?.is_turn_off_mic;
  if (isPlayer(room.role) && isMicOn !== room.isMicOn) {
    order({ type: 'send', to: `change_mic_status/${room.me}` });
  }
}

/**
 * If the room reports at least this many seconds more than were left, the second half has begun. A message
 * that arrives late also reports more, but only by its delay.
 */
const NEXT_HALF_AHEAD = 10;

const isSameDeck = (a: RoomLearnData, b: RoomLearnData) =>
  JSON.stringify(a.data) === JSON.stringify(b.data);

/**
 * The cards that were answered between two states of the game. There may be several if the connection was
 * lost.
 */
const answeredBetween = (from: RoomLearnData | undefined, to: RoomLearnData) =>
  from && isSameDeck(from, to)
    ? to.data.slice(from.current_learn_index, to.current_learn_index)
    : [];

function saveAnswers({ room, order }: Turn, cards: readonly RoomLearnData['data'][number][]) {
  const turn_play = ownEntry(room)?.turn_play;
  if (turn_play === undefined) return;
  for (const { id } of cards) {
    if (id === undefined) continue;
    order({
      type: 'saveResult',
      result: { club_learn_data_id: id, role: room.role, turn_play },
    });
  }
}

/** Handles a word that was guessed or skipped. It stays visible for a moment before the next one comes. */
const judge =
  (kind: 'correct' | 'skip'): Hearing =>
  (turn, message) => {
    if (!message.learn_data) return;
    const { room, order } = turn;
    endReveal(room);
    const { cards, role } = room;
    const next = toCards(message);
    const answered = answeredBetween(cards, next);
    const last = cards
      ? cards.data[cards.current_learn_index]
      : next.data[next.current_learn_index - 1];
    saveAnswers(turn, answered.length || !last ? answered : [last]);
    room.isBehind = false;
    room.reveal = { kind, next };
    startWait(room, 'reveal');
    if (kind === 'correct' && role !== ROLE.owner1) {
      room.toast = { text: 'Chính xác', icon: 'check' };
    }
    order({ type: 'sound', sound: kind === 'correct' ? 'right' : 'next_exam_test' });
  };

/** Shows the score sheet, and stops the clock. Otherwise its ticking would still be heard. */
function openScore(room: Room) {
  room.isScoreOpen = true;
  endWait(room, 'phase');
}

/** Shows the next card. After the last one, the players see the score sheet instead. */
export function endReveal(room: Room) {
  if (!room.reveal) return;
  room.cards = room.reveal.next;
  room.reveal = undefined;
  endWait(room, 'reveal');
  if (isPlayer(room.role) && isUsedUp(room.cards)) openScore(room);
}

/** Handles the reply to `loadCards`. It is ignored if the room has sent newer cards since. */
export function takeReply(turn: Turn, message: RoomMessage) {
  const { room } = turn;
  if (!room.isBehind || !message.learn_data) return;
  if (isGuessing(room)) {
    saveAnswers(turn, answeredBetween(room.reveal?.next ?? room.cards, toCards(message)));
  }
  takeCards(room, message);
}

/** Replaces the cards. A word that is being revealed stays visible until its time is over. */
function takeCards(room: Room, message: RoomMessage) {
  room.isBehind = false;
  if (room.reveal) room.reveal.next = toCards(message);
  else room.cards = toCards(message);
}

/** The handlers of the room's messages, by topic. */
export const hearings = {
  join: withUsers((turn, info) => {
    const { room, order } = turn;
    if (room.isAway) {
      if (ownEntry({ me: room.me, info })) comeBack(turn, info);
      return;
    }
    if (!hasBothPlayers(room)) order({ type: 'sound', sound: 'right' });
    takeRecord(room, info);
    if (!userAs(room, ROLE.owner2)) room.isReady = false;
  }),

  time({ room }, { room_status: status, time_remaining = 0 }) {
    // The score sheet needs no clock.
    if (!status || room.isScoreOpen) return;
    room.asked = undefined;
    // A learner who was offline may have missed the break before the second half.
    const isNextHalf = time_remaining - secondsLeft(room, 'phase') >= NEXT_HALF_AHEAD;
    if (room.phase?.status !== status || isNextHalf) {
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

  change_mic_status: takeFact('is_turn_off_mic'),

  /** Sent when the game begins. Also sent when the activity has been chosen, but then without `start_at`. */
  start: withUsers((turn, info) => {
    takeRecord(turn.room, info);
    if (info.start_at) beginGame(turn);
  }),

  data({ room }, message) {
    if (!message.learn_data) return;
    const known = room.reveal?.next ?? room.cards;
    if (known && !isSameDeck(known, toCards(message))) {
      const text =
        room.role === ROLE.owner1
          ? 'Đổi chủ đề thành công'
          : 'Người chơi đã thay đổi nội dung trò chuyện';
      room.toast = { text, icon: 'topic' };
    }
    takeCards(room, message);
    room.isLoading = false;
  },

  finish: endGame,

  /** The players swap roles: the one who has guessed describes now. */
  switch: withUsers(({ room, order }, info) => {
    if (room.role !== ROLE.owner1) order({ type: 'send', to: `time/${room.info.activity}` });
    changeUsers(room, ({ club_user_id, role: before }) => {
      const told = info.users.find((user) => isSame(user.club_user_id, club_user_id));
      const role = told?.role ?? before;
      return role === ROLE.owner2 ? { role, score: 0 } : { role };
    });
    room.role = ownEntry(room)?.role ?? ROLE.notSet;
  }),

  exit: withUsers((turn, info) => {
    const { room } = turn;
    // If only a spectator has left, the game continues.
    if (hasSamePlayers(info, room.info) && ownEntry({ me: room.me, info })) {
      takeRecord(room, info);
    } else breakUp(turn, info);
  }),

  ready: withUsers(({ room }, { users }) => {
    room.isReady = !!users.find(({ role }) => role === ROLE.owner2)?.is_ready;
    room.asked = undefined;
  }),

  correct: judge('correct'),
  score: takeFact('score'),
  skip: judge('skip'),

  continue: withUsers(({ room }, { users }) => {
    const own = users.find((user) => isSame(user.club_user_id, room.me));
    if (own && !own.is_continue && isPlayer(room.role)) room.isInvited = true;
  }),

  restart({ room }) {
    forgetGame(room);
    room.info.activity = '';
    room.info.start_at = undefined;
    if (room.role === ROLE.owner1) openChoice(room, false);
  },
} satisfies Record<RoomTopic, Hearing>;
