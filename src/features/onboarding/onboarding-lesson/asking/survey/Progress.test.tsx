import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { pass, renderInHost } from '#/components/testing/render-in-host';

import { stepOf } from './dial';
import { Progress } from './Progress';

const LEVELS = ['None', 'Some', 'Much'].map((description) => ({ description }));

function Dial({ levels = LEVELS }) {
  const [indexScale, setIndexScale] = useState(1);
  return <Progress {...{ levels, indexScale, setIndexScale }} indexDefault={0} />;
}

const drag = (translationX: number, end: State) => {
  act(() =>
    fireGestureHandler(getByGestureTestId('dial'), [
      { state: State.BEGAN },
      { state: State.ACTIVE, translationX: 0 },
      { state: State.ACTIVE, translationX },
      { state: end, translationX },
    ]),
  );
  pass(500);
};
const expectAt = (translateX: number) =>
  expect(screen.getByRole('adjustable')).toHaveAnimatedStyle({
    transform: [{ translateX }, { scale: 1 }],
  });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  ['ends', State.END],
  ['is cancelled by the system', State.CANCELLED],
])('snaps to the nearest stop when the drag %s', (_, end) => {
  renderInHost(<Dial />);
  drag(stepOf(3) * 1.4, end);
  expectAt(stepOf(3));
  expect(screen.getByText('Some')).toBeOnTheScreen();
});

it('moves by one level for screen readers, and stops at the last level', () => {
  renderInHost(<Dial />);
  for (let times = 0; times < 4; times++) {
    fireEvent(screen.getByRole('adjustable'), 'accessibilityAction', {
      nativeEvent: { actionName: 'increment' },
    });
  }
  expect(screen.getByText('Much')).toBeOnTheScreen();
  pass(100);
  expectAt(stepOf(3) * 2);
});
