import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { wait } from '#/components/testing/render-route';
import { serve } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { getWordStatistic } from './requests';
import { useBook } from './use-book';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
);

it('hides the loader after a reload, even if the request before it was never answered', async () => {
  jest.useFakeTimers();
  await startStore([{ slices: flagSlices }]);
  serve({});
  const { result } = renderHook(() => useBook(getWordStatistic), { wrapper });
  await wait(600);
  expect(result.current).toMatchObject({ isLoading: false, groups: [] });

  jest.mocked(transmit).mockReturnValueOnce(new Promise(() => {}));
  act(() => result.current.load());
  await wait(600);
  expect(result.current.isLoading).toBe(true);
  serve({ new_vocab: [] });
  act(() => result.current.reload());
  await wait(600);
  expect(result.current).toMatchObject({ isLoading: false, groups: [{ key: 'new_vocab' }] });
});
