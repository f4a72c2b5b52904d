/** @jest-environment node */
import type { RoomCensusEntry } from '../../../../src/features/club/club-lobby/records';
import { ask } from '../../../core/ask';
import type { Learner } from '../../../core/learner';
import { openClub, openLine } from '../club-base/fake-line';
import { openRoom } from './rooms';

function openRooms() {
  const { learners, club, ...visitors } = openClub();
  const census = async () => {
    const { body } = await ask(learners, 'GET /ovsocket/ovstream/api/v1/club/room-census');
    return (body.data as { rooms: RoomCensusEntry[] }).rooms;
  };
  const enter = (learner: Learner, room: string) => {
    const line = openLine(club, learner, room);
    line.listen(`${room}/join`);
    line.listen(`${room}/exit`);
    line.say(`/v2/${room}/join`);
    return line;
  };
  return { enter, census, ...visitors };
}

it('starts with an empty room, a full one and some in between, which even guests can see', async () => {
  const rooms = await openRooms().census();
  expect(
    rooms.map(({ activity, participants = [], is_full_participant }) => [
      participants.length,
      activity,
      is_full_participant,
    ]),
  ).toEqual([
    [0, undefined, false],
    [1, undefined, false],
    [2, 'Đoán từ', false],
    [2, 'Trò chuyện', false],
    [4, 'Đoán từ', true],
    [2, undefined, false],
  ]);
  expect(rooms[1]!.participants).toEqual([
    expect.objectContaining({
      username: 'Thu Trang',
      avatar: 'http://server/media/pictures/lesson-girl.png',
    }),
  ]);
});

it('gives out the roles in a room in order of arrival, and tells everybody there about newcomers', async () => {
  const { enter, census, ...visitors } = openRooms();
  const lan = enter(visitors.lan, 'room-1');
  const users = [{ username: 'Lan', role: 'owner1' }];
  expect(lan.heard()).toMatchObject([['room-1/join', { room: 'room-1', activity: '', users }]]);

  const minh = enter(visitors.minh, 'room-1');
  users.push({ username: 'Minh', role: 'owner2' });
  minh.say('/v2/room-1/activity/guessing_word');
  const hoa = enter(visitors.hoa, 'room-1');
  hoa.say('/v2/room-1/activity/mini_talk');
  users.push({ username: 'Hoa', role: 'guest' });
  expect(lan.heard().at(-1)).toMatchObject(['room-1/join', { activity: 'guessing_word', users }]);
  expect(await census()).toMatchObject([
    { activity: 'Đoán từ', participants: users.map(({ username }) => ({ username })) },
    {},
    {},
    {},
    {},
    {},
  ]);
});

it('keeps a learner in the room whose older connection asks to join again, and then closes', async () => {
  const { enter, census, lan } = openRooms();
  const older = enter(lan, 'room-1');
  enter(lan, 'room-1');
  older.say('/v2/room-1/join');
  older.leave();
  expect((await census())[0]!.participants).toHaveLength(1);
});

it('keeps each room from a search for a minute after it was last left', () => {
  jest.useFakeTimers();
  const { club, lan, minh, hoa } = openClub();
  const visit = (partner: Learner) => {
    const room = openRoom(club, [lan.id, partner.id]);
    const line = openLine(club, lan, room);
    line.say(`/v2/${room}/join`);
    return { room, leave: line.leave };
  };
  const isThere = ({ room }: { room: string }) => club.rooms.some(({ name }) => name === room);
  const both = [visit(minh), visit(hoa)] as const;
  const [first, second] = both;
  jest.advanceTimersByTime(10_000);
  first.leave();
  jest.advanceTimersByTime(30_000);
  second.leave();
  jest.advanceTimersByTime(30_000);
  expect(both.map(isThere)).toEqual([false, true]);
  jest.advanceTimersByTime(30_000);
  expect(both.map(isThere)).toEqual([false, false]);
  jest.useRealTimers();
});

it("keeps learners out of full rooms, and out of rooms that their pass isn't for", async () => {
  const { enter, census, lan } = openRooms();
  const line = enter(lan, 'room-5');
  expect(line.heard()).toEqual([]);
  expect(line.listen('room-3/join')).toBe(false);
  line.say('/v2/room-3/join');
  expect((await census())[2]).toMatchObject({ participant_count: 2 });
});
