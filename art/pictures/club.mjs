// The pictures of the speaking club: its terrace in the evening and by day, and its team.
import { CAST } from '../course/cast.mjs';
import { coffee } from '../course/food.mjs';
import { bust } from '../course/people.mjs';
import { COLORS, ball, box, circle, disc, down, glow, line, mirror, place, svg } from '../kit.mjs';
import { quibo } from '../quibo.mjs';
import { hills, light, moon, softShadow, stars } from '../scenery.mjs';
import { bubble, scribble, voice } from '../things.mjs';

const [WIDTH, HEIGHT] = [375, 240];

/** Bulbs on a cord that sags from edge to edge. */
const cord = (width, color) => {
  const count = Math.round(width / 25);
  return [
    line(`M0 12Q${width / 2} 48 ${width} 12`, color, 1.6),
    Array.from({ length: count }, (_, index) => {
      const part = (index + 0.5) / count;
      const [x, y] = [part * width, 17 + 72 * part * (1 - part)];
      return [
        circle(x, y, 13, glow('#FFE39Acc', '#FFD97A44', '#FFD97A00')),
        circle(x, y, 3.6, ball('#FFFDF0', '#FFE38A', '#FFC04A')),
      ];
    }),
  ];
};

/** The speaking club's evening sky, with bulbs on a cord. `far` is drawn behind the bulbs. */
export const evening = (width, height, ...far) => [
  box(0, 0, width, height, 0, down('#232C5C', '#4B3F84', '#A8618F', '#FFA878')),
  far,
  cord(width, '#14204A'),
];

const guest = (name, x, y, look = {}) => place(bust({ ...CAST[name], ...look }, true), x, y, 0.68);
const facing = (name, x, y, look) => place(mirror(guest(name, 0, 0, look)), x, y);

/**
 * The picture at the top of the lobby. The app covers its bottom with the learner's card, and its upper left
 * corner with the back button.
 */
const lobby = svg(
  WIDTH,
  HEIGHT,
  evening(
    WIDTH,
    HEIGHT,
    stars(WIDTH, 100, 24, 52850),
    moon(338, 54, 10),
    hills(WIDTH, 140, HEIGHT, '#6B4A8C', { seed: 5, swell: 22 }),
    hills(WIDTH, 158, HEIGHT, '#4A3C7E', { seed: 9, swell: 16, count: 4 }),
    light(187, 150, 170, '#FFCF8A', 0.55),
  ),

  guest('girl', 56, 134, { mouth: 'laugh' }),
  facing('colleague', 128, 136),
  guest('seller', 248, 136),
  facing('teacher', 320, 134, { mouth: 'laugh' }),
  place(quibo({ face: 'cheering', pose: 'cheering' }), 187, 156, 0.46),
  place(bubble(down('#3BDDB2', COLORS.teal), voice('#fff')), 96, 76, 0.56),
  place(mirror(bubble('#fff', scribble('#FFB08A'))), 284, 78, 0.56),

  box(0, 184, WIDTH, 60, 0, down('#E59A62', '#B9653F')),
  box(0, 184, WIDTH, 5, 0, '#fff', { opacity: 0.3 }),
  [92, 284].map((x) => place(coffee(), x, 200, 0.36)),
);

/**
 * The background of a club room, the terrace by day. `bulbs` are at the top of the screen, and the hills of
 * `morning` at the bottom.
 */
const bulbs = svg(WIDTH, 72, cord(WIDTH, '#8FCFC4'));
const morning = svg(
  WIDTH,
  190,
  hills(WIDTH, 62, 190, down('#D3F3EE', '#E4F8F4'), { seed: 5, swell: 30 }),
  hills(WIDTH, 104, 190, down('#BDEBE2', '#D3F3EE'), { seed: 9, swell: 22, count: 2 }),
);

/** The club's host, who keeps learners company until they play. */
const host = svg(
  220,
  160,
  softShadow(110, 148, 46, 7, 0.14),
  place(quibo({ face: 'happy', pose: 'waving' }), 110, 94, 0.86),
  place(bubble(down('#3BDDB2', COLORS.teal), voice('#fff')), 34, 66, 0.56),
  place(mirror(bubble(down('#FFB08A', '#FF8F63'), scribble('#fff'))), 188, 50, 0.5),
);

/** The portrait of a guest in the lobby's sample room. */
const portrait = (name, colors) => disc(48, colors, place(bust(CAST[name]), 24, 23, 0.42));

/** The picture of the club's team: a golden friend of Quibo's. */
const team = disc(
  64,
  [COLORS.mint, '#12908F'],
  place(quibo({ face: 'happy', pose: 'head', glowing: true }), 31, 39, 0.36),
);

/** The club's pictures for the folder `common`, which `lessons.mjs` fills. */
export const terrace = {
  img_bg_club: lobby,
  img_room_bulbs: bulbs,
  img_room_hills: morning,
  img_room_host: host,
  img_club_guest_1: portrait('girl', ['#FFF3D6', '#FFD79C']),
  img_club_guest_2: portrait('colleague', ['#FFEADF', '#FFC6AC']),
};

export const folders = { chat: { img_ruvi: team } };
