import { fireEvent, render, screen } from '@testing-library/react-native';

import { InputText } from './InputText';

test.each([
  [true, 'abc'],
  [false, ' a\u00a0b c \u202c'],
])('with `removeSpaceInput` %s it hands on "%s"', (removeSpaceInput, text) => {
  const onChangeText = jest.fn();
  render(
    <InputText placeholder="Tên" removeSpaceInput={removeSpaceInput} onChangeText={onChangeText} />,
  );
  fireEvent.changeText(screen.getByPlaceholderText('Tên'), ' a\u00a0b c \u202c');
  expect(onChangeText).toHaveBeenCalledWith(text);
});

test('the eye shows the password, and the error stays', () => {
  render(<InputText placeholder="Mật khẩu" secureTextEntry error="Chưa đúng." />);
  const field = screen.getByPlaceholderText('Mật khẩu');
  expect(field.props.secureTextEntry).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'Hiện mật khẩu' }));
  expect(field.props.secureTextEntry).toBe(false);
  expect(screen.getByText('Chưa đúng.')).toBeOnTheScreen();
});
