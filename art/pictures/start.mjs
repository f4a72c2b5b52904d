// The pictures of the first minutes: the splash, the start screen, the onboarding, the account, and the
// prompts for notifications.
import {
  COLORS,
  ball,
  box,
  circle,
  down,
  faded,
  glow,
  line,
  mirror,
  oval,
  path,
  place,
  svg,
} from '../kit.mjs';
import { widthOf, words } from '../lettering.mjs';
import { quibo } from '../quibo.mjs';
import {
  cloud,
  confetti,
  lantern,
  light,
  nightHills,
  nightSky,
  rays,
  softShadow,
  sparkle,
  stars,
} from '../scenery.mjs';
import { cardTop, feast, morning, night, profileCard, screenTop } from '../scenes.mjs';
import {
  bell,
  bubble,
  gift,
  laurelHalf,
  medal,
  padlock,
  phone,
  scribble,
  star,
} from '../things.mjs';

/**
 * The app's word mark. Its "o" is the shining bead on Quibo's bent antenna. The baseline starts at (0, 0).
 */
export function wordMark(size, color = '#fff', soft = '#9FE8DC') {
  // The mark is laid out from left to right: each piece starts where the measured widths before it
  // end. All measures grow with `size`, so the mark keeps its proportions.
  const gap = size * 0.24;
  // "The" must be measured in the same weight in which it is drawn below. With another weight, the
  // gap before "Lum" would be wrong.
  const lead = widthOf('The', size, '500Medium') + gap;
  const before = lead + widthOf('Lum', size);
  // No letter "o" is drawn. The bead takes the width that the letter would have, so that "ra"
  // follows at the usual distance.
  const bead = widthOf('o', size);
  const x = before + bead / 2;
  // Upwards is negative. At size 42, the bead's middle is at -11.34 and its radius is 10.92, so it
  // ends just above the baseline, like a round letter.
  const y = -size * 0.27;
  // The halo of 2.1 times this radius is drawn first, to lie behind the letters, and the bead
  // covers the lower end of the stem. Neither the halo nor the stem counts towards `width`.
  const r = size * 0.26;
  return {
    width: before + bead + widthOf('ra', size),
    markup: [
      circle(x, y, r * 2.1, glow('#FFE99Ae0', '#FFDD7A50', '#FFDD7A00')),
      words('The', 0, 0, size, soft, { weight: '500Medium' }),
      words('Lum', lead, 0, size, color),
      line(
        `M${x} ${y - r}Q${x + size * 0.02} ${y - size * 0.62} ${x + size * 0.2} ${y - size * 0.66}`,
        COLORS.mint,
        size * 0.075,
      ),
      circle(x, y, r, ball('#FFFBE0', '#FFDE4A', '#FFB52E')),
      words('ra', before + bead, 0, size, color),
    ],
  };
}

/**
 * `x` is the middle of the mark and `y` its baseline. The mark has to be built first, because only
 * then is its width known.
 */
const centredMark = (x, y, size) => {
  const { width, markup } = wordMark(size);
  return place(markup, x - width / 2, y);
};

/**
 * Five overlapping circles make the bumpy upper edge of a bank of clouds. `seed` varies their
 * sizes and also moves the row to the right by 9 for each step, so a large seed would leave the
 * left edge bare.
 */
const cloudBank = (y, color, seed) =>
  [0, 1, 2, 3, 4].map((index) => {
    // The remainder gives scattered but repeatable radii, from 44 to 73 for whole seeds from 0 up.
    // With seed 2 and index 1, 71 % 30 is 11 and the radius is 55.
    const r = 44 + ((index * 37 + seed * 17) % 30);
    // The middle is below `y` by 0.62 of the radius, so a circle rises above `y` by 0.38 of it.
    // With a radius of 55 and `y` at 560, its top is at about 539.
    return circle(index * 94 - 4 + seed * 9, y + r * 0.62, r, color);
  });

/**
 * The order runs from back to front: Quibo stands before the bank at 592 and behind the one at
 * 624. Each of these two banks has a box in its own colour that fills the picture down to 812. The
 * front box starts its gradient with the bank's colour, so that no seam shows at 660.
 */
