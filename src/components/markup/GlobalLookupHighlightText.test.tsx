import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';

import { GlobalLookupHighlightText } from './GlobalLookupHighlightText';

const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

test('styles the words by their tags and drops tags that it does not know', () => {
  render(
    <GlobalLookupHighlightText>{'Đúng <g>8</g>, sai <x>2</x> câu'}</GlobalLookupHighlightText>,
  );
  expect(screen.getByText('Đúng 8, sai 2 câu')).toBeOnTheScreen();
  // The tag changes only the colour. The size and the font are those of the sentence.
  expect(styleOf('8')).toEqual({ color: CommonColors.jade_green });
  expect(styleOf('2')).toEqual({});
});

test('a tag keeps its custom style when later lookups do not name it', () => {
  const text = '<b>a</b> <r>c</r>';
  render(
    <GlobalLookupHighlightText customLookup={{ b: { fontSize: 70 } }}>
      {text}
    </GlobalLookupHighlightText>,
  );
  expect(styleOf('a')).toEqual({ fontSize: 70 });

  screen.rerender(
    <GlobalLookupHighlightText customLookup={{ r: { color: 'blue' } }}>
      {text}
    </GlobalLookupHighlightText>,
  );
  expect(styleOf('a')).toEqual({ fontSize: 70 });
  expect(styleOf('c')).toEqual({ color: 'blue' });
});
