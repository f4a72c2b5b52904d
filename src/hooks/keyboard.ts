import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/**
 * The height of the phone's keyboard, or 0 while it is hidden. In browsers it is always 0, because the page
 * shrinks instead.
 */
export function useKeyboard() {
  const [height, setHeight] = useState(0);

  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
        setHeight(endCoordinates.height),
      ),
      Keyboard.addListener('keyboardDidHide', () => setHeight(0)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);

  return height;
}
