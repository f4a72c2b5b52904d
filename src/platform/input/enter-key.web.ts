import type { KeyboardEvent } from 'react';

/**
 * The key code while an input method is composing a word. Enter then accepts the suggested word, and must
 * not send the text.
 */
const COMPOSING = 229;

/**
 * Whether a key press in a multi-line field sends the text. Enter does, and with Shift it starts a new line.
 * React Native's own `onSubmitEditing` would also take the focus from the field.
 */
export function isEnterToSend(press: unknown) {
  const event = press as KeyboardEvent;
  const { isComposing, keyCode } = event.nativeEvent;
  if (event.key !== 'Enter' || event.shiftKey || isComposing || keyCode === COMPOSING) return false;
  event.preventDefault();
  return true;
}
