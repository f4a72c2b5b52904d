import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { Picture } from './picture';

it.each([
  ['/cafe.png', [{ uri: '/cafe.png' }]],
  [5, []],
  [{}, []],
])('draws a picture only if its URL is a string: %j', (uri, drawn) => {
  render(<Picture source={{ uri } as { uri: string }} />);
  expect(screen.root.props.source).toEqual(drawn);
});

it('fills its container unless its style says otherwise', () => {
  render(<Picture source="/cafe.png" style={{ width: 40 }} />);
  expect(screen.root).toHaveStyle({ width: 40, height: '100%' });
});

it('gets no width if its style sets both the left and the right edge', () => {
  render(
    <Picture source="/cafe.png" style={{ position: 'absolute', left: 0, right: 0, top: 0 }} />,
  );
  const { width, height } = StyleSheet.flatten(screen.root.props.style);
  expect([width, height]).toEqual([undefined, '100%']);
});
