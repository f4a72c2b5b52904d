// What the people of the worlds look like. Some are based on the course's cast. Clothes have a drawing for
// each view, for a person who stands on (0, 0).
import { CAST } from '../course/cast.mjs';
import { box, circle, down, line, path, place } from '../kit.mjs';

/** Puts layers of clothes on top of each other. */
const layers = (...clothes) => ({
  front: clothes.map(({ front }) => front),
  side: clothes.map(({ side }) => side),
});

/**
 * This can be a whole `over` by itself, as for the girl, because it has the same `front` and
 * `side` keys that `layers` returns.
 */
const neckline = {
  front: line('M-9-63Q0-54 9-63', '#fff', 3, { opacity: 0.8 }),
  side: line('M-6-63Q2-58 8-62', '#fff', 3, { opacity: 0.8 }),
};
const collar = {
  front: [path('M-10-65L-11-57L-3-53L0-60Z', '#fff'), path('M10-65L11-57L3-53L0-60Z', '#fff')],
  side: path('M-7-65Q0-61 7-64L11-55L2-57L-6-58Z', '#fff'),
};
/**
 * In `layers` it must come after the collar, so that it lies on top where the two halves meet.
 */
const tie = {
  front: path('M-2.5-58H2.5L3.5-42L0-38L-3.5-42Z', '#253255'),
  side: path('M7-59H10L12-42L9-39L7-42Z', '#253255'),
};
/**
 * `layers` reads `side` from each garment, so the key has to exist even with nothing to draw.
 * Otherwise the list for the side view would contain undefined.
 */
const badge = { front: box(7, -52, 7, 7, 1.5, '#FFD64A'), side: '' };
/**
 * The baker wears it after the apron in `layers`, so that it covers the upper ends of the apron's
 * straps.
 */
const neckerchief = {
  front: path('M-10-64Q0-56 10-64L8-57L0-52L-8-57Z', '#FFD64A'),
  side: path('M-7-64Q0-59 8-63L9-55L2-56Z', '#FFD64A'),
};
/**
 * The fisherman's apron goes on top. Its bib starts at y = -54, so the upper stripe is crossed
 * only by the straps, while the lower one disappears behind the bib.
 */
const stripes = {
  front: line('M-15-56H15M-16-50H16', '#5C8AD8', 2.6),
  side: line('M-9-56H10M-10-50H11', '#5C8AD8', 2.6),
};
/**
 * The waist at y = -38 overlaps the torso, which ends around y = -33. The overlap hides the seam
 * when breathing moves the clothes but not the torso.
 */
const skirt = (color) => ({
  front: path('M-16-38H16L20-9Q0-4-20-9Z', color),
  side: path('M-11-38H11L14-9Q0-5-14-9Z', color),
});
/**
 * `person` draws the legs in the `trousers` colour first, so that colour shows below the shorts,
 * from y = -18 down.
 */
const shorts = (color) => ({
  front: path('M-15-36H15L16-18H1.5L0-25L-1.5-18H-16Z', color),
  side: path('M-10-36H10L11-18H-10Z', color),
});
/** An apron with a bib. It ends at y = `hem`. */
const apron = (color, hem) => ({
  front: [
    line('M-8-63L-9-52M8-63L9-52', color, 3),
    path(`M-10-54H10V-44H16L17 ${hem}Q0 ${hem + 4}-17 ${hem}L-16-44H-10Z`, color),
    box(-7, -40, 14, 9, 3, '#fff', { opacity: 0.35 }),
  ],
  side: [
    line('M3-63L7-52M-11-43H4', color, 3),
    path(`M4-54H12L13 ${hem}Q8 ${hem + 3} 0 ${hem}L1-44Z`, color),
  ],
});

/**
 * The watering can uses these two colours as well, so a change here recolours both.
 */
const PACK = ['#2CC7B6', '#12928F'];
/**
 * The straps lie on the chest in the front view, and the pack itself shows only from the side and
 * from behind. `layers` drops `back`, so LEARNER has to add it again. From behind, the pack
 * reaches from x = -13 to 13, just between the shoulders at -13.5 and 13.5.
 */
const backpack = {
  front: line('M-10-62Q-12-50-11-38M10-62Q12-50 11-38', PACK[1], 4),
  side: [
    box(-22, -62, 14, 29, 6, down(...PACK)),
    box(-25, -48, 7, 13, 3, PACK[1]),
    line('M-9-60Q2-64 5-52Q4-42-8-38', PACK[1], 4),
  ],
  back: [
    line('M-10-62L-13-52M10-62L13-52', PACK[1], 4),
    box(-13, -62, 26, 31, 8, down(...PACK)),
    line('M-4-62Q0-67 4-62', PACK[1], 2.4),
    box(-9, -46, 18, 12, 4, PACK[1]),
    line('M-6-42H6', '#FFE36B', 2),
  ],
};
/**
 * The neck and the head are drawn after this and cover its upper middle. It has no `back`, so from
 * behind only the backpack is drawn.
 */
