import { briefcase, football } from '../course/belongings.mjs';
import { cloche } from '../course/food.mjs';
import { chart, deskLamp, laptop, plant, sofa, table, window } from '../course/indoors.mjs';
import { house } from '../course/places.mjs';
import { box, circle, clipped, down, line, mirror, path, place } from '../kit.mjs';
import { hills, lantern, moon, sun } from '../scenery.mjs';
import { headphones } from '../things.mjs';
import {
  closeBy,
  GROUND,
  HEIGHT,
  land,
  NAVY,
  park,
  plain,
  pointer,
  room,
  says,
  sign,
  tableTop,
  thing,
  town,
  who,
  WIDTH,
} from './stage.mjs';

const EYE = 'M80 112Q160 30 240 112Q160 178 80 112Z';

const served = (wall, ...parts) => plain(wall, tableTop(), parts);

const drops = [40, 78, 116, 154, 192, 230, 268].flatMap((x, index) =>
  [84, 116, 148].map((y) => line(`M${x + 8} ${y + (index % 2) * 14}l-4 12`, '#4FA3E3', 3.5)),
);

export const dailyScenes = {
  time: plain(
    'sky',
    thing('alarm-clock', 128, 100, 124),
    thing('hourglass-not-done', 218, 112, 92),
  ),
  morning: land(
    'dawn',
    sun(160, 112, 36),
    thing('rooster', 70, 146, 74),
    place(house(), 250, 172, 0.7),
    sign('6:00', 160, 44, 24),
  ),
  evening: land(
    'night',
    moon(76, 56, 18),
    place(house(), 226, 174, 0.9),
    place(lantern(), 120, 178, 1.6),
    sign('19:00', 160, 44, 24, '#fff'),
  ),
  early: land(
    'dawn',
    sun(160, 138, 20),
    who('grandmother', 96, { arms: 'cheering' }),
    thing('rooster', 218, 146, 72),
    sign('5:00', 200, 60, 28),
  ),
  late: town(
    thing('dashing-away', 72, 140, 48),
    who('colleague', 136, { arms: 'running', legs: 'running' }),
    thing('sweat-droplets', 172, 50, 26),
    thing('alarm-clock', 226, 72, 76),
  ),

  rice: served('peach', thing('cooked-rice', 160, 108, 140)),
  noodles: served('mint', thing('steaming-bowl', 160, 104, 144)),
  egg: served('sky', thing('egg', 128, 114, 112), thing('cooking', 220, 140, 76)),
  vegetable: served(
    'yellow',
    thing('leafy-green', 96, 116, 96),
    thing('broccoli', 160, 108, 104),
    thing('carrot', 222, 122, 88),
  ),
  delicious: served(
    'pink',
    thing('face-savoring-food', 116, 82, 112),
    thing('steaming-bowl', 210, 130, 88),
  ),
  "I'm hungry": plain(
    'cream',
    closeBy('boy', 112, 86, 1.1),
    tableTop(),
    thing('fork-and-knife-with-plate', 112, 168, 62),
    says('poultry-leg', 204, 52),
  ),
  'It tastes great': plain(
    'mint',
    closeBy('colleague', 130, 82, 1.1),
    tableTop(),
    thing('steaming-bowl', 130, 154, 66),
    says('thumbs-up', 220, 52),
  ),
  'Enjoy your meal': plain(
    'peach',
    closeBy('waiter', 92, 72, 1.1),
    closeBy('girl', 228, 92, 0.95),
    tableTop(),
    place(cloche(), 160, 168, 0.95),
  ),

  weather: plain(
    'sky',
    thing('sun', 82, 76, 80),
    thing('cloud-with-rain', 160, 122, 92),
    thing('cloud-with-lightning', 238, 76, 80),
  ),
  rain: land('grey', '', drops, thing('cloud', 110, 44, 110), thing('cloud', 206, 40, 124)),
  sunny: land(
    'sky',
    sun(160, 72, 42),
    thing('sunflower', 66, 148, 66),
    thing('sunflower', 240, 152, 56),
  ),
  cold: plain(
    'grey',
    thing('cold-face', 160, 100, 124),
    thing('snowflake', 62, 60, 48),
    thing('snowflake', 256, 70, 40),
    thing('snowflake', 76, 148, 32),
  ),
  umbrella: plain('sky', thing('umbrella', 160, 100, 150)),

  music: plain('lilac', thing('headphone', 128, 106, 120), thing('musical-notes', 226, 78, 84)),
  read: plain(
    'cream',
    closeBy('girl', 160, 68, 1.25),
    tableTop(),
    thing('open-book', 160, 142, 100),
  ),
  swim: land(
    'sky',
    sun(56, 36, 14),
    hills(WIDTH, 72, HEIGHT, '#3FA5FF', { swell: 6, count: 8 }),
    // The drawing has water of its own, which would show as a box.
    clipped('M112 0H214V127H112Z', thing('man-swimming-medium-light', 160, 110, 150)),
    hills(WIDTH, 124, HEIGHT, down('#3F9BF0', '#2E7FD8'), { swell: 8, count: 7 }),
    hills(WIDTH, 160, HEIGHT, '#7CCBF2', { swell: 8, count: 6, opacity: 0.4 }),
  ),
  football: park(
    thing('goal-net', 236, 124, 104),
    who('boy', 96, { arms: 'running', legs: 'running' }),
    place(football(), 160, 178, 0.6),
  ),
  guitar: plain('yellow', thing('guitar', 160, 100, 156)),
  "I'm into music": plain(
    'pink',
    closeBy('boy', 140, 100),
    place(headphones(), 140, 92, 0.9),
    thing('musical-notes', 232, 62, 58),
    thing('red-heart', 62, 66, 44),
  ),
  'In my free time': room(
    'cream',
    place(sofa(), 160, GROUND, 1.15),
    who(
      'girl',
      160,
      { legs: 'sitting', arms: 'holding', holding: thing('open-book', 0, -46, 34) },
      1.15,
    ),
    thing('hot-beverage', 62, 64, 46),
    thing('video-game', 252, 64, 46),
  ),
  'How about you?': park(
    who('girl', 88, { arms: 'reaching' }),
    says('red-question-mark', 158, 48),
    who('boy', 226),
  ),

  head: plain('mint', closeBy('boy', 160, 108, 1.6), pointer(160, 40)),
  hand: plain('sky', thing('hand-with-fingers-splayed-medium-light', 160, 100, 150)),
  eye: plain(
    'peach',
    line('M92 46Q160 14 228 46', '#63392A', 10),
    path(EYE, '#fff'),
    clipped(EYE, circle(160, 108, 36, down('#63392A', '#B9785A')), circle(160, 108, 18, NAVY)),
    circle(148, 96, 8, '#fff'),
    line('M80 112Q160 30 240 112M110 86L100 72M142 73L138 57M178 73L182 57M210 86L220 72', NAVY, 6),
  ),
  tired: plain('grey', thing('yawning-face', 140, 100, 124), thing('low-battery', 238, 80, 66)),
  healthy: park(
    who('seller', 160, { arms: 'cheering' }, 1.3),
    thing('flexed-biceps-medium', 82, 78, 56),
    thing('red-apple', 238, 78, 52),
  ),

  job: plain(
    'sky',
    closeBy('doctor', 76, 92, 0.85),
    closeBy('driver', 244, 92, 0.85),
    closeBy('barista', 160, 80, 0.85),
    tableTop(140),
    place(briefcase(), 160, 186, 0.9),
  ),
  office: room(
    'sky',
    place(window(thing('cityscape', 0, 0, 76)), 160, 52, 0.85),
    place(table(140), 150, GROUND, 1.1),
    place(laptop(), 150, 132, 0.9),
    place(mirror(deskLamp()), 208, 132, 0.75),
    thing('file-cabinet', 46, 142, 80),
    place(plant(), 268, GROUND, 0.9),
  ),
  boss: room(
    'lilac',
    closeBy('boss', 160, 82, 1.1),
    box(76, 136, 168, 50, 8, down('#8A5A43', '#6B3F2C')),
    thing('trophy', 222, 118, 40),
    thing('telephone', 98, 122, 36),
  ),
  meeting: plain(
    'sky',
    place(chart(), 160, 50, 1.05),
    ['colleague', 'teacher', 'boss', 'interviewer'].map((name, index) =>
      closeBy(name, 42 + index * 62, 120, 0.7),
    ),
    tableTop(160),
  ),
  busy: plain(
    'yellow',
    closeBy('interviewer', 160, 84, 1.1),
    tableTop(),
    place(laptop(), 160, 182, 0.9),
    thing('books', 66, 138, 70),
    thing('telephone-receiver', 84, 56, 42),
    thing('e-mail', 238, 50, 42),
    thing('alarm-clock', 246, 118, 50),
    thing('sweat-droplets', 198, 48, 24),
  ),
};
