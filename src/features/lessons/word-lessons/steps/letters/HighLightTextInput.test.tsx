/*
 * Plays the parent's part by hand to check how the spelling view judges tries, in which order it
 * calls back and what it draws. The callbacks only record, so the input is cleared only when a
 * test rerenders the view through `submit` or `empty`. Retries and the reveal wait for `pass`, and
 * a sound ends only through `endSound`.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { Sounds } from '#/assets/sounds';
import { ggTranslate } from '#/components/markup/requests';
import { pass } from '#/components/testing/render-in-host';
import { playSound } from '#/platform/playback/sound';
import { CommonColors } from '#/theme/colors';

import { HighLightTextInput, type HighLightTextInputProps } from './HighLightTextInput';
import { endSound, line, lineColors, showStep, sounds } from './show-step';

jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop: jest.fn() })) }));
jest.mock('../speak/SpeakComponent', () => ({ SpeakComponent: () => null }));
jest.useFakeTimers();
beforeEach(() => jest.clearAllMocks());

/** Renders the view with callbacks that only record their calls. */
function show(props: HighLightTextInputProps = {}) {
  const told: unknown[][] = [];
  const note =
    (name: string) =>
    (...values: unknown[]) =>
      void told.push([name, ...values]);
  const view = (typed: string, isShowResult: boolean) => (
    <HighLightTextInput
      data={{ word: 'music' }}
      isRandomInit={false}
      inputArray={[...typed]}
      isShowResult={isShowResult}
      handleInit={note('init')}
      handleClearData={note('clear')}
      handleSubmit={note('submit')}
      handleAudio={note('audio')}
      {...props}
    />
  );
  const shown = showStep(view('', false));
  const empty = () => shown.rerender(view('', false));
  return {
    ...shown,
    empty,
    // Hands over the recorded calls and empties the list, so each expectation covers only what
    // happened since the previous one.
    news: () => told.splice(0),
    // A try is judged only when `isShowResult` changes to true, so the view is first rendered with
    // false.
    submit(typed: string) {
      empty();
      shown.rerender(view(typed, true));
    },
  };
}

test('the first two wrong tries stay for two seconds, and the third for one second before the reveal', () => {
  const { submit, news } = show();
  expect(news()).toEqual([['init', 5]]);

  submit('xxxxx');
  endSound();
  pass(1999);
  expect(lineColors()).toEqual(['#D83232']);
  // The sound of an early wrong try has no end handler, so `endSound` adds no 'audio' here.
  expect(news()).toEqual([['submit', false, 1]]);
  pass(1);
  expect(news()).toEqual([['init', 5], ['clear']]);

  submit('xxxxx');
  pass(2000);
  // With neither `isRandomInit` nor `isGuideFull`, the second wrong try adds no hints, so no
  // 'init' comes before 'clear'.
  expect(news()).toEqual([['submit', false, 2], ['clear']]);

  submit('xxxxx');
  endSound();
  pass(999);
  expect(news()).toEqual([['submit', false, 3], ['audio']]);
  pass(1);
  expect(news()).toEqual([
    ['init', 0],
    ['clear', true],
    ['submit', true, 3],
  ]);
  expect(lineColors()).toEqual([CommonColors.green]);

  submit('music');
  // The count of wrong tries is still 3 after the reveal, so this right try is reported without a
  // sound.
  expect(news()).toEqual([['submit', true, 3]]);
  expect(sounds()).toEqual([Sounds.wrong, Sounds.wrong, Sounds.wrong]);
});

// 'music' starts with no hints, or with 3 of its 5 letters. The first wrong try gives away 2
// letters if 5 are open, and 1 if 2 are. The second shows the rest only if one of the two flags is
// set.
test.each([
  [{ isRandomInit: false }, [5, 3, 3]],
  [{ isRandomInit: false, isGuideFull: true }, [5, 3, 0]],
  [{ isRandomInit: true }, [2, 1, 0]],
])('with %j, the tries begin with these numbers of open slots: %j', (props, expected) => {
  const { submit, empty } = show(props);
  const open = expected.map(() => {
    const count = line().split('_').length - 1;
    submit('xxxxx');
    pass(2000);
    empty();
    return count;
  });
  expect(open).toEqual(expected);
});

test('without a word nothing is judged', () => {
  const { submit, news } = show({ data: {} });
  submit('x');
  expect(news()).toEqual([]);
});

test('an unmounted view is silent, and calls no callbacks', () => {
  const { submit, news, unmount } = show();
  submit('xxxxx');
  news();
  unmount();
  pass(5000);
  expect(news()).toEqual([]);
  expect(jest.mocked(playSound).mock.results[0]?.value.stop).toHaveBeenCalled();
});

test('a word of the sentence is looked up without its punctuation', () => {
  const { actions } = show({
    data: { word: 'like', textBegin: "No, I don't, ", textAfter: ' it' },
  });
  fireEvent.press(screen.getByText("don't,"));
  // The apostrophe is dropped along with the comma, while the text on the screen keeps both.
  expect(actions.find(ggTranslate.match)?.payload.data).toEqual({ word: 'dont' });
  expect(screen.getByText("don't,")).toHaveStyle({ color: CommonColors.jade_green });
  expect(screen.getByTestId('translation')).toBeOnTheScreen();
});
