// Furniture, and what stands on or hangs above it. Everything stands on (0, 0), unless its comment says
// otherwise.
import { ball, box, circle, clipped, down, glow, line, oval, path, place } from '../kit.mjs';

/**
 * A light and a dark tone. `table` also takes the second one alone for its legs, so anything
 * passed as `top` must be a pair too.
 */
const WOOD = ['#E2A874', '#B97B4B'];

/** A counter, `width` wide and 46 high, as in shops and cafés. */
export const counter = (width = 120, front = ['#2CC7B6', '#12928F'], top = WOOD) => [
  box(-width / 2 + 4, -40, width - 8, 42, 0, down(...front)),
  Array.from({ length: Math.floor(width / 16) }, (_, index) =>
    box(-width / 2 + 12 + index * 16, -32, 2.6, 34, 1.3, '#14264A', { opacity: 0.12 }),
  ),
  box(-width / 2, -46, width, 10, 5, down(...top)),
];

/**
 * The legs lean outwards by 6 units: at a width of 110 they go from x = 41 at the top to 47 on the
 * floor, and the same on the left. The top comes last and covers their upper ends. Things on the
 * table belong at y = -46.
 */
export const table = (width = 110, top = WOOD) => [
  line(
    `M${-width / 2 + 14}-40L${-width / 2 + 8} 0M${width / 2 - 14}-40L${width / 2 - 8} 0`,
    top[1],
    7,
  ),
  box(-width / 2, -46, width, 10, 5, down(...top)),
];

/** A lamp that hangs from (0, 0). */
export const lamp = (color = ['#FFA27C', '#EC6446'], drop = 20) => [
  circle(0, drop + 22, 34, glow('#FFE99Ac0', '#FFE08A44', '#FFE08A00')),
  line(`M0 0V${drop}`, '#3B5287', 2.6),
  circle(0, drop + 16, 7, '#FFF6C8'),
  path(
    `M-20 ${drop + 17}C-20 ${drop + 2}-8 ${drop - 2} 0 ${drop - 2}C8 ${drop - 2} 20 ${drop + 2} 20 ${drop + 17}Z`,
    down(...color),
  ),
];
/**
 * The glow comes first, so it shines from behind the shade. The arm ends at (14, -64), inside the
 * shade, which hides the joint.
 */
export const deskLamp = () => [
  circle(30, -52, 30, glow('#FFE99Aaa', '#FFE08A33', '#FFE08A00')),
  oval(0, -3, 17, 4, '#3B5287'),
  line('M0-4L-12-36L14-64', '#3B5287', 5),
  path('M6-72L26-60L36-48L8-46Z', down('#FFA27C', '#EC6446')),
];

/**
 * One leaf, pointing straight up, is turned by five angles around its lower end at (0, -26). The
 * pot and its rim come afterwards and hide the point where the leaves meet.
 */
export const plant = (potColors = ['#FFA27C', '#EC6446']) => [
  [-46, -22, 0, 22, 46].map((turn, index) =>
    place(
      path(
        'M0 0C-13-14-11-36 0-50C11-36 13-14 0 0Z',
        down('#5AD3A8', index % 2 ? '#1F9F82' : '#2BB594'),
      ),
      0,
      -26,
      1,
      turn,
    ),
  ),
  path('M-19-30H19L14-3Q13 0 10 0H-10Q-13 0-14-3Z', down(...potColors)),
  box(-22, -34, 44, 8, 4, potColors[0]),
];

/**
 * `screen` is drawn in the laptop's own coordinates and isn't clipped. It has to stay within x =
 * -31 to 31 and y = -49 to -9 to look as if it were on the display.
 */
export const laptop = (screen = '') => [
  box(-36, -54, 72, 50, 6, down('#4B6398', '#253255')),
  box(-31, -49, 62, 40, 3, down('#F4FFFC', '#C9F0EA')),
  screen,
  path('M-42-6H42L47-1Q47 1 44 1H-44Q-47 1-47-1Z', down('#DCE6F0', '#A9B8CC')),
];

/**
 * Only the back and the seat stretch with `width`; each arm stays 24 wide. At 150 the seat spans x
 * = -61 to 61 and the arms begin at 51 on either side, so they overlap it by 10 and must come
 * last. At a width of 48 the arms would touch.
 */
