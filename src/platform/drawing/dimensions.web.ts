/**
 * Replaces React Native's `Dimensions` in the browser. On a desktop, the app runs in a phone frame (see
 * `public/index.html`), and every part of the app must get the size of that frame, not of the browser
 * window.
 */
type Size = { width: number; height: number; scale: number; fontScale: number };
type Listener = (sizes: { window: Size; screen: Size }) => void;

const listeners = new Set<Listener>();

function measure(): { window: Size; screen: Size } {
  const frame = document.documentElement.getBoundingClientRect();
  const size: Size = {
    width: Math.round(frame.width),
    height: Math.round(frame.height),
    scale: window.devicePixelRatio || 1,
    fontScale: 1,
  };
  return { window: size, screen: size };
}

let sizes = measure();

window.addEventListener('resize', () => {
  sizes = measure();
  listeners.forEach((listener) => listener(sizes));
});

export default class Dimensions {
  static get(name: 'window' | 'screen') {
    return sizes[name];
  }
  static addEventListener(_type: 'change', listener: Listener) {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  }
  /** React Native Web's `useWindowDimensions` still removes its listener this way. */
  static removeEventListener(_type: 'change', listener: Listener) {
    listeners.delete(listener);
  }
}
