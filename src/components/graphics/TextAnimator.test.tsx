import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';

import { pass } from '../testing/render-in-host';
import { TextAnimator } from './TextAnimator';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const onFinish = jest.fn();
beforeEach(() => onFinish.mockClear());

const element = (content: string | number[], color = 'green') => (
  <TextAnimator
    content={content}
    duration={300}
    highlightColor={color}
    highlightSegments={[{ start: 1, end: 2 }]}
    onFinish={onFinish}
  />
);

/** The words that appear one by one. Each ends in a space, unlike the hidden sentence for screen readers. */
const words = () =>
  screen.queryAllByText(/ $/, { includeHiddenElements: true, normalizer: (text) => text });
const colorsOf = () => words().map(({ props }) => StyleSheet.flatten(props.style).color);
const opacities = () =>
  words().map((word) => {
    let view = word.parent;
    while (view && !view.props.jestAnimatedStyle) view = view.parent;
    return Number(view && getAnimatedStyle(view as never).opacity);
  });

it('reveals one word after another, and does not start again at a re-render', () => {
  const { rerender } = render(element('Chào Nam thân mến'));
  expect(screen.getByText('Chào Nam thân mến')).toBeOnTheScreen();
  expect(colorsOf().map((color) => color === 'green')).toEqual([false, true, true, false]);

  pass(200);
  const [first = 0, second = 0, third = 0, fourth] = opacities();
  expect(first).toBeGreaterThan(second);
  expect(second).toBeGreaterThan(third);
  expect(fourth).toBeLessThan(0.2);

  rerender(element('Chào Nam thân mến', 'red'));
  pass(270);
  expect(onFinish).not.toHaveBeenCalled();
  pass(20);
  expect(onFinish).toHaveBeenCalledTimes(1);

  rerender(element('Chào Nam thân mến', 'green'));
  pass(1000);
  expect(opacities()).toEqual([1, 1, 1, 1]);
  expect(onFinish).toHaveBeenCalledTimes(1);
});

test.each([
  ['the empty word between two spaces takes as long as any other', 'Chào  Nam', 3, 420],
  ['each element of a list shows as a placeholder for a word', [7, 8], 2, 360],
  ['a text without words ends at once', ' ', 0, 0],
])('%s', (_name, content, count, time) => {
  render(element(content));
  expect(words()).toHaveLength(count);
  if (time) {
    pass(time - 10);
    expect(onFinish).not.toHaveBeenCalled();
  }
  pass(10);
  expect(onFinish).toHaveBeenCalledTimes(1);
});
