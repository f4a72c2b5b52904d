import { CLUB_ACTIVITY, ROLE } from '../../../../src/features/club/club-base/records';
import type { Club, Destinations, Said } from '../club-base/club';
import { openGame, type Game } from './game';
import { beginAnew, findSeat, isPlayer, tellIn, tellRoom, type Room, type Seat } from './rooms';

interface At extends Pick<Said, 'club' | 'params' | 'body'> {
  room: Room;
  seat: Seat;
}

/**
 * Wraps a message handler that only the two players may use. The connection identifies the sender, because
 * anybody could put another player's id into a message.
 */
const byPlayer =
  (act: (at: At) => void) =>
  ({ club, peer, params, body }: Said) => {
    const found = findSeat(club, peer, params.room);
    if (found && isPlayer(found.seat)) act({ club, ...found, params, body });
  };

/**
 * Wraps a message handler that only the first player ("owner1") may use, while a game of this activity is
 * on.
 */
const byFirst = (activity: Room['activity'], act: (at: At & { game: Game }) => void) =>
  byPlayer((at) => {
    const { game } = at.room;
    if (!game || game.isOver() || at.seat.role !== ROLE.owner1) return;
    if (at.room.activity === activity) act({ ...at, game });
  });

const tellDeck = (club: Club, room: Room, event = 'data') =>
  room.game && tellIn(club, room, event, room.game.deck);

let turnPlays = Date.now();

function begin(club: Club, room: Room) {
  const isReady = room.seats.some((seat) => seat.role === ROLE.owner2 && seat.isReady);
  if (!room.activity || !isReady || room.game) return;
  room.game = openGame(room.activity, club.lengths, club.decks);
  for (const seat of room.seats) seat.turnPlay = ++turnPlays;
  tellRoom(club, room, 'start');
}

function finish(club: Club, room: Room, { minutes }: Game) {
  const players = room.seats.filter(isPlayer);
  for (const { id, turnPlay } of players) {
    if (turnPlay) club.played.set(turnPlay, { id, minutes, partners: players.length - 1 });
  }
  tellRoom(club, room, 'finish');
}

/**
 * How long the game waits after the last card before it ends, in milliseconds. Meanwhile, the app reveals
 * the word.
 */
const LAST_WORD = 2500;

function turnOn(club: Club, room: Room, game: Game, event?: string) {
  const hasMore = game.turnOn();
  tellDeck(club, room, event);
  if (hasMore) return;
  game.end();
  setTimeout(() => room.game === game && finish(club, room, game), LAST_WORD);
}

/** The describer becomes the guesser, and the other way round. */
function changePlaces(club: Club, room: Room, game: Game) {
  for (const seat of room.seats.filter(isPlayer)) {
    seat.role = seat.role === ROLE.owner1 ? ROLE.owner2 : ROLE.owner1;
  }
  tellRoom(club, room, 'switch');
  // The player who guesses now has already seen the current word, so the next one follows.
  turnOn(club, room, game);
}

const judge = (event: 'correct' | 'skip') =>
  byFirst(CLUB_ACTIVITY.GUESSING_WORD, ({ club, room, game }) => {
    if (!game.isPlaying()) return;
    turnOn(club, room, game, event);
    const guesser = room.seats.find(({ role }) => role === ROLE.owner2);
    if (event === 'skip' || !guesser) return;
    guesser.score = (guesser.score ?? 0) + 1;
    tellRoom(club, room, 'score');
  });

function restart(club: Club, room: Room) {
  beginAnew(room);
  room.activity = undefined;
  tellRoom(club, room, 'restart');
}

export const playing: Destinations = {
  '/v2/:room/ready/:id': byPlayer(({ club, room, seat }) => {
    if (seat.role !== ROLE.owner2 || room.game) return;
    seat.isReady = true;
    tellRoom(club, room, 'ready');
  }),

  '/v2/:room/start': byPlayer(({ club, room }) => begin(club, room)),
  '/v2/:room/data': byPlayer(({ club, room }) => tellDeck(club, room)),

  // Starts the clock, if it isn't running yet. Spectators may send this, too: their app does so after the
  // players have swapped roles.
  '/v2/:room/time/:activity': ({ club, peer, params }) => {
    const { room } = findSeat(club, peer, params.room) ?? {};
    const game = room?.game;
    game?.run({
      onTime: () => tellIn(club, room!, 'time', game.time),
      onSwitch: () => changePlaces(club, room!, game),
      onEnd: () => finish(club, room!, game),
    });
  },

  '/v2/:room/correct': judge('correct'),
  '/v2/:room/skip': judge('skip'),

  '/v2/:room/data/index/:place': byFirst(
    CLUB_ACTIVITY.MINI_TALK,
    ({ club, room, game, params }) => {
      game.turnTo(Number(params.place));
      tellDeck(club, room);
    },
  ),

  '/v2/:room/mini_talk/data': byFirst(CLUB_ACTIVITY.MINI_TALK, ({ club, room, game, body }) => {
    if (Array.isArray(body.topics)) game.choose(body.topics);
    tellDeck(club, room);
  }),

  '/v2/:room/change_mic_status/:id': byPlayer(({ club, room, seat }) => {
    seat.isMicOff = !seat.isMicOff;
    tellRoom(club, room, 'change_mic_status');
  }),

  // Players can rate their partner once per game.
  '/v2/:room/rating_partner/:id': byPlayer(({ club, room, seat, body }) => {
    const partner = room.seats.find((each) => isPlayer(each) && each !== seat);
    const hearts = Number(body.favorite_score);
    if (!partner || !seat.turnPlay || seat.hasRated || ![1, 2, 3].includes(hearts)) return;
    seat.hasRated = true;
    const { club: known } = club.learners.byId(partner.id) ?? {};
    if (known) known.favorite_score += hearts;
    const rating = { club_user_id: partner.id, favorite_score: hearts };
    tellIn(club, room, 'rating_partner', () => rating);
  }),

  '/v2/:room/continue/:id': byPlayer(({ club, room, seat }) => {
    if (!room.game?.isOver()) return;
    seat.isContinue = true;
    // If both players have invited each other, nobody is left to accept, so they start over at once.
    if (room.seats.filter(isPlayer).every(({ isContinue }) => isContinue)) restart(club, room);
    else tellRoom(club, room, 'continue');
  }),

  // Sent by a player who accepts their partner's invitation to another game.
  '/v2/:room/restart': byPlayer(({ club, room, seat }) => {
    if (room.seats.some((each) => each.isContinue && each !== seat)) restart(club, room);
  }),
};
