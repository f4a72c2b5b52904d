import type { TextInputChangeEvent } from 'react-native';

/**
 * Returns where the caret belongs after typing in a field that formats its text. Browsers move it to the end
 * whenever the app changes the text.
 */
export function caretAfterTyping(event: TextInputChangeEvent, show: (text: string) => string) {
  const { value, selectionStart } = event.target as unknown as HTMLInputElement;
  const { inputType } = event.nativeEvent as unknown as InputEvent;
  let start = show(value.slice(0, selectionStart ?? value.length)).length;
  // The Delete key steps over a space that the formatting has added.
  if (inputType === 'deleteContentForward' && show(value)[start] === ' ') start += 1;
  return { start, end: start };
}
