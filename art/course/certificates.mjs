// The certificates of the language levels. The app writes the learner's name on them.
import { box, down, line, path, place, svg } from '../kit.mjs';
import { words } from '../lettering.mjs';
import { wordMark } from '../pictures/start.mjs';
import { quibo } from '../quibo.mjs';
import { hills, light, sparkle } from '../scenery.mjs';
import { medal } from '../things.mjs';
import { shields } from './badges.mjs';

const WIDTH = 343;
const HEIGHT = 237;

/**
 * The box in which the app writes the learner's name. The letters can extend slightly above and below it.
 */
const NAME = { x: WIDTH * 0.35, y: HEIGHT * 0.35, width: WIDTH * 0.55, height: HEIGHT * 0.11 };

const INK = '#253255';
const SOFT = '#666F88';

/** The coloured strip on the left, which has a curved edge. */
const SIDE = `M0 0H84C104 60 76 130 98 ${HEIGHT}H0Z`;

const certificate = (level, ability, [bright, deep, pale]) =>
  svg(
    WIDTH,
    HEIGHT,
    box(0, 0, WIDTH, HEIGHT, 0, down(pale, '#FFFFFF')),
    hills(WIDTH, 204, HEIGHT, bright, { seed: 4, swell: 16, opacity: 0.24 }),
    place(path(SIDE, '#FFD869'), 5, 0),
    path(SIDE, down(bright, deep)),
    light(46, 72, 66, '#FFFFFF', 0.35),
    place(shields[level], 14, 26, 1.42),
    place(quibo({ face: 'cheering', pose: 'cheering' }), 46, 186, 0.46),
    place(sparkle('#FFE97A'), 14, 128, 0.5),
    place(sparkle('#FFE97A'), 80, 134, 0.35),

    words('CHỨNG CHỈ', NAME.x, 40, 21, INK),
    words('Trao cho học viên', NAME.x, 60, 10, SOFT, { weight: '500Medium' }),
    line(`M${NAME.x} ${NAME.y + NAME.height + 11}h${NAME.width}`, deep, 0.8, { opacity: 0.5 }),
    words(`đã nói được tiếng Anh trình độ ${level.toUpperCase()}:`, NAME.x, 141, 10, SOFT, {
      weight: '500Medium',
    }),
    words(ability, NAME.x, 158, 11.5, deep),
    place(wordMark(15, INK, SOFT).markup, NAME.x, 210),
    place(medal(), 292, 198, 0.62),
  );

export const certificates = {
  a1: certificate('a1', 'làm quen, gọi món, kể về mình', ['#3BDDB2', '#12928F', '#DDF5EE']),
  a2: certificate('a2', 'ra phố, đi khám, hẹn bạn bè', ['#6FB8F2', '#3F78C4', '#DEEDFB']),
  b1: certificate('b1', 'đi du lịch và đi làm', ['#A792F2', '#6A54C9', '#EAE5FC']),
  b2: certificate('b2', 'nói điều mình nghĩ', ['#FF9C78', '#D9482F', '#FFE6DB']),
};
