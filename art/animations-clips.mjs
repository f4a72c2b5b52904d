// Makes the video clips that introduce the road through the course: `node art/animations-clips.mjs [names]`.
//
// Each clip plays once and stops on its last frame.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { statSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

import { firework, livingQuibo, ripple, star, twinkle } from './animations-cast.mjs';
import { animation, FRAMES_PER_SECOND, keys, part } from './animations-kit.mjs';
import { openStage } from './animations-stage.mjs';
import { COLORS, ball, box, circle, down, glow, line, oval, path, place, svg } from './kit.mjs';
import { widthOf, words } from './lettering.mjs';
import {
  cloud,
  morningHills,
  morningSky,
  nightHills,
  nightSky,
  stars,
  sun,
  tree,
} from './scenery.mjs';

const FOLDER = fileURLToPath(new URL('../src/assets/videos/', import.meta.url));
const { teal, mint, navy, yellow, amber, coral, lilac, white } = COLORS;

/**
 * The size of the clips in design units, and in pixels. A video needs an even number of pixels on both
 * sides.
 */
const [WIDTH, HEIGHT] = [375, 517];
const VIDEO = { width: 540, height: 744 };

// --- The road --------------------------------------------------------------------------------

const NIGHT = [
  nightSky(WIDTH, HEIGHT),
  stars(WIDTH, 190, 46),
  nightHills(WIDTH, 170, HEIGHT, 4),
  [
    [34, 372],
    [350, 452],
    [222, 318],
    [338, 246],
    [40, 222],
  ].map(([x, y]) => place(tree('#1B7F86', '#4B5C80'), x, y, 0.9)),
];

const POINTS = [
  [92, 452],
  [236, 440],
  [308, 374],
  [190, 342],
  [76, 290],
  [176, 236],
  [292, 196],
];
const GOAL = [200, 146];
const FLAG = [230, 146];
const WAY = [[-30, 470], ...POINTS, GOAL];

/**
 * The road as Bézier curves through all points of `WAY`. At each point, the handles are parallel to the line
 * between its two neighbours, so that the curves join smoothly.
 */
const bends = WAY.slice(1).map((to, index) => {
  const from = WAY[index];
  const [before, after] = [WAY[index - 1] ?? from, WAY[index + 2] ?? to];
  const handle = (at, a, b, part) => at.map((value, axis) => value + (b[axis] - a[axis]) * part);
  return [from, handle(from, before, to, 0.19), handle(to, from, after, -0.19), to];
});
const ROAD = `M${WAY[0].join(' ')}${bends
  .map(
    ([, a, b, to]) =>
      `C${[a, b, to]
        .flat()
        .map((v) => v.toFixed(1))
        .join(' ')}`,
  )
  .join('')}`;

const onBend = ([a, b, c, d], t) =>
  a.map(
    (_, i) =>
      (1 - t) ** 3 * a[i] +
      3 * (1 - t) ** 2 * t * b[i] +
      3 * (1 - t) * t ** 2 * c[i] +
      t ** 3 * d[i],
  );
const STEPS = 12;
/**
 * The road as a list of closely spaced points, each with how far along the road it is, from 0 to 1. Every
 * `STEPS`-th one is a point of `WAY`.
 */
const steps = bends
  .flatMap((bend) => Array.from({ length: STEPS }, (_, step) => onBend(bend, (step + 1) / STEPS)))
  .reduce(
    (all, place) => {
      const [before, far] = all.at(-1);
      return [...all, [place, far + Math.hypot(place[0] - before[0], place[1] - before[1])]];
    },
    [[WAY[0], 0]],
  )
  .map(([place, far], _, all) => [place, far / all.at(-1)[1]]);
/** How far along the road each point of `WAY` is, from 0 to 1. */
const reached = WAY.map((_, index) => steps[index * STEPS][1]);

