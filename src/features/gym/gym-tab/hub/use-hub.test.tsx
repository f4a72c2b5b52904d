import { useIsFocused } from '@react-navigation/native';
import { configureStore, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { showFailure } from '#/components/toasts/show-failure';
import { loadCommonMedia } from '#/media/common-media';
import type { RequestPayload } from '#/store/answer';
import { actionRenderGym, flagSlices, onUpdateLoadingGym } from '#/store/flags';

import type { GymHub } from '../records';
import { requestDataGym } from '../requests';
import { useHub } from './use-hub';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(() => true),
}));
jest.mock('#/components/toasts/show-failure');
jest.mock('#/media/common-media');

function open() {
  const asked: RequestPayload<object, GymHub | undefined>[] = [];
  const note = (state = null, action: UnknownAction) => {
    if (requestDataGym.match(action)) asked.push(action.payload as (typeof asked)[number]);
    return state;
  };
  const store = configureStore({
    reducer: { ...flagSlices, note },
    middleware: () => new Tuple(),
  });
  const { result, rerender } = renderHook(useHub, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  return {
    store,
    asked,
    seen: () => result.current,
    answer: (hub?: GymHub) => act(() => asked.at(-1)!.onSuccess!(hub)),
    fail: () => act(() => asked.at(-1)!.onFail!({})),
    focus(isFocused: boolean) {
      jest.mocked(useIsFocused).mockReturnValue(isFocused);
      rerender({});
    },
  };
}

const hub: GymHub = { entertainment_library: { data: [{ id: 1 }] } };

it('reloads silently after a lesson, and shows a failure only if the learner has pressed the tab', () => {
  const { store, asked, seen, answer, fail, focus } = open();
  expect(seen()).toMatchObject({ isLoading: true, isFailed: false });
  answer(hub);
  expect(seen()).toMatchObject({ hub, isLoading: false });
  expect(loadCommonMedia).toHaveBeenCalledWith(hub);

  focus(false);
  focus(true);
  expect(asked).toHaveLength(1);

  focus(false);
  act(() => void store.dispatch(actionRenderGym({ data: { isRenderGym: true } })));
  focus(true);
  expect(asked).toHaveLength(2);
  expect(store.getState().render.isRenderGym).toBe(false);
  expect(seen().isLoading).toBe(true);
  fail();
  expect(seen()).toMatchObject({ hub, isLoading: false, isFailed: false });
  expect(showFailure).not.toHaveBeenCalled();

  act(() => void store.dispatch(onUpdateLoadingGym({ data: { isLoadingGym: true } })));
  expect(asked).toHaveLength(3);
  fail();
  expect(showFailure).toHaveBeenCalledTimes(1);
  expect(store.getState().loading.isLoadingGym).toBe(false);
});

it('fails if the first reply is empty, and can load again', () => {
  const { seen, answer } = open();
  answer();
  expect(seen()).toMatchObject({ isLoading: false, isFailed: true });
  act(() => seen().load());
  expect(seen()).toMatchObject({ isLoading: true, isFailed: false });
  answer(hub);
  expect(seen()).toMatchObject({ hub, isFailed: false });
});
