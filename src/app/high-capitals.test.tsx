import { render, screen } from '@testing-library/react-native';
import { View, type TextStyle } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { Edge, loadYoga, type Yoga } from 'yoga-layout/load';

import { GradientText } from '#/components/graphics/GradientText';
import { Text } from '#/components/Text';

import { applyStyle, plainStyle } from './testing/engine-style';

// Phones draw a text only within its own bounds, and its first line begins below its padding. "Ế" and other
// capitals with marks above them are higher than a line, so they need room above it.

const SIZE = 40;
const LINE = 1.265 * SIZE;
/** How far the highest capital, a bold "Ẳ", stands out above its line. */
const RISE = 0.223 * SIZE;

let yoga: Yoga;
beforeAll(async () => {
  yoga = await loadYoga();
});

/** Lays out a text above a view. Returns where both are, and how much room there is above the first line. */
function layOut(text: string, style: TextStyle) {
  render(
    <View style={{ width: 300, height: 400 }}>
      <Text style={[{ fontSize: SIZE }, style]}>{text}</Text>
      <View style={{ height: 10 }} />
    </View>,
  );
  const build = (view: ReactTestRendererJSON) => {
    const node = yoga.Node.create();
    applyStyle(yoga, node, plainStyle(view.props.style));
    if (view.type === 'Text') node.setMeasureFunc(() => ({ width: 100, height: LINE }));
    else {
      (view.children as ReactTestRendererJSON[] | null)?.forEach((child, index) =>
        node.insertChild(build(child), index),
      );
    }
    return node;
  };
  const box = build(screen.toJSON() as ReactTestRendererJSON);
  box.calculateLayout(undefined, undefined);
  const [first, second] = [box.getChild(0), box.getChild(1)];
  const room = first.getComputedPadding(Edge.Top);
  const top = first.getComputedTop() + room;
  const bottom = first.getComputedTop() + first.getComputedHeight();
  const places = { top, bottom, next: second.getComputedTop() };
  box.freeRecursive();
  return { room, places };
}

it.each<[string, TextStyle]>([
  ['no other style', {}],
  ['a padding and margins', { padding: 3, marginVertical: 8 }],
  ['more padding than the marks need', { paddingVertical: 20 }],
  ['a height', { height: 2 * LINE }],
  ['a minimum height', { minHeight: 100 }],
  ['flex', { flex: 1 }],
  ['an absolute position', { position: 'absolute', bottom: 30 }],
])('shows both marks of a capital in a text with %s, and moves nothing', (_, style) => {
  const { room, places } = layOut('TIẾP TỤC', style);
  expect(room).toBeGreaterThan(RISE);
  expect(places).toEqual(layOut('Tiếp tục', style).places);
});

it.each([
  ['Ở ngân hàng', true],
  ['CÂU NGẮN, DỄ NGHE', true],
  ['À, Ý hay đấy', true],
  ['Được, Ơn giời, Ạ', false],
  ['ở ngân hàng', false],
])('knows whether "%s" has marks above a capital', (text, hasMarks) => {
  expect(layOut(text, {}).room > 0).toBe(hasMarks);
});

it('makes room above a text that its style puts in capitals', () => {
  render(<Text style={{ textTransform: 'uppercase' }}>Tiếp tục</Text>);
  expect(screen.getByText('Tiếp tục')).toHaveStyle({ paddingTop: 5, marginTop: -5 });
});

it('makes room above a text for the capitals of a text inside it', () => {
  render(
    <Text>
      Bấm <Text weight="bold">TIẾP TỤC</Text>
    </Text>,
  );
  expect(screen.getByText(/Bấm/)).toHaveStyle({ paddingTop: 5, marginTop: -5 });
  expect(screen.getByText('TIẾP TỤC')).not.toHaveStyle({ paddingTop: 5 });
});

it('fills the room above a text with its gradient', () => {
  render(<GradientText colors={['red', 'blue']}>TIẾP TỤC</GradientText>);
  const text = screen.getByText('TIẾP TỤC');
  expect(text).toHaveStyle({ paddingTop: 5 });
  // Otherwise the text would stand out above the gradient, whose height it sets.
  expect(text).not.toHaveStyle({ marginTop: -5 });
});
