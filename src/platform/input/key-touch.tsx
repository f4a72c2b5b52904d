import { View, type ViewProps } from 'react-native';

export interface KeyTouchProps extends ViewProps {
  onDown: () => void;
  onUp: () => void;
}

/**
 * The touch area of a key of an on-screen keyboard. React Native's own presses follow one finger at a time,
 * so they lose letters when the next finger comes down before the last one is up. Android needs more: see
 * `key-touch.android.tsx`.
 */
export const KeyTouch = ({ onDown, onUp, ...area }: KeyTouchProps) => (
  <View {...area} onTouchStart={onDown} onTouchEnd={onUp} onTouchCancel={onUp} />
);
