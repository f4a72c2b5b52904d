import { act, fireEvent, screen } from '@testing-library/react-native';

import { loginRef } from '#/components/overlay-refs';
import { renderRoute, wait } from '#/components/testing/render-route';
import { settings } from '#/constants/settings';
import { GlobalVariable } from '#/services/global-variable';
import { transmit } from '#/services/http/transport';
import { goBack, push } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { scramble } from '../../../../../server/core/scramble';
import { dictionary } from '../feature';
import { searchTextInit } from '../slice';
import DictionaryScreen from './DictionaryScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([{ slices: flagSlices }, dictionary]));
beforeEach(() => {
  jest.useFakeTimers();
  GlobalVariable.accessToken = 'token';
  const found = { success: true, list_vocabulary: [{ id: 7, word: 'run' }] };
  const data = { status: 200, data: scramble(settings.KEY_XOR_ENCODE, found) };
  jest.mocked(transmit).mockResolvedValue({ status: 200, data, headers: {} });
});
afterEach(() => jest.useRealTimers());

it('searches again if the results are gone when the learner comes back from a word', async () => {
  renderRoute('DICTIONARY_SCREEN', DictionaryScreen);
  fireEvent.changeText(screen.getByLabelText('Nhập từ để tra cứu'), 'run');
  await wait(100);
  screen.getByText('run');

  act(() => push('DICTIONARY_DETAIL_SCREEN', { word: { id: 7, word: 'run' } }));
  // The learner types another word there, and deletes it again.
  act(() => void store.dispatch(searchTextInit()));
  act(goBack);
  await wait(100);
  screen.getByText('run');
});

it("doesn't offer again to sign up when the learner comes back, if the search was refused", async () => {
  const data = { status: 4299, message: 'Hết lượt' };
  jest.mocked(transmit).mockResolvedValue({ status: 200, data, headers: {} });
  const onShow = jest.fn();
  const detach = loginRef({ onShow });
  renderRoute('DICTIONARY_SCREEN', DictionaryScreen);
  await wait(100);
  onShow.mockClear();
  fireEvent.changeText(screen.getByLabelText('Nhập từ để tra cứu'), 'run');
  await wait(100);
  act(() => push('LOGIN_SCREEN'));
  act(goBack);
  await wait(100);
  expect(onShow.mock.calls).toEqual([['Hết lượt']]);
  detach();
});