const road = (lit) => [
  line(ROAD, '#16264A', 34, { opacity: 0.35 }),
  line(ROAD, '#5B78A8', 27),
  line(ROAD, '#6F8CBB', 19),
  part(line(ROAD, '#FFE48A', 26, { opacity: 0.35 }), { trim: [0, lit] }),
  part(line(ROAD, down(yellow, amber), 15), { trim: [0, lit] }),
];

/**
 * A numbered lamp on the road. It lights up at the frame `at`. With 0 it is lit from the start, and without
 * `at` it stays dark.
 */
function lamp(index, at, length) {
  const [x, y] = POINTS[index];
  const number = (color) => words(String(index + 1), 0, 6.4, 18, color, { centred: true });
  const isLit = at === 0;
  const grown = isLit ? 1 : keys([0, 0], [at, 0], [at + 10, 1, 'spring'], [length, 1]);
  return part(
    [
      oval(0, 13, 19, 7, '#14264A', { opacity: 0.3 }),
      circle(0, 0, 18, '#A9BAD6'),
      circle(0, 0, 13.5, '#7C90B8'),
      number('#DCE5F4'),
      at === undefined
        ? []
        : part(
            [
              circle(0, 0, 42, glow('#FFE99AC0', '#FFDD7A40', '#FFDD7A00')),
              circle(0, 0, 19, white),
              circle(0, 0, 15, ball('#FFF3A8', yellow, amber)),
              number(navy),
            ],
            { scale: grown },
          ),
    ],
    { shift: [x, y] },
  );
}

const flag = (raised) => [
  oval(0, 2, 20, 6, '#14264A', { opacity: 0.35 }),
  box(-3, -66, 6, 68, 3, down(white, '#C8D5E8')),
  circle(0, -67, 5, ball('#FFFBE0', yellow, amber)),
  part(path('M3-60C18-68 28-52 46-60V-32C28-24 18-40 3-32Z', down('#FF9E78', coral)), {
    pivot: [3, -46],
    scale: raised,
  }),
  part(star(white), { shift: [24, -46], scale: raised }),
];

/** Quibo, whose face and pose change at the frame `at`. */
const changing = ([face, pose], [laterFace, laterPose], at, length) => [
  part(livingQuibo({ face, pose, length }), { opacity: keys([0, 1], [at, 0, 'jump']) }),
  part(livingQuibo({ face: laterFace, pose: laterPose, length }), {
    opacity: keys([0, 0], [at, 1, 'jump']),
  }),
];

/** Quibo walks from one point of `WAY` to another between the frames `from` and `to`, then cheers. */
function walker(first, last, from, to, length) {
  const at = (far) =>
    from + ((to - from) * (far - reached[first])) / (reached[last] - reached[first]);
  const walk = steps.slice(first * STEPS + 1, last * STEPS + 1);
  const hops = Math.round((to - from) / 9);
  const hop = Array.from({ length: hops * 2 }, (_, index) => [
    from + ((to - from) * (index + 1)) / (hops * 2),
    [0, index % 2 ? 0 : -13],
    index % 2 ? 'leave' : 'arrive',
  ]);
  const joy = [5, 19].flatMap((wait) => [
    [to + wait, [0, 0]],
    [to + wait + 7, [0, -15], 'arrive'],
    [to + wait + 14, [0, 0], 'leave'],
  ]);
  const figure = part(changing(['happy', 'standing'], ['cheering', 'cheering'], to + 2, length), {
    shift: [0, -42],
    scale: 0.42,
  });
  return part(part(figure, { shift: keys([0, [0, 0]], [from, [0, 0]], ...hop, ...joy) }), {
    shift: keys(
      [0, WAY[first]],
      [from, WAY[first]],
      ...walk.map(([place, far]) => [at(far), place, 'linear']),
    ),
  });
}

