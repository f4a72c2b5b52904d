import { feedback, START, type FeedbackEvent, type FeedbackRules } from './feedback';
import { hopDelay } from './hop';

const RIGHT: FeedbackRules = { isCorrect: true, afterShake: 'Disable', canRetry: false };
const WRONG_WORD: FeedbackRules = { ...RIGHT, isCorrect: false };
const WRONG_SENTENCE: FeedbackRules = { isCorrect: false, afterShake: 'Active', canRetry: true };

/**
 * Plays the events. Returns the looks that follow, each with its start in milliseconds, then the number of
 * verdicts, and whether the button takes no more presses.
 */
function play(rules: FeedbackRules, events: string) {
  let state = START;
  for (const event of events.split(' ')) state = feedback(state, event as FeedbackEvent, rules);
  const looks = [`${state.look} 0`];
  for (let time = 0; state.due;) {
    time += state.due.after;
    state = feedback(state, state.due.event, rules);
    looks.push(`${state.look} ${time}`);
  }
  return [looks.join(', '), state.verdicts, state.isSpent];
}

it.each<[FeedbackRules, string, string, number, boolean]>([
  [RIGHT, 'touch touchEnd', 'Selected 0, Active 300', 0, false],
  [RIGHT, 'touch touchEnd press', 'Selected 0, Correct 150', 1, true],
  // After a quick tap, phones report the press before the end of the touch.
  [RIGHT, 'touch press touchEnd', 'Selected 0, Correct 150', 1, true],
  [RIGHT, 'reveal touch touchEnd', 'Correct 0', 0, false],
  [RIGHT, 'touch touchEnd reveal', 'Correct 0', 0, false],
  [RIGHT, 'reveal touch press', 'Correct 0, Correct 150', 1, true],
  [RIGHT, 'press reveal', 'Correct 0, Correct 150', 1, true],
  [WRONG_WORD, 'press', 'Selected 0, Incorect 150, Disable 650', 1, true],
  [WRONG_WORD, 'press judge touch press', 'Incorect 0, Disable 500', 1, true],
  [WRONG_SENTENCE, 'press', 'Selected 0, Incorect 150, Active 650', 1, false],
  [WRONG_SENTENCE, 'press judge touch press', 'Selected 0, Incorect 150, Active 650', 2, false],
  [WRONG_SENTENCE, 'press touch touchEnd', 'Selected 0, Incorect 150, Active 650', 1, false],
])('turns the rules %j and the events "%s" into the looks "%s"', (rules, events, ...expected) => {
  expect(play(rules, events)).toEqual(expected);
});

it.each([
  [1, [false, true, false, false], [undefined, undefined, 400, 600]],
  [0, [true, true, false, false], [undefined, undefined, undefined, 600]],
  [1, [false, true, true, false], [undefined, undefined, undefined, 400]],
])(
  'makes sentences hop in a wave below the one just found (last found: %i, all found: %j, delays: %j)',
  (foundLast, found, delays) => {
    expect(found.map((_, index) => hopDelay(index, foundLast, found))).toEqual(delays);
  },
);
