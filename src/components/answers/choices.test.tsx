/*
 * Renders the three answer controls and checks what a press reports, which sound it plays and what
 * a screen reader hears. `playSound` is mocked, and its calls are read back through `sounds`. The
 * tests play the parent's part: they rerender with new props, since a press here changes no state
 * outside the control itself.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { Picture } from '#/platform/drawing/picture';
import { playSound } from '#/platform/playback/sound';

import { GlobalAnswerPicture } from './GlobalAnswerPicture';
import { GlobalButtonChoose } from './GlobalButtonChoose';
import { GlobalScaleItem } from './GlobalScaleItem';

// Jest hoists this call above the imports, so the components receive the mock too.
jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn() }));

const onPress = jest.fn();
/**
 * Keeps the first argument of each call, so the volume isn't checked.
 */
const sounds = () => jest.mocked(playSound).mock.calls.map(([sound]) => sound);

beforeEach(() => {
  jest.useFakeTimers();
  // The mocks are shared by all tests, so calls left over from one test would spoil the counts in
  // the next.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

/**
 * Timers that fire can update state, so the clock is advanced inside `act`.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

describe('GlobalButtonChoose', () => {
  const question = (choice?: string, isRevealed = false) => (
    <View>
      {['on', 'at'].map((title) => (
        <GlobalButtonChoose
          key={title}
          title={title}
          isCorrect={title === 'at'}
          isSelected={title === choice}
          showRightAnswer={isRevealed}
          onPress={onPress}
        />
      ))}
    </View>
  );
  // The verdict is part of the label after the reveal, so finding "on: sai" also proves that the
  // answer was judged wrong.
  const answer = (name: string) => screen.getByRole('radio', { name });

  // If "on" is chosen, both answers are judged, but only the chosen one plays a sound. If "at" is
  // chosen, "on" is neither chosen nor correct and keeps its plain name.
  it.each([
    ['on', ['on: sai', 'at: đúng'], [Sounds.wrong]],
    ['at', ['on', 'at: đúng'], [Sounds.right]],
  ])('reports the choice "%s" once, and judges it with one sound', (choice, names, played) => {
    render(question());
    fireEvent.press(answer(choice));
    // The parent hasn't set `isSelected` yet, so it is the button's own `isChosen` that blocks
    // this second press.
    fireEvent.press(answer(choice));
    expect(onPress.mock.calls).toEqual([[choice]]);
    screen.rerender(question(choice));
    expect(answer(choice)).toBeChecked();
    screen.rerender(question(choice, true));
    names.forEach((name) => expect(answer(name)).toBeDisabled());
    expect(sounds()).toEqual(played);
  });

  it('calls only `onPressDisable` for a press on a disabled answer', () => {
    const onPressDisable = jest.fn();
    render(
      <GlobalButtonChoose title="on" isDisable onPress={onPress} onPressDisable={onPressDisable} />,
    );
    // The button still takes the press, because `onPressDisable` keeps a disabled look from
    // blocking it.
    fireEvent.press(answer('on'));
    expect(onPressDisable).toHaveBeenCalledTimes(1);
    expect(onPress).not.toHaveBeenCalled();
    expect(answer('on')).not.toBeChecked();
  });
});

describe('GlobalAnswerPicture', () => {
  const pictures = (wrong = 0) => (
    <View>
      <GlobalAnswerPicture
        uri="sun.png"
        label="Hình 1"
        isCorrect
        onPress={onPress}
        countWrongAnswer={wrong}
      />
      <GlobalAnswerPicture
        uri="rain.png"
        label="Hình 2"
        isCorrect={false}
        onPress={onPress}
        countWrongAnswer={wrong}
      />
    </View>
  );
  const names = () =>
    screen.getAllByRole('button').map((picture) => picture.props.accessibilityLabel);

  it('judges the first press on each picture at once, and ignores a second press on the same one', () => {
    render(pictures());
    const [right, wrong] = screen.getAllByRole('button');
    fireEvent.press(wrong!);
    fireEvent.press(wrong!);
    // No time has been advanced since the press, so the verdict must already be in the label.
    expect(names()).toEqual(['Hình 1', 'Hình 2: sai']);
    fireEvent.press(right!);
    expect(names()).toEqual(['Hình 1: đúng', 'Hình 2: sai']);
    expect(onPress.mock.calls).toEqual([[false], [true]]);
    expect(sounds()).toEqual([Sounds.wrong, Sounds.right]);
  });

  it('shows its words if the picture cannot be loaded', () => {
    render(<GlobalAnswerPicture uri="lost.png" label="Hình 1" words="a cake" />);
    expect(screen.queryByText('a cake')).toBeNull();
    // Reports the failure by hand. `PictureFace` then stores this `uri` as lost and shows the
    // words in place of the image.
    act(() => screen.UNSAFE_getByType(Picture).props.onError?.({ error: 'not found' }));
    expect(screen.getByText('a cake')).toBeVisible();
  });

  it('reveals the right picture after the third wrong press, without a sound', () => {
    render(pictures(2));
    // A long wait at two wrong answers shows that nothing is revealed before the third.
    wait(1000);
    expect(names()).toEqual(['Hình 1', 'Hình 2']);
    // The change from 2 to 3 runs the effect in both cards, but only the correct one gives itself
    // away. The sound belongs to the press handler, so none is played.
    screen.rerender(pictures(3));
    wait(50);
    expect(names()).toEqual(['Hình 1: đúng', 'Hình 2']);
    expect(playSound).not.toHaveBeenCalled();
  });
});

// Each case gives the extra props and the number of presses that should get through.
// `watchFullVideo` blocks a press only together with `isClick`, which is why it is tried with and
// without it.
it.each([
  ['takes a press on a silent play button', {}, 1],
  ['takes a press on a play button that is playing', { isClick: true }, 1],
  [
    'ignores a press on a play button that is playing if `watchFullVideo` is set',
    { isClick: true, watchFullVideo: true },
    0,
  ],
  [
    'takes a press on a silent play button even if `watchFullVideo` is set',
    { watchFullVideo: true },
    1,
  ],
  ['ignores a press on a disabled play button', { disable: true }, 0],
])('%s', (_, props, presses) => {
  render(<GlobalScaleItem label="Nghe" icon={() => null} handleClick={onPress} {...props} />);
  fireEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(presses);
});
