import { fireEvent, render, screen } from '@testing-library/react-native';

import { GradientText } from './GradientText';

test('reads and is pressed like one text', () => {
  const onPress = jest.fn();
  render(
    <GradientText colors={['red', 'blue']} onPress={onPress}>
      Học lại
    </GradientText>,
  );
  // The phone draws the text twice; a screen reader finds it once.
  fireEvent.press(screen.getByRole('button', { name: 'Học lại' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
