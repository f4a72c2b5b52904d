import { whatIDo } from '../../../../course/content/small-talk';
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
          otherReply: [
            [
              'Would you like to sit inside or outside?',
              'Hai bạn muốn ngồi trong nhà hay ngoài trời?',
            ],
          ],
        },
        {
          hint: ['Outside, please. The weather is lovely.', 'Ngoài trời nhé. Thời tiết đẹp quá.'],
          reply: [['Good choice! Here is your table.', 'Lựa chọn hay đấy! Bàn của hai bạn đây ạ.']],
          otherReply: [['Here is your table.', 'Bàn của hai bạn đây ạ.']],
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
          otherReply: [
            [
              'Here is the menu. Enjoy your evening!',
              'Thực đơn đây ạ. Chúc hai bạn buổi tối vui vẻ!',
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

/** A newcomer's first talk with the tutor, by its title. It belongs to the last lesson of the onboarding. */
export const newcomerTalks: Record<string, SituationEntry> = {
  'Lúc rảnh rỗi bạn làm gì?': {
    scene: 'talk-emma',
    character: {
      name: 'Emma',
      face: 'girl',
      voice: 'woman',
      traits: { 'Cởi mở': 95, 'Hài hước': 70, 'Nói nhanh': 15 },
    },
    situation: 'Emma vừa chuyển đến khu phố của bạn và muốn làm quen. Cô ấy hỏi về lúc rảnh rỗi.',
    tasks: ['Kể lúc rảnh bạn làm gì', 'Hỏi lại Emma', 'Nhận lời mời'],
    isExplained: true,
    dialogue: {
      opening: [
        [
          'Hi! I am Emma. What do you do in your free time?',
          'Chào bạn! Mình là Emma. Lúc rảnh rỗi bạn làm gì?',
        ],
      ],
      turns: [
        {
          hint: ['I listen to music in my free time.', 'Lúc rảnh rỗi mình nghe nhạc.'],
          others: whatIDo,
          mistake: {
            said: 'I listen music in my time free.',
            why: 'Sau “listen” cần có “to”, và tính từ đứng trước danh từ: “free time”.',
          },
          reply: [['Me too! Music makes me happy.', 'Mình cũng vậy! Âm nhạc làm mình vui.']],
          otherReply: [['What kind of music do you like?', 'Bạn thích thể loại nhạc nào?']],
        },
        {
          hint: ['I like happy songs. How about you?', 'Mình thích nhạc vui. Còn bạn thì sao?'],
          reply: [
            [
              'I love them! I am going to a show on Sunday. Can you come?',
              'Mình mê lắm! Chủ nhật mình đi xem ca nhạc. Bạn đi cùng nhé?',
            ],
          ],
          otherReply: [
            [
              'I am going to a show on Sunday. Can you come?',
              'Chủ nhật mình đi xem ca nhạc. Bạn đi cùng nhé?',
            ],
          ],
        },
        {
          hint: ['Yes, I would love to. Thank you!', 'Ừ, mình thích lắm. Cảm ơn bạn!'],
          reply: [['Great! See you on Sunday!', 'Tuyệt quá! Hẹn gặp bạn hôm Chủ nhật!']],
          otherReply: [
            [
              'It was great talking to you. See you soon!',
              'Nói chuyện với bạn vui lắm. Hẹn sớm gặp lại nhé!',
            ],
          ],
        },
      ],
    },
  },
};
