import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { wait } from '#/components/testing/render-route';
import { updateLearnAction } from '#/features/lessons/lesson-base/requests';
import { sent, serve } from '#/services/http/fake-server';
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

it('is requested once, even if a save about a remembered word keeps failing', async () => {
  jest.useFakeTimers();
  let failures = 10;
  jest.mocked(transmit).mockReset();
  jest
    .mocked(transmit)
    .mockImplementation(async ({ method }) =>
      method === 'PUT' && failures-- > 0
        ? { status: 500, problem: 'SERVER_AWAY', data: {}, headers: {} }
        : { status: 200, data: { status: 200 }, headers: {} },
    );
  const data = { practice_status: 'MEMORIZED', learn_type: 'WORD' } as const;
  store.dispatch(updateLearnAction({ data }));
  await wait(2000);
  renderHook(() => useBook(getWordStatistic), { wrapper });
  await wait();
  expect(sent().filter(({ what }) => what.startsWith('GET'))).toHaveLength(1);
});
