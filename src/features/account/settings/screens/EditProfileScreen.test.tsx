/*
 * Checks what the profile form shows and sends, depending on whether the profile reaches the store
 * before the screen opens, after typing has begun, or not at all. Each test drives the real screen
 * through its labels and reads the request recorded by the fake server. The tests share one store
 * and one mocked transport, so both are prepared again before each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, wait } from '#/components/testing/render-route';
import { responseInfoUser } from '#/features/account/accounts/store/actions';
import { userReducer } from '#/features/account/accounts/store/slice';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import EditProfileScreen from './EditProfileScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => {
  jest.useFakeTimers();
  return startStore([{ slices: { ...flagSlices, user: userReducer } }]);
});
beforeEach(() => {
  store.dispatch(logoutUser());
  GlobalVariable.accessToken = 'token';
  // The reply never settles, so neither success nor failure is handled and the tests see just what
  // was sent.
  jest.mocked(transmit).mockReturnValue(new Promise(() => {}));
});

const NAME = 'Họ và tên';
const tell = (profile: object) => act(() => void store.dispatch(responseInfoUser(profile)));
const type = (field: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(field), text);

async function open() {
  renderRoute('EDIT_PROFILE_SCREEN', EditProfileScreen);
  await wait(1000);
}

async function save() {
  fireEvent.press(screen.getByRole('button', { name: 'Cập nhật' }));
  await wait(100);
  const { what, body } = lastSent();
  expect(what).toBe('PUT /usersv/api/v1/user');
  return { username: body.username, email: body.email };
}

// The placeholder name and the untouched e-mail must not reach the server as if the learner had
// entered them.
it("saves only what was typed if the profile hasn't loaded yet", async () => {
  await open();
  type(NAME, 'Lan Anh');
  expect(await save()).toEqual({ username: 'Lan Anh', email: undefined });
});

it('fills only the unchanged fields if the profile loads late', async () => {
  await open();
  type('Email', 'moi@example.com');
  // The profile arrives after the typing, so it may fill the name but must not replace the typed
  // e-mail.
  tell({ id: 7, username: 'Lan', email: 'lan@example.com' });
  expect(screen.getByLabelText(NAME).props.value).toBe('Lan');
  expect(await save()).toEqual({ username: 'Lan', email: 'moi@example.com' });
});

it('asks for the e-mail address if the profile has none', async () => {
  tell({ id: 7, username: null, email: null });
  await open();
  expect(screen.getByLabelText(NAME).props.value).toBe('Học viên THE LUMORA');
  type(NAME, 'Lan');
  // `getByText` throws if the message is missing, so this line is a check in itself.
  screen.getByText('Bạn chưa nhập email');
  expect(screen.getByRole('button', { name: 'Cập nhật' })).toBeDisabled();
});
