import { act, screen } from '@testing-library/react-native';
import { use } from 'react';

import { StandsStill } from '#/hooks/timers';
import { whileAsked } from '#/platform/input/system-question';

import { renderInHost } from '../testing/render-in-host';
import { Text } from '../Text';

const Lesson = () => <Text>{use(StandsStill) ? 'still' : 'awake'}</Text>;

it('moves on where Android has ended the app under a question, and drawn it anew', async () => {
  const { unmount } = renderInHost(<Lesson />);
  let answer = () => {};
  act(() => void whileAsked(new Promise<void>((resolve) => (answer = resolve))));
  screen.getByText('still');
  unmount();

  renderInHost(<Lesson />);
  screen.getByText('awake');
  // An answer that comes after all doesn't end the next question.
  act(() => void whileAsked(new Promise(() => {})));
  await act(async () => answer());
  screen.getByText('still');
});
