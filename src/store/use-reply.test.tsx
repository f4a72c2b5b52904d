import { act, render, screen } from '@testing-library/react-native';
import { Button } from 'react-native';
import { Provider } from 'react-redux';

import { api } from '#/services/http/client';
import { serve } from '#/services/http/fake-server';
import { beginSession } from '#/services/http/session';
import { transmit } from '#/services/http/transport';

import { request } from './request';
import { startStore, store } from './store';
import { useReply } from './use-reply';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const getName = request('GET_NAME', { send: () => api.get<string>('/name') });

function Screen() {
  const { reply, frame } = useReply(getName, undefined);
  return <Button title={reply ?? 'Đang tải'} onPress={frame.onReload} />;
}

it('loads the data again for a learner who signs in before the reply comes', async () => {
  await startStore([]);
  serve('Khách');
  serve('Lan');
  render(
    <Provider store={store}>
      <Screen />
    </Provider>,
  );
  expect(transmit).toHaveBeenCalledTimes(1);
  beginSession();
  await act(() => new Promise(setImmediate));
  screen.getByText('Lan');
});
