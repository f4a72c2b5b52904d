import { useId, useLayoutEffect } from 'react';

import { removeWindow, showWindow, type ModalWindowProps } from './window-stack';

/**
 * A window over the whole screen. `WindowHost` draws it, so the content can use the store, but not the React
 * contexts of the screen that owns the window, such as its route. If the owner unmounts, the window
 * disappears at once, without any callback.
 */
export function ModalWindow(props: ModalWindowProps) {
  const id = useId();
  useLayoutEffect(() => () => removeWindow(id), [id]);
  useLayoutEffect(() => showWindow(id, props), [id, props]);
  return null;
}
