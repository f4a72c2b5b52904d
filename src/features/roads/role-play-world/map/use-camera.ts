import { useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

/** Milliseconds in which the camera comes close, or goes back. */
export const DURATION_CAMERA = 1000;

/** The camera of a world, far at first. */
export function useCameraMiniGame() {
  const [isFocusCamera, setFocusCamera] = useState(false);
  /** From 0, far, to 1, close. */
  const zoom = useSharedValue(0);

  return {
    zoom,
    isFocusCamera,
    handleCamera(isFocused = false) {
      setFocusCamera(isFocused);
      zoom.set(withTiming(isFocused ? 1 : 0, { duration: DURATION_CAMERA }));
    },
  };
}
