import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { micPermissionRef } from '#/components/overlay-refs';
import { pass, renderInHost } from '#/components/testing/render-in-host';

import { MicPermissionAlert } from './MicPermissionAlert';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  ['Đồng ý', { refused: 0, opened: 1 }],
  ['Không', { refused: 1, opened: 0 }],
])('%s', (name, { refused, opened }) => {
  const onRefused = jest.fn();
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  renderInHost(<MicPermissionAlert />);
  act(() => micPermissionRef.current?.onAsk(onRefused));
  pass(1000);
  fireEvent.press(screen.getByRole('button', { name }));
  pass(1000);
  expect(onRefused).toHaveBeenCalledTimes(refused);
  expect(openSettings).toHaveBeenCalledTimes(opened);
  openSettings.mockRestore();
});