export const sofa = (colors = ['#FFB08A', '#F27A50'], width = 150) => [
  line(`M${-width / 2 + 16}-6V0M${width / 2 - 16}-6V0`, '#9A5A34', 7),
  box(-width / 2 + 10, -72, width - 20, 60, 16, down(...colors)),
  box(-width / 2 + 14, -34, width - 28, 24, 8, colors[0]),
  line(`M0-32V-14`, '#14264A', 2.6, { opacity: 0.14 }),
  box(-width / 2, -48, 24, 42, 11, down(...colors)),
  box(width / 2 - 24, -48, 24, 42, 11, down(...colors)),
];

/** A board on a wall, 104 x 68, around (0, 0). */
export const blackboard = (writing = '') => [
  box(-52, -34, 104, 68, 7, down('#D99A6C', '#B06F45')),
  box(-46, -28, 92, 56, 3, down('#2F7F78', '#1F5F63')),
  writing,
];
/** A chart with growing columns on a white board, 92 x 64, around (0, 0). */
export const chart = () => [
  box(-46, -32, 92, 64, 7, '#fff', { stroke: '#B9CFDB', 'stroke-width': 2.6 }),
  [
    [-32, 16, '#8FE0D0'],
    [-14, 26, '#FFC766'],
    [4, 34, '#FF9C78'],
    [22, 46, '#1CB6AC'],
  ].map(([x, high, color]) => box(x, 24 - high, 12, high, 3, color)),
  line('M-32-4L-10-12L10-18L34-26', '#3B5287', 3.4),
];

/** A window, 70 x 70 by default, around (0, 0). */
export const window = (view = '', sky = ['#BFE9FA', '#E6F8F2'], width = 70, height = 70) => [
  box(-width / 2 - 5, -height / 2 - 5, width + 10, height + 10, 9, '#fff'),
  clipped(
    `M${-width / 2} ${-height / 2}H${width / 2}V${height / 2}H${-width / 2}Z`,
    box(-width / 2, -height / 2, width, height, 0, down(...sky)),
    view,
  ),
];

/**
 * The worktop lies at y = -64, above the body that begins at -60, so a pot on the stove belongs at
 * -64.
 */
export const stove = () => [
  box(-46, -60, 92, 60, 7, down('#F4F9FC', '#C6D5E2')),
  box(-34, -40, 68, 32, 6, down('#4B6398', '#253255')),
  line('M-26-46H26', '#93A6BF', 4),
  box(-26, -32, 52, 16, 4, down('#FFC766', '#F0843A')),
  [-34, -22, 22, 34].map((x) => circle(x, -52, 3.8, '#F26F4C')),
  box(-48, -64, 96, 7, 3.5, '#3B5287'),
];

/**
 * Shared by the clothes below. Its hook reaches about 17 units above (0, 0), so clothes hang from
 * this point and don't stand on it.
 */
const hanger = line('M0-8Q6-12 2-16Q-4-18-4-13M0-8L-17 2M0-8L17 2', '#7F8FB0', 2.6);
/**
 * The fabric follows the hanger and covers most of it, so that the hook and the tips of the arms
 * stay visible.
 */
const dress = (colors) => [
  hanger,
  path('M-10-2Q0 6 10-2L15 14L10 20L22 58Q0 66-22 58L-10 20L-15 14Z', down(...colors)),
];
const jacket = (colors) => [
  hanger,
  path('M-12-3Q0 5 12-3L23 6L26 44H17V52H-17V44H-26L-23 6Z', down(...colors)),
  line('M0 4V50', '#fff', 2.6, { opacity: 0.7 }),
];
/**
 * The rail is at y = -104. At -86 the top of a hook comes to about -103, within the thickness of
 * the rail. The dresses are 62 long at full size, so the first one ends at -24, clear of the
 * floor.
 */
export const clothesRack = () => [
  line('M-54 0V-104H54V0M-66 0H-42M42 0H66', '#5B72AE', 5),
  place(dress(['#FFB3C2', '#EC7090']), -30, -86),
  place(jacket(['#8FB7F0', '#4F7FD0']), 4, -86),
  place(dress(['#FFE36B', '#F9AE1E']), 34, -86, 0.92),
];

/**
 * `colors` changes the seat alone. The armrests keep their dark red and come last, because they
 * overlap its sides.
 */
export const cinemaSeat = (colors = ['#FF7A66', '#C9352C']) => [
  box(-21, -50, 42, 52, 13, down(...colors)),
  box(-27, -22, 9, 24, 4.5, '#8C2430'),
  box(18, -22, 9, 24, 4.5, '#8C2430'),
];

