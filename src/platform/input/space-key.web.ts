import type { KeyboardEvent } from 'react';

const isForControl = ({ key, currentTarget }: KeyboardEvent) =>
  key === ' ' && currentTarget.tagName !== 'BUTTON';

/** Browsers let the space bar press a button, but no tab, switch, radio button or check box. */
export const spaceKey = {
  // The page would scroll.
  onKeyDownCapture: (event: KeyboardEvent) => isForControl(event) && event.preventDefault(),
  onKeyUp: (event: KeyboardEvent<HTMLElement>) =>
    isForControl(event) && event.currentTarget.click(),
};
