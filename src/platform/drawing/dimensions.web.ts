/**
 * The toolkit's `Dimensions` for the browser. On a desktop the page is a phone frame (see
 * `public/index.html`), and that frame is the window that every part of the app must see.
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
  /** The toolkit's own `useWindowDimensions` still ends its listener this way. */
  static removeEventListener(_type: 'change', listener: Listener) {
    listeners.delete(listener);
  }
}
