/** @jest-environment node */
import type { RoomInfo } from '../../../../src/features/club/club-base/records';
import { ask } from '../../../core/ask';
import type { Learner } from '../../../core/learner';
import { openClub, openLine } from '../club-base/fake-line';

beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

const ROOM = 'room-1';
const TOPICS =
  `join time rating_partner change_mic_status start data finish switch exit ready correct
  score skip continue restart`.split(/\s+/);
const CLUB = '/ovsocket/ovstream/api/v1';

/** Prepares a game with short countdowns. Lan and Minh play, and Hoa watches. */
async function openGame(activity = 'guessing_word') {
  const { learners, club, lan, minh, hoa } = openClub();
  club.lengths = { pre_start: 2, playing: 60, pre_switch: 3, talk: 180 };
  const get = async <Data>(path: string, learner: Learner) => {
    const { body } = await ask(learners, `GET ${CLUB}/${path}`, learner.token);
    return body.data as Data;
  };
  const enter = (learner: Learner) => {
    const line = openLine(club, learner, ROOM);
    for (const topic of TOPICS) line.listen(`${ROOM}/${topic}`);
    const say = (what: string, body = {}) => line.say(`/v2/${ROOM}/${what}`, body);
    say('join');
    const heard = () =>
      line.heard().map(([topic, body]) => [topic.split('/')[1], body] as [string, RoomInfo]);
    return { ...line, say, heard, topics: () => heard().map(([topic]) => topic) };
  };
  for (const learner of [lan, minh, hoa]) await get('club/user', learner);
  const [first, second, third] = [lan, minh, hoa].map(enter);
  const lines = { first: first!, second: second!, third: third! };
  first!.say(`activity/${activity}`);
  second!.say(`ready/${minh.id}`);
  const begin = () => {
    for (const line of Object.values(lines)) line.heard();
    first!.say('start');
    second!.say('data');
    second!.say(`time/${activity}`);
  };
  return { ...lines, learners, club, lan, minh, hoa, enter, get, begin };
}

const seconds = (count: number) => jest.advanceTimersByTime(count * 1000);

it('leads players and spectators through a word game', async () => {
  const { first, second, third, lan, minh, club, learners, get, begin } = await openGame();
  // Mai has a pass for the room, but no seat in it, so she mustn't receive anything.
  const outside = openLine(
    club,
    learners.add({ token: 'Mai', profile: { username: 'Mai' } }),
    ROOM,
  );
  for (const topic of TOPICS) outside.listen(`${ROOM}/${topic}`);
  begin();
  // Starting the game or its clock again changes nothing.
  first.say('start');
  third.say('time/guessing_word');
  const [[, start], [, { learn_data: cards = [] }], ...times] = third.heard() as [
    [string, RoomInfo],
    [string, RoomInfo],
  ];
  expect(start).toMatchObject({ activity: 'guessing_word', start_at: expect.any(String) });
  expect(times).toEqual([['time', { room_status: 'pre_start', time_remaining: 2 }]]);
  first.say('correct');
  seconds(2);
  expect(third.heard()).toEqual([
    ['time', { room_status: 'pre_start', time_remaining: 1 }],
    ['time', { room_status: 'playing', time_remaining: 60 }],
  ]);

  second.say('correct');
  third.say('skip');
  expect(third.heard()).toEqual([]);
  first.say('correct');
  expect(third.heard()).toMatchObject([
    ['correct', { learn_data: cards, current_learn_index: 1 }],
    ['score', { users: [{ score: 0 }, { role: 'owner2', score: 1 }, { role: 'guest' }] }],
  ]);
  first.say('skip');
  expect(third.heard()).toMatchObject([['skip', { current_learn_index: 2 }]]);

  seconds(63);
  expect(third.heard().slice(-3)).toMatchObject([
    ['switch', { users: [{ role: 'owner2' }, { role: 'owner1', score: 1 }, { role: 'guest' }] }],
    ['data', { current_learn_index: 3 }],
    ['time', { room_status: 'playing', time_remaining: 60 }],
  ]);

  // Skips the rest of the cards.
  for (const _ of cards.slice(3)) second.say('skip');
  expect(third.heard().at(-1)).toMatchObject(['skip', { current_learn_index: cards.length }]);
  second.say('skip');
  expect(third.heard()).toEqual([]);
  seconds(70);
  expect(third.topics()).toEqual(['finish']);
  expect(outside.heard()).toEqual([]);

  // Lan's app sends the summary of her game twice, as it does when a reply gets lost. Then it sends Minh's,
  // which it has no right to. Only the first summary may count.
  const turns = (start.users ?? []).map(({ turn_play }) => turn_play);
  for (const turn_play of [turns[0], turns[0], turns[1]]) {
    await ask(learners, `POST ${CLUB}/club/save_user_summary`, lan.token, { turn_play });
  }
  second.say(`rating_partner/${minh.id}`, { favorite_score: 3, club_partner_id: minh.id });
  second.say(`rating_partner/${minh.id}`, { favorite_score: 3 });
  expect(first.heard().slice(-1)).toEqual([
    ['rating_partner', { club_user_id: lan.id, favorite_score: 3 }],
  ]);
  const figures = { speaking_time: 2, number_partners: 1, favorite_score: 3 };
  expect(await get('club/user', lan)).toMatchObject(figures);
  expect(await get('club/user', minh)).toMatchObject({ speaking_time: 0, favorite_score: 0 });
});

