import type { TextInputChangeEvent } from 'react-native';

/**
 * Where the caret goes after typing, in a field that shows its text in another form. Phones keep it
 * in place by themselves.
 */
export const caretAfterTyping = (
  _event: TextInputChangeEvent,
  _show: (text: string) => string,
): { start: number; end: number } | undefined => undefined;
