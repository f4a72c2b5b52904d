import { useId, useLayoutEffect } from 'react';

import { removeWindow, showWindow, type ModalWindowProps } from './window-stack';

/**
 * A window over the whole screen. `WindowHost` draws it, so contexts of the screen that owns it
 * (its route, for one) don't reach the content; the store does. A window that loses its owner is
 * gone at once and calls nothing.
 */
export function ModalWindow(props: ModalWindowProps) {
  const id = useId();
  useLayoutEffect(() => () => removeWindow(id), [id]);
  useLayoutEffect(() => showWindow(id, props), [id, props]);
  return null;
}
