import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';

import { Text } from '../Text';
import { ChatList } from './ChatList';

const scrollToEnd = jest.spyOn(ScrollView.prototype as ScrollView, 'scrollToEnd');

const draw = (rows: string[]) => (
  <ChatList>
    {rows.map((row) => (
      <Text key={row}>{row}</Text>
    ))}
  </ChatList>
);
const list = () => screen.UNSAFE_getByType(ScrollView);

/** Scrolls the list to an offset. 500 of its 900 points are visible. */
const lookAt = (y: number) =>
  fireEvent.scroll(list(), {
    nativeEvent: {
      contentOffset: { x: 0, y },
      contentSize: { width: 300, height: 900 },
      layoutMeasurement: { width: 300, height: 500 },
    },
  });

/** Makes the content grow. Returns how often the chat has scrolled to its end because of that. */
function grow() {
  scrollToEnd.mockClear();
  fireEvent(list(), 'contentSizeChange', 300, 930);
  return scrollToEnd.mock.calls.length;
}

it('stays where the learner has scrolled to, until a new row comes', () => {
  const { rerender } = render(draw(['Hi']));
  expect(grow()).toBe(1);
  lookAt(400);
  lookAt(120);
  expect(grow()).toBe(0);

  rerender(draw(['Hi', 'Hello']));
  expect(grow()).toBe(1);
});
