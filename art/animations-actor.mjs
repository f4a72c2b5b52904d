// Animates Quibo, the mascot: it changes its face, lifts its arms and hops.
import { blinks } from './animations-cast.mjs';
import { keys, part, swing } from './animations-kit.mjs';
import { circle, down, glow, line } from './kit.mjs';
import { limbs } from './quibo.mjs';

const SOLES = 62;
const SHOULDER = [52, 12];
const still = [1, 1];

/** The opacity of a part that is visible only from frame `from` to frame `to`. */
export const shown = (from, to, length) =>
  keys(
    [0, from > 0 ? 0 : 1],
    ...(from > 0 ? [[from, 1, 'jump']] : []),
    ...(to < length ? [[to, 0, 'jump']] : []),
    [length, to < length ? 0 : 1, 'jump'],
  );

/**
 * Keyframes for Quibo's position, shape, antennae and shadow while it hops: it crouches, jumps, lands and
 * settles.
 */
function hopping(length, hops) {
  const moves = hops.map(({ from, height, air = 16, dip = 0 }) => {
    const [leaves, lands] = [from + 6, from + 6 + air];
    const top = (leaves + lands) / 2;
    return {
      shift: [
        [from, [0, 0]],
        [from + 5, [0, dip]],
        [top, [0, -height], 'arrive'],
        [lands, [0, 0], 'leave'],
        [lands + 3, [0, dip], 'arrive'],
        [lands + 8, [0, 0]],
      ],
      scale: [
        [from, still],
        [from + 5, [1.12, 0.84]],
        [leaves + 3, [0.92, 1.1]],
        [top, still],
        [lands - 1, [0.95, 1.06]],
        [lands + 3, [1.12, 0.86]],
        [lands + 8, [0.97, 1.04]],
        [lands + 13, still],
      ],
      droop: [
        [from, 0],
        [leaves + 2, 18],
        [top + 1, -8],
        [lands, -14],
        [lands + 4, 22],
        [lands + 9, -7],
        [lands + 14, 0],
      ],
      shadow: [
        [leaves, still],
        [top, [0.7, 0.7], 'arrive'],
        [lands, still, 'leave'],
      ],
    };
  });
  const timed = (name, rest) =>
    keys([0, rest], ...moves.flatMap((move) => move[name]), [length, rest]);
  return {
    shift: timed('shift', [0, 0]),
    scale: timed('scale', still),
    droop: timed('droop', 0),
    shadow: timed('shadow', still),
  };
}

/** The soft shadow under Quibo's feet. */
const footing = part(circle(0, 0, 78, glow('#27405870', '#27405840', '#27405800')), {
  scale: [1, 0.16],
});

/**
 * An animated Quibo, whose soles are at `at`.
 *
 * @param faces [first frame, name of the face], ...; Quibo blinks as its face changes
 * @param lifts how far the left and the right arm are lifted, in degrees: 0 hangs down, 100 is raised. An
 * arm that is left out isn't drawn
 * @param hops {from, height, air, dip}: the frame in which Quibo starts to crouch, the height of the jump,
 * the number of frames in the air, and how far Quibo sinks into soft ground before the jump and after it
 * @param mouth a moving mouth that replaces those of the faces
 * @param behind parts that are behind the body and move with it
 */
export function actor({
  at,
  size = 1,
  length,
  faces = [[0, 'happy']],
  lifts = [swing(length, 0, 8), swing(length, 8, 0)],
  hops = [],
  mouth,
  blinksAt = [],
  hasShadow = true,
  lean = 0,
  behind = [],
}) {
  const figure = limbs({ face: faces[0][1] });
  const hop = hopping(length, hops);
  const antenna = (limb, side) =>
    part(part(limb, { pivot: [side * 17, -50], turn: swing(length, -3, 4, { phase: 1 + side }) }), {
      pivot: [side * 17, -50],
      turn: hops.length ? hop.droop.map((angle) => side * angle) : 0,
    });
  const arm = (lift, side) =>
    lift !== undefined &&
    part(
      line(`M${side * 52} 12Q${side * 68} 20 ${side * 75} 38`, down('#35CFBE', '#13A49C'), 15.5),
      {
        pivot: [side * SHOULDER[0], SHOULDER[1]],
        turn: typeof lift === 'number' ? -side * lift : lift.map((angle) => -side * angle),
      },
    );
  const masks = faces.map(([from, face], index) => {
    const to = faces[index + 1]?.[0] ?? length;
    const features = limbs({ face });
    const opacity = faces.length > 1 ? shown(from, to, length) : 1;
    return { eyes: part(features.eyes, { opacity }), mouth: part(features.mouth, { opacity }) };
  });
  const changes = faces.slice(1).map(([from]) => from);
  const closes = [...blinksAt, ...changes].sort((a, b) => a - b);

  const body = [
    behind,
    antenna(figure.antennae.right, 1),
    antenna(figure.antennae.left, -1),
    part(figure.feet),
    arm(lifts[0], -1),
    arm(lifts[1], 1),
    part(figure.body),
    part(
      masks.map(({ eyes }) => eyes),
      { pivot: [0, -8], scale: closes.length ? blinks(length, closes) : 1 },
    ),
    mouth ?? masks.map((mask) => mask.mouth),
  ];
  const soles = [0, SOLES];
  const breath = part(body, {
    pivot: soles,
    scale: swing(length, [1, 1], [1.015, 0.985], { times: Math.round(length / 45) || 1 }),
    turn: lean,
  });
  return part(
    [
      hasShadow && part(footing, { shift: soles, scale: hops.length ? hop.shadow : 1 }),
      part(breath, { pivot: soles, shift: hop.shift, scale: hop.scale }),
    ],
    { shift: [at[0], at[1] - SOLES * size], scale: size },
  );
}
