// The film that explains the speaking club: two learners meet in a room, choose a game and play it.
import { club } from '../course/club.mjs';
import { CAST } from '../course/cast.mjs';
import { bust } from '../course/people.mjs';
import { box, circle, clipped, down, line, path, place, svg } from '../kit.mjs';
import { words } from '../lettering.mjs';
import { evening } from '../pictures/club.mjs';
import { quibo } from '../quibo.mjs';
import { confetti, softShadow, stars } from '../scenery.mjs';
import { encode, FRAMES, render } from './encode.mjs';
import { NAVY, sign, thing } from './stage.mjs';
import { isBlink, withMusic } from './talk-film.mjs';
import { loudness, mouthAt, RATE, silence, speak } from './voice.mjs';

/** The film's size in units, and its pixels per unit. The film has the shape of a phone's screen. */
const [WIDTH, HEIGHT, SHARPNESS] = [180, 390, 3];

/**
 * The two learners. `x` is the middle of the learner's portrait, and of the card below it. A `depth` below 1
 * lowers the voice, and `blinks` shifts the blinking by some frames.
 */
const LEARNERS = {
  Lan: { x: 49, look: CAST.girl, depth: 1, wall: ['#FFF0D6', '#FFD9A8'], blinks: 0 },
  Nam: { x: 131, look: CAST.boy, depth: 0.82, wall: ['#E4F1FF', '#B4D5F7'], blinks: 25 },
};
const SEATS = 134;
const CARD = { y: 306, width: 74, height: 104 };

/** The scale of something that pops up, `time` seconds after it has begun to appear. */
function pop(time) {
  const rest = Math.min(1, Math.max(0, time / 0.4)) - 1;
  return 1 + 2.7 * rest ** 3 + 1.7 * rest ** 2;
}

const popping = (time, x, y, ...parts) => place(parts, x, y, pop(time));

const card = (fill, ...parts) => [
  box(-CARD.width / 2, 3 - CARD.height / 2, CARD.width, CARD.height, 12, '#14204A', {
    opacity: 0.25,
  }),
  box(-CARD.width / 2, -CARD.height / 2, CARD.width, CARD.height, 12, fill),
  parts,
];
const wordCard = card('#fff', thing('banana', 0, -10, 54), sign('banana', 0, 38, 14));
const hiddenCard = card(down('#3BDDB2', '#12928F'), sign('?', 0, 19, 54, '#fff'));

const game = (name, title) =>
  card('#fff', place(club[name], -28, -40, 0.875), sign(title, 0, 37, 10.5));

/** When the drawn finger presses one of the two games, in seconds since the start of the shot. */
const PRESSED = 2.6;

/** What is shown below the two learners, `time` seconds after the start of the shot. */
const STAGES = {
  welcome: (time) => [
    softShadow(90, 350, 34, 4),
    place(quibo({ face: 'happy', pose: 'waving' }), 90, 310 + 2 * Math.sin(time * 5), 0.64),
  ],
  games: (time) => {
    const isChosen = time > PRESSED;
    const way = Math.min(1, Math.max(0, (time - PRESSED + 0.8) / 0.7));
    return [
      popping(
        time,
        LEARNERS.Lan.x,
        CARD.y,
        isChosen ? box(-41, -56, 82, 112, 16, '#FFD64A') : '',
        game('guessing-word', 'Đoán từ'),
      ),
      popping(time - 0.2, LEARNERS.Nam.x, CARD.y, game('mini-talk', 'Trò chuyện')),
      thing('backhand-index-pointing-up', 64 + 40 * (1 - way), 364 + 50 * (1 - way), 32),
    ];
  },
  describing: (time) => [
    popping(time, LEARNERS.Lan.x, CARD.y, wordCard),
    popping(time - 0.2, LEARNERS.Nam.x, CARD.y, hiddenCard),
  ],
  guessing: (time) => [
    place(wordCard, LEARNERS.Lan.x, CARD.y),
    place(hiddenCard, LEARNERS.Nam.x, CARD.y, 1, 4 * Math.sin(time * 6)),
  ],
  won: (time) => [
    place(confetti(WIDTH, 190, 44), 0, 170 + time * 30),
    place(wordCard, LEARNERS.Lan.x, CARD.y),
    popping(time, LEARNERS.Nam.x, CARD.y, wordCard),
  ],
};