const splash = svg(
  375,
  812,
  nightSky(375, 812),
  stars(375, 560, 70, 21),
  centredMark(187.5, 196, 42),
  place(rays(230, '#FFE99A', 14, 0.28), 187, 440),
  light(187, 440, 210, '#FFE08A', 0.42),
  faded(0.5, cloudBank(560, '#4D7C9C', 2)),
  cloudBank(592, '#8CCFD0', 4),
  box(0, 640, 375, 172, 0, '#8CCFD0'),
  softShadow(187, 587, 74, 9, 0.3),
  place(quibo({ face: 'happy', pose: 'waving' }), 187, 492, 1.42),
  cloudBank(624, '#DDF4F0', 1),
  box(0, 660, 375, 152, 0, down('#DDF4F0', '#DDF4F0', '#EFFAF7')),
);

const background = svg(
  375,
  812,
  nightSky(375, 812),
  light(187, 120, 260, '#2F7F92', 0.38),
  stars(375, 600, 80, 33),
  faded(0.75, nightHills(375, 660, 812, 8)),
);

/**
 * Without arguments, the mark keeps the light colours that `wordMark` has by default; otherwise
 * the first colour is for "Lum" and "ra" and the second for "The". The width is rounded up and 8
 * is left free on each side. At size 38, the stem rises about 35 above the baseline, which fits
 * above y = 44.
 */
const logo = (...colors) => {
  const { width, markup } = wordMark(38, ...colors);
  return svg(Math.ceil(width) + 16, 60, place(markup, 8, 44));
};

/**
 * `crest` must already be placed in the badge's coordinates, above the text at 52. The two halves
 * of the laurel are 32 to the left and right of the middle, x = 72.
 */
const awardBadge = (crest, text) =>
  svg(
    144,
    72,
    place(laurelHalf(), 40, 36, 0.68),
    place(mirror(laurelHalf()), 104, 36, 0.68),
    crest,
    words(text, 72, 52, 14.5, '#fff', { weight: '700Bold', centred: true }),
  );

/**
 * The arc covers a third of the ring: 120° clockwise from the top, a radius of 96 ends at (191.1,
 * 156). The ball is at the arc's start, (108, 12), and its diameter of 22 hides the round end of
 * the 14 wide line.
 */
const circleProgress = svg(
  216,
  216,
  circle(108, 108, 96, 'none', { stroke: '#DFF6F4', 'stroke-width': 14 }),
  // This arc fades like a comet's tail. In a strong colour, it would look like a second progress bar.
  path('M108 12A96 96 0 0 1 191.1 156', 'none', {
    stroke: down('#FFE38A', '#CDF0DC', '#DFF6F4'),
    'stroke-width': 14,
    'stroke-linecap': 'round',
  }),
  Array.from({ length: 12 }, (_, index) => {
    // Steps of 30°, clockwise from the top, hence the sine for x and the negative cosine for y.
    const angle = (index * Math.PI) / 6;
    // Index 3 is at (186, 108). The dots reach out to 80.4, inside the ring's inner edge at 89.
    return circle(108 + Math.sin(angle) * 78, 108 - Math.cos(angle) * 78, 2.4, '#A9E6DA');
  }),
  circle(108, 12, 22 / 2, ball('#FFFBE0', '#FFDE4A', '#FFB52E')),
);

/**
 * In the headers, the size given to `svg` is repeated for `cardTop` or `screenTop` and for the
 * landscape, so change them together. The shadows don't follow Quibo either: its feet end 64.5
 * times its size below its middle. In `img_success`, that is 205 + 77.4 = 282.4, and the shadow is
 * at 284.
 */
