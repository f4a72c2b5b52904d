// Draws a speaking mouth: a cross-section from the side, and a view from the front.
import { clipped, down, line, oval, path, place } from '../kit.mjs';

const SKIN = '#FFD9BD';
const SKIN_EDGE = '#F2B58F';
const LIP = '#EE7C82';
const LIP_EDGE = '#D65D68';
const CAVITY = '#7C2F42';
const TONGUE = ['#FF9C94', '#F06F75'];
const TONGUE_EDGE = '#D9555F';
const TOOTH = '#FFFFFF';
const GUM = '#F7B2A6';

const at = ([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`;

/** A smooth line through points. */
function curve(points) {
  const all = [points[0], ...points, points.at(-1)];
  return points.slice(1).map((point, index) => {
    const [before, start, , after] = all.slice(index, index + 4);
    const handle = (from, other, sign) =>
      [0, 1].map((axis) => from[axis] + (sign * other[axis]) / 6);
    const lean = (a, b) => [b[0] - a[0], b[1] - a[1]];
    return `C${at(handle(start, lean(before, point), 1))} ${at(handle(point, lean(start, after), -1))} ${at(point)}`;
  });
}

const outlined = (color, width = 1) => ({ stroke: color, 'stroke-width': width });

/** The position of the middle of each lip, from the side. */
const lipsOf = ({ gap, pout, bite }) => ({
  upper: [30 - pout, 66 - gap * 0.35],
  lower: [31 - pout + bite * 5, 70 + gap * 0.65 - bite * 3],
});

function profile({ jaw }, { upper: [x, y], lower: [lowerX, lowerY] }) {
  const chin = jaw * 1.1;
  const d = [
    `M190-30L46-30C44 6 34 20 18 37Q14 44 24 47Q31 48 31 52`,
    `Q${x + 1} 55 ${x - 3} ${y - 3}L${x + 8} ${y + 2}L${lowerX + 8} ${lowerY}`,
    `L${lowerX - 3} ${lowerY + 4}Q${lowerX + 1} ${lowerY + 10} 36 ${86 + chin}`,
    `Q26 ${94 + chin} 32 ${106 + chin}Q42 ${118 + chin} 66 ${116 + chin}`,
    `Q94 ${116 + chin * 0.6} 100 190L190 190Z`,
  ];
  return path(d.join(''), SKIN, outlined(SKIN_EDGE, 1.6));
}

function cavity({ jaw }, { upper: [x, y], lower: [lowerX, lowerY] }) {
  const d = [
    `M${x + 3} ${y + 2}L44 62C50 62 52 57 58 51C68 43 92 42 106 49Q120 56 121 66`,
    `Q124 55 131 55Q138 55 138 64L138 190L112 190Q108 122 84 ${112 + jaw}L56 ${103 + jaw}`,
    `Q48 ${96 + jaw} 45 ${86 + jaw}L${lowerX + 4} ${lowerY + 1}Z`,
  ];
  const palate = 'M49 61C52 57 56 50 62 47C72 42 92 42 106 49Q119 55 121 66';
  return path(d.join(''), CAVITY) + line(palate, GUM, 3.4);
}

function tongue({ jaw, tipX, tipY, frontX, frontY, topX, topY, backX, backY }) {
  const root = at([Math.max(tipX + 9, 53) + 8, 103 + jaw]);
  const surface = [
    [tipX, tipY],
    [frontX, frontY],
    [topX, topY],
    [backX, backY],
    [122, 108],
    [121, 190],
  ];
  const d = [
    `M${root}Q${at([Math.max(tipX + 9, 53), tipY + 9])} ${at([tipX + 3, tipY + 4])}`,
    `Q${at([tipX - 2, tipY + 2.5])} ${at(surface[0])}`,
    ...curve(surface),
    `L110 190Q100 ${118 + jaw} ${root}Z`,
  ];
  return path(d.join(''), down(...TONGUE), outlined(TONGUE_EDGE, 1.4));
}

const teeth = ({ jaw }) =>
  [
    'M42 56L49 56L47.5 67Q45.5 71.5 43.5 70Z',
    `M43.5 ${89 + jaw}L50 ${89 + jaw}L48.5 ${76 + jaw}Q46.5 ${71.5 + jaw} 45 ${75 + jaw}Z`,
  ].map((d) => path(d, TOOTH, outlined('#D5DCE6', 0.8)));

const lip = (x, y, turn) => place(oval(0, 0, 9, 6, LIP, outlined(LIP_EDGE)), x, y, 1, turn);

const breath = ({ air, gap, pout }) =>
  [-5, 0, 5].map((rise) => {
    const y = 69 + gap * 0.2;
    const d = `M${20 - pout} ${y + rise * 0.7}L${6 - pout} ${y + rise * 1.6}`;
    return line(d, '#3DB5D8', 2, { opacity: air.toFixed(2) });
  });

/**
 * Draws the cross-section for an area of 160 x 150 units. The drawing is larger than that, so the caller has
 * to clip it.
 */
export function sideView(pose) {
  const lips = lipsOf(pose);
  return [
    profile(pose, lips),
    cavity(pose, lips),
    tongue(pose),
    teeth(pose),
    lip(lips.upper[0] + 3.5, lips.upper[1] - 2.5, 24),
    lip(lips.lower[0] + 3.5, lips.lower[1] + 3.5, -20),
    pose.air > 0.05 ? breath(pose) : '',
  ]
    .flat()
    .join('');
}

/**
 * The outline of the lips between the heights `top` and `bottom`, extending by `width` to each side. Spread
 * lips end in corners, round ones don't.
 */
function mouthLine(top, bottom, width, round) {
  const bend = (from, to) => from + (to - from) * Math.min(1, round * 1.3);
  const [sideX, sideY] = [width * bend(0.55, 1), bend(1.25, 0.7)];
  const [midX, midY] = [width * bend(0.2, 0.5), bend(1.25, 1.04)];
  const foot = bottom * 1.05;
  return [
    `M${-width} 0C${-sideX} ${top * sideY} ${-midX} ${top * midY} 0 ${top}`,
    `C${midX} ${top * midY} ${sideX} ${top * sideY} ${width} 0`,
    `C${sideX} ${bottom * sideY} ${width * 0.5} ${foot} 0 ${foot}`,
    `C${-width * 0.5} ${foot} ${-sideX} ${bottom * sideY} ${-width} 0Z`,
  ].join('');
}

/** The teeth and the tongue, as far as they are visible between the open lips. */
function insideLips({ jaw, width, bite, tipX, tipY }, top, bottom) {
  const isOut = tipX < 42;
  const upper = bite > 0.3 ? top + 4 : top + Math.min(7.5, -top * 1.37);
  const lower = bottom - 1.5 + jaw * 0.25;
  const lying = Math.max(3, -top * 0.94 + (84 - tipY) * 0.18);
  return [
    isOut ? '' : oval(0, bottom + 3, width * 0.62, lying, TONGUE[1]),
    path(`M${-width}-30L${width}-30L${width} ${upper}Q0 ${upper + 1.6} ${-width} ${upper}Z`, TOOTH),
    path(`M${-width} 40L${width} 40L${width} ${lower}Q0 ${lower - 1.5} ${-width} ${lower}Z`, TOOTH),
    isOut ? oval(0, upper + 2.6, width * 0.55, 4.6, TONGUE[0], outlined(TONGUE_EDGE)) : '',
  ];
}

const face = ({ jaw }) => [
  path(
    `M-52-90L52-90L52-30C52-4 46 ${24 + jaw} 24 ${42 + jaw}` +
      `Q0 ${54 + jaw} -24 ${42 + jaw}C-46 ${24 + jaw} -52-4 -52-30Z`,
    SKIN,
    outlined(SKIN_EDGE, 1.4),
  ),
  line('M-9-25Q-5-21 0-22Q5-21 9-25', SKIN_EDGE, 2.2),
  line(`M-7 ${27 + jaw}Q0 ${24 + jaw} 7 ${27 + jaw}`, SKIN_EDGE, 1.6),
];

/** Draws the mouth from the front, around the middle of the lips. The drawing is about 100 wide. */
export function frontView(pose) {
  const { gap, pout, width } = pose;
  const round = Math.max(0, pout) / 9;
  const half = gap * (0.62 + round * 0.12);
  const [top, bottom] = [-half * 0.8, half * 1.2 + 0.5];
  const thick = 6.5 + round * 1.5;
  const inner = mouthLine(top, bottom, width - 2.5, round);
  const shut = `M${1 - width} 0Q${-width * 0.4} 1.5 0 0Q${width * 0.4} 1.5 ${width - 1} 0`;
  return [
    face(pose),
    path(mouthLine(top - thick, bottom + thick, width + 3, round), LIP, outlined(LIP_EDGE)),
    gap < 1
      ? line(shut, LIP_EDGE, 1.6)
      : clipped(inner, path(inner, CAVITY), insideLips(pose, top, bottom)),
  ]
    .flat()
    .join('');
}
