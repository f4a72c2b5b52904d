import type { ClubLearnTopic } from '../../../../src/features/club/club-game/records';

interface TalkCard {
  topic: string;
  content: string;
  meaning: string;
  hints: { title: string; questions: string[] }[];
}

export const talkCards: TalkCard[] = [
  {
    topic: 'Food',
    content: 'What do you like to eat?',
    meaning: 'Bạn thích ăn gì?',
    hints: [
      { title: 'Món yêu thích', questions: ['What is your favourite dish?', 'Who cooks it?'] },
      { title: 'Ăn ngoài', questions: ['Do you like street food?', 'Where do you eat lunch?'] },
    ],
  },
  {
    topic: 'Free time',
    content: 'What do you do in your free time?',
    meaning: 'Bạn làm gì lúc rảnh?',
    hints: [
      { title: 'Cuối tuần', questions: ['What do you do on Sundays?'] },
      { title: 'Sở thích', questions: ['What is your hobby?', 'When did you start?'] },
    ],
  },
];

export const topicCards = (): ClubLearnTopic[] =>
  talkCards.map(({ topic, content, meaning, hints }, place) => ({
    id: place + 1,
    topic,
    topic_content: content,
    meaning_vi: meaning,
    hints: JSON.stringify(hints),
  }));
