import type { GestureResponderEvent } from 'react-native';

/**
 * Where a view was pressed, in points from the view's top left corner. A transform of the view makes no
 * difference.
 */
export const pressPlace = ({ nativeEvent }: GestureResponderEvent) => ({
  x: nativeEvent.locationX,
  y: nativeEvent.locationY,
});
