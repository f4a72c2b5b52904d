import type { Character, TutorLine } from '../ai-tutor/content/types';

export interface SaleQuestion {
  ask: TutorLine;
  /** Likely answers. The seller's next message fits all of them. */
  answers: [string, ...string[]];
}

export interface SaleEntry {
  /** The names of the picture and the background sounds of the place where the learner buys something. */
  scene: string;
  ambience: string;
  character: Pick<Character, 'face' | 'voice'>;
  questions: SaleQuestion[];
  goodbye: TutorLine;
}

/** Talks in which the learner buys something, by the English titles of their lessons. */
export const salesTalks: Record<string, SaleEntry> = {
  'Ask for a better price': {
    scene: 'market',
    ambience: 'cafe',
    character: { face: 'seller', voice: 'woman' },
    questions: [
      {
        ask: [
          'Hello! These apples are three dollars a kilo.',
          'Chào em! Táo này ba đô một cân nhé.',
        ],
        answers: [
          'Can I have a better price?',
          "That's too expensive.",
          'How about two dollars?',
          'Can you make it cheaper?',
        ],
      },
      {
        ask: [
          'Hmm, two and a half, just for you! How many kilos would you like?',
          'Hừm, hai đô rưỡi, chỉ riêng em thôi đấy! Em lấy mấy cân?',
          'late',
        ],
        answers: ["I'll take two kilos.", 'One kilo, please.', 'Three kilos, please.'],
      },
      {
        ask: ['Good choice! Would you like a bag?', 'Em khéo chọn lắm! Em có cần túi không?'],
        answers: ['Yes, please.', 'No, thank you.', 'No, I have a bag.'],
      },
    ],
    goodbye: [
      'All right. Here are your apples. See you next time!',
      'Được rồi. Táo của em đây. Hẹn gặp lại em nhé!',
    ],
  },
};

const linesOf = ({ questions, goodbye }: SaleEntry) => [
  ...questions.map(({ ask }) => ask),
  goodbye,
];

export const saleLines = Object.values(salesTalks).flatMap(linesOf);
