import { clothesRack, keyBoard, lamp, plant, sofa, window } from '../course/indoors.mjs';
import { coffee } from '../course/food.mjs';
import { shop } from '../course/places.mjs';
import { car, plane, signpost, sunshade } from '../course/travel.mjs';
import { box, down, place } from '../kit.mjs';
import { tree } from '../scenery.mjs';
import { closeBy, land, park, room, tableTop, thing, town, WIDTH } from './stage.mjs';

/**
 * The person to talk with, left of the middle, because the app shows text over the right part of a scene.
 * Cards show only half of a scene's width, so the subject of the talk is close beside the person.
 */
const partner = (name, y = 96) => closeBy(name, 102, y, 1.15);

/** A scene at a table or a counter. `back` is what is on the wall. */
const inside = (wall, name, back, ...onTable) =>
  room(wall, back, partner(name, 82), tableTop(), onTable);

const hanging = place(lamp(), 212, 0);
const view = place(window(), 222, 62, 0.8);
const green = place(plant(), 222, 156, 0.8);

/** The scenes of the tutor's talks. */
export const tutorScenes = {
  'talk-emma': park(
    place(tree('#52CFBB'), 194, 164, 1.1),
    place(tree(), 230, 172, 1.7),
    partner('girl'),
  ),
  'talk-nora': inside('mint', 'barista', hanging, place(coffee(), 212, 158, 0.8)),
  'talk-rose': inside('peach', 'grandmother', view, thing('teapot', 214, 142, 56)),
  'talk-mai': inside(
    'yellow',
    'seller',
    '',
    thing('mango', 200, 142, 38),
    thing('mango', 230, 142, 38),
    thing('mango', 215, 118, 38),
  ),

  'talk-lotus': inside('lilac', 'waiter', hanging, thing('telephone-receiver', 214, 146, 46)),
  'talk-lily': inside('cream', 'girl', view, thing('pot-of-food', 214, 140, 56)),
  'talk-delivery': town(partner('driver'), thing('pizza', 212, 132, 58)),
  'talk-party': inside(
    'peach',
    'girl',
    thing('balloon', 214, 50, 50),
    thing('birthday-cake', 214, 138, 58),
  ),

  'talk-tom': town(place(signpost(), 222, 168, 1), partner('guide')),
  'talk-taxi': town(place(car(), 236, 186, 0.9), partner('driver')),
  'talk-sophie': room('peach', place(clothesRack(), 238, 160, 1), partner('seller')),
  'talk-doctor': inside('mint', 'doctor', '', thing('stethoscope', 214, 140, 54)),

  'talk-ben': inside(
    'lilac',
    'boy',
    thing('clapper-board', 214, 60, 48),
    thing('popcorn', 214, 136, 56),
  ),
  'talk-green': park(partner('neighbour'), thing('cat', 214, 142, 62)),
  'talk-flat': room('cream', view, place(sofa(undefined, 110), 230, 168, 0.9), partner('boss')),
  'talk-tet': inside(
    'yellow',
    'boy',
    thing('red-paper-lantern', 214, 56, 56),
    thing('red-envelope', 214, 140, 48),
  ),

  'talk-anna': inside(
    'sky',
    'attendant',
    place(plane(), 226, 60, 0.7),
    thing('luggage', 214, 134, 56),
  ),
  'talk-palm': inside(
    'yellow',
    'receptionist',
    place(keyBoard(), 220, 66, 0.9),
    thing('bellhop-bell', 214, 142, 40),
  ),
  'talk-kai': land(
    'sky',
    '',
    box(0, 118, WIDTH, 42, 0, down('#3F9BF0', '#7CCBF2')),
    box(0, 156, WIDTH, 44, 0, down('#FBE6BC', '#F0CD8C')),
    place(sunshade(), 232, 176, 1),
    partner('guide'),
    thing('tropical-drink', 206, 162, 56),
  ),

  'talk-parker': inside('lilac', 'interviewer', view, thing('briefcase', 214, 140, 48)),
  'talk-kate': inside('mint', 'receptionist', green, thing('telephone', 212, 140, 48)),
  'talk-meeting': inside(
    'cream',
    'boss',
    thing('bar-chart', 216, 64, 60),
    thing('hot-beverage', 212, 142, 40),
  ),
  'talk-daniel': inside('peach', 'colleague', hanging, thing('steaming-bowl', 212, 142, 50)),

  'talk-alex': inside(
    'sky',
    'teacher',
    thing('speech-balloon', 214, 58, 56),
    thing('mobile-phone', 212, 140, 46),
  ),
  'talk-raise': inside('lilac', 'boss', view, thing('chart-increasing', 214, 140, 46)),

  'talk-table': inside(
    'cream',
    'waiter',
    hanging,
    thing('fork-and-knife-with-plate', 212, 144, 48),
  ),
  'talk-coat': town(place(shop(), 240, 152, 0.9), partner('guide'), thing('coat', 206, 140, 52)),
  'talk-new-neighbour': inside('mint', 'neighbour', view, thing('cookie', 212, 140, 46)),
  'talk-wifi': inside('yellow', 'waiter', hanging, thing('laptop', 212, 138, 54)),
  'talk-own': park(partner('girl'), closeBy('boy', 214, 110, 0.95)),

  'talk-tour': town(partner('attendant'), thing('camera', 212, 126, 50)),
  'talk-case': inside(
    'lilac',
    'boss',
    '',
    thing('birthday-cake', 212, 138, 52),
    thing('magnifying-glass-tilted-left', 226, 112, 50),
  ),
  'talk-scholarship': inside('cream', 'teacher', '', thing('graduation-cap', 212, 132, 58)),
};
