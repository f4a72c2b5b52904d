/*
 * Ticks topics in the panel as a learner would, and checks what reaches the room through
 * `onConfirm` and when the panel asks to be closed. The mocked return value of `onConfirm` decides
 * whether a choice counts as sent.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { renderInHost } from '#/components/testing/render-in-host';

import { ModalChooseTopic } from './ModalChooseTopic';

const NO_INSETS = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const onConfirm = jest.fn<boolean, [string[]]>();
const onClose = jest.fn();

const draw = (...topics: string[]) => (
  <SafeAreaProvider initialMetrics={NO_INSETS}>
    <ModalChooseTopic
      isVisible
      cards={{ data: topics.map((topic) => ({ topic })), current_learn_index: 0 }}
      onConfirm={onConfirm}
      onClose={onClose}
    />
  </SafeAreaProvider>
);

const tap = (...topics: string[]) => {
  for (const name of topics) fireEvent.press(screen.getByRole('checkbox', { name }));
};
const confirm = () => fireEvent.press(screen.getByRole('button', { name: 'Xác nhận' }));
const isTicked = (name: string) => !!screen.queryByRole('checkbox', { name, checked: true });

let view: ReturnType<typeof renderInHost>;
beforeEach(() => {
  jest.clearAllMocks();
  // Clearing the mocks keeps their return values, so a `false` from another test has to be
  // replaced here.
  onConfirm.mockReturnValue(true);
  view = renderInHost(draw());
  // The panel is mounted before there are any cards, so it has to take its offer from a later
  // render. The repeated topic must yield only one checkbox.
  view.rerender(draw('Food', 'Food', 'Travel', 'Family'));
});

it('sends the ticked topics to the room, but only if the choice has changed', () => {
  expect(screen.getAllByRole('checkbox')).toHaveLength(3);
  // Moves Food to the end of the ticked topics. The order doesn't count, so this is no change.
  tap('Food', 'Food');
  confirm();
  expect(onConfirm).not.toHaveBeenCalled();

  tap('Travel');
  confirm();
  confirm();
  expect(onConfirm.mock.calls).toEqual([[['Family', 'Food']]]);
  expect(onClose).toHaveBeenCalledTimes(3);

  // The room deals fewer cards now, but the other topics can still be chosen.
  view.rerender(draw('Food', 'Family'));
  expect(isTicked('Travel')).toBe(false);
  // Leaves nothing ticked, which disables the button, so the confirmation below has no effect.
  tap('Travel', 'Food', 'Family', 'Travel');
  confirm();
  expect(onConfirm).toHaveBeenCalledTimes(1);
});

it("keeps the new choice if it couldn't be sent, and undoes it if the learner closes the panel", () => {
  onConfirm.mockReturnValue(false);
  tap('Food');
  confirm();
  expect(onClose).not.toHaveBeenCalled();
  expect(isTicked('Food')).toBe(false);

  fireEvent.press(screen.getByLabelText('Đóng'));
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(isTicked('Food')).toBe(true);
});