const hood = {
  front: [
    path('M-11-64Q0-51 11-64Q10-56 0-55Q-10-56-11-64Z', '#F09A12'),
    line('M-3-56V-49M3-56V-50', '#fff', 1.6),
    path('M-8-44H8L10-35H-10Z', '#E88F0C', { opacity: 0.35 }),
  ],
  side: path('M-8-64Q-2-58 7-63Q8-57 0-56Q-9-56-8-64Z', '#F09A12'),
};

/**
 * One half of a swim ring around the waist. `sweep` is 0 for the half in front of the body, and 1 for the
 * half behind it.
 */
const ring = (width, sweep) => {
  // The ends are 2 * `width` apart, so the arc is exactly half an ellipse. With `width` 23,
  // `sweep` 0 passes through (0, -30) and `sweep` 1 through (0, -44). Both halves end at the same
  // points and must get the same `width` in a view, or the ring breaks open at the sides.
  const arc = `M${-width}-37A${width} 7 0 0 ${sweep} ${width}-37`;
  return [line(arc, '#F26F4C', 9), line(arc, '#fff', 9, { 'stroke-dasharray': '9 14' })];
};
/**
 * Each row is x, y, radius and colour. Later fruits cover earlier ones, and the basket, drawn
 * afterwards, hides whatever reaches below its rim at y = -2.
 */
const fruits = [
  [-7, -5, 5, '#F9A825'],
  [7, -5, 5, '#E2452F'],
  [0, -8, 5.5, '#9BD67C'],
  [-2, -3, 4.5, '#FFD64A'],
  [4, -2, 4, '#FF8A5B'],
].map(([x, y, size, color]) => circle(x, y, size, color));
/**
 * The seller carries this with both hands, so it is part of `over` and not `holds`, which follows
 * one hand only. In the front view the arms are drawn later, which puts the hands on top of its
 * sides.
 */
const fruitBasket = [
  fruits,
  path('M-14-2H14L11 9Q0 11-11 9Z', '#D99A55'),
  line('M-13 2.5H13', '#A8703A', 1.5),
];

/**
 * `person` places held things with their (0, 0) at the hand with index 1, then draws the hand over
 * them. The top of the handle is therefore at (0, -1), under the hand.
 */
const shoppingBasket = [
  line('M-9 12Q-8-1 0-1Q8-1 9 12', '#A8703A', 2.4),
  path('M-12 10H12L9.5 22Q0 24-9.5 22Z', '#D99A55'),
  line('M-11 14.5H11M-10 18.5H10', '#A8703A', 1.3),
];
/**
 * The turn of 24 degrees leans the upper end to the right, away from the face.
 */
const baguette = place(
  [
    path('M-4-19Q0-24 4-19V15Q0 20-4 15Z', down('#F0B35E', '#D98B3A')),
    line('M-2-14L2-11M-2-7L2-4M-2 6L2 9', '#FFE3AE', 1.8),
  ],
  0,
  0,
  1,
  24,
);
/**
 * The can comes last, so that it covers the lower ends of the handle and the spout.
 */
const wateringCan = [
  line('M-7 8Q0-6 7 8', '#12928F', 2.6),
  line('M7 18L15 8', '#12928F', 3.4),
  line('M12.5 5.5L17 9.5', '#12928F', 3),
  path('M-9 7H8L9 22Q0 24-10 22Z', down(...PACK)),
];
/**
 * The line passes close to (0, 0), where the hand grips it. In the front view the hand is at (20,
 * -44), so the tip is at (34, -102). The picture ends at x = 36, which leaves hardly any room for
 * a longer rod.
 */
const rod = [
  line('M-4 14L14-58', '#8A5A43', 2.2),
  line('M14-58Q15-40 14-22', '#fff', 1),
  circle(14, -20, 2.2, '#F26F4C'),
  circle(-1.5, 6, 3, '#3B5287'),
];
/**
 * The shift by (3, -6) moves the sheet up and to the right, so that the hand holds it near its
 * lower edge.
 */
const map = place(
  [
    path('M-9-8L-3-6L3-8L9-6V7L3 5L-3 7L-9 5Z', '#FFF9E8'),
    path('M-3-6L3-8V5L-3 7Z', '#D9EFD0'),
    line('M-7 2L-2-2L3 1', '#F26F4C', 1.5, { 'stroke-dasharray': '2.5 2.5' }),
    circle(6, -2, 1.8, '#F26F4C'),
  ],
  3,
  -6,
  1.1,
  8,
);

