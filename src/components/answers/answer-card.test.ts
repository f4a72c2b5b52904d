/*
 * Replays timed events through the `answerCard` reducer on a simulated clock, so no real or fake
 * timers are needed. `watch` merges the listed events with those the card schedules through `due`,
 * and the cases compare the resulting changes of look with their times.
 */
import { answerCard, START, type AnswerCardEvent } from './answer-card';

type Moment = [at: number, event: AnswerCardEvent];

/** Sends the events to a card. Returns its looks, each with the millisecond at which it begins. */
function watch(isCorrect: boolean, moments: Moment[]) {
  // A copy, because `shift` below empties the list and several cases share `TAP`.
  const waiting = [...moments];
  const seen: string[] = [];
  let card = START;
  let now = 0;
  let dueAt = Infinity;

  // Runs on after the last listed event until nothing is due. A wrong card ends this way: "reveal"
  // schedules "grey", which schedules nothing.
  while (waiting.length || card.due) {
    // At equal times the listed event goes first, because the comparison is strict.
    const [at, event] =
      card.due && dueAt < (waiting[0]?.[0] ?? Infinity)
        ? [dueAt, card.due.event]
        : waiting.shift()!;
    now = at;
    const next = answerCard(card, event, isCorrect);
    if (next.look !== card.look) seen.push(`${now} ${next.look}`);
    // Compares by identity: an unchanged `due` object keeps its deadline, a new one starts from
    // now. After "giveAway" at 50, "touchEnd" at 90 returns the same card, so the reveal stays at
    // 200.
    if (next.due !== card.due) dueAt = now + (next.due?.after ?? Infinity);
    card = next;
  }
  return seen;
}

/**
 * The press replaces the release that "touchEnd" has just scheduled for 380. The reveal follows at
 * 80 + 150 = 230, and a wrong card turns grey at 230 + 700 = 930.
 */
const TAP: Moment[] = [
  [0, 'touch'],
  [80, 'touchEnd'],
  [80, 'press'],
];

it.each<[string, boolean, Moment[], string[]]>([
  [
    'reveals a right answer after a press, and leaves it so',
    true,
    TAP,
    ['0 pressed', '230 revealed'],
  ],
  [
    'reveals a wrong answer after a press, then turns it grey',
    false,
    TAP,
    ['0 pressed', '230 revealed', '930 greyed'],
  ],
  [
    'looks idle again after a touch that slides off',
    false,
    [
      [0, 'touch'],
      [80, 'touchEnd'],
    ],
    ['0 pressed', '380 idle'],
  ],
  [
    'still looks pressed if a touch that slid off is soon followed by another',
    true,
    [
      [0, 'touch'],
      [80, 'touchEnd'],
      [300, 'touch'],
      [500, 'press'],
    ],
    ['0 pressed', '650 revealed'],
  ],
  [
    'reveals a right answer on "giveAway", without a press',
    true,
    [[0, 'giveAway']],
    ['150 revealed'],
  ],
  [
    'reveals a right answer on "giveAway" even while it is touched',
    true,
    [
      [0, 'touch'],
      [50, 'giveAway'],
      [90, 'touchEnd'],
    ],
    ['0 pressed', '200 revealed'],
  ],
  [
    'ignores "giveAway" while it is locked',
    true,
    [
      [0, 'lock'],
      [10, 'giveAway'],
    ],
    [],
  ],
  [
    'does not reveal an answer if a new question comes first',
    false,
    [...TAP, [100, 'newQuestion']],
    ['0 pressed', '100 idle'],
  ],
  [
    'looks idle, not grey, if a new question follows the reveal',
    false,
    [...TAP, [400, 'newQuestion']],
    ['0 pressed', '230 revealed', '400 idle'],
  ],
])('%s', (_, isCorrect, moments, looks) => {
  expect(watch(isCorrect, moments)).toEqual(looks);
});
