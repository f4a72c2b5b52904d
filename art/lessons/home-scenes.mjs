import { blackboard, books, lamp, plant, sofa, stove, table, window } from '../course/indoors.mjs';
import { pot } from '../course/food.mjs';
import { house } from '../course/places.mjs';
import { box, circle, down, line, mirror, oval, path, place } from '../kit.mjs';
import { cloud, sun } from '../scenery.mjs';
import {
  aside,
  closeBy,
  CORAL,
  GROUND,
  land,
  park,
  plain,
  pointer,
  room,
  says,
  sign,
  tableTop,
  TEAL,
  thing,
  who,
} from './stage.mjs';

const FAMILY = {
  father: ['doctor', 66, 1.3],
  mother: ['interviewer', 126, 1.22],
  sister: ['girl', 182, 1],
  brother: ['boy', 234, 1],
};

/** The whole family. With `meant`, an arrow points to one of them, and the others are faded. */
const family = (meant) =>
  room(
    'peach',
    Object.entries(FAMILY).map(([role, [name, x, size]]) => {
      const drawn = who(name, x + 8, { arms: role === meant ? 'waving' : 'hanging' }, size);
      if (!meant) return drawn;
      return role === meant ? [drawn, pointer(x + 8, GROUND - 106 * size - 3)] : aside(drawn);
    }),
    meant ? '' : thing('red-heart', 216, 44, 40),
  );

/** A podium with three steps. The winner is on the step whose rank is `meant`. */
const podium = (meant) =>
  room(
    'yellow',
    [
      [2, 96, 34],
      [1, 160, 50],
      [3, 224, 24],
    ].map(([rank, x, height]) => [
      box(x - 31, GROUND - height, 62, height, 5, rank === meant ? CORAL : '#B9C8DE'),
      sign(String(rank), x, GROUND - height / 2 + 8, 22, '#fff'),
      rank === meant
        ? place(who(rank === 1 ? 'girl' : 'boy', x, { arms: 'cheering' }, 1), 0, -height)
        : '',
    ]),
    thing(meant === 1 ? '1st-place-medal' : '2nd-place-medal', meant === 1 ? 236 : 172, 66, 64),
  );

const doorway = (x) => [
  box(x - 42, 26, 84, 134, 6, '#fff'),
  box(x - 35, 33, 70, 127, 3, down('#BFE9FA', '#E6F8F2')),
];
const curtain = path('M-86 0H-48Q-52 60-76 84Q-66 104-68 122H-86Z', down('#5FD6C4', TEAL));
const halfPie = 'M0-62A62 62 0 0 0 0 62Z';

