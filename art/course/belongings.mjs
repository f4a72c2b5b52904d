// What people wear, carry and play with. Most things are about 100 units large. They stand on (0, 0), or are
// drawn around it.
import { ball, box, circle, down, line, oval, path, place } from '../kit.mjs';
import { plumpStar } from '../stages.mjs';

/**
 * The handle comes first, so the bag covers its ends. `sign` is placed at its own size and should
 * stay within about 31 units of the middle, half the bag's width at that height.
 */
export const shoppingBag = (colors = ['#FFA27C', '#EC6446'], sign = plumpStar('#fff')) => [
  line('M-13-62V-72Q-13-84 0-84Q13-84 13-72V-62', '#3B5287', 4.6),
  path('M-28-66H28L34-4Q34 0 30 0H-30Q-34 0-34-4Z', down(...colors)),
  place(sign, 0, -32),
];

/**
 * The collar repeats the curve of the shirt's neckline, so both paths must change together or a
 * gap opens between them.
 */
export const tshirt = () => [
  path(
    'M-20-84Q0-72 20-84L50-68L40-44L28-49V-4Q28 0 24 0H-24Q-28 0-28-4V-49L-40-44L-50-68Z',
    down('#4FD8C2', '#159F98'),
  ),
  path('M-20-84Q0-72 20-84L15-86Q0-78-15-86Z', '#0F827F'),
  place(plumpStar('#FFE36B'), 0, -40, 1.3),
];

/**
 * Brim, crown and band are stacked in that order. The band dips to y = -5 in the middle and the
 * crown to -6, so the band hides the crown's lower edge.
 */
export const strawHat = () => [
  oval(0, -8, 48, 10, down('#FFE0A0', '#E9B45E')),
  path('M-25-10C-27-34-16-42 0-42C16-42 27-34 25-10Q0-2-25-10Z', down('#FFF0CE', '#F3CB82')),
  path('M-25.5-19Q0-11 25.5-19L25-9Q0-1-25-9Z', '#F26F4C'),
];

/**
 * The feet and bells come before the body, which covers their inner parts. Each hour mark is drawn
 * above (0, 0), turned about that point, and only then moved to the middle of the face at y = -43.
 * The hands and the pin use the same middle, so moving the face means changing them all.
 */
export const alarmClock = () => [
  line('M-24-6L-32 0M24-6L32 0', '#3B5287', 7),
  [-25, 25].map((x) =>
    place(
      path('M-15 0A15 15 0 0 1 15 0Z', down('#FFE36B', '#F9A825')),
      x,
      -76,
      1,
      x > 0 ? 38 : -38,
    ),
  ),
  line('M0-84V-92M-8-93H8', '#3B5287', 6),
  circle(0, -43, 41, down('#FF9C78', '#E2553A')),
  circle(0, -43, 32, '#FFFDF6'),
  [0, 90, 180, 270].map((turn) => place(line('M0-27V-24', '#B9CFDB', 4), 0, -43, 1, turn)),
  line('M0-43V-62M0-43L13-35', '#253255', 5.5),
  circle(0, -43, 4.5, '#F26F4C'),
];

/**
 * The flap's upper corners curve over 11 units to match the radius of the case; change both
 * together. The clasp runs from y = -36 to -20, so it straddles the flap's edge, which is at -27
 * in the middle.
 */
export const briefcase = () => [
  line('M-16-58V-68Q-16-74-10-74H10Q16-74 16-68V-58', '#6B3F28', 7),
  box(-48, -60, 96, 60, 11, down('#D98F5C', '#A65F34')),
  path('M-48-36Q0-18 48-36V-49Q48-60 37-60H-37Q-48-60-48-49Z', down('#EBA874', '#C47A49')),
  box(-9, -36, 18, 16, 5, down('#FFE36B', '#F9A825')),
];

/**
 * The neck reaches down to y = -50, 12 units behind the top of the body, so no gap shows. The
 * strings come last to cross the sound hole, and end on the bridge at y = -10.
 */
export const guitar = () => [
  box(-5, -116, 10, 66, 3, '#7A452B'),
  box(-9, -124, 18, 20, 5, '#5B3422'),
  path(
    'M0-62C16-62 22-52 18-42C16-36 30-32 30-16C30-2 16 2 0 2C-16 2-30-2-30-16C-30-32-16-36-18-42C-22-52-16-62 0-62Z',
    down('#FFC27A', '#E2853A'),
  ),
  circle(0, -32, 9, '#6B3522'),
  box(-11, -12, 22, 5, 2.5, '#6B3522'),
  line('M-2-118V-10M2-118V-10', '#FFF0D0', 1.2, { opacity: 0.9 }),
];

/**
 * Nothing clips the dark patches to the ball; their own coordinates follow the rim. The corner at
 * (-4, -47), for example, is about 23.3 units from the centre, just inside the radius of 24.
 */
