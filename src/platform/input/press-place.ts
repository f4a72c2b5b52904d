import type { GestureResponderEvent } from 'react-native';

/** Where a view has been pressed, in points from its upper left corner, however large it is shown. */
export const pressPlace = ({ nativeEvent }: GestureResponderEvent) => ({
  x: nativeEvent.locationX,
  y: nativeEvent.locationY,
});
