import { bubbleOf } from '../question-bubble';
import type { ListenQuestion, MixListenData } from '../records';
import { newExercise, runExercise, type Exercise, type ExerciseEvent } from './exercise';

const REACTIONS: MixListenData = {
  correct_responses: [{ text: 'Yes', audio: 'yes.mp3' }],
  wrong_responses: [{ text: 'No' }],
  last_wrong_responses: [{ text: 'Never mind' }],
};

const begin = (...activity: ListenQuestion[]) => newExercise({ ...REACTIONS, activity });
const run = (exercise: Exercise, ...events: ExerciseEvent[]) =>
  events.reduce(runExercise, exercise);

/**
 * Skips all voices and delays until the learner has to do something. `passed` lists them in order: the
 * address of each voice, and the length of each delay in milliseconds.
 */
function settle(exercise: Exercise) {
  const passed: (string | number)[] = [];
  while (exercise.voice || exercise.due) {
    passed.push(exercise.voice?.audio ?? exercise.due!.after);
    exercise = run(exercise, 'next');
  }
  return { exercise, passed };
}

const texts = ({ rows }: Exercise) =>
  rows.map((row) => ('question' in row ? `${row.question.data.question}` : row.text));

const right = { text: 'Hello', is_true_answer: true };
const wrong = { text: 'Goodbye' };
const choice: ListenQuestion = {
  type: 'MIX_LISTEN_CHOICE',
  data: {
    question: 'What?',
    question_audio: 'what.mp3',
    sentence_audio: 'hello.mp3',
    answers: [right, wrong],
  },
};
const blanks: ListenQuestion = {
  type: 'MIX_LISTEN_FILL_CHOOSING',
  data: { question: '__ cat, __ dog', words: ['the', 'a'], audio: 'cat.mp3' },
};
const spoken: ListenQuestion = { type: 'MIX_LISTEN_SPEAK', data: { question: 'How are you?' } };
const typed = (answer: string): ListenQuestion => ({
  type: 'MIX_LISTEN_FILL_TYPING',
  data: { question: 'See you __', answer },
});

test('a question follows the sentence that it is about, and is asked up to three times', () => {
  let { exercise, passed } = settle(begin(choice, spoken));
  expect(passed).toEqual(['hello.mp3', 'what.mp3']);

  for (const reaction of ['No', 'No', 'Never mind']) {
    expect(exercise).toMatchObject({ phase: 'answering', at: 0 });
    expect(exercise.kept).toBeUndefined();
    // Only the first card counts.
    exercise = run(exercise, { type: 'choose', card: wrong }, { type: 'choose', card: right });
    ({ exercise, passed } = settle(exercise));
    expect(passed.slice(0, 3)).toEqual([500, 1000, 1000]);
    expect(texts(exercise)).toContain(reaction);
  }
  expect(texts(exercise).join()).toBe(
    `${',What?,Goodbye,No,'.repeat(2)},What?,Goodbye,Never mind,How are you?`,
  );
  expect(exercise).toMatchObject({ at: 1, misses: 0, kept: { text: 'Goodbye' } });
});

test('words fill the blanks in order, and the last wrong answer reveals the sentence', () => {
  const add = (word: string, blank: number): ExerciseEvent => ({ type: 'addWord', word, blank });
  let { exercise } = settle(begin(blanks));
  // The words can't be checked while one is missing, and a second press on a word adds nothing.
  exercise = run(exercise, add('a', 0), 'checkWords', add('a', 0));
  exercise = run(exercise, add('a', 1), 'removeWord', add('the', 1));
  expect(exercise.rows[0]).toEqual({ id: 0, question: blanks, chosen: ['a', 'the'] });

  for (const _ of 'abc') {
    exercise = settle(run(exercise, add('a', 0), add('the', 1), 'checkWords')).exercise;
  }
  const asked = exercise.rows.filter((row) => 'question' in row);
  expect(asked.map(({ result }) => result)).toEqual(['checked', 'checked', 'solved']);
  expect(exercise).toMatchObject({ phase: 'over', kept: { text: 'a cat, the dog' } });

  ({ exercise } = settle(begin(blanks)));
  exercise = run(exercise, add('the', 0), add('a', 1), 'checkWords');
  expect(settle(exercise)).toMatchObject({ passed: ['yes.mp3'], exercise: { phase: 'over' } });
});

test.each([
  ['“the…\nbig”\n', '“the… big”'],
  [20, '20'],
])('the word %j is coloured like any other, and otherwise shown as it came', (word, shown) => {
  const { text } = bubbleOf({ question: blanks, chosen: [word as string] });
  expect(text).toBe(`<chosen>${shown}</chosen> cat, ___ dog`);
});

test.each([
  [' See you SOON ', 'see you soon', true],
  ['soon.', 'soon', false],
  ['Don’t', "don't", true],
  ['how are you ?', 'How are you?', true],
  ['soon', 'Soon ', true],
  ['  ', 'soon', undefined],
])('typing "%s" where "%s" is missing counts as right: %s', (text, answer, isRight) => {
  const { exercise } = settle(begin(typed(answer)));
  expect(run(exercise, { type: 'typed', text }).attempt?.isRight).toBe(isRight);
});

test('a spoken answer replaces the hint, and only counts once the server has judged it', () => {
  let { exercise } = settle(begin(spoken));
  exercise = run(exercise, 'toggleHint', { type: 'said', text: 'Fine' });
  expect(exercise).toMatchObject({ phase: 'checking', isHintShown: false });
  // An answer that couldn't be judged doesn't count as wrong.
  exercise = run(exercise, 'unjudged', { type: 'judged', isRight: false });
  expect(exercise).toMatchObject({ phase: 'answering', misses: 0 });
  exercise = run(exercise, { type: 'said', text: 'Well' }, { type: 'judged', isRight: true });
  expect(settle(exercise).exercise).toMatchObject({ phase: 'over', kept: { text: 'Well' } });
});

test('a learner who can’t be heard skips one question, and has all tries at the next', () => {
  let { exercise } = settle(begin(spoken, spoken, choice));
  exercise = run(exercise, { type: 'said', text: 'Well' }, { type: 'judged', isRight: false });
  // The second press of a double tap does nothing.
  exercise = run(settle(exercise).exercise, 'toggleHint', 'pass', 'pass');
  expect(exercise).toMatchObject({ at: 1, misses: 0, isHintShown: false });
  expect(exercise.kept).toBeUndefined();
  ({ exercise } = settle(run(settle(exercise).exercise, 'pass')));
  expect(exercise).toMatchObject({ phase: 'answering', at: 2 });
});

test('questions that can’t be answered are skipped, and a default text replaces missing reactions', () => {
  const unknown = { type: 'MIX_LISTEN_DANCE', data: {} } as unknown as ListenQuestion;
  const empty: ListenQuestion[] = [
    { type: 'MIX_LISTEN_CHOICE', data: { question: 'What?' } },
    { type: 'MIX_LISTEN_FILL_CHOOSING', data: { question: '__ and __', words: ['one'] } },
    typed(' '),
  ];
  expect(begin(unknown, ...empty)).toMatchObject({ phase: 'over', rows: [], questions: [] });

  const { exercise } = settle(newExercise({ activity: [typed('soon')] }));
  expect(texts(run(exercise, { type: 'typed', text: 'late' })).at(-1)).toBe('Incorrect');
});
