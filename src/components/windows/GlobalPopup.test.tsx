import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { pass, renderInHost } from '../testing/render-in-host';
import { GlobalPopup, type GlobalPopupHandle } from './GlobalPopup';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const popup = createRef<GlobalPopupHandle>();
const press = (name: string) => () => fireEvent.press(screen.getByRole('button', { name }));

function show() {
  const ran: string[] = [];
  renderInHost(
    <GlobalPopup
      ref={popup}
      callBackOnPressOK={() => ran.push('ok')}
      callBackLater={() => ran.push('later')}
      onClose={() => ran.push('closed')}
    />,
  );
  act(() => popup.current?.onShow());
  pass(1000);
  return ran;
}

it.each([
  ['OK', press('OK'), [], ['ok']],
  ['the "Later" link', press('Để sau'), ['later'], ['later', 'closed']],
  ['a touch outside', press('Đóng'), [], ['closed']],
  ['a call of onClose', () => act(() => popup.current?.onClose()), [], ['closed']],
])('calls the right callbacks when it is closed by %s', (_, close, atOnce, inTheEnd) => {
  const ran = show();
  close();
  pass(400);
  expect(ran).toEqual(atOnce);
  pass(100);
  expect(ran).toEqual(inTheEnd);
  expect(screen.queryByText('OK')).toBeNull();
});

it('reacts only to the first of several fast presses', () => {
  const ran = show();
  const ok = screen.getByRole('button', { name: 'OK' });
  const later = screen.getByRole('button', { name: 'Để sau' });
  act(() => {
    fireEvent.press(ok);
    fireEvent.press(later);
    fireEvent.press(ok);
  });
  pass(1000);
  expect(ran).toEqual(['ok']);
});
