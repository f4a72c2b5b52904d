/*
 * Plays the introduction through its buttons on fake timers, with a real user store, and checks
 * what a learner can perceive after each tap or second. The expected numbers follow from `cuesOf`,
 * which derives the beats from the counts of lines. The last test renders a single animated chip
 * instead, to time its two callbacks.
 */
import { configureStore } from '@reduxjs/toolkit';
import {
  fireEvent,
  isHiddenFromAccessibility,
  render,
  screen,
} from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { pass } from '#/components/testing/render-in-host';
import { userReducer } from '#/features/account/accounts/store/slice';
import { MediaPlayer } from '#/platform/playback/media-player';

import type { IntroductionData } from '../step';
import { ElementAnimationStruct } from './ElementAnimationStruct';
import { TabPhraseStruct } from './TabPhraseStruct';

// A string as component renders a host element of that type, which `hasHand` can look up by name.
jest.mock('#/platform/drawing/animation-player', () => ({ AnimationPlayer: 'Hand' }));

/**
 * Three first lines and one second line put the pictures at beats 3 and 5, the second page at 6,
 * the structure at 7 and the end at 12.
 */
const WOULD_LIKE: IntroductionData = {
  video: 'cafe.mp4',
  text_1_screen_1: ['Bạn vào quán', '', 'và gọi _(b)trà_'],
  text_2_screen_1: ['Nói sao nhỉ?'],
  text_screen_2: 'Dùng cái này',
  word_highlight: '_(b)I would like_ + _(g)N_',
  word_vi_highlight: '_(b)Tôi muốn_ + _(g)gì đó_',
  text_1_screen_3: ['Tôi muốn trà.', '_(b)I would like_ _(g)tea_.'],
  text_2_screen_3: ['Tôi muốn bánh.', '_(b)I would like_ _(g)cake_.'],
  text_1_screen_4: 'Dễ mà',
  text_2_screen_4: 'Luyện nhé',
};

/**
 * Each call has its own store, so the hint about where to tap starts afresh in each test.
 */
function open(data?: IntroductionData) {
  const store = configureStore({ reducer: { user: userReducer } });
  const onNext = jest.fn();
  render(
    <Provider store={store}>
      <TabPhraseStruct
        data={{ type: 'LEARN_INSTRUCTION_STRUCTURE', data }}
        handleNextIndex={onNext}
      />
    </Provider>,
  );
  return { store, onNext };
}

const button = (name: string) => screen.queryByRole('button', { name });
/**
 * Looks the button up again for each press, because a tap can re-render the zones.
 */
const tap = (name: string, times = 1) => {
  for (let count = 0; count < times; count++) fireEvent.press(button(name)!);
};
const shows = (...texts: string[]) => texts.map((text) => screen.queryByText(text) !== null);
const isClipPaused = () => screen.UNSAFE_getByType(MediaPlayer).props.paused;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('stops showing where to tap after the first tap, then shows one line per second', () => {
  const { store } = open(WOULD_LIKE);
  expect(button('Xem lại phần trước')).toBeNull();
  tap('Xem tiếp');
  expect(store.getState().user.isShowGuideStruct).toBe(true);
  expect(button('Xem lại phần trước')).not.toBeNull();

  pass(1000);
  pass(999);
  // One of the two lines is empty. It gets as much time as any other, but shows nothing.
  expect(screen.getAllByText(/\S/)).toHaveLength(1);
  pass(1);
  expect(shows('Bạn vào quán', 'và gọi trà', 'Nói sao nhỉ?')).toEqual([true, true, false]);
  pass(1000);
  tap('Xem tiếp');
  expect(shows('Bạn vào quán', 'Nói sao nhỉ?')).toEqual([false, true]);
});

it("shows a tapping hand whenever the learner hasn't tapped for a while, but not next to the button at the end", () => {
  // Counts only a hand that isn't hidden, since being in the tree doesn't make it visible.
  const hasHand = () =>
    screen.UNSAFE_root.findAllByType('Hand' as never).some(
      (hand) => !isHiddenFromAccessibility(hand),
    );
  open({ text_1_screen_1: ['Một', 'Hai', 'Ba', 'Bốn'] });
  expect(hasHand()).toBe(true);

  tap('Xem tiếp');
  // The first tap led to beat 0, so four seconds end the run at beat 4, the first picture. Only
  // then does the wait of 3000 ms begin.
  for (let line = 0; line < 4; line++) pass(1000);
  pass(2900);
  expect(hasHand()).toBe(false);
  pass(100);
  expect(hasHand()).toBe(true);
  tap('Xem tiếp');
  expect(hasHand()).toBe(false);
  pass(3000);
  expect(hasHand()).toBe(true);

  // From beat 5 to the end at beat 12. Taps during a run skip its waiting time.
  tap('Xem tiếp', 7);
  pass(10_000);
  expect(button('Làm luôn, sợ gì!')).not.toBeNull();
  expect(hasHand()).toBe(false);
});

it('pauses the clip while it shows the structure and its examples, and can go back to the clip', () => {
  open(WOULD_LIKE);
  // Eight taps lead from beat -1 to beat 7, where both chips have been called in.
  tap('Xem tiếp', 8);
  expect(isClipPaused()).toBe(true);
  expect(shows('Nói sao nhỉ?', 'Dùng cái này', 'N', 'Tôi muốn gì đó')).toEqual([
    false,
    true,
    true,
    true,
  ]);
  expect(screen.getAllByTestId('chip-connector')).toHaveLength(1);

  tap('Xem tiếp');
  pass(1000);
  expect(shows('Ví dụ nhé:', 'I would like tea.', 'Tôi muốn trà.')).toEqual([true, true, false]);
  pass(400);
  expect(shows('Tôi muốn trà.', 'I would like cake.')).toEqual([true, false]);

  // Beat 9 goes back to the structure at 7, then to the second picture at 5, which is on the
  // clip's page.
  tap('Xem lại phần trước', 2);
  expect(isClipPaused()).toBe(false);
  expect(shows('Nói sao nhỉ?', 'N')).toEqual([true, false]);
});

it('shows its button only at the end, even without content, and calls onNext once', () => {
  const { onNext } = open();
  // Without lines the end is beat 8. Eight taps reach beat 7, and the last beat needs one more
  // second.
  tap('Xem tiếp', 8);
  expect(button('Làm luôn, sợ gì!')).toBeNull();
  pass(1000);
  tap('Làm luôn, sợ gì!', 2);
  pass(1000);
  expect(onNext).toHaveBeenCalledTimes(1);
});

it("reports the end of a chip's entrance and exit, unless they are interrupted", () => {
  const told: string[] = [];
  const chip = (isShow: boolean) => (
    <ElementAnimationStruct
      text="S"
      isShow={isShow}
      delay={250}
      onFinishAnimation={() => told.push('in')}
      onBackAnimation={() => told.push('out')}
    />
  );
  const { rerender } = render(chip(false));
  // The exit after mounting takes 350 * 0.75 = 262.5 ms, so this reports the first "out".
  pass(263);
  rerender(chip(true));
  // The entrance ends after 250 + 350 = 600 ms, so it's interrupted one millisecond early.
  pass(599);
  rerender(chip(false));
  pass(200);
  rerender(chip(true));
  pass(599);
  expect(told).toEqual(['out']);
  pass(1);
  expect(told).toEqual(['out', 'in']);
});
