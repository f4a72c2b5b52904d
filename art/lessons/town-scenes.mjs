import { balloons, shoppingBag } from '../course/belongings.mjs';
import { clothesRack, counter, mirrorGlass } from '../course/indoors.mjs';
import { house, shop, tower } from '../course/places.mjs';
import { car, plane, signpost, suitcase } from '../course/travel.mjs';
import { box, circle, down, line, path, place } from '../kit.mjs';
import { moon } from '../scenery.mjs';
import {
  aside,
  closeBy,
  CORAL,
  GROUND,
  land,
  NAVY,
  park,
  plain,
  pointer,
  room,
  says,
  sign,
  tableTop,
  TEAL,
  thing,
  town,
  who,
  WIDTH,
} from './stage.mjs';

const priceTag = (text, x, y, size = 1) =>
  place(
    [
      path('M-58 0L-34-26H52V26H-34Z', CORAL, {
        stroke: CORAL,
        'stroke-width': 8,
        'stroke-linejoin': 'round',
      }),
      circle(-40, 0, 5, '#fff'),
      sign(text, 12, 11, 30, '#fff'),
    ],
    x,
    y,
    size,
    -10,
  );

const day = (number, x, color) => [
  box(x - 40, 62, 80, 88, 12, '#fff'),
  path(`M${x - 40} 86V74A12 12 0 0 1 ${x - 28} 62H${x + 28}A12 12 0 0 1 ${x + 40} 74V86Z`, color),
  sign(number, x, 132, 38),
];

const track = box(0, 160, WIDTH, 40, 0, '#E58A68');

