import type { GestureResponderEvent } from 'react-native';

/**
 * Where a view was pressed, measured from its top left corner in the view's own points, even if it is shown
 * larger or smaller.
 */
export const pressPlace = ({ nativeEvent }: GestureResponderEvent) => ({
  x: nativeEvent.locationX,
  y: nativeEvent.locationY,
});
