import { fireEvent, render, screen } from '@testing-library/react-native';

import { looping } from './looping';

it("converts percentages to points, because phones can't animate percentages", () => {
  const Passing = looping(
    { transform: [{ translateX: '-50%' }] },
    { transform: [{ translateX: '100%' }] },
  );
  render(<Passing ms={1000} testID="light" />);
  const layout = { x: 0, y: 0, width: 80, height: 10 };
  fireEvent(screen.getByTestId('light'), 'layout', { nativeEvent: { layout } });
  expect(screen.getByTestId('light')).toHaveStyle({ transform: [{ translateX: -40 }] });
});