export const homeScenes = {
  hello: park(who('girl', 124, { arms: 'waving' }, 1.4), says('waving-hand', 208, 56)),
  name: plain(
    'mint',
    closeBy('girl', 96, 98),
    box(152, 62, 116, 76, 12, CORAL),
    box(160, 84, 100, 46, 6, '#fff'),
    circle(210, 73, 4, '#fff'),
    sign('Lan', 210, 118, 30),
  ),
  friend: park(
    who('colleague', 128, { arms: 'reaching' }, 1.35),
    who('boy', 190, { arms: 'waving' }, 1.35),
    thing('soccer-ball', 76, 168, 34),
  ),
  meet: park(
    who('girl', 84, { arms: 'reaching', legs: 'walking' }),
    who('boy', 226, { arms: 'waving' }),
    circle(156, 66, 32, '#fff'),
    thing('handshake', 156, 66, 50),
  ),
  goodbye: land(
    'dawn',
    sun(160, 128, 20),
    place(house(), 256, 166, 0.8),
    who('girl', 86, { arms: 'waving' }, 1.3),
    who('boy', 196, { arms: 'waving', legs: 'walking', turned: true }, 0.95),
  ),

  family: family(),
  mother: family('mother'),
  father: family('father'),
  sister: family('sister'),
  brother: family('brother'),
  'Good morning': room(
    'yellow',
    place(window(sun(0, 6, 15)), 160, 66, 1.05),
    who('boy', 78, { arms: 'cheering' }, 1.05),
    who('interviewer', 238, { arms: 'waving' }, 1.3),
  ),
  'Thank you': room(
    'pink',
    who('grandmother', 92, { arms: 'reaching' }),
    thing('wrapped-gift', 152, 116, 52),
    who('girl', 212, { arms: 'holding' }, 1.1),
    says('red-heart', 160, 44, true),
  ),
  'See you later': park(
    place(house(), 78, 172, 1),
    who('interviewer', 128, { arms: 'waving' }, 1),
    who('boy', 218, { arms: 'waving', legs: 'walking' }, 1.1),
    says('alarm-clock', 174, 40, true),
  ),

  number: plain(
    'sky',
    [
      ['3', 84, 122, TEAL],
      ['7', 160, 78, CORAL],
      ['5', 236, 122, '#7C63E6'],
    ].map(([digit, x, y, color]) => [
      box(x - 34, y - 34, 68, 68, 16, color),
      sign(digit, x, y + 17, 48, '#fff'),
    ]),
  ),
  first: podium(1),
  second: podium(2),
  half: plain(
    'lilac',
    circle(160, 100, 76, '#fff'),
    place(
      [
        path(halfPie, '#E9A85C'),
        place(path(halfPie, '#FFD9E0'), 0, 0, 0.86),
        [-34, 0, 34].map((y) => circle(y ? -18 : -36, y, 7, '#E2452F')),
        line('M0-62A62 62 0 0 1 0 62', '#B7A6F5', 3, { 'stroke-dasharray': '2 9' }),
      ],
      160,
      100,
    ),
  ),
  hundred: plain('yellow', sign('100', 160, 128, 80, CORAL)),

  house: park(place(house(), 160, GROUND, 1.55)),
  room: room(
    'lilac',
    place(window(), 96, 68, 0.8),
    place(lamp(), 176, 0, 1.1),
    oval(160, 184, 110, 11, '#B7A6F5'),
    thing('bed', 190, 130, 116),
    place(plant(), 76, 178, 0.9),
  ),
  door: room('mint', thing('door', 160, 92, 156), place(plant(), 74, 172, 0.8)),
  window: room(
    'peach',
    place(
      window([sun(-20, -18, 9), place(cloud(), 18, -14, 0.3)], undefined, 84, 68),
      160,
      84,
      1.5,
    ),
    line('M160 32V136M96 84H224', '#fff', 6),
    box(80, 138, 160, 9, 4, '#C98A57'),
    place([curtain, mirror(curtain)], 160, 22),
    line('M66 22H254', '#B06F45', 6),
  ),
  kitchen: room(
    'yellow',
    place(stove(), 110, GROUND, 1.15),
    place(pot(), 110, 108, 0.9),
    place(table(96), 224, GROUND),
    thing('cooking', 208, 118, 42),
    thing('carrot', 248, 120, 34),
    place(window(), 224, 52, 0.66),
  ),
  'Please come in': room(
    'cream',
    doorway(104),
    who('boy', 104, { legs: 'walking' }, 1.1),
    who('girl', 196, { arms: 'reaching' }),
    line('M128 176H164M156 169L164 176L156 183', CORAL, 4),
  ),
  'Make yourself at home': room(
    'mint',
    place(sofa(), 190, GROUND, 1.1),
    who(
      'boy',
      190,
      { legs: 'sitting', arms: 'holding', holding: thing('hot-beverage', 0, -46, 26) },
      1.15,
    ),
    who('interviewer', 64, { arms: 'reaching' }),
  ),
  'Close the door': room(
    'sky',
    doorway(130),
    path('M95 33L150 22V172L95 160Z', down('#C98A57', '#A8683C')),
    circle(141, 102, 4.5, '#FFD64A'),
    thing('dashing-away', 56, 84, 48),
    who('girl', 214, { arms: 'hips' }),
    line('M132 182Q156 182 166 166M156 168L166 166L169 176', CORAL, 4),
  ),

  shirt: plain(
    'mint',
    place(
      [
        path(
          'M-22-60L-52-48L-76 40L-56 46L-42-6V64H42V-6L56 46L76 40L52-48L22-60Z',
          down('#8FB7F0', '#5C8AD8'),
        ),
        path('M-22-60H22L0-36Z', '#3F68B0'),
        path('M-20-66L0-38L-14-26L-30-56ZM20-66L0-38L14-26L30-56Z', '#fff'),
        line('M0-36V62M14-10H32V8H14Z', '#4F7FD0', 2),
        [-18, 4, 26, 48].map((y) => circle(0, y, 3.2, '#fff')),
      ],
      160,
      102,
    ),
  ),
  shoes: plain('yellow', thing('running-shoe', 182, 84, 108), thing('running-shoe', 140, 110, 116)),
  dress: plain('pink', thing('dress', 160, 100, 150)),
  hat: plain('sky', thing('womans-hat', 160, 96, 150)),
  wear: room(
    'lilac',
    thing('coat', 84, 100, 96),
    line('M134 96H166M155 85L166 96L155 107', CORAL, 6),
    who('boy', 216, { arms: 'cheering' }),
  ),

  school: park(thing('school', 160, 98, 164), who('girl', 72, { legs: 'walking' }, 0.66)),
  teacher: room(
    'cream',
    place(blackboard(sign('A B C', 0, 8, 22, '#fff')), 196, 78, 1.4),
    who('teacher', 84, { arms: 'lifting' }, 1.3),
  ),
  book: plain('peach', thing('open-book', 160, 96, 150)),
  question: plain('sky', closeBy('boy', 116, 104), says('red-question-mark', 208, 58)),
  learn: plain(
    'mint',
    closeBy('girl', 150, 84, 1.1),
    tableTop(),
    thing('open-book', 150, 148, 72),
    place(books(), 64, 162),
    thing('light-bulb', 216, 44, 50),
  ),
};
