/*
 * Checks that two quick presses on the update button send a single request. The test fills in the
 * form through its labels, presses twice and counts what reached the mocked transport.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, wait } from '#/components/testing/render-route';
import { GlobalVariable } from '#/services/global-variable';
import { sent } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import EditPasswordScreen from './EditPasswordScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

it('changes the password once if "Cập nhật" is pressed twice before the next render', async () => {
  jest.useFakeTimers();
  await startStore([{ slices: flagSlices }]);
  GlobalVariable.accessToken = 'token';
  // This promise never settles, so the first request is still running at the second press.
  jest.mocked(transmit).mockReturnValue(new Promise(() => {}));
  renderRoute('EDIT_PASSWORD_SCREEN', EditPasswordScreen);
  await wait(1000);
  // All three fields must be filled in, because the button is ready only when each was edited and
  // none has an error.
  for (const [field, text] of [
    ['Mật khẩu cũ', 'matkhau1'],
    ['Mật khẩu mới', 'matkhau2'],
    ['Nhập lại mật khẩu mới', 'matkhau2'],
  ] as const) {
    fireEvent.changeText(screen.getByLabelText(field), text);
  }

  const update = screen.getByRole('button', { name: 'Cập nhật' });
  // Both presses share one `act`, so the second comes before a render can show the form as busy.
  act(() => {
    fireEvent.press(update);
    fireEvent.press(update);
  });
  await wait(100);
  expect(sent().map(({ what }) => what)).toEqual(['PUT /usersv/api/v1/user']);
});
