import { configureStore, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet } from 'react-native';
import { Provider } from 'react-redux';

import type { RequestPayload } from '#/store/answer';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { pass } from '../testing/render-in-host';
import { GlobalTranslateText } from './GlobalTranslateText';
import { ggTranslate, type Translation } from './requests';

let mockTop = 0;
jest.mock('#/platform/drawing/place-on-screen', () => ({
  measureOnScreen: (_: unknown, tell: (place: object) => void) => tell({ px: 0, py: mockTop }),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

let asked: RequestPayload<{ word: string }, Translation>[];

function open(text: string) {
  asked = [];
  const store = configureStore({
    reducer: (state: null = null, action: UnknownAction) => {
      if (ggTranslate.match(action)) asked.push(action.payload);
      return state;
    },
    middleware: () => new Tuple(),
  });
  render(
    <Provider store={store}>
      <GlobalTranslateText data={{ text }} />
    </Provider>,
  );
}

const tap = (word: string) => fireEvent.press(screen.getAllByText(word)[0]!);
const answer = (trans: string) => act(() => asked.at(-1)?.onSuccess?.({ sentences: [{ trans }] }));
const layOut = (element: object, layout: object) =>
  fireEvent(element as never, 'layout', { nativeEvent: { layout } });

it('translates a word without its punctuation, and highlights it wherever it is written the same way', () => {
  open("Don't! I don't\r\nDon't!");
  tap("Don't! ");
  expect(asked[0]?.data).toEqual({ word: 'Dont' });
  answer('đừng');
  expect(screen.getByText('đừng')).toBeOnTheScreen();

  const colors = screen
    .getAllByText(/^(I|don't!?) ?$/i)
    .map(({ props }) => StyleSheet.flatten(props.style).color);
  const { jade_green: marked, shadowText: plain } = CommonColors;
  expect(colors).toEqual([marked, plain, plain, marked]);
});

it.each([
  ['café,', 'café'],
  ['“Tết”', 'Tết'],
  // The same letters, with their accents as characters of their own.
  ['phở!'.normalize('NFD'), 'phở'.normalize('NFC')],
  ['2❤️', '2'],
  ['❤️', undefined],
  ['___', undefined],
])('of "%s", looks up %j', (word, sent) => {
  open(word);
  tap(word);
  expect(asked[0]?.data?.word).toBe(sent);
});

it('hides the translation a fixed time after the first tap, even if other words are tapped before that', () => {
  open('good morning');
  tap('good ');
  answer('tốt');
  pass(3000);
  tap('morning');
  expect(screen.queryByText('tốt')).toBeNull();
  answer('buổi sáng');
  pass(499);
  expect(screen.getByText('buổi sáng')).toBeOnTheScreen();
  pass(1);
  expect(screen.queryByText('buổi sáng')).toBeNull();

  tap('good ');
  act(() => asked.at(-1)?.onFail?.({}));
  pass(3499);
  expect(screen.getByTestId('translation')).toBeOnTheScreen();
  pass(1);
  expect(screen.queryByTestId('translation')).toBeNull();
});

it.each([
  ['above its word', 300, 40, 40, 60 - ratioW(6)],
  ['below its word, if a header would cover it', 0, 40, 40, 120],
  ['at a distance from the edge of the screen', 300, -60, -100 - ratioW(24), 60 - ratioW(6)],
])('shows the translation %s', (_, areaTop, x, left, top) => {
  mockTop = areaTop;
  const { width } = Dimensions.get('window');
  open('word');
  const at = x < 0 ? width + x : x;
  layOut(screen.getByText('word'), { x: at, y: 90, width: 50, height: 30 });
  tap('word');
  answer('từ');
  layOut(screen.getByTestId('translation'), { x: 0, y: 0, width: 100, height: 40 });
  expect(screen.getByTestId('translation-place')).toHaveStyle({
    top,
    left: left < 0 ? width + left : left,
  });
});
