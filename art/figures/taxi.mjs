// The driver's taxi seen from the front, 375 wide. `cab` is behind him, `wheel` and `bonnet` are in front of
// him.
import { box, circle, down, line, path, place } from '../kit.mjs';
import { words } from '../lettering.mjs';

const NAVY = '#253255';
const YELLOW = ['#FFE05A', '#F9AE1E'];

const sign = [
  box(122, 218, 130, 42, 12, down('#3B4A7A', NAVY)),
  words('TAXI', 187, 249, 27, '#FFE36B', { centred: true }),
];
/** The inside of the car: the rear wall, with a hole as its window, and the seat. */
const cabin = [
  path(
    'M62 292H313L400 830H-26ZM92 318Q84 318 82 326L66 452Q65 462 75 462H300Q310 462 309 452L293 326Q291 318 283 318Z',
    down('#4A5788', '#323D66'),
    { 'fill-rule': 'evenodd' },
  ),
  box(62, 486, 250, 300, 46, down('#35AFA6', '#1C8580')),
  box(132, 440, 110, 76, 26, down('#4CC4BA', '#2A9C95')),
];
const frame = [
  path(
    'M44 288Q52 256 92 256H283Q323 256 331 288L402 735H372L312 302Q310 292 300 292H75Q65 292 63 302L3 735H-27Z',
    down(...YELLOW),
  ),
  line('M92 263H283', '#fff', 5, { opacity: 0.6 }),
];
const charm = [
  line('M286 294V330', '#F26F4C', 2.4),
  place(box(-8, -8, 16, 16, 3, '#F2463C'), 286, 338, 1, 45),
  circle(286, 338, 3.6, '#FFD64A'),
  line('M286 350V372M281 350L279 369M291 350L293 369', '#F2463C', 2.6),
];
export const wheel = [
  line('M83 745A104 104 0 0 1 291 745', '#1B2340', 19),
  line('M88 728A100 100 0 0 1 286 728', '#fff', 2.4, { opacity: 0.16 }),
];
export const bonnet = [
  path('M-10 716Q187 682 385 716V830H-10Z', down('#39456F', NAVY)),
  path('M-10 744Q187 712 385 744V830H-10Z', down(...YELLOW)),
  line('M0 749Q187 719 375 749', '#fff', 4, { opacity: 0.55 }),
];

export const cab = [sign, cabin, frame, charm];
