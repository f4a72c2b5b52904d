/*
 * Holds the people whom the server plays in the speaking club: how old they are and what they say
 * in a chat. Their names and pictures aren't kept here but come from the weekly league's table,
 * looked up by league and position. An entry's position in the list is therefore its identity. The
 * ids at the end are derived from it, and `personOf` goes back from an id to the position to join
 * the age from here with the rival's name and avatar. The code here builds the list and the ids
 * once, when the module loads, and doesn't change them afterwards.
 */
import { rivalId } from '../../league/weekly-league/table';

interface Member {
  /** The member's age group, a key of the app's `AGE_LABEL`. */
  age: 'hoc_sinh' | 'sinh_vien' | 'nguoi_di_lam';
  /**
   * The member's answers in a chat, sent one after another, whatever the learner writes. The last one says
   * goodbye.
   */
  lines: string[];
}

/**
 * The lowest of the weekly leagues. The learner's rivals there, whom the server plays, are also the club's
 * `members`.
 */
export const THEIR_LEAGUE = 0;

/**
 * The members that the server plays. Each has the name and picture of the rival with the same index in
 * `THEIR_LEAGUE`.
 */
export const members: Member[] = [
  {
    age: 'hoc_sinh',
    lines: [
      "Hi! I'm Trang. I'm in grade 11, and I love cats.",
      'I have two cats. They sleep on my English books!',
      'My favourite subject is biology. I want to be a vet one day.',
      'I practise English every evening after dinner. Ten minutes is enough!',
      'Yesterday I told my cat a story in English. She walked away.',
      "But I don't give up. Neither should you!",
      'My mum is calling me for dinner. Bye, see you soon!',
    ],
  },
  {
    age: 'hoc_sinh',
    lines: [
      "Hey! How are you today? I'm a little tired after football.",
      "I'm the goalkeeper. We lost five to one, but it was fun.",
      'On Sundays I watch films in English, with English subtitles.',
      'At first I understood nothing. Now I laugh at the jokes!',
      'My tip: watch the same film twice.',
      'It works for me, even with the sad ones.',
      'Time for my homework. Good luck, and see you!',
    ],
  },
  {
    age: 'nguoi_di_lam',
    lines: [
      "Hi there! I'm Hân. I make coffee in a small café in Hanoi.",
      'Many of our customers are tourists, so I speak English every day.',
      'Today a man ordered egg coffee and asked: "Where is the egg?"',
      'I showed him the kitchen. He ordered two more!',
      'My dream is a café of my own, with books and a piano.',
      "I can't play the piano yet. One thing at a time!",
      'A customer is waiting. Have a nice day, bye!',
    ],
  },
  {
    age: 'nguoi_di_lam',
    lines: [
      "Hello! I'm Thắng. I work in an office near the river.",
      'Every Monday we have a meeting in English. I used to be so nervous!',
      'Now I write down three sentences before it starts.',
      'Last week my boss said: "Good point!" I was happy all day.',
      'After work I go running. English podcasts make me faster.',
      'Sometimes I answer them aloud. People look at me!',
      'My lunch break is over. Nice talking to you, bye!',
    ],
  },
  {
    age: 'nguoi_di_lam',
    lines: [
      "Hi! I'm Linh. I'm a flight attendant, so I'm often in the sky.",
      "This morning I was in Da Nang. Tonight I'm sleeping in Singapore.",
      'The question I hear most is "Chicken or fish?" I ask it myself!',
      'Once a little boy wanted pizza. He drew one for me instead.',
      'I still have his picture. It makes me smile on long flights.',
      'I learn ten new words on every trip.',
      'We are boarding now. Take care, and goodbye!',
    ],
  },
  {
    age: 'nguoi_di_lam',
    lines: [
      "Good to meet you! I'm Nam, a children's doctor.",
      'I read a lot in English, but speaking is harder for me.',
      'So I come here when the hospital is quiet.',
      'Today a girl asked if her teddy bear was sick too.',
      'I listened to his heart. He is fine!',
      'Please drink enough water today. That is free advice!',
      'I have to see a patient now. Stay healthy, bye!',
    ],
  },
  {
    age: 'sinh_vien',
    lines: [
      'Hello! How is your day? Mine is full of lectures.',
      'I want to be a teacher. Next month I teach my first class!',
      'I practise in front of my little brother. He gives me marks.',
      'Yesterday I got seven out of ten. He said I talk too fast.',
      'So now I speak slowly, and I sing a lot.',
      'Songs are great for learning. You should try one!',
      'My lecture starts in a minute. See you in the club, bye!',
    ],
  },
  {
    age: 'sinh_vien',
    lines: [
      "Hi! I'm Kiệt. I study by day and work in a restaurant at night.",
      'I learn most of my English from the menu.',
      'I know fifteen words for noodles now!',
      'Last night I said "soap" and not "soup". The whole table laughed.',
      'They still ate everything, so it was fine.',
      'Mistakes make good stories. I collect them!',
      'The first guests are here. Talk to you later, bye!',
    ],
  },
  {
    age: 'sinh_vien',
    lines: [
      "Hi, I'm Yến! I'm doing my internship in a hotel by the beach.",
      'I say "Welcome!" about a hundred times a day.',
      'This week a guest lost his shoes. We found them on the roof!',
      'Nobody knows how they got there.',
      'In the evening I swim in the sea. The water is warm now.',
      'You should visit us in summer!',
      'The phone is ringing. I have to go, bye!',
    ],
  },
  {
    age: 'nguoi_di_lam',
    lines: [
      "Hello! I'm Hùng. I drive a taxi in Saigon.",
      'My passengers come from everywhere. My taxi is a small world!',
      'I always ask: "How was your day?" People love to talk.',
      'An old lady from Canada taught me a song on the way to the airport.',
      'Now I sing it in every traffic jam.',
      'So I sing a lot!',
      'I have a new passenger. Drive safely, goodbye!',
    ],
  },
  {
    age: 'nguoi_di_lam',
    lines: [
      "Hi! I'm Vy. I write for a newspaper, so I ask a lot of questions.",
      "Don't worry, I won't write about you!",
      'Right now I am writing about people who get up at four.',
      'I had to get up at four, too. I saw a beautiful sunrise.',
      'Then I fell asleep on the bus.',
      'I need more coffee and fewer good ideas.',
      'My editor is waiting for me. Lovely to chat with you, bye!',
    ],
  },
  {
    age: 'nguoi_di_lam',
    lines: [
      "Hey! I'm Tùng, a tour guide in Hoi An.",
      'I walk twelve kilometres a day, and I tell the same joke six times.',
      'It is about a lantern. It is very light!',
      'To be honest, my guests never laugh at it.',
      'But they love the river at night, full of little lights.',
      'Come and see it one day. I promise: no jokes.',
      'My next group is here. See you around, bye!',
    ],
  },
  {
    age: 'nguoi_di_lam',
    lines: [
      "Hello, dear! I'm Oanh. I sell flowers at the market.",
      'I started to learn English when I was sixty.',
      'My grandson lives in Australia. His Vietnamese is not so good.',
      'Now we talk every Sunday. Last week I told him a bedtime story!',
      'He fell asleep after two minutes. I was so proud.',
      'It is never too late to begin, you know.',
      'A customer wants roses. Be well, dear, goodbye!',
    ],
  },
  {
    age: 'nguoi_di_lam',
    lines: [
      "Hi! I'm Huy. I have a small shop for old records.",
      'Music was my first English teacher.',
      'For years I sang the wrong words. Nobody told me!',
      'Every day I play one song and write down a new word from it.',
      'Today\'s word is "sunshine". It is raining here.',
      'Still, it is a good word.',
      'I have to close the shop now. Keep singing, bye!',
    ],
  },
  {
    age: 'nguoi_di_lam',
    lines: [
      "Hi! I'm Ngọc. I have a garden on my roof, and three children.",
      'The tomatoes are quiet. The children are not!',
      'We play a game at dinner: only English for ten minutes.',
      'Yesterday nobody knew the word for "fish sauce". It was very quiet.',
      'My youngest said: "Please give me the stinky water!"',
      'We laughed until the rice was cold.',
      'Somebody is crying in the kitchen. I must run, bye!',
    ],
  },
  {
    age: 'nguoi_di_lam',
    lines: [
      "Good day! I'm Nghĩa. I run a company that makes bicycles.",
      'We are only eight people, but our bicycles go to Denmark.',
      'I write the e-mails in English myself. They are short!',
      'My first one began with "Dear Sir or Madman". I meant "Madam"!',
      'The customer was kind. She sent me a dictionary.',
      'I read two pages of it every morning.',
      'My next meeting is starting. All the best, goodbye!',
    ],
  },
];

/**
 * The ids in the order of `members`, so that one index serves both lists: the third entry, Hân,
 * has index 2 and the id `rivalId(0, 2)`. Inserting, removing or moving an entry gives every
 * shifted member another id, name and picture, while their age and lines move along with the
 * entry. `personOf` searches this list first. For an id that isn't here, `indexOf` gives -1,
 * `members[-1]` is undefined, and the id is looked up among the learners instead. The ids must
 * therefore differ from each other and from those of real learners, or a learner would be
 * described as a member.
 */
export const memberIds = members.map((_, place) => rivalId(THEIR_LEAGUE, place));
