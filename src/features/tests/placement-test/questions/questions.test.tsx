import { act, fireEvent, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { Alert } from 'react-native';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { readVolume } from '#/platform/playback/volume';

import type { LevelQuestionType, LevelTestQuestion, LevelTestTabProps } from '../records';
import { isAnswerable } from './answerable';
import { questions } from './questions';

jest.mock('#/platform/playback/volume', () => ({ readVolume: jest.fn(async () => 50) }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
// Jest has no layout, so every word is 60 wide here and all are in one row.
jest.mock('#/components/word-bank/measure-row', () => ({
  measureRow: () => ({
    containerWidth: 300,
    boxes: Array.from({ length: 5 }, (_, index) => ({ x: 60 * index, y: 0, width: 60 })),
  }),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const BLANK = '_'.repeat(14);

function show(question: Partial<LevelTestQuestion>, told: Partial<LevelTestTabProps> = {}) {
  const onSubmit = jest.fn();
  const data = { question_id: 5, type: 'knowledge3', ...question } as LevelTestQuestion;
  const props = { data, onSubmit, isComplete: false, isAdvance: false, isShowPopUp: false };
  renderInHost(createElement(questions[data.type], { ...props, ...told }));
  pass(17);
  return onSubmit;
}

/**
 * Presses a button by its name. Words that can be dragged have an accessibility action instead of `onPress`.
 */
function press(name: string) {
  const control = screen.getAllByRole('button', {
    name: new RegExp(`^${name}(, từ thứ \\d trong câu)?$`),
  })[0]!;
  fireEvent(
    control,
    control.props.onPress || !control.props.accessibilityActions ? 'press' : 'accessibilityAction',
  );
  pass(17);
}

type Case = [LevelQuestionType, Partial<LevelTestQuestion>, string[], 0 | 1 | undefined];

const two = { question: `I ${BLANK} to ${BLANK}.`, answer_right: [' went', 'School'] };
const sentence = { answer_right: ['I like tea'] };

it.each<Case>([
  ['knowledge1', two, ['Went', 'school'], 1],
  ['knowledge1', two, ['school', 'Went'], 0],
  ['knowledge1', two, ['Went'], undefined],
  ['knowledge2', sentence, ['i', 'Like', 'tea'], 1],
  ['knowledge2', sentence, ['tea', 'Like', 'i'], 0],
  ['knowledge2', sentence, ['i', 'Like', 'tea', 'Like'], undefined],
  ['knowledge2', { answer_right: ['I like tea.'] }, ['i', 'Like', 'tea'], 0],
  ['listening1', sentence, ['i', 'Like', 'tea'], 1],
  ['listening1', sentence, ['i', 'Like'], 0],
  ['listening1', sentence, ['i', 'i'], undefined],
  ['listening2', { answer_right: ['Apple '] }, ['apple'], 1],
  ['listening2', { answer_right: ['tea', 'apple'] }, ['apple'], 0],
  ['listening2', { answer_right: ['apple'] }, ['apple', 'apple'], undefined],
  ['knowledge3', { answer_right: ['tea', 'apple'] }, ['tea', 'apple', 'apple'], 1],
  ['knowledge3', { answer_right: ['Apple'] }, ['apple'], 0],
  ['knowledge4', { answer_right: ['apple'] }, [], undefined],
  // The answer comes from two fields, which may have been written in different programs.
  [
    'knowledge1',
    { ...two, answer_obfuscate: ['Don’t', 'café'], answer_right: ["don't", 'cafe\u0301'] },
    ['Don’t', 'café'],
    1,
  ],
  [
    'knowledge2',
    { answer_obfuscate: ['I’m', 'fine…'], answer_right: ["I'm  fine... "] },
    ['I’m', 'fine…'],
    1,
  ],
  [
    'knowledge3',
    { answer_obfuscate: ['I’m fine…', 'Bye'], answer_right: ["I'm  fine... "] },
    ['I’m fine…'],
    1,
  ],
])(
  'given a %s question with %j and presses on %j, submits the score %s (undefined: no answer)',
  (type, question, pressed, scored) => {
    const words = {
      knowledge1: ['Went', 'school', 'go'],
      knowledge2: ['i', 'Like', 'tea'],
      listening1: ['i', 'Like', 'tea', 'milk'],
    };
    const answer_obfuscate = words[type as keyof typeof words] ?? ['apple', 'tea'];
    const onSubmit = show({ type, answer_obfuscate, ...question });
    pressed.forEach(press);
    press('Câu tiếp theo');
    const answers = scored === undefined ? [] : [[{ question_id: 5, type, scored }]];
    expect(onSubmit.mock.calls).toEqual(answers);
  },
);

it('highlights each "not" in an instruction', () => {
  show({
    type: 'knowledge4',
    description: ` Từ không đúng, ${'Không'.normalize('NFD')} sai`,
    answer_obfuscate: ['a'],
  });
  const line = screen.getByRole('header');
  expect(line).toHaveTextContent('TỪ KHÔNG ĐÚNG, KHÔNG SAI');
  expect(screen.getAllByText('KHÔNG', { exact: true })).toHaveLength(2);
});

it.each([
  [10, 1],
  [11, 0],
  [undefined, 0],
])('at volume %s, shows %s warnings that the phone is too quiet', async (volume, warnings) => {
  jest.mocked(readVolume).mockResolvedValueOnce(volume);
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
  show({ type: 'listening2', answer_obfuscate: ['a'], answer_right: ['a'] });
  await act(async () => {});
  expect(alert).toHaveBeenCalledTimes(warnings);
  alert.mockRestore();
});

const words = { answer_obfuscate: ['a', 'b'] };

it.each<[boolean, Record<string, unknown>]>([
  [true, { type: 'knowledge3', ...words }],
  [false, { type: 'knowledge3', answer_obfuscate: [] }],
  [false, { type: 'knowledge5', ...words }],
  [false, { ...words }],
  [true, { type: 'listening1', ...words }],
  [false, { type: 'listening2', ...words }],
  [true, { type: 'listening2', ...words, answer_right: ['a'] }],
  [false, { type: 'knowledge1', ...words, question: BLANK }],
  [true, { type: 'knowledge1', ...words, question: BLANK, answer_right: ['a'] }],
  [false, { type: 'knowledge1', ...words, question: BLANK, answer_right: ['a', 'b'] }],
  [
    false,
    { type: 'knowledge1', ...words, question: BLANK.repeat(3), answer_right: ['a', 'b', 'c'] },
  ],
  [false, { type: 'speaking1' }],
])('returns %s when asked whether %j can be answered', (expected, question) => {
  expect(isAnswerable(question as unknown as LevelTestQuestion)).toBe(expected);
});
