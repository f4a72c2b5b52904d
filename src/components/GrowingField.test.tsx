import { render, screen } from '@testing-library/react-native';
import { StyleSheet, type TextStyle } from 'react-native';

import { GrowingField } from './GrowingField';

const EDGES = ['Top', 'Bottom', 'Left', 'Right'] as const;

/** The padding that Android gives to text fields, at each edge for which their style sets none. */
const OWN = { Top: 10, Bottom: 11, Left: 4, Right: 4 };
const NONE = { Top: 0, Bottom: 0, Left: 0, Right: 0 };

function paddingOf(style: TextStyle, own: typeof OWN) {
  const { padding, paddingVertical, paddingHorizontal } = style;
  const [vertical, horizontal] = [paddingVertical ?? padding, paddingHorizontal ?? padding];
  const across = { Top: vertical, Bottom: vertical, Left: horizontal, Right: horizontal };
  return EDGES.map((edge) => style[`padding${edge}`] ?? across[edge] ?? own[edge]);
}

it.each<TextStyle>([{}, { paddingTop: 4 }, { paddingVertical: 7, paddingHorizontal: 12 }])(
  'has as much room for its lines as their invisible copy, with %j',
  (textStyle) => {
    render(<GrowingField accessibilityLabel="Field" value="Hi" style={{}} textStyle={textStyle} />);
    const copy = StyleSheet.flatten(
      screen.getByText('Hi ', { includeHiddenElements: true }).props.style,
    );
    const field = StyleSheet.flatten(screen.getByLabelText('Field').props.style);
    expect(paddingOf(field, OWN)).toEqual(paddingOf(copy, NONE));
  },
);
