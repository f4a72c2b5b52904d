import { answerCard, START, type AnswerCardEvent } from './answer-card';

type Moment = [at: number, event: AnswerCardEvent];

/** Sends the events to a card. Returns its looks, each with the millisecond at which it begins. */
function watch(isCorrect: boolean, moments: Moment[]) {
  const waiting = [...moments];
  const seen: string[] = [];
  let card = START;
  let now = 0;
  let dueAt = Infinity;

  while (waiting.length || card.due) {
    const [at, event] =
      card.due && dueAt < (waiting[0]?.[0] ?? Infinity)
        ? [dueAt, card.due.event]
        : waiting.shift()!;
    now = at;
    const next = answerCard(card, event, isCorrect);
    if (next.look !== card.look) seen.push(`${now} ${next.look}`);
    if (next.due !== card.due) dueAt = now + (next.due?.after ?? Infinity);
    card = next;
  }
  return seen;
}

const TAP: Moment[] = [
  [0, 'touch'],
  [80, 'touchEnd'],
  [80, 'press'],
];

it.each<[string, boolean, Moment[], string[]]>([
  ['a right press', true, TAP, ['0 pressed', '230 revealed']],
  ['a wrong press', false, TAP, ['0 pressed', '230 revealed', '930 greyed']],
  [
    'a touch that slides off',
    false,
    [
      [0, 'touch'],
      [80, 'touchEnd'],
    ],
    ['0 pressed', '380 idle'],
  ],
  [
    'a second touch soon after one that slid off',
    true,
    [
      [0, 'touch'],
      [80, 'touchEnd'],
      [300, 'touch'],
      [500, 'press'],
    ],
    ['0 pressed', '650 revealed'],
  ],
  ['revealing itself', true, [[0, 'giveAway']], ['150 revealed']],
  [
    'revealing itself under a finger',
    true,
    [
      [0, 'touch'],
      [50, 'giveAway'],
      [90, 'touchEnd'],
    ],
    ['0 pressed', '200 revealed'],
  ],
  [
    'being locked, which keeps it from revealing itself',
    true,
    [
      [0, 'lock'],
      [10, 'giveAway'],
    ],
    [],
  ],
  [
    'a new question before the reveal',
    false,
    [...TAP, [100, 'newQuestion']],
    ['0 pressed', '100 idle'],
  ],
  [
    'a new question before the grey',
    false,
    [...TAP, [400, 'newQuestion']],
    ['0 pressed', '230 revealed', '400 idle'],
  ],
])('goes through the right looks after %s', (_, isCorrect, moments, looks) => {
  expect(watch(isCorrect, moments)).toEqual(looks);
});
