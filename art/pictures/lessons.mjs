// The pictures of the word, phrase and chunking lessons, of the pronunciation course, and of tests and
// certificates.
import {
  COLORS,
  box,
  circle,
  down,
  faded,
  line,
  mirror,
  oval,
  path,
  place,
  slant,
  svg,
} from '../kit.mjs';
import { quibo } from '../quibo.mjs';
import {
  cloud,
  confetti,
  hills,
  light,
  nightSky,
  rays,
  softShadow,
  sparkle,
  stars,
  sun,
  tree,
} from '../scenery.mjs';
import { feast, morning, night, screenTop } from '../scenes.mjs';
import {
  bubble,
  checklist,
  clapper,
  clock,
  crown,
  cup,
  laurel,
  medal,
  pencil,
  scribble,
  star,
  voice,
} from '../things.mjs';
import { terrace } from './club.mjs';

/**
 * The certificate, built as boxes inside one another: shadow, golden border, paper and a thin
 * inner frame. One corner piece is drawn for the upper left and turned by 90, 180 and 270 degrees
 * for the others. Its four places are the corners of the inner frame, as 22 + 256 is 278 and 20 +
 * 168 is 188, so a change to the frame must be repeated there. The two rules at the bottom leave x
 * 108 to 192 free for the medal, which comes last to lie on top.
 */
const certificate = [
  box(6, 10, 288, 200, 14, '#14264A', { opacity: 0.14 }),
  box(6, 4, 288, 200, 14, down('#FFE08A', '#F9B23A')),
  box(15, 13, 270, 182, 8, down('#FFFFFF', '#FFF9F3')),
  box(22, 20, 256, 168, 6, 'none', { stroke: '#F3D58E', 'stroke-width': 2 }),
  [
    [22, 20, 0],
    [278, 20, 90],
    [278, 188, 180],
    [22, 188, 270],
  ].map(([x, y, turn]) =>
    place(path('M0 0H34C24 6 6 24 0 34Z', down('#3BDDB2', COLORS.teal)), x, y, 1, turn),
  ),
  place(laurel(), 150, 66, 0.62),
  place(star(1.5), 150, 65),
  box(88, 112, 124, 10, 5, '#BFE3DF'),
  box(110, 130, 80, 7, 3.5, '#DCEBEC'),
  line('M50 166H108M192 166H250', '#D9CDBD', 3),
  line('M60 160Q68 146 74 158T92 156', COLORS.navy, 2.6),
  place(medal(), 150, 172, 0.56),
];

/**
 * A shield around (0, 0), 80 wide and 102 high. `scoreBadge` draws it twice, the second time at
 * 0.86, so about 5.6 of the first shows as a rim at the sides. Tilted by 8 degrees at size 0.98,
 * its upper corners come within about 1.6 of the edge of the 92 wide picture, so a larger shield
 * or a stronger tilt would be cut off.
 */
const SHIELD =
  'M0-50C12-44 26-41 40-41V2C40 27 21 42 0 52C-21 42-40 27-40 2V-41C-26-41-12-44 0-50Z';

/**
 * Takes all colour out of what it is applied to and leaves the differences in brightness. It is
 * written into each grey badge, because each badge is a picture of its own and `url(#grey)` has to
 * find the filter there.
 */
const GREY = '<filter id="grey"><feColorMatrix type="saturate" values="0"/></filter>';

/** A badge for the result of a test. It is grey until it is earned. */
const scoreBadge = (prize, turn, isLit) => {
  // The rim and the face have grey gradients of their own for the unearned state, so the filter is
  // needed for the prize alone.
  const rim = isLit ? down('#FFE98A', '#F5A623') : down('#C9D2E3', '#97A3BD');
  const face = isLit ? down('#3BDDB2', '#12807F') : down('#8793AF', '#67738F');
  // Shield and prize are tilted as one group, so the prize keeps its place on the face. In the
  // grey state the prize goes into a template string, so it must be a single string of markup; a
  // list would be joined with commas.
  return svg(
    92,
    108,
    place(
      [
        path(SHIELD, rim),
        place(path(SHIELD, face), 0, 0, 0.86),
        isLit ? prize : `${GREY}<g filter="url(#grey)" opacity="0.55">${prize}</g>`,
      ],
      46,
      54,
      0.98,
      turn,
    ),
  );
};