it('lets the first player choose what a talk is about', async () => {
  const { first, second, third, hoa, get, begin } = await openGame('mini_talk');
  begin();
  const deck = async () => {
    const data = await get<RoomInfo>(`club/room_data?room_name=${ROOM}`, hoa);
    const { learn_data = [], current_learn_index } = data;
    return [learn_data.map((card) => (card as { topic: string }).topic), current_learn_index];
  };
  const [topics] = (await deck()) as [string[], number];
  const last = topics.at(-1)!;
  third.heard();

  first.say('data/index/1');
  second.say('data/index/0');
  for (const nowhere of [topics.length, -1, 'x']) first.say(`data/index/${nowhere}`);
  expect(await deck()).toEqual([topics, 1]);
  first.say('mini_talk/data', { topics: [last, 'unknown'] });
  second.say('mini_talk/data', { topics: [topics[0]] });
  for (const none of [[], ['unknown'], 'text']) first.say('mini_talk/data', { topics: none });
  expect(await deck()).toEqual([topics.filter((topic) => topic === last), 0]);

  seconds(2 + 180);
  expect(third.topics().at(-1)).toBe('finish');
  seconds(10);
  expect(third.heard()).toEqual([]);
});

it('starts another game when an invitation is accepted, or when both players have sent one', async () => {
  const { first, second, third, lan, minh, begin } = await openGame();
  const playOn = () => {
    begin();
    first.say(`continue/${lan.id}`);
    second.say('restart');
    seconds(2 + 60 + 3 + 60);
    expect(third.topics().at(-1)).toBe('finish');
  };
  playOn();
  first.say(`continue/${lan.id}`);
  first.say('restart');
  expect(third.heard()).toMatchObject([
    ['continue', { users: [{ is_continue: true }, { is_continue: false }, {}] }],
  ]);
  second.say('restart');
  const [[, room]] = third.heard() as [[string, RoomInfo]];
  expect(room).toMatchObject({
    activity: '',
    users: [{ is_ready: false, is_continue: false }, {}, {}],
  });
  expect(room.start_at).toBeUndefined();

  // The players have swapped roles, so now Lan is the one who gets ready.
  second.say('activity/guessing_word');
  first.say(`ready/${lan.id}`);
  playOn();
  second.say(`continue/${minh.id}`);
  first.say(`continue/${lan.id}`);
  expect(third.topics()).toEqual(['continue', 'restart']);
});

it('continues when a spectator leaves, and ends when a player does', async () => {
  const { first, second, third, lan, minh, enter, begin } = await openGame();
  begin();
  first.heard();
  third.leave();
  // Minh reconnects before the server notices that his old connection is lost.
  const again = enter(minh);
  second.leave();
  expect(first.heard()).toMatchObject([
    ['exit', { start_at: expect.any(String), users: [{}, {}] }],
    ['join', { start_at: expect.any(String), users: [{}, { role: 'owner2', is_ready: true }] }],
  ]);

  again.heard();
  first.leave();
  const [[topic, room], ...others] = again.heard() as [[string, RoomInfo]];
  expect([topic, others]).toEqual(['exit', []]);
  expect(room).toMatchObject({ activity: '', users: [{ role: 'owner1', is_ready: false }] });
  expect(room.start_at).toBeUndefined();
  seconds(10);
  expect(again.heard()).toEqual([]);

  // Before a game, the activity stays chosen when a player leaves.
  again.say('activity/mini_talk');
  enter(lan).leave();
  expect(again.heard().at(-1)).toMatchObject(['exit', { activity: 'mini_talk' }]);
});

it('continues with the next cards in the next game', async () => {
  const { first, second, minh, enter, begin } = await openGame();
  const decks = () => {
    const cards = first.heard().flatMap(([topic, room]) => (topic === 'data' ? [room] : []));
    return cards.map(({ learn_data = [] }) =>
      learn_data.map((card) => (card as { id: number }).id),
    );
  };
  begin();
  const [[one, two, ...others] = []] = decks();
  seconds(2);
  first.say('skip');
  second.leave();

  // The second game ends before its first word is shown, so the third one begins with the same word.
  for (const _ of [2, 3]) {
    const again = enter(minh);
    first.say('activity/guessing_word');
    again.say(`ready/${minh.id}`);
    first.say('start');
    again.say('data');
    expect(decks()).toEqual([[...others, one, two]]);
    again.leave();
  }
});
