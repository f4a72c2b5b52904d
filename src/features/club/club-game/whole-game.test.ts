import type { ClubRoomUser, RoomInfo, RoomTopic } from '#/features/club/club-base/records';

import type { RoomMessage } from './messages';
import { isGettingReady, isJudging, partnerOf, secondsLeft } from './room';
import { stayOf, user } from './testing/stay';

const WORDS = [{ id: 31, word: 'cat' }, { id: 32, word: 'dog' }, { id: 33 }];
const ANSWER = '{"activity":"guessing_word","level":"A1"}';

/** Simulates a room on the server, with two players and a spectator in it. */
function openRoom() {
  let info: RoomInfo = {
    room: 'room-1',
    activity: '',
    users: [user(1, 'owner1'), user(2, 'owner2'), user(3, 'guest')],
  };
  const stays = { lan: stayOf(1, info), nam: stayOf(2, info), hoa: stayOf(3, info) };
  const everybody = Object.values(stays);

  const tell = (topic: RoomTopic, message: RoomMessage) =>
    everybody.forEach((stay) => stay.hear(topic, message));

  return {
    ...stays,
    tell,
    /** Sends a message that contains the whole record of the room, as most messages do. */
    tellRecord(topic: RoomTopic, news: Partial<RoomInfo> = {}) {
      info = { ...info, ...news };
      tell(topic, info);
    },
    change(id: number, news: Partial<ClubRoomUser>) {
      const users = info.users!.map((each) =>
        each.club_user_id === id ? { ...each, ...news } : each,
      );
      info = { ...info, users };
    },
    wait: (milliseconds: number) => everybody.forEach((stay) => stay.wait(milliseconds)),
    forgetDone: () => everybody.forEach((stay) => stay.done()),
  };
}

