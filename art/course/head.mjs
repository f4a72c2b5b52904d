// Heads, 52 x 60 units large and drawn around (0, 0).
import { ball, circle, clipped, down, line, oval, path, place } from '../kit.mjs';
import { HATS, hair } from './hair.mjs';

export const INK = '#1F2C4D';
const HEAD =
  'M0-31C18-31 26.5-19 26.5-3C26.5 15 15 29.5 0 29.5C-15 29.5-26.5 15-26.5-3C-26.5-19-18-31 0-31Z';

/** The light, middle and dark tone of each skin. */
export const SKINS = {
  light: ['#FFE6D0', '#FBCBA8', '#EFAE86'],
  warm: ['#FFD9B5', '#F2B58A', '#DE9768'],
  tan: ['#EDBE93', '#D59A6B', '#BC7E50'],
  brown: ['#B98260', '#96623F', '#7C4D30'],
};
const HAIRS = {
  black: down('#3A3F5C', '#20253F'),
  brown: down('#8A5A43', '#63392A'),
  ginger: down('#E08A4A', '#BF622B'),
  grey: down('#E3E8F0', '#B9C3D3'),
};

const MOUTHS = {
  smile: line('M-7 12Q0 19 7 12', INK, 2.8),
  // A half-open mouth, for people who speak.
  talk: [oval(0, 14.5, 6, 3.6, INK), oval(0, 16.4, 3.4, 1.6, '#FF8A7A')],
  laugh: [
    path('M-9 10.5Q0 13.5 9 10.5Q8 21 0 21Q-8 21-9 10.5Z', INK),
    path('M-5 18Q0 14.5 5 18Q3 21 0 21Q-3 21-5 18Z', '#FF8A7A'),
  ],
};

export const eye = (x) => [oval(x, 0, 4, 5.2, INK), circle(x - 1.3, -1.8, 1.6, '#fff')];
export const shutEye = (x) => line(`M${x - 4.5} 0.5Q${x} 3.5 ${x + 4.5} 0.5`, INK, 2.6);
const glasses = line(
  'M-18.5-1A8 8 0 1 1-2.5-1A8 8 0 1 1-18.5-1ZM2.5-1A8 8 0 1 1 18.5-1A8 8 0 1 1 2.5-1ZM-2.5-2Q0-4 2.5-2',
  '#3B5287',
  2.4,
);

/** The part of the hair that is behind the head and the shoulders. */
export const backHair = ({ hair: [style, color] }) => hair(style, HAIRS[color]).back;

/** How far the eyes, nose and mouth move to the right in a face that looks to the right. */
const ASIDE = 8;

const ears = (skin) => [-26, 26].map((x) => circle(x, 2, 5.6, skin));

/**
 * The eyes, nose, mouth, moustache and glasses. With `isBare`, the eyes and the mouth are left out, because
 * the caller draws them separately.
 */
function features({
  skin = 'light',
  hair: [, hairColor],
  mouth = 'smile',
  glasses: hasGlasses = false,
  moustache = false,
  blinks = false,
  isBare = false,
}) {
  return [
    [-17, 17].map((x) => oval(x, 9, 5, 3.4, '#FF8F80', { opacity: 0.5 })),
    isBare ? '' : [-10.5, 10.5].map(blinks ? shutEye : eye),
    line('M-15.5-10Q-11-13-6.5-10.5M15.5-10Q11-13 6.5-10.5', HAIRS[hairColor], 2.6),
    line('M-1 5Q2 8-1 8.5', SKINS[skin][2], 2),
    isBare ? '' : MOUTHS[mouth],
    moustache
      ? path('M0 8C4 5 12 8 14 13C8 14 3 14 0 12C-3 14-8 14-14 13C-12 8-4 5 0 8Z', HAIRS[hairColor])
      : '',
    hasGlasses ? glasses : '',
  ];
}

/**
 * The clip path for the hair of a head that is turned to the right. It cuts off what hangs down on the far
 * side.
 */
const NEAR_SIDE = 'M-60-60H60V-26Q30-13 20-13V60H-60Z';

/** A head with the hair in front of it, a hat and glasses. With `isAside` it looks to the right. */
export function face(person, isAside = false) {
  const {
    skin = 'light',
    hair: [style, hairColor],
    hat,
    hatColors = ['#3B5287', '#253255'],
  } = person;
  const tones = SKINS[skin];
  const { front, hidesEars } = hair(style, HAIRS[hairColor]);
  const head = path(HEAD, ball(...tones.slice(0, 2)));
  const headwear = hat ? HATS[hat](hatColors) : '';
  if (!isAside) return [ears(tones[1]), head, features(person), front, headwear];
  return [
    head,
    clipped(HEAD, place(features(person), ASIDE, 0)),
    clipped(NEAR_SIDE, front),
    hidesEars
      ? ''
      : [circle(-17, 4, 5.6, tones[1]), line('M-18.5 1.5Q-14.5 3-17 6.5', tones[2], 1.8)],
    place(headwear, ASIDE / 3, 0),
  ];
}

export const backOfHead = ({ skin = 'light', hair: [style, color] }) => [
  ears(SKINS[skin][1]),
  path(HEAD, SKINS[skin][1]),
  path('M-27-4C-27-42 27-42 27-4C27 12 22 20 14 22Q0 27-14 22C-22 20-27 12-27-4Z', HAIRS[color]),
  hair(style, HAIRS[color]).front,
];
