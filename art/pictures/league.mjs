// The pictures of the league, of points and missions, and of the certificate at the end of the road.
import { COLORS, box, circle, down, line, oval, path, place, svg } from '../kit.mjs';
import { lockedBadge, sleepingBadge } from '../league-badges.mjs';
import { words } from '../lettering.mjs';
import { STEPS } from '../podium.mjs';
import { quibo } from '../quibo.mjs';
import {
  beams,
  cloud,
  confetti,
  hills,
  light,
  nightSky,
  rays,
  softShadow,
  sparkle,
  stars,
  tree,
} from '../scenery.mjs';
import { cardTop, feast, morning, night, screenTop } from '../scenes.mjs';
import { book, bubble, chest, crown, laurel, medal, point, star, voice } from '../things.mjs';

/** A heap of coins, which stands on (0, 0). */
const coins = [
  [-24, -8, -8],
  [22, -8, 10],
  [0, -12, 0],
  [-11, -27, 6],
  [12, -28, -6],
].map(([x, y, turn]) => place(point(), x, y, 0.28, turn));

/**
 * Drawn from back to front: the two notched tails, the dark folds over their inner corners, then
 * the band and its highlight. The folds start at y = 46 and the band ends at 47, so the overlap
 * hides the seam. The right half mirrors the left around x = 157, the middle of the 314 units of
 * `img_bg_level`: the tails end at 6 and 308, and the band runs from 34 to 280. A change to one
 * side needs the same change on the other, where x becomes 314 - x.
 */
const ribbon = [
  path('M6 20H52V58H6L18 39Z', '#1A8F94'),
  path('M308 20H262V58H308L296 39Z', '#1A8F94'),
  path('M34 46H52V58Z', '#0E6F73'),
  path('M280 46H262V58Z', '#0E6F73'),
  box(34, 4, 246, 43, 8, down('#35D6B5', COLORS.teal)),
  line('M44 10H270', '#fff', 2.4, { opacity: 0.4 }),
];

/**
 * The tile is built around (0, 0), so that `turn` tilts it around its middle and (x, y) is where
 * its centre goes. The letter's baseline lies 8 units below the centre, which puts a capital of
 * size 22 roughly in the middle of the tile. `centred` moves the letter left by half its width:
 * one that is 16 wide starts at -8. The letter becomes an outline while this module loads, so the
 * font's file must be installed even if only other pictures are wanted.
 */
const letterTile = (letter, color, x, y, turn) =>
  place(
    [box(-17, -17, 34, 34, 9, '#fff'), words(letter, 0, 8, 22, color, { centred: true })],
    x,
    y,
    1,
    turn,
  );

/** The background of the league's posters: dark, and calm in the middle. */
export const posterGround = (size) => [
  box(0, 0, size, size, 0, down('#2B2D63', '#3E4194', '#5266B8')),
  place(beams(size, '#8FA8FF', 14, 0.16), size / 2, size * 0.55),
  hills(size, size * 0.86, size, down('#2E8E9E', '#1F7A8C'), { seed: 8, swell: 24, count: 2 }),
  hills(size, size * 0.91, size, down('#24B3A4', '#17958F'), { seed: 13, swell: 14, count: 1 }),
  [0, size * 0.9].map((x, side) => place(confetti(size * 0.1, size * 0.8, 20, 79 + side), x, 0)),
];

/**
 * Within a picture, later shapes cover earlier ones, so skies and lights come first, and a shadow
 * comes before the figure that stands on it. Rings are made by covering: in `img_bg_avatar`, a
 * dark disc of radius 44 on a golden one of 50 leaves a rim of 6. In `circle_bg`, the translucent
 * discs overlap, and with opacities of 0.16, 0.22 and 0.28 from the largest to the smallest, the
 * colour gets stronger towards the middle. `coins` has its origin at its foot, so the y that it is
 * placed at is the ground, such as 50 in `img_point_user`.
 */
