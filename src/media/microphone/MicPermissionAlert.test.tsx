/*
 * Opens the permission popup through `micPermissionRef`, as a record button does, and checks how
 * it ends. The learner either answers it or allows the microphone elsewhere, which reaches the
 * popup through the store. Fake timers stand in for the time that the popup takes to open and
 * close.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { micPermissionRef } from '#/components/overlay-refs';
import { WindowHost } from '#/components/windows/WindowHost';

import { pass, renderWithMic } from '../record-buttons/render-with-mic';
import { onUpdateStatusPermissionMic } from './actions';
import { MicPermissionAlert } from './MicPermissionAlert';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

async function ask() {
  const onRefused = jest.fn();
  const { store } = renderWithMic(
    <WindowHost>
      <MicPermissionAlert />
    </WindowHost>,
    'blocked',
  );
  act(() => micPermissionRef.current?.onAsk(onRefused));
  await pass(1000);
  return { store, onRefused };
}

it.each([
  ['Đồng ý', { refused: 0, opened: 1 }],
  ['Không', { refused: 1, opened: 0 }],
])(
  'opens the settings on "Đồng ý" ("Agree"), and reports a refusal on "Không" ("No"): %s',
  async (name, { refused, opened }) => {
    // Replaced, so that agreeing only counts a call and the promise resolves.
    const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
    const { onRefused } = await ask();
    fireEvent.press(screen.getByRole('button', { name }));
    await pass(1000);
    expect(onRefused).toHaveBeenCalledTimes(refused);
    expect(openSettings).toHaveBeenCalledTimes(opened);
    openSettings.mockRestore();
  },
);

it('closes the popup once the microphone has been allowed', async () => {
  const { store, onRefused } = await ask();
  act(() => {
    // The alert forgets `onRefused` before it closes the popup. Otherwise this closing would count
    // as a refusal, as it does after "Không".
    store.dispatch(onUpdateStatusPermissionMic({ data: { permissionStatusMic: 'granted' } }));
  });
  await pass(1000);
  expect(screen.queryByText(/Bạn chưa cấp quyền/)).toBeNull();
  expect(onRefused).not.toHaveBeenCalled();
});
