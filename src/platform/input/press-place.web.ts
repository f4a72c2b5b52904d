import type { GestureResponderEvent } from 'react-native';

/**
 * Where a view was pressed. The view must be empty, because a browser measures from the innermost element.
 */
export function pressPlace({ nativeEvent }: Pick<GestureResponderEvent, 'nativeEvent'>) {
  const { offsetX, offsetY } = nativeEvent as unknown as MouseEvent;
  return { x: offsetX, y: offsetY };
}