it('leads two players and a spectator through a word game, and into the next one', () => {
  const { lan, nam, hoa, ...room } = openRoom();

  // The first player chooses an activity, and the second one gets ready.
  room.wait(1000);
  expect([lan, nam, hoa].map((stay) => stay.room.choice)).toEqual([
    { hasCancel: false },
    undefined,
    undefined,
  ]);
  lan.tell({ type: 'choose', activity: 'guessing_word' });
  room.tellRecord('start', { activity: 'guessing_word' });
  expect(lan.done()).toEqual(['activity/guessing_word']);
  expect(lan.room.choice).toBeUndefined();
  expect(isGettingReady(lan.room)).toBe(false);
  expect(isGettingReady(nam.room)).toBe(true);

  nam.tell({ type: 'startNow' });
  room.change(2, { is_ready: true });
  room.tellRecord('ready');
  expect(nam.done()).toEqual(['ready/2']);
  expect(secondsLeft(lan.room, 'ready')).toBe(10);
  lan.tell({ type: 'startNow' });
  lan.tell({ type: 'startNow' });
  expect(lan.done()).toEqual(['start']);

  // The game begins: the second player asks for the cards, and the voice calls connect.
  room.change(1, { turn_play: 101 });
  room.change(2, { turn_play: 102 });
  room.tellRecord('start', { start_at: '2024-05-01' });
  expect(nam.done()).toEqual([
    'data {"level":"A1","activity":"guessing_word","question_index":null}',
    'time/guessing_word',
  ]);
  expect([...lan.done(), ...hoa.done()]).toEqual([]);
  expect([lan, nam, hoa].map((stay) => stay.room.meeting)).toEqual(Array(3).fill('connecting'));

  room.tell('data', { learn_data: WORDS, current_learn_index: 0 });
  room.tell('time', { room_status: 'pre_start', time_remaining: 5 });
  expect(secondsLeft(hoa.room, 'phase')).toBe(5);
  room.tell('time', { room_status: 'playing', time_remaining: 240 });
  expect([lan, nam, hoa].map((stay) => isJudging(stay.room))).toEqual([true, false, false]);

  // The first player can't judge an answer in the first five seconds of the phase, and can judge it only
  // once.
  lan.tell({ type: 'correct' });
  room.wait(5000);
  lan.tell({ type: 'correct' });
  lan.tell({ type: 'skip' });
  expect(lan.done()).toEqual([`correct ${ANSWER}`]);
  room.tell('correct', { learn_data: WORDS, current_learn_index: 1 });
  room.change(2, { score: 1 });
  room.tellRecord('score');
  const right = { type: 'sound', sound: 'right' };
  expect(lan.done()).toEqual([
    { type: 'saveResult', result: { club_learn_data_id: 31, role: 'owner1', turn_play: 101 } },
    right,
  ]);
  expect(nam.done()).toEqual([
    { type: 'saveResult', result: { club_learn_data_id: 31, role: 'owner2', turn_play: 102 } },
    right,
  ]);
  expect(hoa.done()).toEqual([right]);
  expect([lan, nam, hoa].map((stay) => stay.room.toast?.text)).toEqual([
    undefined,
    'Chính xác',
    'Chính xác',
  ]);
  expect(partnerOf(lan.room)?.score).toBe(1);
  expect(hoa.room.cards?.current_learn_index).toBe(0);
  room.wait(2000);
  expect(hoa.room).toMatchObject({ cards: { current_learn_index: 1 }, reveal: undefined });

  // The players swap roles. The one who has guessed and the spectator ask the room to start the clock.
  room.tell('time', { room_status: 'pre_switch', time_remaining: 5 });
  room.change(1, { role: 'owner2' });
  room.change(2, { role: 'owner1' });
  room.tellRecord('switch');
  expect([lan, nam, hoa].map((stay) => stay.done())).toEqual([
    [],
    ['time/guessing_word'],
    ['time/guessing_word'],
  ]);
  expect([lan, nam, hoa].map((stay) => stay.room.role)).toEqual(['owner2', 'owner1', 'guest']);
  expect(partnerOf(lan.room)?.role).toBe('owner1');
  room.tell('data', { learn_data: WORDS, current_learn_index: 2 });
  room.tell('time', { room_status: 'playing', time_remaining: 60 });

  // The last word is skipped, and the game ends.
  room.tell('skip', { learn_data: WORDS, current_learn_index: 3 });
  expect(isJudging(nam.room)).toBe(false);
  room.wait(2000);
  expect([lan, nam, hoa].map((stay) => stay.room.isScoreOpen)).toEqual([true, true, false]);
  room.forgetDone();
  room.tellRecord('finish');
  const summary = { activity: 'guessing_word', turn_play: 101, partner_id: [2] };
  expect(lan.done()).toEqual([{ type: 'saveSummary', summary }]);
  expect(nam.done()).toMatchObject([{ summary: { turn_play: 102, partner_id: [1] } }]);
  expect(hoa.done()).toEqual([{ type: 'closeLine' }]);
  expect(hoa.room.ended).toBe('Thời gian chơi đã hết');
  expect(lan.room).toMatchObject({ speakingMinutes: 8, meeting: undefined });
  // The clock neither runs nor ticks under the score sheet.
  expect(secondsLeft(lan.room, 'phase')).toBe(0);

  // One player gives hearts, and invites the other to another game.
  lan.tell({ type: 'giveHearts', hearts: 2 });
  lan.tell({ type: 'giveHearts', hearts: 3 });
  lan.tell({ type: 'invite' });
  expect(lan.done()).toEqual([
    'rating_partner/1 {"club_partner_id":2,"favorite_score":2,"turn_play":102,"activity":"guessing_word"}',
    'continue/1',
  ]);
  room.tell('rating_partner', { club_user_id: 2, favorite_score: 2 });
  expect(nam.room.notice?.title).toBe('Bạn chơi đã gửi tặng bạn 2 tim');
  expect(lan.room.notice).toBeUndefined();
  room.change(1, { is_continue: true });
  room.tellRecord('continue');
  expect([lan.room.isInvited, nam.room.isInvited]).toEqual([false, true]);
  nam.tell({ type: 'accept' });
  expect(nam.done()).toEqual(['restart']);
  room.tellRecord('restart');
  const fresh = { isScoreOpen: false, isInvited: false, phase: undefined, cards: undefined };
  expect(lan.room).toMatchObject({ ...fresh, choice: undefined });
  expect(nam.room).toMatchObject({ ...fresh, choice: { hasCancel: false } });
  expect(nam.room.info.users?.map(({ score }) => score)).toEqual([0, 0, 0]);
});

it('turns to another topic for everybody in a talk, and says when the topics have changed', () => {
  const topics = [{ topic: 'Food' }, { topic: 'Films' }];
  const { lan, nam, ...room } = openRoom();
  room.tellRecord('start', { activity: 'mini_talk', start_at: '2024-05-01' });
  room.tell('data', { learn_data: topics });
  room.tell('time', { room_status: 'playing', time_remaining: 180 });
  expect(lan.room.speakingMinutes).toBe(3);

  lan.tell({ type: 'turnTo', place: 1 });
  room.tell('data', { learn_data: topics, current_learn_index: 1 });
  expect(lan.done()).toEqual(['data/index/1']);
  expect(nam.room.cards?.current_learn_index).toBe(1);
  expect(nam.room.toast).toBeUndefined();

  lan.tell({ type: 'setTopics', topics: ['Films'] });
  expect(lan.done()).toEqual([
    'mini_talk/data {"level":"A1","activity":"mini_talk","topics":["Films"]}',
  ]);
  room.tell('data', { learn_data: topics.slice(1) });
  expect(lan.room.toast?.text).toBe('Đổi chủ đề thành công');
  expect(nam.room.toast?.text).toBe('Người chơi đã thay đổi nội dung trò chuyện');
});
