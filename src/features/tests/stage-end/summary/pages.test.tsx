import { configureStore } from '@reduxjs/toolkit';
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Provider } from 'react-redux';

import { pass } from '#/components/testing/render-in-host';
import type { StageVocabCount } from '#/features/course/learn-feed/store/road';
import { stageActions } from '#/features/course/learn-feed/store/road-actions';
import { roadSlices } from '#/features/course/learn-feed/store/slice';
import { CommonColors } from '#/theme/colors';

import { Chart } from './Chart';
import { HIGHEST } from './ChartItem';
import { WeakSound } from './WeakSound';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const { red3, yellow2, green, orange4, orange7, border } = CommonColors;

function openChart(counts: number[]) {
  const store = configureStore({ reducer: roadSlices });
  store.dispatch(stageActions.updateSelectedStageId({ data: { stageId: 12, indexStage: 2 } }));
  const data = counts.map((vocab_quantity, index): StageVocabCount => ({
    stage_id: 11 + index,
    stage_order: index + 1,
    vocab_quantity,
  }));
  render(
    <Provider store={store}>
      <Chart data={data} />
    </Provider>,
  );
  pass(3000);
}

it('counts the words up to the finished stage, and draws the bars in proportion to all words', () => {
  openChart([10, 20, 30]);
  expect(screen.getByText(/^30 TỪ/)).toBeOnTheScreen();
  const bars = screen.getAllByTestId('bar');
  [orange7, orange4, border].forEach((backgroundColor, index) => {
    const height = HIGHEST * [1 / 6, 1 / 2, 1][index]!;
    expect(bars[index]).toHaveAnimatedStyle({ height, backgroundColor });
  });
  expect(screen.getAllByText(/^\+/)).toHaveLength(2);
});

it('draws no bars if there are no words', () => {
  openChart([0, 0]);
  expect(screen.getByText(/^0 TỪ/)).toBeOnTheScreen();
  expect(screen.queryByTestId('bar')).toBeNull();
});

it.each([
  [49, red3],
  [50, yellow2],
  [74, yellow2],
  [74.5, green],
])('shows a sound with a score of %d%% in %s', (score, color) => {
  render(<WeakSound data={[{ phone_ipa: 'θ', score }]} />);
  expect(StyleSheet.flatten(screen.getByText(`${score}%`).props.style).color).toBe(color);
});
