// Busts and whole figures of the people in `cast.mjs`.
import { down, line, oval, path, place } from '../kit.mjs';
import { CLOTHES } from './clothes.mjs';
import { SKINS, backHair, backOfHead, face } from './head.mjs';

/** A person's head, neck and shoulders, down to y = 88. With `isAside` the head looks to the right. */
export function bust(person, isAside = false) {
  const {
    skin = 'light',
    wears: [garment, colors, extra],
  } = person;
  return [
    isAside ? place(backHair(person), -4, 0) : backHair(person),
    place(CLOTHES[garment](colors, extra), 0, -8),
    path('M-10 18H10V34Q0 46-10 34Z', SKINS[skin][2]),
    face(person, isAside),
  ];
}

/** The left and the right arm in each pose. Each is a curve, given by its shoulder, bend and hand. */
const ARMS = {
  hanging: ['-13 -54 -22 -44 -20 -32', '13 -54 22 -44 20 -32'],
  waving: ['-13 -54 -22 -44 -20 -32', '13 -54 27 -54 27 -72'],
  cheering: ['-13 -54 -27 -54 -27 -74', '13 -54 27 -54 27 -74'],
  holding: ['-13 -54 -22 -40 -7 -38', '13 -54 22 -40 7 -38'],
  reaching: ['-13 -54 -22 -44 -20 -32', '13 -54 20 -44 34 -48'],
  running: ['-12 -54 -26 -46 -22 -34', '12 -54 22 -40 30 -52'],
  lifting: ['-13 -54 -22 -44 -20 -32', '13 -54 24 -50 20 -64'],
  hips: ['-13 -54 -30 -44 -14 -36', '13 -54 30 -44 14 -36'],
};
/** The left and the right leg in each pose, given by the hip, bend and foot. */
const LEGS = {
  standing: ['-7 -32 -7 -18 -7 -6', '7 -32 7 -18 7 -6'],
  running: ['-4 -32 -2 -16 -22 -16', '5 -32 20 -26 15 -6'],
  walking: ['-5 -32 -6 -18 -13 -6', '5 -32 8 -18 11 -6'],
  sitting: ['-7 -30 -13 -32 -11 -13', '7 -30 13 -32 11 -13'],
};
const numbers = (curve) => curve.split(' ').map(Number);

const arm = (curve, sleeve, skin) => {
  const [x, y, bendX, bendY, handX, handY] = numbers(curve);
  // The sleeve ends before the hand.
  const [cuffX, cuffY] = [(handX * 2 + bendX) / 3, (handY * 2 + bendY) / 3];
  return [
    line(`M${cuffX} ${cuffY}L${handX} ${handY}`, skin, 8),
    line(`M${x} ${y}Q${bendX} ${bendY} ${cuffX} ${cuffY}`, sleeve, 9),
  ];
};
const leg = (curve, trousers) => {
  const [x, y, bendX, bendY, footX, footY] = numbers(curve);
  return [
    oval(footX + 2, footY + 3, 7.5, 4, '#FFFFFF'),
    line(`M${x} ${y}Q${bendX} ${bendY} ${footX} ${footY}`, trousers, 11),
  ];
};

/**
 * A whole person, about 108 high, who stands on (0, 0).
 * @param holding markup in front of the chest, drawn around (0, -44)
 * @param turned whether the person is seen from behind
 */
export function figure(
  person,
  { arms = 'hanging', legs = 'standing', trousers = '#3B5287', holding = '', turned = false } = {},
) {
  const {
    skin = 'light',
    wears: [, colors],
  } = person;
  const tones = SKINS[skin];
  const drawnArms = ARMS[arms].map((curve) => arm(curve, colors[1], tones[1]));
  const armsInFront = arms === 'holding' || arms === 'hips';
  return [
    place(backHair(person), 0, -80, 0.6),
    LEGS[legs].map((curve) => leg(curve, trousers)),
    armsInFront ? '' : drawnArms,
    path('M-10-62Q0-56 10-62Q18-60 18-50L16-30Q0-24-16-30L-18-50Q-18-60-10-62Z', down(...colors)),
    path('M-5-68H5V-60Q0-55-5-60Z', tones[2]),
    place(turned ? backOfHead(person) : face(person), 0, -80, 0.6),
    holding,
    armsInFront ? drawnArms : '',
  ];
}