export const football = () => [
  circle(0, -24, 24, ball('#FFFFFF', '#D3DEE8')),
  path('M0-34L9-27L6-17H-6L-9-27Z', '#253255'),
  path(
    'M-4-47H4L7-41L0-37L-7-41ZM-23-31L-17-33L-14-26L-19-19L-24-22ZM23-31L17-33L14-26L19-19L24-22ZM-13-5L-10-12L-3-10L-4-1Q-9-1-13-5ZM13-5L10-12L3-10L4-1Q9-1 13-5Z',
    '#253255',
  ),
];

/**
 * `goods` go in front of the handle but behind the wicker, so only what rises above the rim at y =
 * -50 shows. The handle peaks at about y = -83.
 */
export const basket = (goods = '') => [
  line('M-38-44C-38-96 38-96 38-44', '#C47A49', 7),
  goods,
  path('M-48-46H48L38-4Q37 0 33 0H-33Q-37 0-38-4Z', down('#F3C087', '#C98A50')),
  line('M-45-32H45M-42-18H42', '#9A5F30', 3, { opacity: 0.45 }),
  line('M-24-44L-19-2M0-44V-2M24-44L19-2', '#9A5F30', 3, { opacity: 0.45 }),
  box(-52, -50, 104, 10, 5, '#E2A66A'),
];

/**
 * The lower edge has six scallops, each 18 wide, from -54 to 54. The pale panel retraces the
 * middle two, so it must follow any change to them.
 */
export const umbrella = (colors = ['#FFA27C', '#EC6446']) => [
  line('M0-86V-8Q0 2-9 2Q-16 2-16-6', '#3B5287', 5),
  path(
    'M-54-52C-50-88-22-98 0-98C22-98 50-88 54-52Q45-62 36-52Q27-62 18-52Q9-62 0-52Q-9-62-18-52Q-27-62-36-52Q-45-62-54-52Z',
    down(...colors),
  ),
  path('M-18-52C-17-76-8-92 0-98C8-92 17-76 18-52Q9-62 0-52Q-9-62-18-52Z', '#fff', {
    opacity: 0.3,
  }),
];

/**
 * Each pair is the tip of a drop, which ends 14 units lower: (-8, 10) reaches y = 24. The drops
 * hang below y = 0 instead of standing on it. The spaces in the path matter, because numbers
 * without a minus sign would run together.
 */
export const rain = (color = '#5CB4EE') => [
  [
    [-26, 0],
    [-8, 10],
    [10, 0],
    [28, 10],
  ].map(([x, y]) =>
    path(
      `M${x} ${y}C${x + 6} ${y + 9} ${x + 4} ${y + 14} ${x} ${y + 14}C${x - 4} ${y + 14} ${x - 6} ${y + 9} ${x} ${y}Z`,
      color,
    ),
  ),
];

/** A diploma with its ribbon, 110 x 84, around (0, 0). */
export const diploma = () => [
  box(-54, -40, 108, 76, 8, down('#FFE08A', '#F5AF36')),
  box(-48, -34, 96, 64, 5, '#FFFDF6'),
  line('M-22-20H22', '#1CB6AC', 6),
  line('M-34-6H34M-34 5H8', '#CFDDE4', 4),
  path('M18 18L12 46L25 38L38 46L32 18Z', '#E2553A'),
  circle(25, 16, 15, down('#FFE36B', '#F9A825')),
  place(plumpStar('#FFF8D6'), 25, 16, 0.9),
];

/** A wooden block, 46 wide; `sign` is drawn around its middle. */
export const block = (sign, color = '#1CB6AC') => [
  box(-23, -46, 46, 46, 8, down('#FFE3B5', '#E9B673')),
  box(-17, -40, 34, 34, 5, '#FFF8EA'),
  box(-17, -40, 34, 34, 5, color, { opacity: 0.16 }),
  place(sign, 0, -23),
];

/**
 * The strings meet at (0, 0), where a hand can hold them. Each starts 18 units below its balloon's
 * centre, as -82 + 18 = -64, but is written out by hand, so moving a balloon means moving its
 * string too.
 */
export const balloons = () => [
  line('M-26-64Q-16-30 0 0M2-84Q4-40 0 0M28-66Q18-30 0 0', '#7F8FB0', 1.8),
  [
    [-27, -82, ['#FFA596', '#EC5A4A']],
    [28, -84, ['#9CC7FF', '#4F86DA']],
    [1, -102, ['#FFE97A', '#F9AE1E']],
  ].map(([x, y, colors]) => [
    path(`M${x - 4} ${y + 22}H${x + 4}L${x} ${y + 15}Z`, colors[1]),
    oval(x, y, 16, 19, ball(...colors)),
    oval(x - 6, y - 8, 3, 5, '#fff', { opacity: 0.6 }),
  ]),
];

