import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { PRAISE_TEXTS } from '#/components/steps/reactions';
import { pass, renderInHost } from '#/components/testing/render-in-host';
import { Image } from '#/platform/drawing/image';
import { MediaPlayer } from '#/platform/playback/media-player';
import { playSound } from '#/platform/playback/sound';
import { trackingError } from '#/services/tracking';

import { TabChooseAnswer } from './TabChooseAnswer';
import { TabChooseMeaning } from './TabChooseMeaning';
import { TabChooseSentence } from './TabChooseSentence';

jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop() {} })) }));
jest.mock('#/media/global-audio');
jest.mock('#/services/tracking');
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const onNext = jest.fn();
const totalCorrect = { current: 0 };
const numberCorrect = { current: 0 };

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  totalCorrect.current = 4;
  numberCorrect.current = 1;
});
afterEach(() => jest.useRealTimers());

const button = (name: string) => screen.getByRole('button', { name });
const choose = (...names: string[]) => names.forEach((name) => fireEvent.press(button(name)));
const toast = () => screen.queryByText(/^(Chuẩn|Chính|Chưa|Sai)/)?.props.children as string;

const DATA = {
  word: 'teacher',
  sentence: 'Mẹ tôi là một teacher.',
  audio: 'https://media.test/teacher.mp3',
  word_en1: 'teacher',
  word_vi1: 'giáo viên',
  word_en2: 'doctor',
  word_vi2: 'bác sĩ',
  word_en3: 'driver',
  word_vi3: 'tài xế',
  word_en4: 'nurse',
  word_vi4: 'y tá',
};

