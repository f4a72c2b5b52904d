// The icon on the phone's home screen and in the browser's tab: Quibo's face in its own light.
import { box, circle, clipped, down, glow, place, svg } from './kit.mjs';
import { quibo } from './quibo.mjs';

const face = quibo({ face: 'happy', pose: 'head' });

// Stores and phones cut the corners themselves, so the colour runs to the edges.
export const appIcon = svg(
  1024,
  1024,
  box(0, 0, 1024, 1024, 0, down('#2C3D6B', '#253255')),
  circle(512, 560, 620, glow('#3FA9B8', '#3A86A666', '#3A86A600')),
  place(face, 494, 596, 5.3),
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
