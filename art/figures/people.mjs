// People of the worlds, 72 x 124 units large. Their feet stand in the middle of the lower edge.
import { CAST } from '../course/cast.mjs';
import { figure } from '../course/people.mjs';
import { place } from '../kit.mjs';

const WIDTH = 72;
const HEIGHT = 124;

const standing = (person, lift = 0) =>
  place(figure(person, { trousers: '#3B5287' }), WIDTH / 2, HEIGHT - 6 - lift, 1.05);

const person = (who) => ({
  width: WIDTH,
  height: HEIGHT,
  stateMachine: 'person',
  parts: [
    {
      pictures: [standing(who), standing(who, 1)],
      states: [
        { when: { run: true }, pictures: [0, 1], ms: 62 },
        { pictures: [0, 1], ms: 900 },
      ],
    },
  ],
});

export const people = {
  player: person(CAST.boy),
  grandmother: person(CAST.grandmother),
  baker: person(CAST.barista),
  driver: person(CAST.driver),
  girl: person(CAST.girl),
  neighbour: person(CAST.neighbour),
  guide: person(CAST.guide),
  seller: person(CAST.seller),
  fisherman: person(CAST.boss),
  child: person(CAST.boy),
};
