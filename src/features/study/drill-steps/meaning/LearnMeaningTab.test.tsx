/*
 * Plays the meaning step as a learner would: taps tiles by their accessible names, moves fake time
 * forward, and checks the sounds, the explanation sheet and the calls back to the lesson. The
 * tests at the end render a tile and the sheet on their own. Timers are fake, so waits can be
 * checked to the millisecond. A tile judged wrong has ": sai" added to its name, so later lookups
 * need the longer name.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { Sounds } from '#/assets/sounds';
import { pass, renderInHost } from '#/components/testing/render-in-host';
import { playSound } from '#/platform/playback/sound';
import { CommonColors } from '#/theme/colors';

import type { MeaningQuestion } from './answers';
import { AnswerTile } from './AnswerTile';
import { LearnMeaningTab } from './LearnMeaningTab';
import { ModalSuggestTypeModal, type Hint, type HintSheetHandle } from './ModalSuggestTypeModal';

// MeaningChoice stops the sound it holds before it plays another and when it unmounts, so the mock
// has to return an object with `stop`.
jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop() {} })) }));
jest.useFakeTimers();
beforeEach(() => jest.clearAllMocks());

/**
 * 'cơm' has its label in `answer` and no explanation, 'cá' has an explanation but no title, and
 * 'sữa' has no `is_true_answer`, which counts as not right.
 */
const ANSWERS = [
  { text: 'trà', is_true_answer: true },
  { answer: 'cơm', is_true_answer: false },
  { text: 'cá', is_true_answer: false, description: 'Cá là <r>fish</r>.' },
  { text: 'sữa', title: 'Gần đúng rồi', description: 'Sữa là milk.' },
];

const toNextModule = jest.fn();
const handleUpdateCount = jest.fn();
const show = (answers: MeaningQuestion['answers'] = ANSWERS) =>
  renderInHost(
    <LearnMeaningTab
      data={{ data: { sentence: 'I drink <b>tea</b>.', answers } }}
      {...{ toNextModule, handleUpdateCount }}
    />,
  );

const button = (name: string | RegExp) => screen.getByRole('button', { name });
const tap = (name: string) => fireEvent.press(button(name));
const sounds = () => jest.mocked(playSound).mock.calls.map(([sound]) => sound);
/** Long enough for the sheet to open or close. */
const SHEET_MS = 1000;

test.each([
  ['list', ANSWERS],
  ['object', Object.fromEntries(ANSWERS.map((answer, at) => [`answer_${at}`, answer]))],
])(
  'a right first tap ends the step, and later taps are ignored (the answers are a JSON %s)',
  (_, answers) => {
    show(answers);
    tap('trà');
    expect(screen.getByText('trà')).toHaveStyle({ color: CommonColors.green });
    // 400 + 1849 = 2249 ms, one short of the 2250 that a right answer stays, so the next
    // millisecond ends the step. The tap in between is ignored because a right answer never
    // unblocks the tiles.
    pass(400);
    tap('cơm');
    pass(1849);
    expect(toNextModule).not.toHaveBeenCalled();
    pass(1);
    expect(toNextModule.mock.calls).toEqual([[undefined, undefined, true]]);
    expect(handleUpdateCount).toHaveBeenCalledTimes(1);
    expect(sounds()).toEqual([Sounds.correct_answer_v2]);
  },
);

test('a wrong answer without an explanation briefly blocks taps, and is saved as a failed first try', () => {
  show();
  // The tiles are shuffled, so the order is compared with itself before and after the wrong
  // answer, not with a fixed list.
  const order = () => screen.getAllByText(/^(trà|cơm|cá|sữa)$/).map(({ props }) => props.children);
  const before = order();
  tap('cơm');
  pass(400);
  tap('trà');
  expect(sounds()).toEqual([Sounds.xylophone_fail]);

  // 400 + 350 = 750 ms, the moment when the wrong tile is disabled and taps count again.
  pass(350);
  expect(button('cơm: sai')).toBeDisabled();
  expect(screen.queryByText('Thử lại')).toBeNull();
  expect(order()).toEqual(before);
  tap('trà');
  pass(2250);
  expect(toNextModule.mock.calls).toEqual([[undefined, undefined, false]]);
});

test('a wrong answer with an explanation opens it, under its own title or the default one', () => {
  show();
  for (const [answer, title, reason] of [
    ['sữa', 'Gần đúng rồi', 'Sữa là milk.'],
    ['cá', 'Chưa chính xác!', 'Cá là fish.'],
  ] as const) {
    tap(answer);
    // The sheet opens at 750 ms, and the second wait covers its animation. It has to be closed
    // before the next round, because taps on tiles are ignored until then.
    pass(750);
    pass(SHEET_MS);
    expect(screen.getByText(title)).toBeOnTheScreen();
    fireEvent.press(screen.getByText(reason));
    pass(SHEET_MS);
    expect(screen.queryByText(title)).toBeNull();
  }
  tap('trà');
  expect(handleUpdateCount).toHaveBeenCalledTimes(1);
});

test("a step that is closed after the right answer doesn't start the next one", () => {
  const { unmount } = show();
  tap('trà');
  unmount();
  pass(5000);
  expect(toNextModule).not.toHaveBeenCalled();
});

test('a tile keeps its first verdict, shows the translation, and fades if `isHideAfterFinish` is set', () => {
  // The first tap is judged wrong and the second right, yet the tile still reads "sai" afterwards.
  const verdicts = [false, true];
  renderInHost(
    <AnswerTile
      item="tea"
      enText="tea"
      viText="trà"
      isHideAfterFinish
      onPress={({ callShowAnswer, onClick }) => {
        onClick();
        callShowAnswer({ isRight: verdicts.shift() });
      }}
    />,
  );
  expect(screen.queryByText('trà')).toBeNull();
  tap('tea');
  tap('tea: sai');
  expect(screen.getByText('trà')).toBeOnTheScreen();
  pass(1999);
  expect(button('tea: sai')).toBeEnabled();
  pass(1);
  expect(button('tea: sai')).toBeDisabled();
});

test.each<[Hint, string[]]>([
  [{ sentence_vi_example: 'Tôi ăn cá.' }, []],
  [{ sentence_en_example: 'I eat <b>fish</b>.' }, ['VÍ DỤ', 'I eat fish.']],
  [
    { sentence_en_example: 'I eat fish.', sentence_vi_example: 'Tôi ăn cá.' },
    ['VÍ DỤ', 'I eat fish.', 'Tôi ăn cá.'],
  ],
])('the hint %j shows the example %j', (data, lines) => {
  const sheet = { current: null as HintSheetHandle | null };
  renderInHost(<ModalSuggestTypeModal ref={sheet} data={data} />);
  act(() => sheet.current?.handleShow());
  const all = ['VÍ DỤ', 'I eat fish.', 'Tôi ăn cá.'];
  // Filtering the full list also proves which lines are absent: a Vietnamese sentence without an
  // English one shows nothing at all.
  expect(all.filter((line) => screen.queryByText(line))).toEqual(lines);
});
