import { useEffect, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';

const page = document.documentElement;
const view = window.visualViewport;

/**
 * Makes the page smaller when the keyboard covers it. Most browsers do this on their own (see the viewport
 * in `public/index.html`). Safari puts its keyboard on top of the page, and shifts the page to show the
 * field in use.
 */
function leaveKeyboard() {
  const { height, scale } = view!;
  // Multiplying by the scale undoes the effect of zooming in with two fingers, which also makes the view
  // smaller.
  const room = Math.round(height * scale);
  const isCovered = room < page.clientHeight - 1;
  const text = isCovered ? `${room}px` : '';
  if (text !== page.style.getPropertyValue('--room')) {
    page.style.setProperty('--room', text);
    window.dispatchEvent(new Event('resize'));
    document.activeElement?.scrollIntoView({ block: 'nearest' });
  }
  if (isCovered && scale === 1) window.scrollTo(0, 0);
}

export function KeyboardRoot({ children }: { children: ReactNode }) {
  useEffect(() => {
    view?.addEventListener('resize', leaveKeyboard);
    view?.addEventListener('scroll', leaveKeyboard);
    return () => {
      view?.removeEventListener('resize', leaveKeyboard);
      view?.removeEventListener('scroll', leaveKeyboard);
    };
  }, []);
  return children;
}

export const KeyboardRoom = (props: ViewProps) => <View {...props} />;
export const WebPageRoom = KeyboardRoom;
