/*
 * Plays whole questions through the functions of `choice`, without a component or a real timer.
 * `play` keeps the current choice in a closure, sends it events and follows every `due` event at
 * once, adding up the delays, so that a test can compare a timeline with its times. The first
 * table uses up all tries, and the second gives the right answer after some wrong ones.
 */
import {
  buttonText,
  lookOf,
  makeChoice,
  nextMove,
  START,
  type Choice,
  type ChoiceEvent,
  type ChoiceRules,
} from './choice';

/** The rules of a question that ends by itself after a right answer. */
const BRISK: ChoiceRules = { scores: [100, 70, 40], isBrisk: true };
const TWO_CHECKS: ChoiceRules = { scores: [100, 60] };
const ONE_CHECK: ChoiceRules = { scores: [100] };

/** The places of the right answer, and of the wrong one that the learner chooses. */
const RIGHT = 0;
const WRONG = 1;

function play(rules: ChoiceRules) {
  let choice: Choice = START;
  let time = 0;
  const send = (event: ChoiceEvent) => {
    // `makeChoice` returns a new state instead of changing the old one, so the result must be
    // stored for the next event.
    choice = makeChoice(choice, event, rules);
  };
  return {
    check(place: number) {
      // `makeChoice` ignores 'choose' and 'check' outside the phase 'choosing', so a further try
      // has to start with 'retry'. That keeps `wrongCount` and drops a verdict that is still due.
      if (choice.phase !== 'choosing') send({ type: 'retry' });
      send({ type: 'choose', place });
      send({ type: 'check', isRight: place === RIGHT });
      // Times count from the latest check.
      time = 0;
    },
    /** Returns what is shown right after the check, and after each change that follows by itself. */
    watch() {
      const seen = [];
      for (;;) {
        const looks = [RIGHT, WRONG].map((place) =>
          lookOf(choice, rules, { place, isRight: place === RIGHT }),
        );
        // Each delay is relative to the event before it: 150, then 2000 more gives 2150, and 700
        // more gives 2850.
        seen.push([time, ...looks, nextMove(choice, rules)]);
        if (!choice.due) return seen;
        time += choice.due.after;
        send(choice.due.event);
      }
    },
    // The cast hides that the move can be 'check', which would need `isRight`, or undefined. Press
    // only when the move is 'retry' or 'end'.
    press: () => send({ type: nextMove(choice, rules) as 'end' }),
    text: () => buttonText(choice, rules, 'On'),
    score: () => choice.score,
  };
}

it.each([
  ['deselects the wrong answer of a brisk question', BRISK, 'idle', undefined],
  ['keeps showing the wrong answer of other questions', TWO_CHECKS, 'wrong', undefined],
  ['reveals the right answer to a question with a single check', ONE_CHECK, 'wrong', undefined],
  [
    'shows an explanation instead of enabling the button',
    { ...TWO_CHECKS, hasTips: true },
    'wrong',
    2850,
  ],
])('%s after the last wrong check', (_, rules, wrongAtEnd, explainedAt) => {
  const question = play(rules);
  rules.scores.forEach(() => question.check(WRONG));
  expect(question.text()).toBe('On');
  // With an explanation, the button below the answers stays disabled to the end, because the
  // explanation has its own.
  const wayOn = explainedAt ? undefined : 'end';
  expect(question.watch()).toEqual([
    [0, 'idle', 'selected', undefined],
    [150, 'idle', 'wrong', undefined],
    [2150, 'right', wrongAtEnd, wayOn],
    ...(explainedAt ? [[explainedAt, 'right', wrongAtEnd, undefined]] : []),
  ]);
});

it.each([
  ['brisk', BRISK, 0, 100],
  ['brisk', BRISK, 1, 70],
  ['brisk', BRISK, 2, 40],
  ['calm', TWO_CHECKS, 0, 100],
  ['calm', TWO_CHECKS, 1, 60],
  ['calm', ONE_CHECK, 0, 100],
])(
  'scores a right answer by the number of wrong checks before it (kind: %s, rules: %j, wrong checks: %i, score: %i)',
  (kind, rules, wrongCount, score) => {
    const question = play(rules);
    for (let wrong = 0; wrong < wrongCount; wrong++) question.check(WRONG);
    question.check(RIGHT);
    const seen = question.watch();
    if (kind === 'brisk') {
      // The question ends by itself, and the button can't end it earlier.
      expect(seen.map(([time, , , move]) => [time, move])).toEqual([
        [0, undefined],
        [150, undefined],
        [2000, undefined],
      ]);
    } else {
      // Nothing is due after the verdict of a calm question, so the score is set only by the
      // press.
      expect(question.score()).toBeUndefined();
      question.press();
    }
    expect(question.score()).toBe(score);
  },
);