describe('choosing the meaning of a word in a Vietnamese sentence', () => {
  const show = (more?: object, isLoading?: boolean) =>
    renderInHost(
      <TabChooseAnswer
        data={{ ...DATA, ...more }}
        {...{ onNext, totalCorrect, numberCorrect, isLoading }}
      />,
    );
  const timesSaid = () =>
    jest.mocked(playSound).mock.calls.filter(([sound]) => (sound as { uri?: string }).uri).length;

  it('praises a right first try, counts it, plays the word and moves on', () => {
    show();
    expect(screen.queryByText('doctor')).toBeNull();
    choose('giáo viên');
    expect(PRAISE_TEXTS).toContain(toast());
    expect([totalCorrect.current, numberCorrect.current, timesSaid()]).toEqual([5, 2, 1]);
    expect(button('bác sĩ')).toBeDisabled();
    pass(1649);
    expect(onNext).not.toHaveBeenCalled();
    pass(1);
    expect(onNext.mock.calls).toEqual([[]]);
  });

  it("resets the streak after a wrong try, and doesn't count a right one that follows", () => {
    show();
    choose('bác sĩ');
    expect([toast(), timesSaid()]).toEqual(['Chưa đúng rồi, thử lại nha', 0]);
    choose('giáo viên');
    expect([totalCorrect.current, numberCorrect.current]).toEqual([0, 1]);
  });

  it('reveals the right card after the third wrong try', () => {
    show();
    choose('bác sĩ', 'tài xế');
    expect(toast()).toBe('Chưa đúng rồi, thử lại nha');
    choose('y tá');
    expect([toast(), timesSaid()]).toEqual(['Sai quá rồi bạn ơi', 1]);
    pass(1650);
    expect(button('giáo viên: đúng')).toBeOnTheScreen();
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  it.each([
    { presses: ['giáo viên', 'bác sĩ'], run: 5, ends: 1 },
    { presses: ['giáo viên', 'giáo viên'], run: 5, ends: 1 },
    { presses: ['bác sĩ', 'giáo viên'], run: 0, ends: 1 },
    { presses: ['bác sĩ', 'tài xế', 'y tá'], run: 0, ends: 1 },
    { presses: ['bác sĩ', 'bác sĩ', 'tài xế'], run: 0, ends: 0 },
  ])(
    'judges $presses one after another, even if they are pressed at once',
    ({ presses, run, ends }) => {
      show();
      act(() => choose(...presses));
      pass(5000);
      expect(totalCorrect.current).toBe(run);
      expect(onNext).toHaveBeenCalledTimes(ends);
      expect(timesSaid()).toBe(ends);
    },
  );

  it("doesn't call `onNext` after it has unmounted", () => {
    show();
    choose('giáo viên');
    pass(1400);
    screen.unmount();
    pass(5000);
    expect(onNext).not.toHaveBeenCalled();
  });

  it('shows no cards while it loads', () => {
    show({}, true);
    expect(screen.queryByRole('button')).toBeNull();
  });

  it.each([
    ['https://media.test/a.mp4?v=2', MediaPlayer as ComponentType, 'play_video_fail'],
    ['https://media.test/a.png', Image as ComponentType, 'play_image_fail'],
  ])('reports that %s is broken, and continues without it', (link, Shown, error_type) => {
    show({ thumbnail: link });
    act(() => screen.UNSAFE_getByType(Shown).props.onError({}));
    expect(trackingError).toHaveBeenCalledWith({ error_type, link });
    expect(screen.UNSAFE_queryByType(Shown)).toBeNull();
    expect(button('giáo viên')).toBeEnabled();
  });
});

it.each([
  [true, 'giáo viên'],
  [false, 'teacher'],
])('with isTitleVN %s, the right meaning of a word is on the card "%s"', (isTitleVN, face) => {
  renderInHost(<TabChooseMeaning data={DATA} {...{ onNext, totalCorrect, isTitleVN }} />);
  choose(face);
  pass(1650);
  expect(totalCorrect.current).toBe(5);
  expect(onNext).toHaveBeenCalledTimes(1);
});

describe('choosing the sentence that fits', () => {
  const show = (...wrong: string[]) =>
    renderInHost(
      <TabChooseSentence
        data={{ word: 'hi', answers: ['Right', ...wrong], true_answer: 'right', audio: DATA.audio }}
        {...{ onNext, totalCorrect }}
      />,
    );
  const onward = () => screen.queryByRole('button', { name: 'Tiếp tục' });

  it.each([
    [['Sai rồi, thử lại nào']],
    [['Chưa đúng rồi, thử lại nha', 'Sai quá rồi bạn ơi']],
    [['Chưa đúng rồi, thử lại nha', 'Sai quá rồi bạn ơi', undefined]],
  ])(
    'reacts to the wrong cards with %j, then reveals the right one and lets the learner continue',
    (notices) => {
      const wrong = notices.map((_, index) => `Wrong ${index}`);
      show(...wrong);
      const said = wrong.map((name) => {
        expect(onward()).toBeNull();
        choose(name);
        const text = toast();
        pass(2000);
        return text;
      });
      expect(said).toEqual(notices);
      expect(button('Right: đúng')).toBeOnTheScreen();
      expect(onward()).toBeOnTheScreen();
      expect(totalCorrect.current).toBe(0);
    },
  );

  it('still accepts another card after the right one, and resets the streak if it is wrong', () => {
    show('A', 'B');
    choose('Right');
    expect(totalCorrect.current).toBe(5);
    choose('A');
    expect(totalCorrect.current).toBe(0);
    expect(onward()).toBeOnTheScreen();
  });

  it('plays the recording and leaves only once, however often the button is pressed', () => {
    show('A');
    choose('Right', 'Tiếp tục', 'Tiếp tục');
    const heard = jest.mocked(playSound).mock.calls.map(([file]) => file);
    expect(heard.filter((file) => typeof file === 'object')).toEqual([{ uri: DATA.audio }]);
    expect(button('A')).toBeDisabled();
    pass(1999);
    choose('Tiếp tục');
    expect(onNext).not.toHaveBeenCalled();
    pass(1);
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  it('lets the learner continue at once if there is nothing to choose', () => {
    renderInHost(<TabChooseSentence data={{ word: 'hi' }} />);
    expect(onward()).toBeOnTheScreen();
  });
});