export const folders = {
  league: {
    img_header_to_pro: svg(
      375,
      190,
      cardTop(
        375,
        190,
        night(375, 190, { horizon: 118, seed: 34, sky: feast(187, 104, 120) }),
        confetti(375, 100, 22, 43),
        place(medal(), 84, 104, 0.8, -8),
        place(chest({ open: true }), 296, 128, 0.66),
        softShadow(187, 166, 50, 6),
        place(quibo({ face: 'cheering', pose: 'cheering' }), 187, 116, 0.78),
      ),
    ),
    img_my_learn: svg(
      64,
      64,
      circle(32, 32, 31, down('#FFE9A8', '#FFB93E')),
      circle(32, 32, 26, down('#3BDDB2', COLORS.teal)),
      place(chest(), 32, 34, 0.42),
      place(sparkle('#fff'), 48, 16, 0.5),
    ),
    img_my_chest: svg(120, 120, softShadow(60, 102, 44, 5), place(chest(), 60, 62, 1.06)),
    img_bg_my_mission: svg(
      375,
      812,
      box(0, 0, 375, 812, 0, down('#2B2D63', '#4A3F93', '#7C66CF', '#A996EE')),
      stars(375, 420, 60, 51),
      place(rays(330, '#FFE99A', 14, 0.22), 187, 150),
      light(187, 150, 220, '#FFE6A0', 0.28),
      [
        [34, 250, 0.9],
        [346, 318, 1.1],
      ].map(([x, y, size]) => place(cloud('#D3C9FA', 0.3), x, y, size)),
      hills(375, 640, 812, down('#8E78E0', '#A996EE'), {
        seed: 5,
        swell: 30,
        count: 2,
        opacity: 0.8,
      }),
      hills(375, 700, 812, down('#B7A6F5', '#CFC4F9'), {
        seed: 11,
        swell: 24,
        count: 3,
        opacity: 0.8,
      }),
    ),
    img_my_mission: svg(
      311,
      170,
      light(155, 85, 84, '#FFE6A0', 0.6),
      oval(155, 150, 132, 16, '#2B2D63', { opacity: 0.35 }),
      place(chest({ open: true }), 206, 108, 0.98),
      place(coins, 262, 150, 0.8),
      place(quibo({ face: 'cheering', pose: 'cheering' }), 108, 100, 0.78),
      place(sparkle(), 40, 46, 1.1),
      place(sparkle('#fff'), 270, 36, 0.9),
    ),
    img_congratulations: svg(
      375,
      324,
      place(rays(250, '#FFE99A', 14, 0.4), 187, 168),
      light(187, 168, 160, '#FFE99A', 0.55),
      box(0, 200, 375, 125, 0, down('#25325500', COLORS.navy)),
      place(laurel(), 187, 176, 2.7),
      confetti(375, 250, 44, 59),
      softShadow(187, 272, 66, 7, 0.35),
      place(quibo({ face: 'cheering', pose: 'cheering' }), 187, 196, 1.1),
    ),
    img_bg_avatar: svg(
      290,
      144,
      light(145, 72, 72, '#FFE99A', 0.5),
      place(laurel(), 145, 75, 1.3),
      circle(145, 72, 50, down('#FFE36B', '#FFAA26')),
      circle(145, 72, 44, COLORS.navy),
      place(crown(), 145, 15, 0.36),
      place(star(1.4, -12), 54, 84),
      place(star(1.4, 12), 236, 84),
      place(star(0.9, 10), 34, 50),
      place(star(0.9, -10), 256, 50),
    ),
    img_bg_level: svg(314, 62, ribbon),
    bg_share: svg(
      375,
      375,
      nightSky(375, 375),
      stars(375, 300, 60, 61),
      place(rays(290, '#FFE99A', 16, 0.3), 187, 96),
      light(187, 96, 170, '#FFE99A', 0.4),
      hills(375, 318, 375, down('#27617A', '#1D7580'), { seed: 8, swell: 24, count: 2 }),
      hills(375, 346, 375, down('#1CA39F', '#149089'), { seed: 13, swell: 16, count: 3 }),
      place(laurel(), 187, 82, 1.2),
      place(quibo({ face: 'cheering', pose: 'cheering' }), 187, 86, 0.52),
      confetti(375, 120, 26, 67),
    ),
    rank_current: svg(120, 120, place(sleepingBadge, 60, 60)),
    un_rank: svg(48, 48, place(lockedBadge, 24, 24)),
    ranked_first: svg(112, 120, STEPS.first),
    ranked_second: svg(92, 96, STEPS.second),
    ranked_third: svg(93, 76, STEPS.third),
    // The background of the podium. The app puts the podium on its lower edge, and shows white names above
    // the steps.
    background_header: svg(
      375,
      300,
      box(0, 0, 375, 300, 0, down('#2B2D63', '#3E4194', '#5266B8')),
      place(beams(340, '#8FA8FF', 14, 0.18), 187, 200),
      // Above this picture, the screen has a single colour. The top of the picture fades into it.
      box(0, 0, 375, 90, 0, down('#2B2D63', '#2B2D6300')),
      stars(375, 120, 22, 24),
      [
        [36, 92, 0.8],
        [344, 66, 0.66],
      ].map(([x, y, size]) => place(cloud('#B7C4F2', 0.28), x, y, size)),
      hills(375, 250, 300, down('#2E8E9E', '#1F7A8C'), { seed: 8, swell: 22, count: 2 }),
      hills(375, 276, 300, down('#24B3A4', '#17958F'), { seed: 13, swell: 14, count: 3 }),
      [
        [18, 284],
        [357, 284],
      ].map(([x, y]) => place(tree('#3BD0B6'), x, y, 0.9)),
    ),
    point: svg(32, 32, place(point(), 16, 16, 0.32)),
    img_sum_points: svg(
      120,
      120,
      place(laurel(), 60, 62, 1),
      place(point(), 60, 58, 0.66),
      place(sparkle('#fff'), 82, 36, 0.8),
    ),
    img_chest: svg(72, 72, place(chest(), 36, 36, 0.7)),
    img_box_finish: svg(
      120,
      120,
      light(60, 56, 58, '#FFE6A0', 0.7),
      softShadow(60, 108, 44, 5),
      place(chest({ open: true }), 60, 68, 0.96),
      place(sparkle(), 18, 26, 0.8),
      place(sparkle(COLORS.coral), 104, 20, 0.7),
    ),
    img_point_user: svg(64, 64, place(coins, 32, 50, 0.8)),
    img_words_learned: svg(
      260,
      170,
      letterTile('A', '#F26F4C', 34, 84, -14),
      letterTile('B', '#7C63E6', 216, 50, 10),
      letterTile('C', '#1CB6AC', 230, 108, -8),
      place(sparkle(), 60, 40, 0.9),
      place(book(), 130, 136, 1.15),
      place(quibo({ face: 'cheering', pose: 'cheering' }), 130, 78, 0.66),
    ),
    img_points_won: svg(
      300,
      240,
      light(150, 124, 116, '#FFE99A', 0.5),
      place(laurel(), 150, 128, 2.2),
      place(quibo({ face: 'cheering', pose: 'cheering' }), 150, 136, 0.9),
      place(point(), 34, 66, 0.3, -14),
      place(point(), 268, 50, 0.36, 12),
      place(point(), 280, 150, 0.22, -8),
      place(point(), 20, 160, 0.2, 10),
    ),
    img_points_practice: svg(
      375,
      229,
      screenTop(
        375,
        229,
        morning(375, 229, { horizon: 160, seed: 9, sunAt: 0.86 }),
        softShadow(187, 208, 50, 6),
        place(quibo({ face: 'cheering', pose: 'cheering' }), 187, 154, 0.8),
        place(bubble('#fff', voice()), 278, 116, 0.7),
        place(coins, 100, 204, 0.7),
      ),
    ),
    share_bg: svg(450, 450, posterGround(450)),
    // The middle is dark and calm, because white text is shown there.
    share_top: svg(
      450,
      450,
      nightSky(450, 450),
      stars(450, 380, 50, 73),
      place(rays(330, '#FFE99A', 16, 0.2), 225, 84),
      light(225, 84, 130, '#FFE99A', 0.35),
      place(laurel(), 225, 82, 1.45),
      hills(450, 400, 450, down('#27617A', '#1D7580'), { seed: 8, swell: 24, count: 2 }),
      hills(450, 426, 450, down('#1CA39F', '#149089'), { seed: 13, swell: 16, count: 3 }),
      confetti(450, 110, 26, 79),
    ),
    circle_bg: svg(
      375,
      812,
      box(0, 0, 375, 812, 0, down('#E9FBF7', '#F6FDFB', '#FFFFFF')),
      [330, 250, 170].map((r, index) =>
        circle(187, 210, r, '#BFEFE6', { opacity: 0.16 + index * 0.06 }),
      ),
      confetti(375, 200, 18, 71),
    ),
  },
};
