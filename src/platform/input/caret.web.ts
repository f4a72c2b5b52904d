import type { TextInputChangeEvent } from 'react-native';

/** Browsers send the caret to the end whenever a field's text is changed for them. */
export function caretAfterTyping(event: TextInputChangeEvent, show: (text: string) => string) {
  const { value, selectionStart } = event.target as unknown as HTMLInputElement;
  const { inputType } = event.nativeEvent as unknown as InputEvent;
  let start = show(value.slice(0, selectionStart ?? value.length)).length;
  // The Delete key steps over a space that the field itself has put there.
  if (inputType === 'deleteContentForward' && show(value)[start] === ' ') start += 1;
  return { start, end: start };
}