/** Quibo walks to point `n` (1 to 7), whose lamp lights up. */
function activePoint(n) {
  const length = 84;
  const [from, to] = [8, 38];
  const lit = keys(
    [0, reached[n - 1]],
    [from, reached[n - 1]],
    [to, reached[n], 'linear'],
    [length, reached[n]],
  );
  const [x, y] = POINTS[n - 1];
  return animation(
    WIDTH,
    HEIGHT,
    length,
    road(lit),
    part(flag(0), { shift: FLAG }),
    POINTS.map((_, index) =>
      lamp(index, index < n - 1 ? 0 : index === n - 1 ? to : undefined, length),
    ),
    part(ripple(52, '#FFE48A', 4, to, to + 24, length), { shift: [x, y] }),
    walker(n - 1, n, from, to, length),
    part(
      [
        twinkle(-46, -40, 11, yellow, to + 4, length),
        twinkle(44, -62, 13, white, to + 9, length),
        twinkle(40, -14, 9, coral, to + 15, length),
      ],
      { shift: [x, y] },
    ),
  );
}

/** Quibo walks the whole road, from the first lamp to the flag. */
function activeFull() {
  const length = 114;
  const [from, to] = [6, 76];
  const at = (index) => from + ((to - from) * (reached[index] - reached[1])) / (1 - reached[1]);
  return animation(
    WIDTH,
    HEIGHT,
    length,
    part(firework(70, [coral, yellow], to, length + 10), { shift: [96, 76] }),
    part(firework(56, [mint, lilac], to + 9, length + 10), { shift: [292, 70] }),
    road(keys([0, reached[1]], [from, reached[1]], [to, 1, 'linear'])),
    part(flag(keys([0, 0], [to - 2, 0], [to + 8, 1, 'spring'])), {
      shift: FLAG,
    }),
    POINTS.map((_, index) => lamp(index, index ? at(index + 1) : 0, length)),
    walker(1, WAY.length - 1, from, to, length),
  );
}

/** The road and its lamps appear. Quibo stands at the first lamp and waves. */
function introduction() {
  const length = 96;
  const drawn = keys([0, 0], [4, 0], [56, 1], [length, 1]);
  const appear = (at) => keys([0, 0], [at, 0], [at + 10, 1, 'spring'], [length, 1]);
  return animation(
    WIDTH,
    HEIGHT,
    length,
    part(road(0), { trim: [0, drawn] }),
    part(flag(appear(66)), { shift: FLAG, scale: appear(54) }),
    POINTS.map((place, index) =>
      part(lamp(index, index ? undefined : 72, length), {
        pivot: place,
        scale: appear(8 + index * 6.5),
      }),
    ),
    part(livingQuibo({ face: 'happy', pose: 'waving', length, waves: true }), {
      scale: keys([0, 0], [6, 0], [16, 0.5, 'spring'], [length, 0.5]),
      shift: [92, 402],
    }),
    twinkle(226, 60, 14, yellow, 68, length),
    twinkle(150, 96, 11, white, 74, length),
  );
}

/** The checkpoint: Quibo jumps through a gate over the road, and gets three stars. */
function checkpoint() {
  const length = 96;
  const pop = (at, size = 1) => keys([0, 0], [at, 0], [at + 11, size, 'spring'], [length, size]);
  const gate = [
    oval(0, 4, 128, 12, '#14264A', { opacity: 0.3 }),
    box(-112, -196, 18, 200, 9, down('#5FEBD0', teal)),
    box(94, -196, 18, 200, 9, down('#5FEBD0', teal)),
    box(-130, -236, 260, 58, 18, down('#FF9E78', '#F56F4B')),
    box(-122, -229, 244, 44, 13, 'none', { stroke: '#FFD1BC', 'stroke-width': 2.5 }),
    words('CHECKPOINT', 0, -198, 26, white, { centred: true }),
  ];
  const stairs = 'M140 517C150 470 168 440 170 408H205C207 440 225 470 235 517Z';
  return animation(
    WIDTH,
    HEIGHT,
    length,
    part(firework(76, [coral, yellow], 50, length + 12), { shift: [84, 78] }),
    part(firework(64, [mint, lilac], 58, length + 12), { shift: [300, 66] }),
    path(stairs, '#6F8CBB'),
    part(gate, {
      shift: [WIDTH / 2, 418],
      scale: keys([0, [1, 0]], [4, [1, 0]], [16, [1, 1], 'spring'], [length, [1, 1]]),
    }),
    [-62, 0, 62].map((x, index) =>
      part(star(down('#FFF3A8', yellow, amber)), {
        shift: [WIDTH / 2 + x, index === 1 ? 136 : 150],
        scale: pop(46 + index * 6, index === 1 ? 3 : 2.3),
      }),
    ),
    part(changing(['happy', 'standing'], ['cheering', 'cheering'], 44, length), {
      shift: keys(
        [0, [187, 590]],
        [14, [187, 590]],
        [24, [187, 450], 'arrive'],
        [30, [187, 470], 'leave'],
        [38, [187, 350], 'arrive'],
        [44, [187, 366], 'leave'],
        [54, [187, 338], 'arrive'],
        [62, [187, 366], 'leave'],
        [72, [187, 346], 'arrive'],
        [80, [187, 366], 'leave'],
        [length, [187, 366]],
      ),
      scale: keys([0, 1.15], [24, 1.1], [44, 0.82], [length, 0.82]),
    }),
  );
}