export const folders = {
  'start-up': { img_splash_screen: splash, img_splash_screen_low_density: splash },

  accounts: {
    img_header_register: svg(
      327,
      170,
      cardTop(
        327,
        170,
        morning(327, 170, { horizon: 104, seed: 4, sunAt: 0.2 }),
        place(lantern(), 34, 132, 0.9),
        softShadow(128, 146, 42, 5),
        place(quibo({ face: 'happy', pose: 'pointing' }), 128, 101, 0.68),
        place(profileCard(quibo({ pose: 'head' })), 232, 88, 0.98, 5),
      ),
    ),
    img_header_register_v2: svg(
      327,
      190,
      cardTop(
        327,
        190,
        night(327, 190, { horizon: 112, seed: 6, sky: feast(163, 110, 120) }),
        softShadow(163, 170, 50, 6),
        place(quibo({ face: 'cheering', pose: 'cheering' }), 163, 117, 0.8),
        place(gift(), 62, 142, 0.52, -6),
        place(profileCard(quibo({ pose: 'head' })), 268, 122, 0.66, 7),
        place(sparkle(), 98, 42, 0.9),
        place(sparkle('#fff'), 236, 52, 0.6),
      ),
    ),
    img_success: svg(
      375,
      330,
      screenTop(
        375,
        330,
        night(375, 330, { horizon: 205, seed: 12, sky: feast(187, 190, 190) }),
        confetti(375, 210, 34, 5),
        softShadow(187, 284, 76, 9),
        place(quibo({ face: 'cheering', pose: 'cheering' }), 187, 205, 1.2),
      ),
    ),
  },

  onboarding: {
    gift: svg(64, 64, place(gift(), 32, 34, 0.62)),
    img_gift: svg(
      375,
      300,
      light(187, 150, 150, '#FFE08A', 0.55),
      softShadow(187, 236, 84, 9, 0.4),
      place(gift(), 187, 152, 1.9),
      place(sparkle(), 62, 92, 1.5),
      place(sparkle('#fff'), 318, 76, 1.1),
      place(sparkle(COLORS.coral), 328, 206, 1.3),
      place(sparkle('#fff'), 48, 214, 0.9),
    ),
    img_register: svg(
      300,
      250,
      oval(150, 140, 142, 104, glow('#C9F3EA', '#DFF6F4', '#DFF6F400')),
      softShadow(112, 226, 62, 7, 0.2),
      place(profileCard(quibo({ pose: 'head' })), 216, 118, 1.3, 6),
      place(quibo({ face: 'wink', pose: 'pointing' }), 108, 158, 1.04),
      place(padlock(), 232, 194, 0.56, -8),
      place(sparkle(), 268, 48, 1.1),
      place(sparkle(COLORS.coral), 44, 70, 0.8),
    ),
    img_starting_achievement: awardBadge(place(medal(), 72, 20, 0.34), 'Thành tựu'),
    img_starting_no1store: awardBadge(
      [place(star(1.05), 72, 20), place(star(0.62), 53, 24), place(star(0.62), 91, 24)],
      'Số 1',
    ),
    img_starting_logo: logo(),
    img_logo_on_light: logo(COLORS.navy, COLORS.teal),
    img_circle_progress: circleProgress,
    img_bg_splash: background,
  },

  notifications: {
    bg_notification_sheet: svg(
      375,
      140,
      cardTop(
        375,
        140,
        morning(375, 140, { horizon: 84, seed: 9, sunAt: 0.14 }),
        place(bell(), 296, 56, 0.8, 16),
      ),
    ),
    img_bell: svg(
      375,
      261,
      oval(187, 142, 158, 106, '#E4FAF5'),
      place(cloud('#fff', 0.95), 62, 92, 0.9),
      place(cloud('#fff', 0.9), 322, 150, 0.75),
      softShadow(128, 238, 56, 6, 0.2),
      softShadow(244, 238, 50, 5, 0.16),
      place(bell(), 244, 116, 1.72, 14),
      line('M154 62Q140 84 144 110M172 50Q164 58 160 68', '#FFB52E', 6),
      line('M334 84Q342 110 330 136M316 62Q326 72 331 84', '#FFB52E', 6),
      place(quibo({ face: 'speaking', pose: 'waving' }), 124, 172, 1),
      place(sparkle(COLORS.coral), 40, 160, 0.9),
      place(sparkle(), 204, 24, 1.1),
      place(sparkle(COLORS.lilac), 330, 40, 0.8),
    ),
    img_header_notification: svg(
      375,
      194,
      cardTop(
        375,
        194,
        morning(375, 194, { horizon: 118, seed: 9, sunAt: 0.14 }),
        softShadow(150, 170, 50, 5),
        place(
          phone([
            place(bubble(COLORS.mint, scribble('#fff')), 0, -20, 0.46),
            place(bubble('#FFD0B8', scribble('#fff')), 0, 14, 0.46),
          ]),
          258,
          108,
          1.1,
          8,
        ),
        place(quibo({ face: 'happy', pose: 'waving' }), 148, 121, 0.8),
        place(bell(), 304, 58, 0.52, 14),
        line('M332 40Q340 50 338 62M343 32Q354 48 350 66', '#FFB52E', 3.4),
      ),
    ),
  },
};
