/*
 * Plays the whole placing step with fake timers: press a place, let the scheduled events fall due,
 * then look at the screen, the sounds and `onNext`. The waits mirror the reducer's schedule: the
 * result comes 450 ms after a placement, the offer to continue at 1500 ms and the reset at 1950
 * ms. The last test renders a single place without the step around it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Sounds } from '#/assets/sounds';
import { pass } from '#/components/testing/render-in-host';
import { playAudio } from '#/media/global-audio';
import { CommonColors } from '#/theme/colors';

import { ReceiveView } from './ReceiveView';
import { TabMoveToChooseAnswer } from './TabMoveToChooseAnswer';

jest.mock('#/media/global-audio');

const onNext = jest.fn();

// `onNext` and the mocked `playAudio` are shared by all tests, so calls left over from one test
// would break the counts in the next.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

/**
 * The structure starts with "+", so the first part, "a", has an empty role and gets neither a
 * label nor the green colour.
 */
const DATA = {
  word: 'big',
  question: 'It is a _ house _.',
  answer: 'It is _a| big| house_.',
  structure: '+ Adj + N',
  right_answer_highlight: 'It is _a| big| house_.',
  wrong_answer_highlight: 'It is _a| house big_.',
  sentence_vi: 'Đó là một ngôi nhà lớn.',
};
const [RIGHT, WRONG] = ['Chỗ trống 1', 'Chỗ trống 2'];

const show = () => render(<TabMoveToChooseAnswer data={DATA} onNext={onNext} />);
const button = (name: string) => screen.queryByRole('button', { name });
/**
 * Throws if the button is absent, so a press also checks that the place or button is there.
 */
const press = (name: string) => fireEvent.press(button(name)!);
const card = () => screen.queryByLabelText('Từ cần đặt vào câu: big');
const sounds = () => jest.mocked(playAudio).mock.calls.flat();

it("labels the words' grammatical roles after a right placement, and ends the step once", () => {
  show();
  expect(button('Tiếp tục')).toBeNull();
  press(RIGHT);
  expect(screen.getByText(/^(Chuẩn|Chính)/)).toBeOnTheScreen();
  // In the phase "answered" the card is already gone, but labels and sound wait for the result.
  expect([card(), screen.queryByText('Adj'), sounds()]).toEqual([null, null, []]);
  expect(button('Tiếp tục')).toBeOnTheScreen();

  pass(450);
  expect(sounds()).toEqual([Sounds.right]);
  pass(5000);
  expect(screen.getByText('Adj')).toBeOnTheScreen();
  expect(screen.getByText(DATA.sentence_vi)).toBeOnTheScreen();
  expect(screen.getByText('big')).toHaveStyle({ color: CommonColors.green });
  expect(screen.getByText('a')).not.toHaveStyle({ color: CommonColors.green });

  // Leaving takes a fade of 400 ms. The second press comes 1 ms before its end and must not cause
  // a second `onNext`.
  press('Tiếp tục');
  pass(399);
  press('Tiếp tục');
  expect(onNext).not.toHaveBeenCalled();
  pass(1);
  expect(onNext).toHaveBeenCalledTimes(1);
});

it('shows a wrong placement in red, without labels, and asks again', () => {
  show();
  press(WRONG);
  expect(screen.getByText('Sai rồi, thử lại nào')).toBeOnTheScreen();
  pass(450);
  expect(screen.getByText('house big')).toHaveStyle({ color: '#D83232' });
  expect([screen.queryByText('Adj'), sounds()]).toEqual([null, [Sounds.wrong]]);
  // The reset is due 1950 - 450 = 1500 ms after the result, so the card is still away at 1499 ms.
  pass(1499);
  expect(card()).toBeNull();
  pass(1);
  expect(card()).toBeOnTheScreen();
  expect(button(WRONG)).toBeEnabled();
  expect(button('Tiếp tục')).toBeNull();
});

it('lets the learner continue or try again after the second wrong placement', () => {
  show();
  press(WRONG);
  [450, 1500].forEach(pass);
  press(WRONG);
  // The second wrong placement brings the offer 1500 - 450 = 1050 ms after the result. The reset
  // follows 450 ms later.
  [450, 1049].forEach(pass);
  expect(button('Tiếp tục')).toBeNull();
  pass(1);
  expect(button('Tiếp tục')).toBeOnTheScreen();
  expect(card()).toBeNull();
  pass(450);

  // A third wrong placement goes straight to the reset, because only a count of exactly 2
  // schedules the offer. The button stays, since `canContinue` is never taken back.
  press(WRONG);
  [450, 1500].forEach(pass);
  expect(button('Tiếp tục')).toBeOnTheScreen();
  press(RIGHT);
  pass(450);
  expect(screen.getByText('Adj')).toBeOnTheScreen();
});

it('judges only the first of two places that are pressed at once', () => {
  show();
  // One `act` around both presses keeps the screen from updating between them, so the reducer has
  // to ignore the second placement by its phase.
  act(() => [WRONG, RIGHT].forEach(press));
  pass(450);
  expect(sounds()).toEqual([Sounds.wrong]);
  expect(button('Tiếp tục')).toBeNull();
});

it('fills a place that is pressed, even if there is no card to drag', () => {
  const host = { setShowAnswer: jest.fn(), setDataAnswer: jest.fn() };
  // There is no `DragArea` here, so the place registers with no area and pressing is the only way
  // to fill it.
  render(<ReceiveView word="big" widthWord={40} isShowAnswer={false} isSpace {...host} />);
  press('Chỗ trống');
  expect(host.setShowAnswer.mock.calls).toEqual([[true]]);
  expect(host.setDataAnswer.mock.calls).toEqual([['big']]);
});