// --- What the course practises ----------------------------------------------------------------

const MORNING = [
  morningSky(WIDTH, HEIGHT),
  sun(306, 78, 26),
  place(cloud(white, 0.9), 92, 74, 0.9),
  place(cloud(white, 0.7), 222, 128, 0.6),
  morningHills(WIDTH, 352, HEIGHT, 6),
  place(tree(), 40, 420, 1.1),
  place(tree('#23B39E'), 342, 438, 1.3),
];

const SHADOW = oval(0, 62, 60, 7, '#14264A', { opacity: 0.16 });

/** A piece of a sentence on a coloured tile, drawn around (0, 0). */
function chunk(text, color) {
  const width = widthOf(text, 21) + 28;
  return {
    width,
    drawing: [
      box(-width / 2, -21, width, 44, 14, '#14264A', { opacity: 0.1 }),
      box(-width / 2, -23, width, 44, 14, color),
      words(text, 0, 6, 21, white, { centred: true }),
    ],
  };
}

/** A long sentence breaks into pieces that are easy to say, then comes together again. */
function chunking() {
  const length = 108;
  const pieces = [chunk("I'd like", coral), chunk('a cup', teal), chunk('of tea', '#8E79E6')];
  const sum = pieces.reduce((all, { width }) => all + width, 0);
  let left = (WIDTH - sum) / 2;
  const row = pieces.map(({ width, drawing }, index) => {
    const home = [left + width / 2, 178];
    left += width;
    const away = [
      [92, 122],
      [196, 178],
      [286, 236],
    ][index];
    const from = 22 + index * 5;
    const back = 66 + index * 4;
    return part(drawing, {
      shift: keys(
        [0, home],
        [from, home],
        [from + 12, away, 'spring'],
        [back, away],
        [back + 11, home, 'spring'],
        [length, home],
      ),
      scale: keys(
        [0, 1],
        [36 + index * 9, 1],
        [41 + index * 9, 1.2],
        [47 + index * 9, 1],
        [length, 1],
      ),
    });
  });
  return animation(
    WIDTH,
    HEIGHT,
    length,
    row,
    part([SHADOW, livingQuibo({ face: 'speaking', pose: 'cheering', length, talks: true })], {
      shift: [187, 392],
      scale: 1.05,
    }),
    twinkle(58, 214, 13, yellow, 82, length),
    twinkle(322, 146, 15, amber, 86, length),
    twinkle(190, 128, 11, coral, 88, length),
  );
}

function speech(text, color, ink, side) {
  const width = widthOf(text, 21) + 34;
  return [
    box(-width / 2, -24, width, 48, 20, color),
    path(`M${side * 18} 20L${side * 30} 40L${side * -2} 22Z`, color),
    words(text, 0, 7, 21, ink, { centred: true }),
  ];
}

