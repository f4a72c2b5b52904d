import type { ClubLearnTopic } from '../../../../src/features/club/club-game/records';

interface TalkingPoint {
  title: string;
  questions: string[];
  /** How a member played by the server answers the first question. */
  answer: string;
}

interface TalkCard {
  topic: string;
  content: string;
  meaning: string;
  points: TalkingPoint[];
}

export const talkCards: TalkCard[] = [
  {
    topic: 'Food',
    content: 'What do you like to eat?',
    meaning: 'Bạn thích ăn gì?',
    points: [
      {
        title: 'Món yêu thích',
        questions: [
          'What is your favourite dish?',
          'Who cooks it best?',
          'How often do you eat it?',
        ],
        answer: 'My favourite dish is chicken soup. It is hot and delicious.',
      },
      {
        title: 'Món không thích',
        questions: ['What food do you never eat?', 'Why not?'],
        answer: 'I never eat onions. I hate the smell!',
      },
    ],
  },
  {
    topic: 'Food',
    content: 'Do you eat at home or eat out?',
    meaning: 'Bạn ăn ở nhà hay ăn ngoài?',
    points: [
      {
        title: 'Bữa sáng',
        questions: ['What do you have for breakfast?', 'What time do you eat it?'],
        answer: 'I have bread and two eggs, and a big cup of tea.',
      },
      {
        title: 'Ăn ngoài',
        questions: ['Do you like street food?', 'Which place near you is good?', 'Is it cheap?'],
        answer: 'Yes, I love it. There is a good noodle shop on my street.',
      },
    ],
  },
  {
    topic: 'Free time',
    content: 'What do you do in your free time?',
    meaning: 'Bạn làm gì lúc rảnh?',
    points: [
      {
        title: 'Cuối tuần',
        questions: ['What do you do on Sundays?', 'Who do you meet?'],
        answer: 'On Sundays I get up late and call my friends.',
      },
      {
        title: 'Sở thích',
        questions: ['Do you have a hobby?', 'When did you start?', 'Is it difficult?'],
        answer: 'Yes, I take photos of old houses.',
      },
    ],
  },
  {
    topic: 'Free time',
    content: 'Do you like music and films?',
    meaning: 'Bạn có thích âm nhạc và phim không?',
    points: [
      {
        title: 'Âm nhạc',
        questions: [
          'What kind of music do you like?',
          'Do you sing?',
          'Can you play an instrument?',
        ],
        answer: 'I like slow songs, and I sing in the shower.',
      },
      {
        title: 'Phim ảnh',
        questions: ['What was the last film you saw?', 'Was it good?'],
        answer: 'It was a funny film about two dogs.',
      },
    ],
  },
  {
    topic: 'Family',
    content: 'Tell me about your family.',
    meaning: 'Hãy kể về gia đình bạn.',
    points: [
      {
        title: 'Mọi người trong nhà',
        questions: ['How many people are in your family?', 'Who is the funniest?'],
        answer: 'There are five of us, and I am the youngest.',
      },
      {
        title: 'Anh chị em',
        questions: ['Do you have brothers or sisters?', 'What do they do?', 'Are you like them?'],
        answer: 'I have two brothers. They are both taller than me.',
      },
    ],
  },
  {
    topic: 'Family',
    content: 'What do you do together?',
    meaning: 'Cả nhà bạn thường làm gì cùng nhau?',
    points: [
      {
        title: 'Buổi tối',
        questions: ['Do you eat dinner together?', 'What do you talk about?'],
        answer: 'Yes, every evening. My father always tells a story.',
      },
      {
        title: 'Ngày Tết',
        questions: ['What does your family do at New Year?', 'What do you like most?'],
        answer: 'We visit my grandparents and cook for two days.',
      },
    ],
  },
  {
    topic: 'My day',
    content: 'What is a normal day like for you?',
    meaning: 'Một ngày bình thường của bạn thế nào?',
    points: [
      {
        title: 'Buổi sáng',
        questions: ['When do you get up?', 'What do you do first?'],
        answer: 'I get up at six, but I am not really awake before eight.',
      },
      {
        title: 'Đi lại',
        questions: ['How do you go to work or school?', 'How long does it take?'],
        answer: 'I go by bike. It takes twenty minutes.',
      },
    ],
  },
  {
    topic: 'My day',
    content: 'Do you like your work or your school?',
    meaning: 'Bạn có thích công việc hay trường học của mình không?',
    points: [
      {
        title: 'Công việc, học tập',
        questions: ['What do you do?', 'Is it interesting?', 'Who helps you?'],
        answer: 'I help people to learn languages.',
      },
      {
        title: 'Tiếng Anh',
        questions: ['Why do you learn English?', 'What is difficult for you?'],
        answer: 'I want to talk to people from all over the world.',
      },
    ],
  },
  {
    topic: 'Travel',
    content: 'Where do you want to go?',
    meaning: 'Bạn muốn đi đâu?',
    points: [
      {
        title: 'Điểm đến mơ ước',
        questions: ['Which country do you want to visit?', 'What do you want to see there?'],
        answer: 'I want to visit Japan and see the snow.',
      },
      {
        title: 'Biển hay núi',
        questions: ['Do you like the beach or the mountains?', 'What do you do there?'],
        answer: 'I like the mountains, because the air is fresh.',
      },
    ],
  },
  {
    topic: 'Travel',
    content: 'Tell me about a trip.',
    meaning: 'Hãy kể về một chuyến đi.',
    points: [
      {
        title: 'Chuyến đi gần nhất',
        questions: ['Where did you go last summer?', 'Who was with you?', 'How was the weather?'],
        answer: 'I went to a small island with my best friend.',
      },
      {
        title: 'Hành lý',
        questions: ['What do you always take with you?', 'Is your bag heavy?'],
        answer: 'I always take a good book and warm socks.',
      },
    ],
  },
];

export const topicCards = (): ClubLearnTopic[] =>
  talkCards.map(({ topic, content, meaning, points }, place) => ({
    id: place + 1,
    topic,
    topic_content: content,
    meaning_vi: meaning,
    hints: JSON.stringify(points.map(({ title, questions }) => ({ title, questions }))),
  }));
