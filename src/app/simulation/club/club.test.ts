import type { Room } from '#/features/club/club-game/room';

import {
  isPlayer,
  type Room as ServerRoom,
} from '../../../../server/features/club/club-game/rooms';
import { playSeeds } from '../play-seeds';
import { beginWorld, complain, note, pass, world } from '../world';
import { openPhone, type Phone } from './phone';
import { club, openClub, underway } from './server';
import { bring, type Visitor } from './visitor';

/**
 * Lets learners meet in the rooms of the club at random, on bad lines. In the end, their phones and the
 * server must agree, and nobody may wait for somebody who isn't coming.
 */

const NAMES = ['Lan', 'Nam', 'Hoa', 'Minh'];
const SECOND = 1000;
/** The end must come within this time, because a learner who was offline gives up after two minutes. */
const PATIENCE = 150 * SECOND;

const describe = (name = '', role = '', isMicOff = false) =>
  `${name}: ${role}${isMicOff ? ', muted' : ''}`;

/** A room as its screen shows it. */
const onPhone = ({ info, me, isMicOn, isReady, cards, reveal }: Room) =>
  JSON.stringify({
    room: info.room,
    activity: info.activity || undefined,
    isReady,
    card: (reveal?.next ?? cards)?.current_learn_index,
    users: info.users
      ?.map(({ username, role, club_user_id, is_turn_off_mic }) =>
        describe(username, role, club_user_id === me ? !isMicOn : is_turn_off_mic),
      )
      .sort(),
  });

const onServer = ({ name, activity, seats, game }: ServerRoom) =>
  JSON.stringify({
    room: name,
    activity,
    isReady: seats.some((seat) => seat.role === 'owner2' && seat.isReady),
    card: game?.deck().current_learn_index,
    users: seats
      .map(({ id, role, isMicOff }) =>
        describe(club.learners.byId(id)!.profile.username, role, isMicOff),
      )
      .sort(),
  });

/** What is still wrong for a learner. `calmSince` is when their last trouble ended. */
function findFault({ phone, see, isEntering, playedAt }: Visitor, calmSince: number) {
  const room = see();
  const places = club.rooms.filter(({ seats }) => seats.some(({ id }) => id === phone.id()));
  if (isEntering()) return 'somebody enters a room without end';
  if (room?.isAway) return 'somebody reconnects without end';
  const views = [room ? onPhone(room) : '', places.map(onServer).join()];
  if (views[0] !== views[1]) return `a phone and the server disagree: ${views.join(' / ')}`;
  const isPair = places.some(({ seats }) => seats.filter(isPlayer).length === 2);
  return isPair && playedAt() < calmSince ? 'two learners wait for each other' : undefined;
}

let phones: Phone[] = [];

async function play(seed: number) {
  beginWorld(seed);
  const { between, pick } = world.dice;
  openClub(NAMES);
  // A story that went wrong may have left something behind on the phones.
  if (!phones.length) phones = NAMES.map(openPhone);
  for (const phone of phones) phone.reset();
  // The app chooses an activity for a learner who hasn't chosen.
  jest.spyOn(Math, 'random').mockImplementation(() => between(0, 99) / 100);
  const visitors = phones.slice(0, pick(2, 2, 3, 4)).map(bring);

  const end = Date.now() + between(2, 15) * SECOND;
  while (Date.now() < end) {
    pick(...visitors).act();
    await pass(pick(between(0, 200), between(0, 3000)));
  }

  note('From now on, no line is lost, and everybody only does what leads on.');
  const calmSince = Date.now();
  const findFaults = () =>
    visitors.flatMap((visitor) => {
      const fault = findFault(visitor, calmSince);
      return fault ? [`${fault} (${visitor.phone.name})`] : [];
    });
  while (underway || findFaults().length) {
    if (Date.now() > calmSince + PATIENCE) {
      findFaults().forEach(complain);
      break;
    }
    for (const visitor of visitors) visitor.goOn();
    await pass(SECOND);
  }

  for (const visitor of visitors) visitor.goHome();
  await pass(SECOND);
  if (world.faults.size) phones = [];
  return world.faults;
}

it('leaves nobody waiting for somebody who is not coming', () => playSeeds(play), 2 ** 31 - 1);
