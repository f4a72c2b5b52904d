// Things that stand about in the worlds. Their feet touch the lower edge.
import { path } from '../kit.mjs';
import { thing } from '../lessons/stage.mjs';

/** A drawing of one picture. */
const still = (width, height, picture) => ({
  width,
  height,
  stateMachine: 'thing',
  parts: [{ pictures: [picture], states: [{ pictures: [0] }] }],
});

const emoji = (name, size) => still(size, size, thing(name, size / 2, size / 2, size));

export const things = {
  pond: emoji('fish', 60),
  cat: emoji('cat', 40),
  taxi: emoji('taxi', 110),
  bench: emoji('chair', 60),
  lamp: emoji('light-bulb', 60),
  tree: emoji('deciduous-tree', 90),
  parrot: emoji('parrot', 50),
  crab: emoji('crab', 40),
  boat: emoji('speedboat', 100),
  palm: emoji('palm-tree', 100),
  parasol: emoji('umbrella-on-ground', 80),
  'fruit-stand': emoji('pineapple', 60),
  'quest-marker': {
    width: 60,
    height: 60,
    stateMachine: 'Interest_Dialogue_StateMachine',
    parts: [
      {
        pictures: [path('M25 10H35L33 38H27ZM27 42H33V48H27Z', '#F26F4C')],
        states: [{ pictures: [0] }],
      },
    ],
  },
};