export const townScenes = {
  street: town(
    place(shop(), 104, 152, 0.95),
    place(shop({ cloth: TEAL }), 206, 152, 0.95),
    place(car(undefined, false), 156, 188, 0.7),
  ),
  corner: town(
    path('M196 110H226L262 163H190Z', '#8C9BB5'),
    line('M212 116L224 160', '#fff', 3, { 'stroke-dasharray': '8 9' }),
    place(shop(), 118, 152, 1.1),
    place(signpost(), 180, 158, 0.6),
    pointer(180, 84),
  ),
  bridge: land(
    'sky',
    '',
    path('M110 140H210L270 200H50Z', down('#7CCBF2', '#3FA6E3')),
    [70, 100, 130, 160, 190, 220, 250].map((x) =>
      line(`M${x} 146V${62 + ((x - 160) / 120) ** 2 * 84}`, CORAL, 3),
    ),
    line('M40 146Q160-22 280 146', CORAL, 8),
    box(14, 142, 292, 12, 5, '#5B72AE'),
  ),
  bus: town(thing('bus', 160, 108, 164)),
  near: park(
    place(house(), 100, 172, 0.95),
    place(shop(), 220, 172, 0.95),
    line('M146 150H174M152 143L145 150L152 157M168 143L175 150L168 157', CORAL, 4),
    thing('footprints', 160, 178, 26),
  ),

  price: plain('yellow', thing('t-shirt', 110, 98, 120), priceTag('200k', 212, 96, 0.9)),
  cheap: plain(
    'mint',
    thing('thong-sandal', 68, 98, 100),
    thing('thong-sandal', 116, 108, 100),
    sign('90k', 214, 72, 28, '#8C9BB5'),
    line('M184 68L244 56', NAVY, 3),
    priceTag('10k', 210, 116, 0.9),
  ),
  buy: room(
    'cream',
    closeBy('seller', 212, 88, 0.85),
    place(counter(124), 212, GROUND, 1.05),
    who('girl', 92, { arms: 'reaching' }),
    thing('dollar-banknote', 152, 114, 40),
    place(shoppingBag(), 56, GROUND, 0.6),
  ),
  size: plain(
    'lilac',
    [
      ['S', 62, 66],
      ['M', 140, 88],
      ['L', 238, 112],
    ].map(([letter, x, size]) => [
      thing('t-shirt', x, 140 - size / 2, size),
      sign(letter, x, 160, 28),
    ]),
  ),
  money: plain('mint', thing('dollar-banknote', 140, 92, 130), thing('coin', 218, 132, 62)),
  'How much is it?': plain(
    'sky',
    closeBy('boy', 84, 104, 1.1),
    thing('womans-hat', 204, 128, 92),
    priceTag('?', 206, 58, 0.75),
  ),
  'Can I try it on?': room(
    'pink',
    place(clothesRack(), 66, 170, 0.85),
    who('girl', 160, { arms: 'holding', holding: thing('dress', 0, -34, 54) }),
    place(mirrorGlass(), 244, 176, 1.1),
  ),
  "I'll take it": room(
    'yellow',
    who('colleague', 120, { arms: 'lifting' }, 1.3),
    thing('credit-card', 156, 88, 36),
    thing('shopping-bags', 66, 152, 64),
    says('check-mark-button', 214, 54),
  ),

  ticket: plain('lilac', thing('admission-tickets', 160, 100, 156)),
  train: park(
    line(`M0 176H${WIDTH}`, '#5B72AE', 5),
    thing('railway-car', 226, 126, 112),
    thing('locomotive', 112, 118, 128),
  ),
  airport: land(
    'sky',
    '',
    box(0, 160, WIDTH, 40, 0, '#8C9BB5'),
    line(`M0 182H${WIDTH}`, '#fff', 3, { 'stroke-dasharray': '16 14' }),
    place(tower(150, 44, ['#FFFFFF', '#D5E6EE']), 180, 162),
    box(58, 86, 16, 76, 0, '#fff'),
    box(44, 66, 44, 24, 7, '#5B72AE'),
    place(plane(), 190, 60, 1.1),
  ),
  hotel: town(thing('hotel', 160, 90, 150), place(suitcase(), 78, 166, 0.55)),
  travel: plain(
    'sky',
    thing('globe-showing-asia-australia', 200, 104, 112),
    thing('airplane', 240, 44, 52),
    who('girl', 96, { arms: 'waving', legs: 'walking' }),
    place(suitcase(), 52, GROUND, 0.66),
  ),

  invite: room(
    'pink',
    place(balloons(), 40, 110, 0.8),
    who('girl', 100, { arms: 'reaching' }),
    thing('love-letter', 164, 112, 48),
    who('boy', 226, { arms: 'cheering' }),
    says('birthday-cake', 164, 44),
  ),
  free: park(
    who('guide', 112, { arms: 'hips' }),
    thing('musical-note', 154, 46, 30),
    thing('umbrella-on-ground', 214, 134, 104),
  ),
  tonight: land(
    'night',
    moon(160, 48, 22),
    who('girl', 104, { arms: 'holding', holding: thing('popcorn', 0, -46, 28) }, 1.1),
    who('boy', 216, { arms: 'waving' }, 1.1),
  ),
  join: park(
    who('girl', 74, undefined, 1),
    who('seller', 122, { arms: 'waving' }, 1),
    thing('plus', 184, 116, 40),
    who('boy', 238, { arms: 'waving', legs: 'walking' }, 1),
  ),
  happy: plain(
    'mint',
    thing('smiling-face-with-smiling-eyes', 160, 100, 132),
    thing('sparkles', 66, 62, 44),
    thing('sparkles', 254, 66, 36),
  ),

  yesterday: plain(
    'peach',
    day('14', 104, CORAL),
    aside(day('15', 216, TEAL)),
    line('M214 50Q160 10 108 48M110 32L106 50L124 50', CORAL, 5),
  ),
  begin: park(
    track,
    line('M150 162L136 198', '#fff', 6),
    who('boy', 96, { arms: 'running', legs: 'running' }),
    thing('play-button', 208, 84, 72),
  ),
  finish: park(
    track,
    who('girl', 140, { arms: 'cheering', legs: 'running' }),
    line('M74 140Q140 158 204 140', CORAL, 6),
    thing('chequered-flag', 228, 96, 88),
  ),
  remember: plain(
    'lilac',
    closeBy('grandmother', 100, 104),
    circle(152, 80, 5, '#fff'),
    circle(166, 70, 8, '#fff'),
    circle(220, 68, 46, '#fff'),
    thing('school', 220, 66, 62),
  ),
  story: plain(
    'cream',
    tableTop(160),
    thing('castle', 160, 68, 96),
    thing('dragon', 84, 76, 60),
    thing('sparkles', 236, 60, 40),
    thing('open-book', 160, 146, 104),
  ),
};
