import type { TextInputProps } from 'react-native';

type KeyPress = Parameters<NonNullable<TextInputProps['onKeyPress']>>[0];

/**
 * Whether a key press in a multi-line field sends the text. Only a computer's Enter key does: on a phone, it
 * starts a new line.
 */
export const isEnterToSend = (_press: KeyPress) => false;
