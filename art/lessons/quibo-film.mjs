// The films that fill the screen, in which Quibo talks to the learner.
import sharp from 'sharp';

import { box, down, place, svg } from '../kit.mjs';
import { words } from '../lettering.mjs';
import { quibo } from '../quibo.mjs';
import { cloud, hills, softShadow, sun, tree } from '../scenery.mjs';

/** The film's size in units, and its pixels per unit. The film has the shape of a phone's screen. */
const [WIDTH, HEIGHT, SHARPNESS] = [180, 360, 3];
export const SIZE = [WIDTH * SHARPNESS, HEIGHT * SHARPNESS];

/**
 * Where the film shows a picture from the lessons. It keeps a distance from the film's sides, because most
 * phones are narrower than the film and cut off its sides.
 */
const CARD = { left: 20, top: 108, width: 140, height: 88 };

/** At the end of the onboarding, Quibo tells newcomers what awaits them. */
export const WELCOME = [
  {
    said: 'Hi! Well done. You have learned your first phrases.',
    shown: ['Bạn vừa học xong', 'những câu đầu tiên!'],
    scene: 'happy',
  },
  {
    said: 'Every day, learn one more phrase.',
    shown: ['Mỗi ngày thêm', 'một câu mới'],
    scene: 'learn',
  },
  {
    said: 'Use it with new friends.',
    shown: ['Dùng ngay để', 'trò chuyện với bạn mới'],
    scene: 'friend',
  },
  {
    said: 'And speak with a smile. See you soon!',
    shown: ['Và nói thật tự tin.', 'Hẹn gặp lại bạn nhé!'],
    scene: 'travel',
  },
];

/** At the end of a stage of the vocabulary road. */
export const STAGE_END = [
  {
    said: 'Well done! You have finished this stage.',
    shown: ['Bạn vừa đi hết', 'một chặng đường!'],
    scene: 'happy',
  },
  {
    said: 'All these words are yours now. Let’s go on!',
    shown: ['Bao nhiêu từ mới!', 'Mình đi tiếp nhé!'],
    scene: 'street',
  },
];

const render = (markup) => sharp(Buffer.from(markup), { density: 72 * SHARPNESS });

const backdrop = (lines) =>
  svg(
    WIDTH,
    HEIGHT,
    box(0, 0, WIDTH, HEIGHT, 0, down('#BFEAFB', '#E9FAF4')),
    sun(150, 40, 13),
    place(cloud('#fff', 0.9), 34, 44, 0.5),
    hills(WIDTH, 254, HEIGHT, '#A9E6DA', { seed: 5, swell: 14 }),
    place(tree(), 22, 286, 1.3),
    place(tree('#52CFBB'), 160, 282, 1.1),
    box(0, 278, WIDTH, HEIGHT - 278, 0, down('#9BDDA0', '#5FBF86')),
    softShadow(90, 322, 34, 4, 0.25),
    box(CARD.left - 3, CARD.top - 3, CARD.width + 6, CARD.height + 6, 12, '#fff'),
    lines.map((line, at) => words(line, 90, 72 + at * 17, 12.5, '#253255', { centred: true })),
  );

async function cardOf(markup) {
  const [width, height] = [CARD.width * SHARPNESS, CARD.height * SHARPNESS];
  const corners = Buffer.from(svg(width, height, box(0, 0, width, height, 27, '#fff')));
  return render(markup)
    .resize(width, height)
    .composite([{ input: corners, blend: 'dest-in' }])
    .png()
    .toBuffer();
}

/**
 * Returns a function that renders the pictures for a line: Quibo with a given face, raised by `lift` units.
 */
export async function stillsOf({ shown, scene }, sceneOf) {
  const back = await render(backdrop(shown))
    .composite([
      {
        input: await cardOf(sceneOf(scene)),
        left: CARD.left * SHARPNESS,
        top: CARD.top * SHARPNESS,
      },
    ])
    .png()
    .toBuffer();
  const stills = new Map();
  return (face, lift) => {
    const key = `${face} ${lift}`;
    if (!stills.has(key)) {
      const figure = svg(
        WIDTH,
        HEIGHT,
        place(quibo({ face, pose: 'waving' }), 90, 286 - lift, 0.58),
      );
      const input = render(figure).png().toBuffer();
      stills.set(
        key,
        input.then((picture) =>
          sharp(back)
            .composite([{ input: picture }])
            .removeAlpha()
            .raw()
            .toBuffer(),
        ),
      );
    }
    return stills.get(key);
  };
}