/** A waving hand, about 90 high. (0, 0) is the middle of the palm. */
export const wavingHand = (skin = ['#FFE0C2', '#F7BC90']) => {
  // (x, y) is the knuckle, about which the finger turns. The box goes on 10 units below it, so
  // that the palm can cover the lower end.
  const finger = (x, y, turn, length) =>
    place(box(-6, -length, 12, length + 10, 6, skin[0]), x, y, 1, turn);
  // The palm comes after the fingers and thumb to hide where they join, and the cuff after the
  // palm to hide the wrist. The outer turn of 12 tilts the whole hand about the palm.
  return place(
    [
      finger(-15, -8, -13, 28),
      finger(-3, -12, -3, 33),
      finger(9, -10, 7, 30),
      finger(20, -3, 18, 23),
      place(box(-6.5, -26, 13, 32, 6.5, skin[0]), -17, 12, 1, -52),
      path('M-22-12H26C30 8 24 34 4 34C-14 34-24 20-22-12Z', down(...skin)),
      line('M-8 10Q4 4 14 12', '#E2A074', 2.6),
      box(-14, 32, 34, 16, 6, down('#2CC7B6', '#12928F')),
    ],
    0,
    0,
    1,
    12,
  );
};

/**
 * Each arc is a half circle, its radius half the distance between its ends. The first one bottoms
 * out at -66 + 20 = -46, exactly where the single tube begins.
 */
export const stethoscope = () => [
  line('M-20-92V-66A20 20 0 0 0 20-66V-92M0-46V-28A17 17 0 0 0 34-28V-40', '#3B5287', 6),
  circle(34, -46, 10, down('#FFE36B', '#F9A825')),
  circle(34, -46, 4.6, '#fff'),
  circle(-20, -93, 5, '#F26F4C'),
  circle(20, -93, 5, '#F26F4C'),
];

/** A sheet with a portrait and lines, 56 x 74, around (0, 0). */
export const resume = () => [
  box(-28, -37, 56, 74, 6, '#fff', { stroke: '#C9DCE4', 'stroke-width': 2 }),
  box(-21, -30, 20, 22, 4, '#BFEBE6'),
  circle(-11, -21, 4.6, '#F7BC90'),
  path('M-19-8Q-11-18-3-8Z', '#F26F4C'),
  line('M6-26H20M6-16H16M-20 4H20M-20 14H20M-20 24H6', '#C4D6DC', 4),
];

/** A calendar page, 80 wide, around (0, 0). */
export const calendarPage = () => [
  box(-40, -36, 80, 78, 10, '#fff', { stroke: '#C9DCE4', 'stroke-width': 2 }),
  path('M-40-14V-26Q-40-36-30-36H30Q40-36 40-26V-14Z', down('#FFA27C', '#EC6446')),
  line('M-18-44V-30M18-44V-30', '#253255', 6),
  Array.from({ length: 12 }, (_, day) =>
    box(-30 + (day % 4) * 16.5, -5 + Math.floor(day / 4) * 15, 10, 9, 3, '#D5E3E6'),
  ),
  circle(8, 14.5, 12, 'none', { stroke: '#1CB6AC', 'stroke-width': 4.6 }),
];

/** A menu card with a fork beside it, around (0, 0). */
export const menu = () => [
  box(-36, -42, 54, 84, 6, down('#FF9C78', '#E2553A')),
  box(-30, -36, 42, 72, 4, '#FFFDF6'),
  circle(-9, -20, 8, '#FFD66B'),
  line('M-22-4H4M-22 8H4M-22 20H-8', '#D3C4AE', 4),
  line('M32 40V-10M24-40V-22Q24-10 32-10Q40-10 40-22V-40M32-40V-20', '#8FA3BF', 5),
];

/**
 * Each pencil is drawn upright and turned about its foot, so the points fan out. The lead's sides
 * keep to the slope of the wood: at y = -66 the wood is 2 units wide on either side, the lead 1.8.
 */
export const pencils = () => [
  [
    [-13, -12, '#FFC93A'],
    [0, 0, '#8FB7F0'],
    [13, 10, '#FF8A7A'],
  ].map(([x, turn, color]) =>
    place(
      [
        box(-5, -58, 10, 60, 2, color),
        path('M-5-57H5L0-72Z', '#FFE9CC'),
        path('M-1.8-66H1.8L0-72Z', '#253255'),
      ],
      x,
      0,
      1,
      turn,
    ),
  ),
];

/**
 * Drawn around (0, 0). The stripe has square corners and spans the full width, which works because
 * it starts at y = -13, below the rounded corners that end at -15.
 */
export const card = (colors = ['#8FB7F0', '#4F7FD0']) => [
  box(-34, -22, 68, 44, 7, down(...colors)),
  box(-34, -13, 68, 8, 0, '#253255'),
  box(-26, 4, 16, 11, 3, '#FFE36B'),
  line('M0 12H22', '#fff', 4),
];

/**
 * The flag starts at x = 1, inside the pole's half width of 2.3, so the two touch. It points
 * right; mirror it for the other side.
 */
export const pennant = (colors = ['#FF9C78', '#E2553A']) => [
  line('M0 0V-70', '#B06F45', 4.6),
  path('M1-70L40-57L1-42Z', down(...colors)),
];
