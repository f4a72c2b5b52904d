/** @jest-environment node */
import type { Learner } from '../../../core/learner';
import { openClub, openLine } from '../club-base/fake-line';
import { talkCards } from '../club-game/topics';
import { guessedWords } from '../club-game/words';
import { censusOf } from '../club-lobby/census';
import { playMembers } from './host';
import { pause } from './pause';
import { SENTENCES } from './sentences';
import type { Voice } from './voice';

// The fake clock also drives `Date.now`, which `sayHello` compares with its deadline.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const TOPICS = 'join exit start ready data time switch correct score skip finish restart'.split(
  ' ',
);

/** Opens a club whose members need one second for everything they say. */
function openRooms() {
  const { club, ...learners } = openClub();
  const said: string[] = [];
  // The sentence a learner said last. The fake ear reads it in place of the samples, so a scene
  // must recognise it before the next one is set.
  let heard = '';
  const ears = new Set<(samples: Int16Array, from: number) => void>();
  playMembers({
    earFor: () => ({
      score: async () => undefined,
      // A sentence is recognised only if the scene offered it. Anything else gives undefined, as
      // with speech that fits nothing.
      recognise: async (_, sentences) =>
        sentences.includes(heard) ? { sentence: heard, text: heard } : undefined,
    }),
    openVoice: async (_room, _id, onSaid) => {
      ears.add(onSaid);
      return {
        isHeard: () => true,
        isSpeaking: () => false,
        async say(text, signal) {
          // When the signal is aborted, `pause` rejects, so a text that is cut off never gets into
          // `said`.
          await pause(1000, signal);
          said.push(text);
        },
        leave: () => ears.delete(onSaid),
      } satisfies Voice;
    },
  })(club);

  // The async variant lets promises settle between timers. Scenes need that to get from one wait
  // to the next.
  const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
  return {
    ...learners,
    /** What the members have said since the last call. */
    said: () => said.splice(0),
    ears,
    pass,
    roomsFor: (learner: Learner) => censusOf(club, { learner, headers: {} }),
    async enter(learner: Learner, room: string) {
      const line = openLine(club, learner, room);
      for (const topic of [...TOPICS, 'continue', 'rating_partner'])
        line.listen(`${room}/${topic}`);
      const press = (to: string) => line.say(`/v2/${room}/${to}`);
      press('join');
      // No time passes, but the host's queued microtask runs, which seats members or starts the
      // wait for a lone learner.
      await pass(0);
      return {
        press,
        leave: line.leave,
        /**
         * The names of the messages received since the last call. The clock's `time` messages are left out.
         */
        events: () =>
          line
            .heard()
            .map(([topic]) => topic.split('/')[1])
            .filter((event) => event !== 'time'),
        async say(text: string) {
          heard = text;
          // `hearVoice` drops the sentence unless it comes from the member's own partner with the
          // mic on.
          for (const hear of ears) hear(new Int16Array(), learner.id);
          await pass(1.5);
        },
      };
    },
  };
}

it('plays a whole word game with a learner, and invites them to another', async () => {
  const { enter, pass, said, lan } = openRooms();
  const line = await enter(lan, 'room-2');
  await pass(3);
  expect(line.events()).toEqual(['join', 'start']);
  line.press(`ready/${lan.id}`);
  await pass(1.5);
  line.press('time/guessing_word');
  expect(line.events()).toEqual(['ready', 'start']);
  await pass(8);
  expect(said()).toEqual([SENTENCES.greeting]);

  await pass(1);
  await line.say('I think it is a coffee.');
  expect(line.events()).toEqual(['correct', 'score']);
  await pass(4);
  await line.say('Can you say that again, please?');
  await pass(24);
  // The request to repeat doesn't move on to the next clue. From there, three clues of 1 s and
  // waits of 5, 5 and 10 s make 23 s until the skip. The next card's clue would need another 3.2
  // s, but only 25.5 s pass.
  const [first, second, third] = guessedWords[1]!.clues;
  expect(said()).toEqual([guessedWords[0]!.clues[0], first, first, second, third]);
  expect(line.events()).toEqual(['skip']);

  await pass(31);
  expect(line.events()).toEqual(['skip', 'switch', 'data']);
  // Drops the clues of the last 31 s, so that the check below sees only the replies.
  said();
  await line.say('We do it in a pool.');
  await line.say('Something else.');
  line.press(`change_mic_status/${lan.id}`);
  // The same clue gets no reply now, because the mic is off.
  await line.say('We do it in a pool.');
  expect(said()).toEqual(['swim', SENTENCES.anotherClue]);

  await pass(60);
  // Hearts come 1.5 s after the finish, and only if the member has heard the learner. The
  // invitation follows 10 s after the finish.
  expect(line.events()).toEqual(['finish', 'rating_partner']);
  await pass(9);
  expect(line.events()).toEqual(['continue']);
  line.press('restart');
  line.press('activity/mini_talk');
  await pass(3);
  expect(line.events()).toEqual(['restart', 'start', 'ready']);
});

it('sends a member to talk with a learner who has been alone for a while', async () => {
  const { enter, pass, said, ears, roomsFor, lan } = openRooms();
  const line = await enter(lan, 'room-1');
  line.press('activity/mini_talk');
  await pass(29);
  expect(line.events()).toEqual(['join', 'start']);
  // The member comes after 30 s and gets ready 3 s later, just as the 33rd second ends.
  await pass(4);
  expect(line.events()).toEqual(['join', 'ready']);
  line.press('start');
  await pass(7);
  const [point, next] = talkCards[0]!.points;
  expect(said()).toEqual([SENTENCES.greeting, point!.questions[0]]);
  await line.say('Noodles!');
  await pass(3);
  // "Noodles!" matches no sentence, so the member answers its own question and goes on.
  expect(said()).toEqual([point!.answer, next!.questions[0]]);

  line.leave();
  await pass(60);
  // No timers left means that no scene, speech or expected visitor outlives the last learner.
  expect([said(), ears.size, jest.getTimerCount()]).toEqual([[], 0, 0]);
  expect(roomsFor(lan)[0]).toMatchObject({ participant_count: 0, activity: undefined });
});

// Each row has a room, the first player's opening line and the partner's reply, which follow the
// two greetings.
it.each([
  ['room-3', guessedWords[0]!.clues[0], 'coffee'],
  ['room-4', talkCards[0]!.points[0]!.questions[0], talkCards[0]!.points[0]!.answer],
])('lets members play with each other in %s while learners watch', async (room, ...words) => {
  const { enter, pass, said, ears, roomsFor, lan, minh } = openRooms();
  const before = roomsFor(lan);
  await pass(60);
  const [line, other] = [await enter(lan, room), await enter(minh, room)];
  await pass(16);
  const { greeting } = SENTENCES;
  expect(said().slice(0, 4)).toEqual([greeting, greeting, ...words]);

  // One learner is still watching, so the members must play on. Only the last exit resets the
  // room.
  other.leave();
  await pass(5);
  expect(said()).not.toEqual([]);
  line.leave();
  await pass(60);
  expect([said(), ears.size, jest.getTimerCount()]).toEqual([[], 0, 0]);
  expect(roomsFor(lan)).toEqual(before);
});
