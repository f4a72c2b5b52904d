import { act, fireEvent, screen } from '@testing-library/react-native';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { sent } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';

import { RelearnAll } from './RelearnAll';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

it('can’t be cancelled once the learner has confirmed', async () => {
  jest.useFakeTimers();
  let answer = () => {};
  const reply = { status: 200, data: { status: 200 }, headers: {} };
  jest.mocked(transmit).mockReturnValue(new Promise((resolve) => (answer = () => resolve(reply))));
  const [onClose, onDone] = [jest.fn(), jest.fn()];
  renderInHost(<RelearnAll isVisible onClose={onClose} onDone={onDone} />);
  pass(500);
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

  // Both buttons are pressed before the next render.
  act(() => ['Xác nhận', 'Huỷ'].forEach(press));
  expect(screen.getByRole('button', { name: 'Huỷ' })).toBeDisabled();
  expect(onClose).not.toHaveBeenCalled();

  await act(async () => answer());
  expect(sent()).toHaveLength(1);
  expect([onClose, onDone].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});