/**
 * Makes two pictures from each entry, a grey one and one with `_active` after its name, both with
 * the same tilt. For example, `left` becomes `score_badge_left` and `score_badge_left_active`,
 * each turned by -8. `flatMap` removes just one level of lists, so the pairs of name and picture
 * stay whole for `Object.fromEntries`. The outer badges lean away from the upright one in the
 * centre.
 */
const scoreBadges = Object.fromEntries(
  Object.entries({
    left: [place(star(2.6), 0, -2), -8],
    center: [place(cup(), 0, -2, 0.52), 0],
    right: [place(crown(), 0, -1, 0.56), 8],
  }).flatMap(([name, [prize, turn]]) => [
    [`score_badge_${name}`, scoreBadge(prize, turn, false)],
    [`score_badge_${name}_active`, scoreBadge(prize, turn, true)],
  ]),
);

/**
 * Folder names with their pictures. `terrace` is spread first in `common`, so a picture written
 * below it wins if the names are equal. Some numbers depend on each other: the three start
 * pictures form a set, with the outer stars tilted by -14 and 14 and a larger upright one between
 * them. In `img_outline_ipa` the rings have radii 74, 102 and 132, so the smallest clears the disc
 * of 60, and the larger two run past the right edge.
 */
export const folders = {
  'word-lessons': {
    conversation_img: svg(
      240,
      72,
      path(
        'M26 2H224A14 14 0 0 1 238 16V56A14 14 0 0 1 224 70H26A14 14 0 0 1 12 56V46L2 37Q0 35 2 33L12 26V16A14 14 0 0 1 26 2Z',
        '#DFF6F4',
      ),
    ),
  },

  common: {
    ...terrace,
    img_line_answer_wrap_up: svg(
      240,
      32,
      line(
        'M120 2V10Q120 16 114 16H14Q6 16 6 24V30M120 10Q120 16 126 16H226Q234 16 234 24V30',
        '#8FD9CE',
        3,
      ),
      circle(120, 4, 4, COLORS.teal),
    ),
    img_welcome: svg(
      304,
      220,
      softShadow(92, 204, 46, 5, 0.22),
      softShadow(212, 204, 46, 5, 0.22),
      place(bubble(down('#3BDDB2', COLORS.teal), voice('#fff')), 66, 44, 0.94),
      place(mirror(bubble(down('#FFA27C', '#FF8A5B'), scribble('#fff'))), 240, 48, 0.94),
      place(quibo({ face: 'happy', pose: 'waving' }), 92, 152, 0.76),
      place(quibo({ face: 'cheering', pose: 'cheering', glowing: true }), 212, 152, 0.76),
      place(sparkle(), 152, 62, 1.1),
    ),
    img_start1: svg(64, 64, place(star(2.5, -14), 32, 33)),
    img_start2: svg(84, 84, place(star(3.4), 42, 42)),
    img_start3: svg(64, 64, place(star(2.5, 14), 32, 33)),
    bg_finish: svg(
      375,
      290,
      screenTop(
        375,
        290,
        night(375, 290, { horizon: 196, seed: 27, sky: feast(187, 176, 170) }),
        confetti(375, 150, 26, 37),
      ),
    ),
    // The lower part is dark, because white text is shown there.
    loading_bg: svg(
      375,
      812,
      box(0, 0, 375, 812, 0, down('#BFEFEA', '#DDF6EE', '#A9E6DA')),
      sun(292, 150, 30),
      place(cloud('#fff', 0.9), 82, 168, 0.9),
      place(cloud('#fff', 0.55), 236, 258, 0.6),
      hills(375, 430, 812, down('#A9E6DA', '#7FDCCB'), { seed: 8, swell: 34 }),
      hills(375, 486, 812, down('#5AD3BE', '#2FC4AE'), { seed: 21, swell: 24, count: 2 }),
      place(tree('#2BBFA8'), 52, 505, 0.9),
      place(tree('#1CB6AC'), 84, 512, 0.66),
      hills(375, 570, 812, down(COLORS.teal, '#12908F', '#0B6E70'), {
        seed: 5,
        swell: 26,
        count: 1,
      }),
      softShadow(170, 592, 78, 9, 0.3),
      softShadow(292, 592, 40, 5, 0.25),
      place(clapper(), 292, 556, 0.82, 6),
      place(quibo({ face: 'happy', pose: 'waving' }), 170, 498, 1.36),
    ),
  },

  pronunciation: {
    img_outline_ipa: svg(
      375,
      190,
      screenTop(
        375,
        190,
        box(0, 0, 375, 190, 0, slant('#1B7F8A', '#1CA39F', '#3FD0B4')),
        [34, 62, 92].map((r) =>
          circle(306, 108, r + 40, 'none', { stroke: '#fff', 'stroke-width': 7, opacity: 0.13 }),
        ),
        circle(306, 108, 60, down('#FFF6D2', '#FFE3A0')),
        softShadow(306, 158, 36, 4),
        place(quibo({ face: 'speaking', pose: 'standing' }), 304, 116, 0.64),
      ),
    ),
  },

  tests: {
    bg_test: svg(
      375,
      320,
      screenTop(
        375,
        320,
        morning(375, 320, { horizon: 196, seed: 24, sunAt: 0.16 }),
        place(tree(), 34, 250, 1.1),
        place(checklist(), 276, 176, 1.25, 7),
        softShadow(160, 272, 66, 8),
        place(quibo({ face: 'happy', pose: 'pointing' }), 160, 202, 1.08),
      ),
    ),
    img_level_certificate: svg(300, 216, certificate),
  },

  outline: {
    // White text is shown on this picture, so the sky has no moon.
    bg_outline: svg(
      375,
      260,
      night(375, 260, { horizon: 178, seed: 14, sky: light(70, 120, 190, '#24D0A3', 0.3) }),
    ),
    // Text is shown all over this picture, so nothing in it is bright.
    bg_summary: svg(
      375,
      640,
      screenTop(
        375,
        640,
        nightSky(375, 640),
        faded(0.45, stars(375, 480, 44, 16)),
        hills(375, 500, 640, down('#33507A', '#24405F'), { seed: 14, swell: 22 }),
        hills(375, 548, 640, down('#22657A', '#1B4A63'), { seed: 18, swell: 16, count: 4 }),
        hills(375, 596, 640, down('#178584', '#14606F'), { seed: 23, swell: 12, count: 3 }),
      ),
    ),
    img_summary_cheer: svg(
      340,
      240,
      place(rays(118, '#FFE99A', 14, 0.42), 170, 120),
      light(170, 120, 112, '#FFE99A', 0.5),
      place(confetti(320, 170, 26, 37), 10, 14),
      place(quibo({ face: 'cheering', pose: 'cheering' }), 170, 140, 1.08),
    ),
  },

  'stage-tests': {
    ...scoreBadges,
    img_begin_test: svg(
      327,
      220,
      oval(163, 128, 160, 84, down('#DFF6F4', '#C4F0E8')),
      place(clock(), 62, 78, 0.8, -10),
      place(checklist(), 258, 118, 1.12, 8),
      place(pencil(), 304, 142, 1, 24),
      softShadow(156, 206, 58, 7, 0.22),
      place(quibo({ face: 'happy', pose: 'hips' }), 156, 144, 0.94),
      place(sparkle(), 108, 30, 1),
    ),
  },
};
