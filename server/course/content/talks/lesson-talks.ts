import type { SituationEntry } from './types';

/** Talks in the middle of a study lesson, by the lesson's English title. */
export const lessonTalks: Record<string, SituationEntry> = {
  'A table for two, please': {
    scene: 'talk-table',
    character: {
      name: 'Liam',
      face: 'waiter',
      voice: 'man',
      traits: { 'Lịch sự': 95, 'Thân thiện': 85, 'Nói nhanh': 30 },
    },
    situation: 'Bạn cùng một người bạn ghé nhà hàng mà chưa đặt bàn. Liam ra cửa đón hai bạn.',
    tasks: ['Xin bàn cho hai người', 'Chọn chỗ ngồi', 'Xin thực đơn'],
    dialogue: {
      opening: [
        [
          'Good evening! Welcome. How can I help you?',
          'Chào buổi tối! Mời vào ạ. Tôi giúp gì được cho bạn?',
        ],
      ],
      turns: [
        {
          hint: ['Good evening! A table for two, please.', 'Chào anh! Cho mình một bàn hai người.'],
          reply: [
            [
              'Certainly! Would you like to sit inside or outside?',
              'Có ngay ạ! Hai bạn muốn ngồi trong nhà hay ngoài trời?',
            ],
          ],
        },
        {
          hint: ['Outside, please. The weather is lovely.', 'Ngoài trời nhé. Thời tiết đẹp quá.'],
          reply: [['Good choice! Here is your table.', 'Lựa chọn hay đấy! Bàn của hai bạn đây ạ.']],
        },
        {
          hint: ['Thank you. Can we see the menu?', 'Cảm ơn anh. Cho mình xem thực đơn nhé?'],
          mistake: {
            said: 'Thank you. Give menu for us.',
            why: 'Muốn xin thứ gì cho lịch sự, hãy hỏi “Can we …?”. “Xem thực đơn” là “see the menu”.',
          },
          reply: [
            [
              'Of course. Take your time, and enjoy your evening!',
              'Tất nhiên rồi. Hai bạn cứ thong thả, chúc buổi tối vui vẻ!',
            ],
          ],
        },
      ],
    },
    samples: [
      {
        use: 'Khi đến nhà hàng',
        icon: 'lesson-waiter',
        sentences: [
          ['Good evening! A table for two, please.', 'Chào anh! Cho mình một bàn hai người.'],
          ['Outside, please. The weather is lovely.', 'Ngoài trời nhé. Thời tiết đẹp quá.'],
          ['Thank you. Can we see the menu?', 'Cảm ơn anh. Cho mình xem thực đơn nhé?'],
        ],
      },
    ],
  },
};
