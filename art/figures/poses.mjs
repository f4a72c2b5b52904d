// The poses of the worlds' people while they stand and walk.

const { PI, cos, sin, max } = Math;

/** How far the body rises in the middle of a step. */
const BOB = 1.6;

/**
 * The position of one foot. In the course of two steps, it moves back on the ground, then forward through
 * the air. `ahead` is 1 in front of the body and -1 behind it.
 */
function step(at) {
  const part = at % 1;
  if (part < 0.5) return { ahead: 1 - 4 * part, lift: 0 };
  const swing = part * 2 - 1;
  return { ahead: -cos(swing * PI), lift: sin(swing * PI) };
}

const pose = (first, second, foot, hand) => ({
  legs: [foot(first, -1), foot(second, 1)],
  // Each arm swings in the opposite direction to the leg on its side.
  hands: [hand(first, -1), hand(second, 1)],
  rise: (first.lift + second.lift) * BOB,
});

const asideFoot = ({ ahead, lift }) => [
  ahead * 11,
  -lift * 6,
  // The angle of the foot. The toes point down in the air, and up just before the foot touches the ground.
  lift * 26 - max(0, ahead - 0.5) * 24,
];
const asideHand = ({ ahead }) => [2 - ahead * 14, -34.5 - max(-5 * ahead, 2 * ahead)];

const frontFoot = ({ ahead, lift }, side) => [side * 6.5, ahead * 1.5 - lift * 7];
const frontHand = ({ ahead }, side) => [side * (18 + ahead * 1.5), ahead * 4 - 36];

// prettier-ignore
const STANDING = {
  front: { legs: [[-7, 0], [7, 0]], hands: [[-19, -34], [19, -34]], rise: 0 },
  side: { legs: [[3, 0], [-3, 0]], hands: [[5, -33], [-1, -32.5]], rise: 0 },
};

/**
 * The positions of the feet and of the hands, and how far the body rises. The left foot and hand come first,
 * or in the side view the far ones. `at` goes from 0 to 1 during two steps. Without it, the person stands.
 */
export const POSES = {
  front: (at) =>
    at === undefined ? STANDING.front : pose(step(at + 0.5), step(at), frontFoot, frontHand),
  side: (at) =>
    at === undefined ? STANDING.side : pose(step(at + 0.5), step(at), asideFoot, asideHand),
};
