import type { KeyboardEvent } from 'react';

/** What an input method still composes: there the key takes the word that it proposes. */
const COMPOSING = 229;

/** With the Shift key it begins a new line. The toolkit's own way would take the focus as well. */
export function isEnterToSend(press: unknown) {
  const event = press as KeyboardEvent;
  const { isComposing, keyCode } = event.nativeEvent;
  if (event.key !== 'Enter' || event.shiftKey || isComposing || keyCode === COMPOSING) return false;
  event.preventDefault();
  return true;
}
