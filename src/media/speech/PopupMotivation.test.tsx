import { act, fireEvent, screen } from '@testing-library/react-native';

import { popupMotivationRef } from '#/components/overlay-refs';
import { pass, renderInHost } from '#/components/testing/render-in-host';

import { PopupMotivation } from './PopupMotivation';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('shows the given texts, and calls `onPress` once it has closed', () => {
  renderInHost(<PopupMotivation />);
  act(() => popupMotivationRef.current?.onShow());
  expect(screen.getByText('Ok, cám ơn bạn!')).toBeTruthy();

  const onPress = jest.fn();
  act(() => popupMotivationRef.current?.onShow({ title: 'Đủ rồi', button: 'Về nhà', onPress }));
  expect(screen.queryByText(/nghỉ ngơi/)).toBeNull();
  pass(1000);
  fireEvent.press(screen.getByText('Về nhà'));
  expect(onPress).not.toHaveBeenCalled();
  pass(1000);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Đủ rồi')).toBeNull();
});
