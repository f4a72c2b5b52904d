/** @jest-environment node */
import { openClub, openLine } from '../club-base/fake-line';
import { censusOf } from '../club-lobby/census';

// Searches and the hold on a found room run on timers of 5 and 10 seconds, which pass only when a
// test advances them.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function openQueue() {
  const { club, lan, minh, hoa } = openClub();
  const seek = (learner = lan, activity = 'guessing_word') => {
    // A search counts only if the line's room has the same name as the activity, so both get one
    // string.
    const line = openLine(club, learner, activity);
    const topic = `session-${learner.id}/matching`;
    line.listen(topic);
    line.say(`/v2/matching/${activity}`);
    /** The room that was found: null if there was nobody, undefined before the answer. */
    const found = () => {
      const [, answer] = line.heard()[0] ?? [];
      // The answer is an object even when its room is null, so null passes through here and only a
      // missing answer gives undefined.
      return answer && (answer as { room: string | null }).room;
    };
    return { ...line, found };
  };
  const roomsFor = (learner = lan) =>
    censusOf(club, { learner, headers: {} }).map(({ room }) => room);
  return { club, seek, roomsFor, lan, minh, hoa };
}

it('pairs learners who want the same activity, and reserves their room for a while', () => {
  const { club, seek, roomsFor, lan, minh, hoa } = openQueue();
  const first = seek(lan);
  // Hoa wants another activity, so this search must stay in the queue when Minh is paired with
  // Lan.
  const other = seek(hoa, 'mini_talk');
  expect(first.found()).toBeUndefined();
  const room = seek(minh).found()!;
  expect(first.found()).toBe(room);
  expect(other.found()).toBeUndefined();
  expect([lan, minh, hoa].map((learner) => roomsFor(learner).includes(room))).toEqual([
    true,
    true,
    false,
  ]);

  const seated = openLine(club, lan, room);
  seated.listen(`${room}/join`);
  seated.say(`/v2/${room}/join`);
  const early = openLine(club, hoa, room);
  early.say(`/v2/${room}/join`);
  // The one message is from Lan's own join. Hoa's is refused while the room is kept for the pair,
  // and a refused join tells nobody.
  expect(seated.heard()).toHaveLength(1);
  // Minh hasn't come in time, so now anybody may enter.
  jest.advanceTimersByTime(10_000);
  expect(roomsFor(hoa)).toContain(room);
  early.say(`/v2/${room}/join`);
  expect(seated.heard()).toMatchObject([
    [`${room}/join`, { users: [{ username: 'Lan' }, { username: 'Hoa', role: 'owner2' }] }],
  ]);
  seated.leave();
  early.leave();
  expect(roomsFor(hoa)).not.toContain(room);

  // Lan had only lost the connection. Her room must stay, because she comes back in time.
  const back = openLine(club, lan, room);
  back.listen(`${room}/join`);
  back.say(`/v2/${room}/join`);
  jest.advanceTimersByTime(60_000);
  expect(back.heard()).toMatchObject([[`${room}/join`, { users: [{ role: 'owner1' }] }]]);
  expect(roomsFor(hoa)).toContain(room);
  back.leave();
  jest.advanceTimersByTime(60_000);
  // Reads the club itself, because the census leaves out deserted rooms even while they exist. Six
  // is what the club starts with.
  expect(club.rooms).toHaveLength(6);
});

it('finds a member played by the server if no other learner searches, but for a talk only at the second try', () => {
  const { club, seek, lan, roomsFor } = openQueue();
  const game = seek();
  jest.advanceTimersByTime(5_000);
  const room = game.found()!;
  const line = openLine(club, lan, room);
  line.listen(`${room}/join`);
  line.say(`/v2/${room}/join`);
  // The member is seated when the room opens and so holds owner1, which leaves owner2 for Lan.
  expect(line.heard()).toMatchObject([
    [`${room}/join`, { users: [{ role: 'owner1' }, { username: 'Lan', role: 'owner2' }] }],
  ]);
  line.leave();

  const talk = seek(lan, 'mini_talk');
  // A first search for a talk runs the full 10 seconds and then fails. The failure is remembered,
  // so the next one needs just 5.
  jest.advanceTimersByTime(10_000);
  expect(talk.found()).toBeNull();
  talk.leave();
  const again = seek(lan, 'mini_talk');
  jest.advanceTimersByTime(5_000);
  expect(again.found()).toEqual(expect.any(String));
  // The learner never enters the room, so it disappears from the lobby.
  jest.advanceTimersByTime(10_000);
  expect(roomsFor()).toHaveLength(6);
});

it('pairs nobody with a learner who has stopped searching', () => {
  const { seek, lan, minh } = openQueue();
  const gone = seek(lan);
  gone.leave();
  const other = seek(minh);
  // If Lan were still in the queue, Minh would be paired at once. After 5 seconds Minh gets a
  // member instead, and Lan's search stays unanswered.
  expect(other.found()).toBeUndefined();
  jest.advanceTimersByTime(5_000);
  expect(gone.found()).toBeUndefined();
  expect(other.found()).toEqual(expect.any(String));
});
