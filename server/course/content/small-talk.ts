// What beginners say of themselves, besides what the lessons teach. The app shows it with one capital.
import type { Sentence } from './types';

const wordsIn = (list: string) => list.split(/\s*[|\n]\s*/);

const FEELINGS = wordsIn(
  `angry | bad | bored | busy | cold | excited | good | happy | hot | hungry | lazy | lonely
  nervous | relaxed | sad | sick | sleepy | stressed | strong | thirsty | tired | well | worried`,
);

/** "Very" doesn't go with these. */
const STATES = wordsIn(
  'better | fine | great | OK | okay | perfect | so-so | terrible | wonderful',
);

export const howIAm = [
  ...FEELINGS.flatMap((feeling) =>
    ["I'm", 'I feel', "I'm very", "I'm so", "I'm not"].map((start) => `${start} ${feeling}.`),
  ),
  ...STATES.flatMap((state) => [`I'm ${state}.`, `I feel ${state}.`]),
  "I'm fine, thank you.",
  "I'm fine, thank you, and you?",
  "I'm fine, thanks.",
  "I'm fine, thanks, and you?",
  "I'm fine today.",
  "I'm great, thanks.",
  "I'm very well, thank you.",
  'Very well, thank you.',
  'Great, thank you.',
  'Fine, thank you.',
  'Good, thank you.',
  "I'm doing well.",
  'Not bad.',
  'Not good.',
  'Pretty good.',
  'Very good.',
  "I'm happy today.",
  "I'm very happy today.",
  "I'm a little tired.",
  'A bit tired.',
  "I'm not okay.",
  "I'm not very well.",
];

/** Each verb is followed by its form after "I like". */
const PASTIMES = wordsIn(
  `bake baking cakes | chat chatting with my friends | clean cleaning my house
  clean cleaning the house | cook cooking | cook cooking for my family | dance dancing
  do doing exercise | do doing yoga | draw drawing | drink drinking coffee
  drink drinking coffee with my friends | drink drinking tea | eat eating | go going camping
  go going fishing | go going for a walk | go going out with my friends | go going running
  go going shopping | go going swimming | go going to the beach | go going to the cinema
  go going to the gym | go going to the market | go going to the park
  hang hanging out with my friends | learn learning English | listen listening to music
  listen listening to songs | meet meeting my friends | paint painting | play playing badminton
  play playing basketball | play playing chess | play playing football
  play playing football with my friends | play playing games | play playing guitar
  play playing piano | play playing sports | play playing tennis | play playing the guitar
  play playing the piano | play playing video games | play playing volleyball
  play playing with my cat | play playing with my children | play playing with my dog | read reading
  read reading books | read reading comics | ride riding a bike | ride riding my bike | run running
  sing singing | sleep sleeping | stay staying at home | study studying English
  surf surfing the Internet | take taking photos | travel travelling | use using my phone
  walk walking my dog | watch watching cartoons | watch watching films | watch watching movies
  watch watching the news | watch watching TV | watch watching videos | watch watching YouTube
  write writing stories`,
);

export const whatIDo = [
  ...PASTIMES.flatMap((pastime) => {
    const [does, doing, ...what] = pastime.split(' ');
    const done = [does, ...what].join(' ');
    return [`I ${done}.`, `I ${done} in my free time.`, `I like ${[doing, ...what].join(' ')}.`];
  }),
  'I like cats.',
  'I like dogs.',
  'I like fishing.',
  'I like football.',
  'I like gardening.',
  'I like music.',
  'I do nothing.',
  'I go out.',
  'I go to church.',
  'I go to school.',
  'I go to work.',
  'I sleep a lot.',
  'I work.',
];

/** What is said to a question that wasn't understood. Some of it sounds like an answer. */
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
    `alright | beautiful | crazy | dizzy | fat | free | glad | here | home | late | lost | mad | married
    new | old | poor | ready | rich | short | single | tall | wet | young`,
  ).map((word) => `I'm ${word}.`),
];

/** Any word may be somebody's name: these would be heard as one. */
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
