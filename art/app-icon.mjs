// The app's icons for the home screen, for notifications and for the browser's tab. All of them show Quibo's
// face.
import { box, circle, clipped, down, glow, line, path, place, svg } from './kit.mjs';
import { quibo } from './quibo.mjs';

const face = quibo({ face: 'happy', pose: 'head' });

// App stores and phones round the corners themselves, so the background fills the whole square.
const icon = (x, y, size) =>
  svg(
    1024,
    1024,
    box(0, 0, 1024, 1024, 0, down('#2C3D6B', '#253255')),
    circle(512, 560, 620, glow('#3FA9B8', '#3A86A666', '#3A86A600')),
    place(face, x, y, size),
  );

export const appIcon = icon(494, 596, 5.3);

/** Android can cut this icon to any shape. Only the middle two thirds are always visible. */
export const androidIcon = icon(500, 592, 3.9);

const WHITE = '#fff';

/**
 * Android shows the icon of a notification as a silhouette in one colour, so the eyes and the mouth are
 * holes.
 */
export const notificationIcon = svg(
  96,
  96,
  place(
    [
      path(
        'M0-55C37-55 62-31 62 5C62 39 38 55 0 55C-38 55-62 39-62 5C-62-31-37-55 0-55Z' +
          'M-36-6A12 15 0 0 0-12-6A12 15 0 0 0-36-6ZM12-6A12 15 0 0 0 36-6A12 15 0 0 0 12-6Z' +
          'M-16 20Q0 26 16 20Q14 38 0 38Q-14 38-16 20Z',
        WHITE,
        { 'fill-rule': 'evenodd' },
      ),
      line('M-17-50Q-22-66-33-71', WHITE, 8),
      line('M17-50Q20-72 34-80', WHITE, 8),
      circle(-35, -72, 9, WHITE),
      circle(38, -84, 14, WHITE),
    ],
    48,
    58,
    0.56,
  ),
);

export const favicon = svg(
  64,
  64,
  clipped(
    'M14 0H50Q64 0 64 14V50Q64 64 50 64H14Q0 64 0 50V14Q0 0 14 0Z',
    box(0, 0, 64, 64, 0, down('#2C3D6B', '#253255')),
    place(face, 31, 39, 0.42),
  ),
);
