import type { KeyboardEvent } from 'react';

const isForControl = ({ key, currentTarget }: KeyboardEvent) =>
  key === ' ' && currentTarget.tagName !== 'BUTTON';

let pressed: MutationObserver | undefined;

/**
 * Browsers take the focus from a button that is switched off, as a microphone is after each take. It has
 * it again when it can be pressed, unless the learner has gone on meanwhile.
 */
function holdPlace(control: HTMLElement) {
  pressed?.disconnect();
  pressed = new MutationObserver(() => {
    const isFree = document.activeElement === document.body;
    if (isFree && !control.hasAttribute('disabled')) control.focus({ preventScroll: true });
  });
  pressed.observe(control, { attributeFilter: ['disabled'] });
}

/** Browsers let the space bar press a button, but no tab, switch, radio button or check box. */
export const spaceKey = {
  onKeyDownCapture(event: KeyboardEvent<HTMLElement>) {
    if (event.key === 'Enter' || event.key === ' ') holdPlace(event.currentTarget);
    // The page would scroll.
    if (isForControl(event)) event.preventDefault();
  },
  onKeyUp: (event: KeyboardEvent<HTMLElement>) =>
    isForControl(event) && event.currentTarget.click(),
};
