import { render, screen } from '@testing-library/react-native';
import { use } from 'react';

import { Text } from '#/components/Text';
import { StandsStill } from '#/hooks/timers';

import { PlaysOn } from './PlaysOn';

const Player = () => <Text>{use(StandsStill) ? 'still' : 'free'}</Text>;

it('lets a playing film continue under a window, but lets none start there', () => {
  const draw = (isCovered: boolean, isPlaying: boolean) => (
    <StandsStill value={isCovered}>
      <PlaysOn isPlaying={isPlaying}>
        <Player />
      </PlaysOn>
    </StandsStill>
  );
  const { rerender } = render(draw(false, true));
  // The rows build on each other, so their order matters: covered and playing gives "free" after
  // playing uncovered, but "still" after a pause under the window.
  const states = [
    [true, true, 'free'],
    [true, false, 'still'],
    [true, true, 'still'],
    [false, true, 'free'],
    [false, false, 'free'],
    [true, false, 'still'],
    [true, true, 'still'],
  ] as const;
  for (const [isCovered, isPlaying, expected] of states) {
    rerender(draw(isCovered, isPlaying));
    screen.getByText(expected);
  }
});
