import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** The height of the phone's keyboard, 0 while none is shown. Browsers shrink the page instead. */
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
