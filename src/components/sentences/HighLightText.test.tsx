/*
 * Tests which phrases `HighLightText` marks, recognising them by the colour in their style.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { HighLightText } from './HighLightText';

const MARK = { color: 'teal' };
/**
 * Returns the marked pieces in reading order. The outer text matches the query too, but it lacks
 * the colour and is dropped.
 */
const marked = () =>
  screen
    .getAllByText(/./)
    .flatMap(({ props }) =>
      StyleSheet.flatten(props.style)?.color === MARK.color ? [props.children] : [],
    );

it('marks the text between two underscores', () => {
  render(<HighLightText data="one _two_ three _four_" highlightStyle={MARK} />);
  screen.getByText('one two three four');
  expect(marked()).toEqual(['two', 'four']);
  // Empty data keeps the previous text, so its marks stay as well.
  screen.rerender(<HighLightText data="" highlightStyle={MARK} />);
  expect(marked()).toEqual(['two', 'four']);
  screen.rerender(<HighLightText data="only _one" highlightStyle={MARK} />);
  screen.getByText('only one');
  expect(marked()).toEqual([]);
});
