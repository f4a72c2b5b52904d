// The scenes of the video library's short films, in addition to those in `film-scenes.mjs`.
import { resume } from '../course/belongings.mjs';
import { CAST } from '../course/cast.mjs';
import { greens, noodles, pot, steam } from '../course/food.mjs';
import { SKINS } from '../course/head.mjs';
import { blackboard, deskBell, keyBoard, lamp, window } from '../course/indoors.mjs';
import { map } from '../course/travel.mjs';
import { box, circle, down, line, mirror, oval, place } from '../kit.mjs';
import { cloud } from '../scenery.mjs';
import { phone } from '../things.mjs';
import { pair } from './film-scenes.mjs';
import { HEIGHT, NAVY, park, plain, room, sign, tableTop, thing, town, WIDTH } from './stage.mjs';

const view = place(window(), 160, 62, 0.8);
const plate = (...food) => [
  oval(160, 172, 46, 9, down('#FFFFFF', '#DDE8F0')),
  oval(160, 170, 32, 5, '#C9D8E2'),
  food,
];
const bowl = place(noodles(), 160, 186, 0.8);

const atTable = (wall, back, people, ...onTable) => room(wall, back, people, tableTop(), onTable);

const classroom = (faces, onTable) =>
  atTable(
    'mint',
    place(blackboard(sign('A B C', 0, 7, 20, '#fff')), 160, 62, 0.8),
    pair(faces, 'teacher', 'boy'),
    onTable,
  );

/** A phone and the hand that holds it, left of the person's head. */
function phoneInHand({ skin = 'light', wears: [, [, sleeve]] }) {
  const tone = SKINS[skin][1];
  return [
    line('M0 76L-30 290', sleeve, 56),
    line('M0 30V84', tone, 44),
    phone(),
    line('M-30 10H-5M-30 26H-2M-30 42H-5M30 40V12', tone, 14),
  ];
}

export const shortFilmScenes = {
  restaurant: (faces) =>
    atTable('cream', place(lamp(), 160, 0), pair(faces, 'girl', 'waiter'), plate()),
  served: (faces) =>
    atTable('cream', place(lamp(), 160, 0), pair(faces, 'girl', 'waiter'), [
      place(greens(), 138, 146, 0.5),
      bowl,
    ]),

  tea: (faces) =>
    atTable(
      'mint',
      place(lamp(), 160, 0),
      pair(faces, 'barista', 'colleague'),
      thing('teapot', 160, 142, 60),
    ),

  dinner: (faces) =>
    atTable('peach', view, pair(faces, 'girl', 'colleague'), [
      place(steam('#8C93A8'), 160, 136, 0.9),
      place(pot(), 160, 190, 0.75),
    ]),
  burnt: () =>
    plain(
      'cream',
      [
        [118, 62, 0.8],
        [196, 46, 1],
        [158, 78, 0.9],
      ].map(([x, y, size]) => place(cloud('#6B7288', 0.75), x, y, size)),
      thing('fire', 160, 84, 76),
      place(pot(), 160, 176, 1.25),
    ),
  pizza: () => plain('yellow', thing('pizza', 160, 100, 136)),

  classroom: (faces) => classroom(faces, thing('books', 160, 148, 50)),
  late: (faces) => classroom(faces, thing('alarm-clock', 160, 146, 46)),
  'road sign': () =>
    town(
      thing('school', 252, 106, 96),
      box(112, 110, 8, 76, 3, '#7F8FB0'),
      box(44, 44, 144, 78, 10, '#fff', { stroke: '#F2603F', 'stroke-width': 6 }),
      sign('SCHOOL', 116, 78, 24, NAVY),
      sign('GO SLOW', 116, 106, 24, '#E2452F'),
    ),

  interview: (faces) =>
    atTable('lilac', view, pair(faces, 'interviewer', 'colleague'), place(resume(), 160, 160, 0.6)),

  guitar: (faces) =>
    park(pair(faces, 'girl', 'boy', 100), place(mirror(thing('guitar', 0, 0, 92)), 204, 146)),

  // A split screen, because the two are in different places.
  'on the phone': (faces) =>
    room(
      'peach',
      box(160, 0, WIDTH / 2, HEIGHT, 0, down('#BFE9FA', '#E6F8F2')),
      pair(faces, 'grandmother', 'boy', 94),
      place(mirror(phoneInHand(CAST.grandmother)), 107, 98, 0.36, 10),
      place(phoneInHand(CAST.boy), 213, 98, 0.36, -10),
      box(157, 0, 6, HEIGHT, 0, '#fff'),
    ),

  'empty plate': (faces) =>
    atTable(
      'yellow',
      view,
      [pair(faces, 'girl', 'boy'), circle(248, 99, 5, '#6B3522')],
      plate(
        [
          [146, 168],
          [158, 172],
          [170, 167],
        ].map(([x, y]) => circle(x, y, 2.6, '#6B3522')),
      ),
    ),
  cat: () => plain('pink', thing('cat', 136, 96, 124), thing('chocolate-bar', 226, 126, 58)),

  taxi: (faces) => town(thing('taxi', 160, 122, 92), pair(faces, 'girl', 'driver', 104)),
  ticket: () =>
    plain(
      'sky',
      box(62, 50, 196, 100, 12, '#fff', { stroke: '#B9CFDB', 'stroke-width': 3 }),
      box(62, 50, 196, 30, 12, '#5C8AD8'),
      thing('airplane', 92, 114, 44),
      line('M130 56V144', '#B9CFDB', 3, { 'stroke-dasharray': '2 8' }),
      sign('FRIDAY', 194, 112, 26, NAVY),
      sign('9:00', 194, 138, 20, '#5C8AD8'),
    ),

  reception: (faces) =>
    atTable(
      'yellow',
      place(keyBoard(), 160, 60),
      pair(faces, 'receptionist', 'guide'),
      place(deskBell(), 160, 178, 0.7),
    ),
  'sea view': () =>
    room(
      'cream',
      box(106, 40, 108, 76, 5, '#B97B4B'),
      box(113, 47, 94, 62, 0, down('#BFE9FA', '#FFF0D0')),
      circle(186, 62, 8, '#FFD64A'),
      box(113, 82, 94, 27, 0, down('#3F9BF0', '#2E7FD8')),
      thing('sailboat', 146, 74, 28),
    ),

  lost: (faces) => town(pair(faces, 'attendant', 'guide', 104), place(map(), 206, 158, 0.7, -8)),
  'zoo map': () =>
    plain(
      'mint',
      place(map(), 160, 104, 2),
      thing('lion', 96, 84, 40),
      thing('elephant', 160, 122, 44),
      thing('giraffe', 222, 82, 44),
      box(126, 38, 68, 28, 8, '#F26F4C'),
      sign('ZOO', 160, 59, 21, '#fff'),
    ),
};