export const deskBell = () => [
  box(-26, -7, 52, 8, 4, '#3B5287'),
  path('M-22-8C-22-26-10-34 0-34C10-34 22-26 22-8Z', down('#FFE97A', '#F9A825')),
  circle(0, -37, 4.6, '#F08F1C'),
  line('M-14-14Q-13-24-5-27', '#fff', 3.6, { opacity: 0.8 }),
];

/** A board with room keys, 74 x 50, around (0, 0). */
export const keyBoard = () => [
  box(-37, -25, 74, 50, 7, down(...WOOD)),
  [-22, 0, 22].map((x, index) => place(key(), x, -11, 0.34, 90 + (index - 1) * 5)),
];

/** A horizontal key, about 90 long. (0, 0) is the middle of its ring. */
export const key = (colors = ['#FFE36B', '#F9A825']) => [
  box(10, -5, 60, 10, 4, colors[1]),
  box(44, 0, 8, 18, 3, colors[1]),
  box(58, 0, 8, 14, 3, colors[1]),
  circle(0, 0, 19, down(...colors)),
  circle(0, 0, 8, '#fff', { opacity: 0.85 }),
];

/**
 * The receiver comes last, because it lies across the top of the body. The dots sit on a circle of
 * radius 9 around (0, -17), the middle of the dial, and stay inside its radius of 14.
 */
export const telephone = () => [
  path('M-34-34H34L46-6Q48 0 42 0H-42Q-48 0-46-6Z', down('#FF9C78', '#E2553A')),
  circle(0, -17, 14, '#FFF6F0'),
  [0, 60, 120, 180, 240, 300].map((turn) => {
    // `Math.cos` and `Math.sin` need radians. A turn of 60 degrees puts the dot at about (4.5,
    // -9.2), to the lower right, since y grows downwards.
    const angle = (turn * Math.PI) / 180;
    return circle(Math.cos(angle) * 9, -17 + Math.sin(angle) * 9, 2.4, '#3B5287');
  }),
  path(
    'M-48-44C-52-62-22-66 0-66C22-66 52-62 48-44Q47-36 38-36H30Q24-36 24-44Q0-50-24-44Q-24-36-30-36H-38Q-47-36-48-44Z',
    down('#4B6398', '#253255'),
  ),
];

/**
 * The frame is an arc of radius 32 around a ball of radius 27, so it shows as a ring at the left
 * and below. Its lowest point, at about y = -14, meets the foot.
 */
export const globe = () => [
  box(-18, -6, 36, 7, 3.5, '#B06F45'),
  line('M0-8V-16', '#B06F45', 6),
  line('M-12-74A32 32 0 1 0 28-26', '#F9AE1E', 4.6),
  circle(0, -46, 27, ball('#B8EBFF', '#4FB0E6')),
  path(
    'M-18-58Q-8-70 2-64Q4-54-6-50Q-12-42-19-46ZM6-46Q18-52 24-42Q20-28 10-26Q2-34 6-46Z',
    '#6CCB7A',
  ),
];

/**
 * Each book overlaps the one below it by 1 unit, so no gap shows between them: the middle one ends
 * at y = -13 and the lowest begins at -14.
 */
export const books = () => [
  box(-34, -14, 68, 15, 4, down('#8FB7F0', '#4F7FD0')),
  box(-28, -28, 62, 15, 4, down('#FFA27C', '#EC6446')),
  box(-32, -41, 56, 14, 4, down('#FFE36B', '#F9AE1E')),
  line('M-20-34H4M-16-20H10M-22-6H6', '#fff', 3.6, { opacity: 0.8 }),
];

/**
 * The bundles are 13 high but only 8 apart. Each one covers the top 5 units of the one below,
 * which gives the look of a pile. The band comes last and runs over all three.
 */
export const money = () => [
  [0, 1, 2].map((index) => box(-38, -14 - index * 8, 76, 13, 4, index % 2 ? '#7ED6A0' : '#52B97C')),
  box(-10, -32, 20, 32, 3, '#FFF0C2'),
];

/** A standing mirror. */
export const mirrorGlass = () => [
  line('M-14 0L-6-14M14 0L6-14', '#B06F45', 5),
  oval(0, -56, 24, 44, down('#FFE0B5', '#D99A6C')),
  oval(0, -56, 19, 39, down('#EFFBFF', '#B5DDF0')),
  line('M-9-66L4-84M-6-52L10-74', '#fff', 4, { opacity: 0.9 }),
];
