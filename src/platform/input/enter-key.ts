import type { TextInputProps } from 'react-native';

type KeyPress = Parameters<NonNullable<TextInputProps['onKeyPress']>>[0];

/** In a field of several lines: the Enter key of a computer sends. On glass it begins a new line. */
export const isEnterToSend = (_press: KeyPress) => false;
