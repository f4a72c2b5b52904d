import { act, screen } from '@testing-library/react-native';
import { use } from 'react';

import { StandsStill } from '#/hooks/timers';
import { whileAsked } from '#/platform/input/system-question';

import { renderInHost } from '../testing/render-in-host';
import { Text } from '../Text';

const Lesson = () => <Text>{use(StandsStill) ? 'still' : 'awake'}</Text>;

it("doesn't leave the lesson paused if Android restarts the app while the system is asking something", async () => {
  const { unmount } = renderInHost(<Lesson />);
  let answer = () => {};
  act(() => void whileAsked(new Promise<void>((resolve) => (answer = resolve))));
  screen.getByText('still');
  unmount();

  renderInHost(<Lesson />);
  screen.getByText('awake');
  // A late answer to the old question must not count for the new one.
  act(() => void whileAsked(new Promise(() => {})));
  await act(async () => answer());
  screen.getByText('still');
});
