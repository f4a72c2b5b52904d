// What beginners say about themselves, besides what the lessons teach. Each entry is a single sentence,
// because the app shows answers in lower case with one capital at the beginning. A second sentence would
// lose its capital.
import type { Sentence } from './types';

const wordsIn = (list: string) => list.split(/\s*[|\n]\s*/);

const FEELINGS = wordsIn(
  `alright | angry | bad | better | bored | busy | cold | excited | fine | good | great | happy | hot | hungry
  lazy | lonely | nervous | OK | okay | perfect | relaxed | sad | sick | sleepy | so-so | stressed | strong
  terrible | thirsty | tired | well | wonderful | worried`,
);

/** The feelings after which people say thanks or ask back. */
const STATES = wordsIn(
  'alright | doing great | doing well | fine | good | great | OK | okay | well',
);

const THANKS = wordsIn(
  'thanks. | thank you. | and you? | how are you? | thanks, and you? | thank you, and you?',
);

const inAllWays = (feeling: string) => [
  ...["I'm", "I'm not", 'I feel', "I don't feel", "I'm feeling", 'Very', 'So', 'Not'].map(
    (start) => `${start} ${feeling}.`,
  ),
  feeling.replace(/^./, (first) => first.toUpperCase()) + '.',
];

/** Answers to "How are you?". They are also understood with additions such as "so" and "today". */
export const howIAm = [
  ...FEELINGS.flatMap(inAllWays),
  ...STATES.flatMap((state) => THANKS.map((thanks) => `I'm ${state}, ${thanks}`)),
  "I'm doing well.",
  "I'm doing great.",
  'Very well, thank you.',
  'Great, thank you.',
  'Fine, thank you.',
  'Good, thank you.',
  'A bit tired.',
  'Not so good.',
  'Pretty good.',
];

/**
 * Verbs and pastimes, with their translations. "bake baking cakes" makes "I bake cakes.", "I like baking
 * cakes." and "I like to bake cakes."
 */
const PASTIMES = wordsIn(
  `bake baking cakes = làm bánh | chat chatting with my friends = tán gẫu với bạn bè
  clean cleaning my house = dọn nhà | clean cleaning the house = dọn nhà | cook cooking = nấu ăn
  cook cooking for my family = nấu ăn cho cả nhà | dance dancing = nhảy múa
  do doing exercise = tập thể dục | do doing yoga = tập yoga | draw drawing = vẽ
  drink drinking coffee = uống cà phê | drink drinking coffee with my friends = uống cà phê với bạn bè
  drink drinking tea = uống trà | eat eating = ăn | exercise exercising = tập thể dục
  fish fishing = câu cá | garden gardening = làm vườn | go going camping = đi cắm trại
  go going fishing = đi câu cá | go going for a walk = đi dạo | go going jogging = đi chạy bộ
  go going out = đi chơi | go going out with my friends = đi chơi với bạn bè | go going running = đi chạy bộ
  go going shopping = đi mua sắm | go going swimming = đi bơi | go going to the beach = đi biển
  go going to the cinema = đi xem phim ở rạp | go going to the gym = đi tập gym
  go going to the market = đi chợ | go going to the park = đi công viên
  hang hanging out with my friends = đi chơi với bạn bè | jog jogging = chạy bộ
  learn learning English = học tiếng Anh
  listen listening to music = nghe nhạc | listen listening to songs = nghe các bài hát
  meet meeting my friends = gặp bạn bè | paint painting = vẽ tranh
  play playing badminton = đánh cầu lông | play playing basketball = chơi bóng rổ
  play playing chess = chơi cờ | play playing football = đá bóng
  play playing football with my friends = đá bóng với bạn bè | play playing games = chơi game
  play playing games on my phone = chơi game trên điện thoại | play playing soccer = đá bóng
  play playing guitar = chơi ghi-ta | play playing piano = chơi piano | play playing sports = chơi thể thao
  play playing tennis = chơi quần vợt | play playing the guitar = chơi ghi-ta
  play playing the piano = chơi piano | play playing video games = chơi trò chơi điện tử
  play playing volleyball = chơi bóng chuyền | play playing with my cat = chơi với mèo của mình
  play playing with my children = chơi với các con | play playing with my dog = chơi với chó của mình
  read reading = đọc sách báo | read reading books = đọc sách | read reading comics = đọc truyện tranh
  relax relaxing = thư giãn | ride riding a bike = đạp xe | ride riding my bike = đạp xe
  run running = chạy bộ | shop shopping = mua sắm | sing singing = hát | sleep sleeping = ngủ
  spend spending time with my family = ở bên gia đình | stay staying at home = ở nhà
  study studying English = học tiếng Anh | surf surfing the Internet = lướt mạng | swim swimming = bơi
  take taking photos = chụp ảnh | travel travelling = đi du lịch | use using my phone = dùng điện thoại
  walk walking = đi bộ | walk walking in the park = đi bộ trong công viên
  walk walking my dog = dắt chó đi dạo | watch watching cartoons = xem phim hoạt hình
  watch watching films = xem phim | watch watching movies = xem phim | watch watching the news = xem thời sự
  watch watching TV = xem ti vi | watch watching videos = xem video | watch watching YouTube = xem YouTube
  write writing = viết | write writing stories = viết truyện`,
);

