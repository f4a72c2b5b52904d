/*
 * Drives the row of topics from two sides: scroll events act as the learner's finger, and a
 * rerender with another `current_learn_index` acts as the room's answer. `onTurn` records what the
 * row sends, so the tests compare its calls with the movements before them. The clock is fake, and
 * `letGo` moves it on by 500 ms so that a swipe can land before the next step.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { ROLE, type Role } from '#/features/club/club-base/records';
import { ratioW } from '#/theme/scale';

import { ListTopic } from './ListTopic';

const onTurn = jest.fn<boolean, [number]>();
const data = ['Food', 'Travel', 'Family'].map((topic) => ({ topic, topic_content: `${topic}?` }));

/**
 * Copies the cards at each call, so that the row's effect runs even if the room repeats a place.
 * Their texts stay equal, so the row keeps its key and state.
 */
const draw = (place: number, role: Role = ROLE.owner1) => (
  <ListTopic
    role={role}
    cards={{ data: data.map((card) => ({ ...card })), current_learn_index: place }}
    onTurn={onTurn}
    onChooseTopics={() => {}}
  />
);

let view: ReturnType<typeof renderInHost>;
/** Simulates the room's message that this topic is in play. */
const hear = (place: number) => view.rerender(draw(place));

const row = () => screen.UNSAFE_getAllByType(ScrollView)[0]!;
const scrollTo = (place: number) =>
  fireEvent.scroll(row(), { nativeEvent: { contentOffset: { x: place * ratioW(327) } } });
const letGo = () => {
  fireEvent(row(), 'scrollEndDrag');
  pass(500);
};
const swipe = (place: number) => {
  fireEvent(row(), 'scrollBeginDrag');
  scrollTo(place);
  letGo();
};
beforeEach(() => {
  jest.useFakeTimers();
  onTurn.mockReset().mockReturnValue(true);
  view = renderInHost(draw(0));
});
afterEach(() => jest.useRealTimers());

it('reports each swipe to the room once, but no movement that the room itself has caused', () => {
  swipe(1);
  hear(1);
  scrollTo(1);
  pass(500);
  hear(2);
  scrollTo(2);
  pass(500);
  swipe(2);
  expect(onTurn.mock.calls).toEqual([[1]]);
});

it("stops following the learner's finger when the room turns to another topic", () => {
  fireEvent(row(), 'scrollBeginDrag');
  scrollTo(0.7);
  // The finger is still down, so a new row replaces the held one, and `letGo` then acts on the new
  // row.
  hear(2);
  letGo();
  expect(onTurn).not.toHaveBeenCalled();
  expect(screen.queryByLabelText('Chủ đề sau')).toBeNull();
});

it("doesn't interrupt the next swipe when the room confirms the last one", () => {
  swipe(1);
  fireEvent(row(), 'scrollBeginDrag');
  scrollTo(1.6);
  hear(1);
  scrollTo(2);
  letGo();
  expect(onTurn.mock.calls).toEqual([[1], [2]]);
});

it('ignores late answers from the room, but turns back if the room has missed the last change', () => {
  const next = () => fireEvent.press(screen.getByLabelText('Chủ đề sau'));
  next();
  next();
  // The row awaits [1, 2]. This answer leaves [2], so the row stays at 2. The next 1 isn't
  // awaited, which empties the list and turns the row back.
  hear(1);
  expect(screen.queryByLabelText('Chủ đề sau')).toBeNull();
  hear(1);
  next();
  // The learner turns back before the room has answered.
  swipe(1);
  hear(2);
  expect(screen.getByLabelText('Chủ đề sau')).toBeTruthy();
  expect(onTurn.mock.calls).toEqual([[1], [2], [2], [1]]);
});

it("turns only one topic further if an arrow is pressed twice, and turns back if the room can't be reached", () => {
  const next = () => screen.getByLabelText('Chủ đề sau');
  onTurn.mockReturnValueOnce(false);
  fireEvent.press(next());
  const first = next();
  fireEvent.press(first);
  // This arrow still asks for topic 1, where the row already rests, so nothing is sent.
  fireEvent.press(first);
  fireEvent.press(next());
  expect(onTurn.mock.calls).toEqual([[1], [1], [2]]);
  expect(screen.queryByLabelText('Chủ đề sau')).toBeNull();
});
