/*
 * Tests which questions a test asks and in what order. `placeQuestions` numbers the questions and
 * drops finished sections, then `findNext` is called again and again from the last position, as if
 * the learner continued each time. The helper `walk` writes the result as a short text, which the
 * table compares for a test in progress and for looking back.
 */
import type { TestQuestion } from '../records';
import type { TestModule } from '../requests';
import { placeQuestions } from './sections';
import { findNext } from './walk';

/**
 * The single empty answer is enough for this type to count as answerable. Fields in `data`
 * override the defaults, even with undefined.
 */
const question = (data: object) =>
  ({ subtype: 'vocabulary_translate', answers: [{}], ...data }) as TestQuestion;

const open = question({});
const passed = question({ is_pass: true });
const joined = question({ subtype: 'vocabulary_joining_word' });
const unknown = question({ subtype: 'vocabulary_from_tomorrow' });
const unanswerable = question({ answers: undefined });
/**
 * Two blanks, so the first two answers must have text. A third one is ignored.
 */
const toFill = (...answers: string[]) =>
  question({ subtype: 'listening_4', question: '_ and _', answers });

/**
 * The first `done` questions are passed: `section(4, 2)` gives two passed ones and two open ones.
 */
const section = (length: number, done = 0) =>
  Array.from({ length }, (_, index) => (index < done ? passed : open));

/**
 * Returns the numbers of the questions that are shown, in order. A "+" marks a question that is skipped and
 * counts as right.
 */
function walk(test: TestModule, isDetail = false) {
  const { module } = placeQuestions(test, isDetail);
  const way: string[] = [];
  // Starts at -1, before the first question, and ends when `findNext` finds no further one.
  for (let from = -1; ;) {
    const { at, given } = findNext(module, from, { isDetail });
    way.push(...given.map(({ place }) => `+${place}`));
    if (at === undefined) return way.join(' ');
    // Records `place`, not the index, since the two differ once a section is left out.
    way.push(String(module[at]!.place));
    from = at;
  }
}

// Each row ends with the walk in progress and the walk when looking back. In the first row,
// listening takes numbers 1 to 5 and is dropped, vocabulary takes 6 to 9 with two passed, and
// grammar 10 to 12 with one passed, which leaves 8, 9, 11 and 12.
it.each<[string, TestModule, string, string]>([
  [
    'continues where the learner has paused',
    { listening: section(5, 5), vocabulary: section(4, 2), grammar: section(3, 1) },
    '8 9 11 12',
    '1 2 3 4 5 6 7 8 9 10 11 12',
  ],
  [
    'asks nothing if all questions are passed',
    { vocabulary: section(2, 2), speaking: [] },
    '',
    '1 2',
  ],
  [
    'leaves out a section whose first and last questions are passed',
    { vocabulary: [passed, open, passed], speaking: [open, passed] },
    '4',
    '1 2 3 4 5',
  ],
  [
    'counts `vocabulary_joining_word` as right, and skips questions that can’t be answered',
    { vocabulary: [joined, open, unanswerable, unknown], speaking: [open, joined] },
    '+1 2 5 +6',
    '2 3 5',
  ],
  [
    'skips a sentence with a blank for which there is no word',
    { listening: [toFill('tea', '', 'milk'), toFill('tea'), toFill('tea', 'milk', '')] },
    '3',
    '1 2 3',
  ],
])('%s', (_, test, asked, replayed) => {
  expect(walk(test)).toBe(asked);
  expect(walk(test, true)).toBe(replayed);
});

it('finds the previous question to show, or none before the first one', () => {
  const { module } = placeQuestions({ vocabulary: [unknown, open, joined], speaking: [open] });
  const back = (from: number) => findNext(module, from, { by: -1, isDetail: true }).at;
  // From index 3 the step back skips `joined` and reaches 1. Before index 1 there is only
  // `unknown`, which can't be shown.
  expect([back(3), back(1)]).toEqual([1, undefined]);
});

it('makes a progress line for every section, but lists no questions of a section that is passed', () => {
  const { module, data_line } = placeQuestions({ speaking: section(2, 2), grammar: section(3) });
  expect(data_line).toEqual([
    { title: 'Phát âm', length: 2, begin: 1, end: 2 },
    { title: 'Ngữ pháp', length: 3, begin: 3, end: 5 },
  ]);
  expect(module.map(({ type }) => type)).toEqual(['grammar', 'grammar', 'grammar']);
});
