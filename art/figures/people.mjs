// The people of the worlds, as pictures of 72 x 124 units. Their feet are at the middle of the lower edge.
import { place } from '../kit.mjs';
import { INHABITANTS, LEARNER } from './looks.mjs';
import { person, shadow } from './person.mjs';

const WIDTH = 72;
const HEIGHT = 124;

/**
 * How long each picture shows while a person walks, breathes or talks, in milliseconds. Six pictures make
 * two steps.
 */
const STEP_MS = 62;
const BREATH_MS = 900;
const TALK_MS = 130;

const picture = (who, view, pose) =>
  place([shadow, person(who, view, pose)], WIDTH / 2, HEIGHT - 6, who.size);

const breathing = (who, view) => [picture(who, view), picture(who, view, { breath: 1 })];

const figure = (pictures, states) => ({
  width: WIDTH,
  height: HEIGHT,
  stateMachine: 'person',
  parts: [{ pictures, states }],
});

/** The same state for both directions: facing right as drawn, and facing left mirrored. */
const toEitherSide = (state) => [
  { ...state, when: { ...state.when, direction: 1 } },
  { ...state, when: { ...state.when, direction: 2 }, isMirrored: true },
];

/** A person who walks to where the learner taps. */
function walker(who) {
  const views = ['front', 'side', 'back'];
  const steps = [0, 1, 2, 3, 4, 5];
  const pictures = views.flatMap((view) => [
    ...steps.map((step) => picture(who, view, { at: step / steps.length })),
    ...breathing(who, view),
  ]);
  const states = (more, places, ms) => {
    const [front, side, back] = views.map((_, row) => places.map((at) => row * 8 + at));
    return [
      ...toEitherSide({ when: more, pictures: side, ms }),
      { when: { ...more, direction: 3 }, pictures: back, ms },
      { when: more, pictures: front, ms },
    ];
  };
  return figure(pictures, [
    ...states({ run: true }, steps, STEP_MS),
    ...states({}, [6, 7], BREATH_MS),
  ]);
}

/** A person who stays in one place and talks to the learner. */
function inhabitant(who) {
  const talking = [
    { mouth: 'smile', free: [15, -40] },
    { mouth: 'talk', free: [18, -46] },
    { mouth: 'laugh', free: [17, -43] },
  ];
  return figure(
    [
      ...breathing(who, 'front'),
      // A person who listens during a talk keeps the lips closed.
      ...breathing({ ...who, mouth: 'smile' }, 'side'),
      ...talking.map((pose) => picture(who, 'side', pose)),
    ],
    [
      ...toEitherSide({ when: { talk: true }, pictures: [4, 5, 6, 5], ms: TALK_MS }),
      ...toEitherSide({ pictures: [2, 3], ms: BREATH_MS }),
      { pictures: [0, 1], ms: BREATH_MS },
    ],
  );
}

export const people = {
  player: walker(LEARNER),
  ...Object.fromEntries(Object.entries(INHABITANTS).map(([name, who]) => [name, inhabitant(who)])),
};
