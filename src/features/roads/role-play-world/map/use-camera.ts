import { useRef } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

import type { Cell } from '../records';

/** How long the camera takes to zoom in or out, in milliseconds. */
export const DURATION_CAMERA = 1000;
/** How long to wait until the camera has surely stopped, in milliseconds. */
export const CAMERA_AT_REST = DURATION_CAMERA + 100;

const CLOSE = 1.3;
/** When the camera is close, it aims this many rows above the player. */
const ROWS_BELOW = 2;

/**
 * The transforms that show the world from afar (`zoom` 0) or close to the player's cell (1). Their order
 * matters, because the scale also applies to the translations after it.
 */
export function cameraTransform(zoom: number, player: Cell, grid: Cell, partHeight: number) {
  'worklet';
  const toPlayer = partHeight * CLOSE * zoom;
  return [
    { scale: 1 + (CLOSE - 1) * zoom },
    { translateX: (grid.x / 2 - Math.floor(player.x)) * toPlayer },
    { translateY: -(grid.y / 2 - Math.floor(player.y) - ROWS_BELOW) * toPlayer },
  ] as const;
}

/** The camera of a world. It starts zoomed out. */
export function useCameraMiniGame() {
  /** 0 is zoomed out, 1 is zoomed in. */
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
    /** Zooms out. Returns how many milliseconds that still takes. */
    sendCameraBack() {
      handleCamera(false);
      return Math.max(0, farAt.current - Date.now());
    },
  };
}
