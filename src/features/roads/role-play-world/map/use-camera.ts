import { useRef } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

import type { Cell } from '../records';

/** Milliseconds in which the camera comes close, or goes back. */
export const DURATION_CAMERA = 1000;
/** Milliseconds after which it surely stands still. */
export const CAMERA_AT_REST = DURATION_CAMERA + 100;

const CLOSE = 1.3;
/** Rows by which the player stands below the middle: there is room for the talk's panel. */
const ROWS_BELOW = 2;

/** How a world is shown, from far (0) to close to the player's cell (1). The order counts. */
export function cameraTransform(zoom: number, player: Cell, grid: Cell, partHeight: number) {
  'worklet';
  const toPlayer = partHeight * CLOSE * zoom;
  return [
    { scale: 1 + (CLOSE - 1) * zoom },
    { translateX: (grid.x / 2 - Math.floor(player.x)) * toPlayer },
    { translateY: -(grid.y / 2 - Math.floor(player.y) - ROWS_BELOW) * toPlayer },
  ] as const;
}

/** The camera of a world, far at first. */
export function useCameraMiniGame() {
  /** From 0, far, to 1, close. */
  const zoom = useSharedValue(0);
  const farAt = useRef(0);

  function handleCamera(isFocused = false) {
    const isClose = farAt.current === Infinity;
    if (isFocused === isClose) return;
    farAt.current = isFocused ? Infinity : Date.now() + DURATION_CAMERA;
    zoom.set(withTiming(isFocused ? 1 : 0, { duration: DURATION_CAMERA }));
  }

  return {
    zoom,
    handleCamera,
    /** Sends the camera back, and tells after how many milliseconds it is there. */
    sendCameraBack() {
      handleCamera(false);
      return Math.max(0, farAt.current - Date.now());
    },
  };
}
