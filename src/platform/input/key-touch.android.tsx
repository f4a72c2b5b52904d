import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { activation } from './activation';
import type { KeyTouchProps } from './key-touch';

/**
 * The touch area of a key of an on-screen keyboard. On Android, React Native reports every further finger to
 * the view under the first one, so fast typing would repeat letters. The gesture library finds the key under
 * each finger.
 */
export function KeyTouch({ onDown, onUp, ...area }: KeyTouchProps) {
  // A manual gesture reports every finger on the key, and takes none from other views. It never ends, so its
  // `onBegin` would be called for the first press only.
  const fingers = Gesture.Manual()
    .runOnJS(true)
    .onTouchesDown(onDown)
    .onTouchesUp(onUp)
    .onTouchesCancelled(onUp);
  const press = () => {
    onDown();
    onUp();
  };
  return (
    <GestureDetector gesture={fingers}>
      <View {...area} {...activation(press)} />
    </GestureDetector>
  );
}
