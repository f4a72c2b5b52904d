/*
 * Runs the debug screen on the real request log: requests are written through `logRequest`, then
 * searched, opened and left again by presses.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { logRequest } from '#/services/http/request-log';
import { goBack } from '#/services/navigation';

import DebugScreen from './screens/DebugScreen';

// The real module calls `require.context`, which comes from the bundler and not from Jest.
jest.mock('./demos', () => ({ demos: new Map() }));
jest.mock('#/platform/push/push-topics', () => ({}));
jest.mock('#/services/navigation', () => ({ goBack: jest.fn() }));
jest.mock('@react-navigation/native', () => ({
  useRoute: () => ({}),
  useFocusEffect: () => {},
}));

/**
 * `logRequest` returns a function that takes the reply. It is called at once, so no request stays
 * waiting. A status from 400 on also gets a problem, which gives the row its bad tone.
 */
const send = (method: string, path: string, status: number, reply: object) =>
  logRequest({ method, url: `https://a.vn${path}?level=A1`, headers: {}, timeout: 0 })({
    status,
    data: reply,
    headers: {},
    problem: status < 400 ? undefined : 'SERVER_ERROR',
  });

it('lists and searches earlier requests, and returns from the details to the same list', () => {
  send('GET', '/words', 200, { status: 200, data: ['cat'] });
  send('POST', '/words', 500, { message: 'down' });
  render(<DebugScreen />);
  expect(screen.getAllByText('/words')).toHaveLength(2);

  // Both rows contain `words`, but only the POST has 500 in its note, so a single row is left to
  // press.
  fireEvent.changeText(screen.getByLabelText('Search'), 'words 500');
  fireEvent.press(screen.getByText('/words'));
  expect(screen.getByText(/"message": "down"/)).toBeVisible();
  expect(screen.getByText(/"level": "A1"/)).toBeVisible();

  // The first press only closes the entry. The second finds nothing open and leaves the screen.
  fireEvent.press(screen.getByText('Back'));
  expect(goBack).not.toHaveBeenCalled();
  expect(screen.getByText('/words')).toBeVisible();
  expect(screen.getByLabelText('Search')).toHaveProp('value', 'words 500');
  fireEvent.press(screen.getByText('Back'));
  expect(goBack).toHaveBeenCalledTimes(1);
});
