/*
 * Plays visits and walks on the whole map under fake timers. Taps enter through the ground or a
 * quest marker, and their effects are read from the mocked game and from `mockFigures`. The times
 * between the steps matter, because each check has to fall into a certain phase: the walk, the
 * camera's move or the talk.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import type { FigureProps } from '#/components/figures/Figure';

import { renderInWorld } from '../render-in-world';
import { tinyWorld } from '../tiny-world';
import { DURATION_CAMERA } from './use-camera';
import { WorldMap } from './WorldMap';

/**
 * Jest lifts `jest.mock` above the other code and lets its factory use outer variables only if
 * their names begin with "mock".
 */
const mockFigures = { player: {}, fire: jest.fn() };
jest.mock('#/components/figures/Figure', () => ({
  Figure({ ref, inputs }: FigureProps) {
    jest.requireActual('react').useImperativeHandle(ref, () => mockFigures);
    // Quest markers pass `Interest`, and the scene, people and things pass no inputs, so what is
    // left belongs to the player.
    if (inputs && !('Interest' in inputs)) mockFigures.player = inputs;
    return null;
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const CELL = 20;
/** Lets time pass. A walk takes 200 ms for each cell, and the camera needs 1100 ms. */
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/**
 * Aims at the middle of a cell, with y counted from the top of 5 rows. Cell (2, 3) is pressed at
 * (50, 30), which the ground turns back into (2.5, 3.5).
 */
const tap = (x: number, y: number) =>
  fireEvent.press(screen.getByTestId('ground'), {
    nativeEvent: { locationX: (x + 0.5) * CELL, locationY: (5 - y - 0.5) * CELL },
  });
const tapAnn = () => tap(2, 3);
const tapBen = () => tap(4, 4);

function enter(changes: Parameters<typeof renderInWorld>[1] = {}) {
  const { game } = renderInWorld(<WorldMap />, changes);
  pass(100);
  const talks = () =>
    jest
      .mocked(game.conversation.send)
      .mock.calls.map(([event]) => 'character' in event && event.character.resource_id);
  return { game, talks };
}

it('walks to a person and then starts a single talk, however often they are tapped', () => {
  const { game, talks } = enter();
  tapAnn();
  pass(300);
  tapAnn();
  expect(game.handleCamera).not.toHaveBeenCalled();
  pass(600);
  expect(game.handleCamera).toHaveBeenCalledWith(true);
  // Ann stays the player's partner until the talk begins, so this tap is ignored too. Otherwise it
  // would restart the wait and the talk would come late.
  tapAnn();
  expect(talks()).toEqual([]);
  pass(1100);
  expect(talks()).toEqual(['ann']);
  expect(game.handleCamera).toHaveBeenCalledTimes(1);
});

// The first test sees the arrival between 300 and 900 ms. At 1300 ms the player has therefore
// arrived, but the talk, due 1100 ms after the arrival, hasn't begun.
it.each([
  ['on the way', 300],
  ['just after the arrival', 1300],
])('starts no talk when another place is tapped %s', (_, ms) => {
  const { talks } = enter();
  tapAnn();
  pass(ms);
  tap(0, 4);
  pass(5000);
  expect(talks()).toEqual([]);
});

it('starts walking once the camera has moved back, and only to the place that was tapped last', () => {
  const { game, talks } = enter({ sendCameraBack: () => DURATION_CAMERA });
  tapAnn();
  pass(500);
  tapBen();
  // This is 1400 ms after the first tap. The second tap cancelled the first wait and began its
  // own, which ends at 500 + 1000 = 1500 ms.
  pass(900);
  expect(game.handleCamera).not.toHaveBeenCalled();
  pass(5000);
  expect(talks()).toEqual(['ben']);
});

it('marks the person who has a quest for the learner, once the camera has had time to move back', () => {
  const { game, talks } = enter();
  const name = 'Ann có việc cho bạn';
  expect(screen.queryByRole('button', { name })).toBeNull();
  pass(1100);
  fireEvent.press(screen.getByRole('button', { name }));
  expect(game.guide.hide).toHaveBeenCalled();
  pass(3000);
  expect(talks()).toEqual(['ann']);
});

it('animates the player while they walk, and turns them to face the way they go', () => {
  enter({
    record: {
      ...tinyWorld,
      input: [
        { name: 'run', type: 'boolean' },
        { name: 'direction', type: 'number' },
      ],
      character_config: {
        run: 'run',
        upState: { name: 'direction', value: 3 },
        rightState: { name: 'direction', value: 1 },
      },
    },
  });
  tap(2, 2);
  pass(200);
  expect(mockFigures.player).toEqual({ run: true, direction: 3 });
  pass(400);
  expect(mockFigures.player).toEqual({ run: true, direction: 1 });
  pass(400);
  // Inputs are merged, so stopping changes only `run` and the player keeps facing the way they
  // came.
  expect(mockFigures.player).toEqual({ run: false, direction: 1 });
});

it('lets a thing react to a tap', () => {
  enter();
  tap(4, 0);
  expect(mockFigures.fire).toHaveBeenCalledWith('ring');
});