const SHOTS = [
  {
    title: 'Vào phòng, gặp bạn mới',
    stage: 'welcome',
    who: 'Lan',
    en: 'Hi! Shall we play a game?',
    vi: 'Chào bạn! Mình cùng chơi nhé?',
  },
  {
    title: 'Cùng chọn một trò chơi',
    stage: 'games',
    who: 'Nam',
    en: "Sure! Let's guess words.",
    vi: 'Được đấy! Chơi Đoán từ đi.',
  },
  {
    title: 'Một bạn tả từ bí mật',
    stage: 'describing',
    who: 'Lan',
    en: "It's a fruit. It's long and yellow.",
    vi: 'Là một loại quả, dài và vàng.',
  },
  {
    title: 'Bạn kia đoán từ',
    stage: 'guessing',
    who: 'Nam',
    en: 'Is it a banana?',
    vi: 'Có phải quả chuối không?',
  },
  {
    title: 'Đoán đúng thì đổi vai!',
    stage: 'won',
    who: 'Lan',
    en: "Yes, it is! Now it's your turn.",
    vi: 'Đúng rồi! Giờ đến lượt bạn.',
  },
];
/** The length of each shot, and the time until somebody speaks in it, in seconds. */
const SHOT = 4;
const LEAD = 1;
/** When Nam enters the room, in seconds. */
const ENTERS = 0.5;

const ROOM = 'M-26-50H26Q38-50 38-38V38Q38 50 26 50H-26Q-38 50-38 38V-38Q-38-50-26-50Z';

const emptySeat = [
  path(ROOM, '#fff', { opacity: 0.16 }),
  path(ROOM, 'none', { stroke: '#fff', 'stroke-width': 1.6, 'stroke-dasharray': '5 5' }),
  line('M-9 0H9M0-9V9', '#fff', 3),
];

const learner = (name, face, isSpeaking) => {
  const { look, wall } = LEARNERS[name];
  return [
    isSpeaking ? box(-41, -53, 82, 106, 15, '#FFD64A') : '',
    clipped(ROOM, path(ROOM, down(...wall)), place(bust({ ...look, ...face }), 0, 4, 0.78)),
    box(-17, 34, 34, 13, 6.5, NAVY, { opacity: 0.8 }),
    sign(name, 0, 43.5, 8.5, '#fff'),
  ];
};

const speech = ({ who, en, vi }) => [
  path(`M${LEARNERS[who].x - 7} 200L${LEARNERS[who].x} 191L${LEARNERS[who].x + 7} 200Z`, '#fff'),
  box(8, 198, 164, 42, 11, '#fff'),
  sign(en, 90, 216, 9.4),
  words(vi, 90, 231, 8.6, '#5B6785', { centred: true, weight: '500Medium' }),
];

/** Draws a frame of the film. `level` is how loud the speaker is, from 0 to 1. */
function drawFrame(frame, level) {
  const time = frame / FRAMES;
  const at = Math.floor(time / SHOT);
  const [shot, since] = [SHOTS[at], time - at * SHOT];
  const isSpeaking = (name) => name === shot.who && since >= LEAD;
  const quiet = shot.stage === 'won' ? 'laugh' : 'smile';
  const faceOf = (name) => ({
    mouth: isSpeaking(name) ? mouthAt(level) : quiet,
    blinks: isBlink(frame + LEARNERS[name].blinks),
  });
  const seated = (name) => learner(name, faceOf(name), isSpeaking(name));
  const markup = svg(
    WIDTH,
    HEIGHT,
    // The stars stay above the title. Beside its letters they would look like accents.
    evening(WIDTH, HEIGHT, stars(WIDTH, 44, 14, 21)),
    SHOTS.map((_, index) =>
      circle(90 + (index - 2) * 9, 52, 2.4, '#fff', { opacity: index === at ? 1 : 0.35 }),
    ),
    sign(shot.title, 90, 72, 12.4, '#fff'),
    place(seated('Lan'), LEARNERS.Lan.x, SEATS),
    time < ENTERS + 0.4 ? place(emptySeat, LEARNERS.Nam.x, SEATS) : '',
    popping(time - ENTERS, LEARNERS.Nam.x, SEATS, seated('Nam')),
    STAGES[shot.stage](since),
    since >= LEAD - 0.2 ? speech(shot) : '',
  );
  return render(markup, SHARPNESS).removeAlpha().raw().toBuffer();
}

export async function clubGuide(file) {
  const voices = silence(SHOTS.length * SHOT);
  for (const [at, { who, en }] of SHOTS.entries()) {
    speak(en, undefined, LEARNERS[who].depth).copy(voices, (at * SHOT + LEAD) * RATE * 2);
  }
  const frames = [];
  for (const [frame, level] of loudness(voices, FRAMES).entries()) {
    frames.push(await drawFrame(frame, level));
  }
  encode(
    file,
    frames,
    [WIDTH * SHARPNESS, HEIGHT * SHARPNESS],
    withMusic(SHOTS.length * SHOT, voices),
  );
}