/** The colours that turn Quibo into its lilac friend: [Quibo's colour, the friend's]. */
const LILAC = Object.entries({
  '62e8cf': 'dccfff',
  '25c5b4': 'a88ff0',
  '0f9a97': '7b60d2',
  '35cfbe': 'baa6f6',
  '13a49c': '8569db',
  '14a69e': '8a70dd',
  '0b817f': '6349ba',
  '12a39b': '8569db',
  '5fe3cc': 'cfbfff',
  c9f8ea: 'f0eaff',
});
const lilacCoat = (markup) =>
  LILAC.reduce((drawn, [from, to]) => drawn.replaceAll(new RegExp(from, 'gi'), to), markup);

/** Quibo and its friend act out a scene as a guest and a waiter. */
function rolePlay() {
  const length = 108;
  const shown = (from, to) =>
    keys([0, 0], [from, 0], [from + 9, 1, 'spring'], [to, 1], [to + 5, 0], [length, 0]);
  const kept = (from) => keys([0, 0], [from, 0], [from + 9, 1, 'spring'], [length, 1]);
  const hat = place(
    [
      box(-30, -14, 60, 16, 7, navy),
      path('M-20-12C-20-40 20-40 20-12Z', navy),
      box(-20, -20, 40, 6, 0, coral),
    ],
    0,
    -50,
    0.9,
    -6,
  );
  const tie = place(
    [
      path('M0 0L-15-9V9ZM0 0L15-9V9Z', coral, {
        stroke: coral,
        'stroke-width': 4,
        'stroke-linecap': 'round',
      }),
      circle(0, 0, 5, '#D9553A'),
    ],
    0,
    41,
    0.8,
  );
  return animation(
    WIDTH,
    HEIGHT,
    length,
    part([SHADOW, livingQuibo({ face: 'happy', pose: 'waving', length, waves: true }), hat], {
      shift: [100, 380],
      scale: 0.88,
    }),
    part([SHADOW, livingQuibo({ face: 'speaking', length, talks: true, coat: lilacCoat }), tie], {
      shift: [276, 384],
      scale: 0.88,
    }),
    part(speech('Table for two!', white, navy, -1), { shift: [128, 246], scale: shown(8, 56) }),
    part(speech('Right this way!', teal, white, 1), { shift: [244, 184], scale: kept(36) }),
    part(speech('Thank you!', white, navy, -1), { shift: [110, 250], scale: kept(66) }),
  );
}

/** Question words around a light bulb help Quibo to turn one idea into a whole answer. */
function ideas() {
  const length = 108;
  const middle = [187, 184];
  const branches = [
    ['Who?', coral, [74, 120], 22],
    ['When?', teal, [300, 116], 32],
    ['Where?', '#8E79E6', [72, 236], 42],
    ['Why?', '#F5A21D', [304, 238], 52],
  ];
  const bulb = [
    circle(0, 0, 62, glow('#FFE98AE0', '#FFE98A50', '#FFE98A00')),
    path(
      'M0-34C20-34 33-20 33-2C33 12 22 18 18 31H-18C-22 18-33 12-33-2C-33-20-20-34 0-34Z',
      ball('#FFFBE0', yellow, amber),
    ),
    line('M-9 28V8L0 15L9 8V28', '#F08C1E', 3.5),
    box(-17, 31, 34, 8, 4, '#7E8FB5'),
    box(-13, 41, 26, 7, 3.5, '#5E6F98'),
  ];
  return animation(
    WIDTH,
    HEIGHT,
    length,
    branches.map(([, color, [x, y], at]) =>
      part(line(`M${middle.join(' ')}Q${(middle[0] + x) / 2} ${y} ${x} ${y}`, color, 6), {
        trim: [0, keys([0, 0], [at, 0], [at + 10, 1], [length, 1])],
        opacity: keys([0, 0], [at, 1, 'jump'], [length, 1]),
      }),
    ),
    part(bulb, {
      shift: middle,
      scale: keys(
        [0, 0],
        [6, 0],
        [17, 1.15, 'spring'],
        [64, 1.15],
        [70, 1.3],
        [78, 1.15],
        [length, 1.15],
      ),
    }),
    branches.map(([text, color, place, at]) =>
      part(chunk(text, color).drawing, {
        shift: place,
        scale: keys([0, 0], [at + 7, 0], [at + 17, 1, 'spring'], [length, 1]),
      }),
    ),
    part([SHADOW, changing(['thinking', 'chin'], ['cheering', 'cheering'], 64, length)], {
      shift: keys(
        [0, [187, 396]],
        [62, [187, 396]],
        [70, [187, 376], 'arrive'],
        [78, [187, 396], 'leave'],
        [length, [187, 396]],
      ),
      scale: 1.05,
    }),
    twinkle(136, 122, 12, yellow, 68, length),
    twinkle(244, 128, 14, amber, 74, length),
  );
}

