import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { ratioW } from '#/theme/scale';

import { InputText } from './InputText';
import { Text } from './Text';

test.each([
  [true, 'abc'],
  [false, ' a\u00a0b c \u202c'],
])(
  'with `removeSpaceInput` %s, a text with many kinds of spaces is passed on as "%s"',
  (removeSpaceInput, text) => {
    const onChangeText = jest.fn();
    render(
      <InputText
        placeholder="Tên"
        removeSpaceInput={removeSpaceInput}
        onChangeText={onChangeText}
      />,
    );
    fireEvent.changeText(screen.getByPlaceholderText('Tên'), ' a\u00a0b c \u202c');
    expect(onChangeText).toHaveBeenCalledWith(text);
  },
);

test('the eye button shows the password, and the error stays', () => {
  render(<InputText placeholder="Mật khẩu" secureTextEntry error="Chưa đúng." />);
  const field = screen.getByPlaceholderText('Mật khẩu');
  expect(field.props.secureTextEntry).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'Hiện mật khẩu' }));
  expect(field.props.secureTextEntry).toBe(false);
  expect(screen.getByText('Chưa đúng.')).toBeOnTheScreen();
});

test.each([
  ['an icon that is shown without focus', { iconUnActive: <Text>×</Text> }],
  ['an icon that is shown with focus', { iconActive: <Text>×</Text> }],
  ['an icon that is shown with an error', { iconError: <Text>×</Text> }],
  ['the eye button', { secureTextEntry: true }],
])('%s never covers a long text, and never moves it', (_, props) => {
  const room = () => {
    const frame = screen.getByPlaceholderText('Tên').parent!.parent!;
    return StyleSheet.flatten(frame.props.style).paddingRight;
  };
  const { rerender } = render(<InputText placeholder="Tên" {...props} />);
  const atRest = room();
  expect(atRest).toBeGreaterThan(ratioW(16 + 20));
  fireEvent(screen.getByPlaceholderText('Tên'), 'focus');
  expect(room()).toBe(atRest);
  rerender(<InputText placeholder="Tên" error="Chưa đúng." {...props} />);
  expect(room()).toBe(atRest);
});
