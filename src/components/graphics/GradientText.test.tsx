import { fireEvent, render, screen } from '@testing-library/react-native';

import { GradientText } from './GradientText';

test('a text with a gradient is read and pressed as one text', () => {
  const onPress = jest.fn();
  render(
    <GradientText colors={['red', 'blue']} onPress={onPress}>
      Học lại
    </GradientText>,
  );
  // Phones render the text twice, but a screen reader finds it once.
  fireEvent.press(screen.getByRole('button', { name: 'Học lại' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