const CLIPS = {
  active_full: [NIGHT, activeFull],
  ...Object.fromEntries(
    POINTS.map((_, index) => [`active_point_${index + 1}`, [NIGHT, () => activePoint(index + 1)]]),
  ),
  gioithieu_full: [NIGHT, introduction],
  gioithieu_chunking: [MORNING, chunking],
  gioithieu_nhapvai: [MORNING, rolePlay],
  gioithieu_phattrieny: [MORNING, ideas],
  checkpoint_full: [NIGHT, checkpoint],
};

/** Renders the clip's frames, and passes each of them as a JPEG to `onFrame`. */
async function film(stage, background, document, onFrame) {
  await stage.page.setViewportSize(VIDEO);
  const scenery = svg(WIDTH, HEIGHT, background);
  await stage.page.evaluate(
    ({ scenery, text }) => {
      const { body } = window.document;
      const fill = 'position:absolute;inset:0;width:100%;height:100%';
      body.innerHTML = `<div style="${fill}">${scenery}</div><div style="${fill}"></div>`;
      const drawing = body.querySelector('svg');
      drawing.style.cssText = fill;
      drawing.setAttribute('preserveAspectRatio', 'none');
      window.player = window.lottie.loadAnimation({
        container: body.lastChild,
        autoplay: false,
        animationData: JSON.parse(text),
        rendererSettings: { preserveAspectRatio: 'none' },
      });
      return new Promise((resolve) => window.player.addEventListener('DOMLoaded', resolve));
    },
    { scenery, text: JSON.stringify(document) },
  );
  for (let frame = 0; frame < document.op; frame += 1) {
    await stage.page.evaluate((at) => window.player.goToAndStop(at, true), frame);
    await onFrame(await stage.page.screenshot({ type: 'jpeg', quality: 96 }));
  }
}

function encoder(file) {
  const input = [
    '-f',
    'image2pipe',
    '-c:v',
    'mjpeg',
    '-r',
    String(FRAMES_PER_SECOND),
    '-i',
    'pipe:0',
  ];
  const picture = [
    '-c:v',
    'libx264',
    '-preset',
    'veryslow',
    '-crf',
    '27',
    '-pix_fmt',
    'yuv420p',
    '-profile:v',
    'main',
  ];
  const output = ['-an', '-map_metadata', '-1', '-movflags', '+faststart', file];
  return spawn('ffmpeg', ['-y', '-v', 'error', ...input, ...picture, ...output], {
    stdio: ['pipe', 'inherit', 'inherit'],
  });
}

const wanted = process.argv.slice(2);
const stage = await openStage();
for (const [name, [background, make]] of Object.entries(CLIPS)) {
  if (wanted.length && !wanted.includes(name)) continue;
  const file = `${FOLDER}${name}.mp4`;
  const video = encoder(file);
  await film(stage, background, make(), async (picture) => {
    if (!video.stdin.write(picture)) await once(video.stdin, 'drain');
  });
  video.stdin.end();
  await once(video, 'close');
  console.log(name, statSync(file).size);
}
await stage.close();
