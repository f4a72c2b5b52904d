import { CLUB_ACTIVITY, ROLE } from '../../../../src/features/club/club-base/records';
import { tell, type Club, type Destinations, type Said } from '../club-base/club';
import { openGame } from './game';
import { beginAnew, findSeat, isPlayer, tellRoom, type Room, type Seat } from './rooms';

type Act = (at: { club: Club; room: Room; seat: Seat } & Pick<Said, 'params' | 'body'>) => void;

/** Only the two players act; who sends, the line tells, and no id in the message. */
const byPlayer =
  (act: Act) =>
  ({ club, peer, params, body }: Said) => {
    const found = findSeat(club, peer, params.room);
    if (found && isPlayer(found.seat)) act({ club, ...found, params, body });
  };

const tellDeck = (club: Club, { name, game }: Room, event = 'data') =>
  game && tell(club, `${name}/${event}`, game.deck);

const tellTime = (club: Club, { name, game }: Room) =>
  game && tell(club, `${name}/time`, game.time);

let turnPlays = Date.now();

function begin(club: Club, room: Room) {
  const players = room.seats.filter(isPlayer);
  const isReady = players.some((seat) => seat.role === ROLE.owner2 && seat.isReady);
  if (!room.activity || !isReady || room.game) return;
  room.game = openGame(room.activity, club.lengths);
  for (const seat of room.seats) seat.turnPlay = ++turnPlays;
  tellRoom(club, room, 'start');
}

function finish(club: Club, room: Room) {
  const { game, activity } = room;
  if (!game || !activity) return;
  game.end();
  const players = room.seats.filter(isPlayer);
  for (const { id, turnPlay } of players) {
    const partners = players.filter((seat) => seat.id !== id).map((seat) => seat.id);
    if (turnPlay) club.played.set(turnPlay, { id, minutes: game.minutes, partners });
  }
  tellRoom(club, room, 'finish');
}

/** The describer becomes the guesser, and the other way round. */
function changePlaces(club: Club, room: Room) {
  for (const seat of room.seats) {
    if (isPlayer(seat)) seat.role = seat.role === ROLE.owner1 ? ROLE.owner2 : ROLE.owner1;
  }
  tellRoom(club, room, 'switch');
  // Both know the word that was in play.
  room.game?.next();
  tellDeck(club, room);
}

/** Milliseconds in which the last word stays in sight. */
const LAST_WORD = 2500;

const judge = (event: 'correct' | 'skip') =>
  byPlayer(({ club, room, seat }) => {
    const { game } = room;
    if (!game?.isPlaying() || seat.role !== ROLE.owner1 || game.isUsedUp()) return;
    if (room.activity !== CLUB_ACTIVITY.GUESSING_WORD) return;
    game.next();
    tellDeck(club, room, event);
    if (event === 'correct') {
      const guesser = room.seats.find(({ role }) => role === ROLE.owner2);
      if (guesser) guesser.score = (guesser.score ?? 0) + 1;
      tellRoom(club, room, 'score');
    }
    if (game.isUsedUp()) setTimeout(() => room.game === game && finish(club, room), LAST_WORD);
  });

export const playing: Destinations = {
  '/v2/:room/ready/:id': byPlayer(({ club, room, seat }) => {
    if (seat.role !== ROLE.owner2 || room.game) return;
    seat.isReady = true;
    tellRoom(club, room, 'ready');
  }),

  '/v2/:room/start': byPlayer(({ club, room }) => begin(club, room)),
  '/v2/:room/data': byPlayer(({ club, room }) => tellDeck(club, room)),

  // A spectator asks as well, after the players have changed places.
  '/v2/:room/time/:activity': ({ club, peer, params }) => {
    const { room } = findSeat(club, peer, params.room) ?? {};
    room?.game?.run({
      onTime: () => tellTime(club, room),
      onSwitch: () => changePlaces(club, room),
      onEnd: () => finish(club, room),
    });
  },

  '/v2/:room/correct': judge('correct'),
  '/v2/:room/skip': judge('skip'),

  '/v2/:room/change_mic_status/:id': byPlayer(({ club, room, seat }) => {
    seat.isMicOff = !seat.isMicOff;
    tellRoom(club, room, 'change_mic_status');
  }),

  '/v2/:room/data/index/:place': byPlayer(({ club, room, seat, params }) => {
    if (seat.role !== ROLE.owner1 || room.activity !== CLUB_ACTIVITY.MINI_TALK) return;
    room.game?.turnTo(Number(params.place));
    tellDeck(club, room);
  }),

  '/v2/:room/mini_talk/data': byPlayer(({ club, room, seat, body }) => {
    if (seat.role !== ROLE.owner1 || room.activity !== CLUB_ACTIVITY.MINI_TALK) return;
    if (Array.isArray(body.topics)) room.game?.choose(body.topics);
    tellDeck(club, room);
  }),

  '/v2/:room/rating_partner/:id': byPlayer(({ club, room, seat, body }) => {
    const partner = room.seats.find((each) => isPlayer(each) && each !== seat);
    const hearts = Number(body.favorite_score);
    if (!partner || ![1, 2, 3].includes(hearts)) return;
    const learner = club.learners.byId(partner.id);
    if (learner?.club) learner.club.favorite_score += hearts;
    tell(club, `${room.name}/rating_partner`, () => ({
      club_user_id: partner.id,
      favorite_score: hearts,
    }));
  }),

  '/v2/:room/continue/:id': byPlayer(({ club, room, seat }) => {
    seat.isContinue = true;
    // Each has invited the other: nobody is left to ask.
    if (room.seats.filter(isPlayer).every(({ isContinue }) => isContinue)) restart(club, room);
    else tellRoom(club, room, 'continue');
  }),

  '/v2/:room/restart': byPlayer(({ club, room }) => restart(club, room)),
};

function restart(club: Club, room: Room) {
  beginAnew(room);
  room.activity = undefined;
  tellRoom(club, room, 'restart');
}
