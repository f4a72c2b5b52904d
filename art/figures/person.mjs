// Draws a person who stands, walks or talks, seen from the front, from behind, or from the side, facing
// right. The person is about 108 units high, and (0, 0) is between the feet.
import { backHair, backOfHead, face, SKINS } from '../course/head.mjs';
import { circle, clipped, down, line, oval, path, place } from '../kit.mjs';
import { POSES } from './poses.mjs';

const HIP = -34;
const SHOULDER = -58;
/** The length of each half of a leg, and of each half of an arm. */
const LEG = 12.7;
const ARM = 12.6;
const HEAD = { y: -84, size: 0.66 };

const round = (value) => Math.round(value * 10) / 10;

/** Darkens a colour, for limbs in the shadow of the body. */
const shaded = (color) =>
  `#${[1, 3, 5]
    .map((at) =>
      Math.round(parseInt(color.slice(at, at + 2), 16) * 0.84)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;

/**
 * The position of the knee or the elbow of a limb whose two bones are equally long. `side` (1 or -1) is the
 * direction in which it bends.
 */
function joint([x, y], [toX, toY], bone, side) {
  const [across, along] = [toX - x, toY - y];
  const length = Math.hypot(across, along) || 1;
  const out = (side * Math.sqrt(Math.max(0, bone ** 2 - (length / 2) ** 2))) / length;
  return [x + across / 2 + along * out, y + along / 2 - across * out];
}

const limb = (points, color, width) =>
  line(`M${points.map((point) => point.map(round).join(' ')).join('L')}`, color, width);

const TORSO = {
  front: 'M-10-64Q0-60 10-64Q17-62 17.5-54L16-33Q0-28-16-33L-17.5-54Q-17-62-10-64Z',
  side: 'M-7-64Q0-61 6-64Q11-60 12-50L11-33Q0-29-11-33L-11-52Q-11-62-7-64Z',
};

const SOLE = '#14264A40';
const shoe = (x, y, turn, color, isAside) =>
  place(
    isAside
      ? [
          path('M-6.5-7.5H4Q5.5-5 9.5-4.5Q13-3.5 12.5 1H-7Q-7.5-4-6.5-7.5Z', color),
          line('M-6.5 0.5H12', SOLE, 1.6),
        ]
      : [
          path('M-7-1.5Q-7-8 0-8Q7-8 7-1.5Q7 2 0 2Q-7 2-7-1.5Z', color),
          line('M-6 0.8Q0 2 6 0.8', SOLE, 1.6),
        ],
    x,
    y,
    1,
    turn,
  );

function leg([x, y, turn = 0], hip, { trousers, shoes }, isAside) {
  const ankle = [x - (isAside ? 1 : 0), y - 9];
  const knee = isAside ? joint(hip, ankle, LEG, 1) : [(hip[0] + x) / 2, (hip[1] + ankle[1]) / 2];
  return [limb([hip, knee, ankle], trousers, 11), shoe(x, y, turn, shoes, isAside)];
}

const along = (from, to, share) => from.map((value, axis) => value + (to[axis] - value) * share);

function arm(hand, shoulder, elbow, sleeve, skin, hasShortSleeves) {
  const cuff = hasShortSleeves
    ? [shoulder, along(shoulder, elbow, 0.8)]
    : [shoulder, elbow, along(elbow, hand, 0.75)];
  return [limb([shoulder, elbow, hand], skin, 7.5), limb(cuff, sleeve, 9.5)];
}

/**
 * The clip path for the hair of a person seen from the side. It cuts off what hangs down on the far side.
 */
const NEAR_HAIR = 'M-70-70H60V-32Q36-10 18-8L6 40V90H-70Z';

const HEADS = {
  front: (who) => face(who),
  side: (who) => face(who, true),
  // Seen from behind, the back hair is in front of the head, so it is drawn last.
  back: (who) => [backOfHead(who), backHair(who)],
};

/**
 * @param who a look as in `cast.mjs`, with what `looks.mjs` adds to it
 * @param view "front", "side" or "back"
 * @param at the progress of two steps, from 0 to 1. Without it, the person stands
 * @param breath how far the chest has sunk
 * @param free the position of the hand that holds nothing, while it gestures
 */
export function person(who, view = 'front', { at, breath = 0, free, mouth = who.mouth } = {}) {
  const { skin = 'light', wears, shoes, trousers, hasShortSleeves } = who;
  const [, colors] = wears;
  const isAside = view === 'side';
  const { legs, hands, rise } = POSES[isAside ? 'side' : 'front'](at);
  const hips = isAside ? [0, 0] : [-7, 7];
  const shoulders = isAside ? [2, -1] : [-13.5, 13.5];
  // In the side view, the arm and the leg with the index 0 are the far ones, in the shadow of the body.
  const tint = (color, index) => (isAside && !index ? shaded(color) : color);
  const piece = (name) => who[name]?.[view] ?? '';

  const drawnLeg = (index) =>
    leg(
      legs[index],
      [hips[index], HIP - rise],
      { trousers: tint(trousers, index), shoes: tint(shoes, index) },
      isAside,
    );
  const drawnArm = (index) => {
    const hand = (!index && free) || (who.hands?.[view] ?? hands)[index];
    const shoulder = [shoulders[index], SHOULDER];
    const [x, y] = along(shoulder, hand, 0.5);
    const elbow = isAside ? joint(shoulder, hand, ARM, -1) : [x + (index ? 2.5 : -2.5), y];
    return [
      arm(hand, shoulder, elbow, tint(colors[1], index), SKINS[skin][1], hasShortSleeves),
      index && who.holds ? place(who.holds, ...hand) : '',
      (index ? who.holds : free) ? circle(...hand, 3.9, SKINS[skin][1]) : '',
    ];
  };
  const hair = isAside ? clipped(NEAR_HAIR, backHair(who)) : backHair(who);
  const back = [
    place(hair, isAside ? -4 : 0, HEAD.y, HEAD.size),
    piece('behind'),
    isAside ? drawnArm(0) : '',
  ];
  const front = [
    piece('over'),
    path('M-5-68H5V-62Q0-58-5-62Z', SKINS[skin][2]),
    place(HEADS[view]({ ...who, mouth }), isAside ? 1 : 0, HEAD.y, HEAD.size),
    isAside ? '' : drawnArm(0),
    drawnArm(1),
  ];
  return [
    place(back, 0, breath - rise),
    drawnLeg(0),
    drawnLeg(1),
    place(path(TORSO[isAside ? 'side' : 'front'], down(...colors)), 0, -rise),
    place(front, 0, breath - rise),
  ];
}

/** The soft shadow under a person's feet. */
export const shadow = oval(0, 0, 21, 4.5, '#14264A', { opacity: 0.2 });