const habits: Sentence[] = [
  ...PASTIMES.flatMap((pastime): Sentence[] => {
    const [english = '', vietnamese] = pastime.split(' = ');
    const [does, doing, ...what] = english.split(' ');
    const done = [does, ...what].join(' ');
    return [
      [`I ${done}.`, `Mình ${vietnamese}.`],
      [`I like ${[doing, ...what].join(' ')}.`, `Mình thích ${vietnamese}.`],
      [`I like to ${done}.`, `Mình thích ${vietnamese}.`],
    ];
  }),
  ['I like cats.', 'Mình thích mèo.'],
  ['I like dogs.', 'Mình thích chó.'],
  ['I like football.', 'Mình thích bóng đá.'],
  ['I like music.', 'Mình thích âm nhạc.'],
  ['I do nothing.', 'Mình không làm gì cả.'],
  ['I go to church.', 'Mình đi nhà thờ.'],
  ['I go to school.', 'Mình đi học.'],
  ['I go to work.', 'Mình đi làm.'],
  ['I sleep a lot.', 'Mình ngủ nhiều.'],
  ['I work.', 'Mình làm việc.'],
];

/** Answers to "What do you do in your free time?". */
export const whatIDo = habits.flatMap(([english, vietnamese]): Sentence[] => {
  const inFreeTime = vietnamese.replace('Mình', 'Lúc rảnh rỗi mình');
  return [
    [english, vietnamese],
    [english.replace('.', ' in my free time.'), inFreeTime],
    [`In my free time, ${english}`, inFreeTime],
  ];
});

const smallTalk = new Set([...howIAm, ...habits.map(([english]) => english)]);

/**
 * Whether a sentence says how the speaker is or what they do. Such sentences are also understood with
 * additions such as "really" and "every day".
 */
export const isSmallTalk = (text: string) =>
  smallTalk.has(text.replace(/^I (love|enjoy) /, 'I like '));

/**
 * What learners may say when they haven't understood a question. Some of these sentences sound like an
 * answer, so the speech recognition checks whether a take fits one of them better than the answer.
 */
export const besideThePoint = [
  'Hello.',
  'Hello, how are you?',
  'How are you today?',
  'Good morning.',
  'Goodbye.',
  'Thank you.',
  'See you tomorrow.',
  'Nice to meet you.',
  'What is your name?',
  'My name is Nam.',
  'Where are you from?',
  "I'm from Vietnam.",
  "I'm twenty years old.",
  'I am a student.',
  'I have a dog.',
  'I like coffee.',
  'I want to learn English.',
  "I don't know.",
  "I don't understand.",
  'Can you help me?',
  'Close the door.',
  'It is very hot today.',
  ...wordsIn(
    `at home | at school | at work | going home | going to school | going to work
    beautiful | crazy | dizzy | fat | free | glad | here | home | late | lost | mad | married
    new | old | poor | ready | rich | short | single | tall | wet | young`,
  ).map((word) => `I'm ${word}.`),
];

/**
 * Answers that aren't a name, for talks that ask for the learner's name. If a talk didn't expect them, the
 * ear would take "I'm fine" for an introduction, because any word could be a name.
 */
export const notNames: Sentence[] = [
  ["I'm fine.", 'Mình khoẻ.'],
  ["I'm fine, thank you.", 'Mình khoẻ, cảm ơn bạn.'],
  ["I'm good.", 'Mình khoẻ.'],
  ["I'm happy.", 'Mình vui.'],
  ["I'm tired.", 'Mình mệt.'],
  ["I'm hungry.", 'Mình đói.'],
  ["I'm a student.", 'Mình là sinh viên.'],
  ["I'm from Vietnam.", 'Mình đến từ Việt Nam.'],
];