/** The person that the learner controls. */
export const LEARNER = {
  skin: 'warm',
  hair: ['mop', 'black'],
  wears: ['sweater', ['#FFE05A', '#F9B41E']],
  trousers: '#3B5287',
  shoes: '#FFFFFF',
  over: { ...layers(hood, backpack), back: backpack.back },
};

/**
 * The keys become the names in `people`, next to `player`, so that name must stay free. What
 * follows a spread of CAST replaces the values from there. `hands` lists the hand with index 0
 * first, and a view without an entry uses the hands of the pose. Trousers, shoes and the second
 * colour in `wears` need six hex digits, because `shaded` in person.mjs reads them in pairs for
 * the side view. A short form such as #fff would become an invalid colour there.
 */
export const INHABITANTS = {
  grandmother: {
    ...CAST.grandmother,
    size: 0.93,
    trousers: '#F0D9C8',
    shoes: '#8A5A43',
    over: layers(skirt(down('#9B86E0', '#7C63C9')), neckline),
    holds: shoppingBasket,
    hands: {
      front: [
        [-19, -34],
        [17, -36],
      ],
    },
  },
  baker: {
    size: 0.94,
    hair: ['bob', 'brown'],
    wears: ['shirt', ['#FFFFFF', '#E3EBF2']],
    mouth: 'laugh',
    hat: 'toque',
    hatColors: ['#FFFFFF', '#DDE7EF'],
    trousers: '#5B6B8C',
    shoes: '#8A5A43',
    over: layers(apron('#F2795A', -16), neckerchief),
    holds: baguette,
    hands: {
      front: [
        [-19, -34],
        [16, -42],
      ],
      side: [
        [5, -33],
        [9, -42],
      ],
    },
  },
  driver: {
    ...CAST.driver,
    trousers: '#2F3D66',
    shoes: '#3A2F36',
    over: layers(collar, tie, badge),
  },
  girl: { ...CAST.girl, trousers: '#6E8FD8', shoes: '#FFFFFF', over: neckline },
  neighbour: {
    ...CAST.neighbour,
    trousers: '#4E9A57',
    shoes: '#F2B632',
    over: apron('#4E9A57', -28),
    holds: wateringCan,
    hands: {
      front: [
        [-19, -34],
        [17, -36],
      ],
    },
  },
  guide: {
    ...CAST.guide,
    // The hat is darker than in other pictures, so that it stands out from the sand.
    hatColors: ['#F4BC66', '#CF8434'],
    trousers: '#F2C078',
    shoes: '#8A5A43',
    hasShortSleeves: true,
    over: collar,
    holds: map,
    hands: {
      front: [
        [-19, -34],
        [16, -43],
      ],
      side: [
        [5, -33],
        [14, -44],
      ],
    },
  },
  seller: {
    ...CAST.seller,
    trousers: '#7A5AA8',
    shoes: '#F26F4C',
    hasShortSleeves: true,
    over: layers(apron('#2FA37C', -16), {
      front: place(fruitBasket, 0, -43),
      side: place(fruitBasket, 18, -43),
    }),
    hands: {
      front: [
        [-13, -38],
        [13, -38],
      ],
      side: [
        [18, -36],
        [12, -36],
      ],
    },
  },
  fisherman: {
    skin: 'tan',
    hair: ['thin', 'grey'],
    moustache: true,
    hat: 'bucketHat',
    hatColors: ['#F3D18F', '#D9AE63'],
    wears: ['sweater', ['#FFFFFF', '#DCE6EF']],
    trousers: '#35618E',
    shoes: '#2E7D5B',
    over: layers(stripes, apron('#35618E', -29)),
    holds: rod,
    hands: {
      front: [
        [-19, -34],
        [20, -44],
      ],
      side: [
        [5, -33],
        [14, -43],
      ],
    },
  },
  child: {
    ...CAST.boy,
    size: 0.8,
    hair: ['spiky', 'black'],
    wears: ['sweater', ['#8FD3FF', '#4BA6E8']],
    hasShortSleeves: true,
    trousers: '#F2B58A',
    shoes: '#FFD64A',
    behind: { front: ring(23, 1), side: ring(20, 1) },
    over: layers(shorts('#35518F'), { front: ring(23, 0), side: ring(20, 0) }),
    hands: {
      front: [
        [-23, -42],
        [23, -42],
      ],
      side: [
        [16, -42],
        [8, -41],
      ],
    },
  },
};
