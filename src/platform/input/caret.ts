import type { TextInputChangeEvent } from 'react-native';

/**
 * Returns where the caret belongs after typing in a field that formats its text. Phones keep the caret in
 * place on their own.
 */
export const caretAfterTyping = (
  _event: TextInputChangeEvent,
  _show: (text: string) => string,
): { start: number; end: number } | undefined => undefined;
