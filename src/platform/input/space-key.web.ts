import type { KeyboardEvent } from 'react';

const isForControl = ({ key, currentTarget }: KeyboardEvent) =>
  key === ' ' && currentTarget.tagName !== 'BUTTON';

let pressed: MutationObserver | undefined;

/**
 * Gives a control the focus back once it is enabled again, unless the learner has focused another one by
 * then. Browsers take the focus from a button when it is disabled, for example from the microphone button
 * after each take.
 */
function holdPlace(control: HTMLElement) {
  pressed?.disconnect();
  pressed = new MutationObserver(() => {
    const isFree = document.activeElement === document.body;
    if (isFree && !control.hasAttribute('disabled')) control.focus({ preventScroll: true });
  });
  pressed.observe(control, { attributeFilter: ['disabled'] });
}

/**
 * Props that let the space bar press a control of any role. Browsers only do this for buttons, not for tabs,
 * switches, radio buttons or check boxes.
 */
export const spaceKey = {
  onKeyDownCapture(event: KeyboardEvent<HTMLElement>) {
    if (event.key === 'Enter' || event.key === ' ') holdPlace(event.currentTarget);
    // Otherwise the page would scroll.
    if (isForControl(event)) event.preventDefault();
  },
  onKeyUp: (event: KeyboardEvent<HTMLElement>) =>
    isForControl(event) && event.currentTarget.click(),
};
