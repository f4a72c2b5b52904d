import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { GlobalAnswerChoose, ROW_HEIGHT } from './GlobalAnswerChoose';
import { OrderList } from './OrderList';

const RIGHT = ['wake up', 'get up', 'go out'];

function Routine({ isFinal }: { isFinal?: boolean }) {
  const [rows, setRows] = useState(['go out', 'wake up', 'get up']);
  return (
    <OrderList
      data={rows}
      keyOf={(text) => text}
      rowHeight={ROW_HEIGHT}
      onOrder={setRows}
      disable={isFinal}
      renderItem={({ item, index }) => (
        <GlobalAnswerChoose content={item} index={index} number={RIGHT.indexOf(item)} isChecked />
      )}
    />
  );
}

const rows = () =>
  screen.getAllByLabelText(/: (đúng|sai)$/).map((row) => row.props.accessibilityLabel);
const move = (text: string, actionName: 'up' | 'down') =>
  fireEvent(screen.getByText(text), 'accessibilityAction', { nativeEvent: { actionName } });

it('can be put in order without dragging, until the order is final', () => {
  render(<Routine />);
  expect(rows()).toEqual(['go out: sai', 'wake up: sai', 'get up: sai']);
  move('go out', 'down');
  expect(rows()).toEqual(['wake up: đúng', 'go out: sai', 'get up: sai']);
  move('wake up', 'up');
  move('get up', 'up');
  expect(rows()).toEqual(['wake up: đúng', 'get up: đúng', 'go out: đúng']);
  screen.rerender(<Routine isFinal />);
  move('get up', 'up');
  expect(rows()).toEqual(['wake up: đúng', 'get up: đúng', 'go out: đúng']);
});
