import type { GuidedEntry } from './types';

/** A man is late for the cinema, and his friend has waited. */
export const saySorry: GuidedEntry = {
  listening: [
    {
      about: [
        {
          who: 'woman',
          en: "You're late! The film has already started.",
          vi: 'Bạn đến muộn rồi! Phim bắt đầu chiếu rồi đấy.',
        },
        {
          who: 'man',
          en: "I'm so sorry. I missed the bus.",
          vi: 'Mình xin lỗi nhé. Mình bị lỡ xe buýt.',
        },
      ],
      ask: ['Why is he late?', 'Vì sao anh ấy đến muộn?'],
      answers: [
        'He missed the bus.',
        'The bus was late.',
        'He forgot the film.',
        'He got up late.',
      ],
    },
    {
      arrange: {
        who: 'man',
        en: "I didn't [mean] to [make] you [wait].",
        vi: 'Mình không cố ý để bạn phải đợi.',
      },
    },
    {
      about: [
        {
          who: 'woman',
          en: 'Next time, please call me.',
          vi: 'Lần sau bạn nhớ gọi cho mình nhé.',
        },
        {
          who: 'man',
          en: "You're right. I'll call you, I promise.",
          vi: 'Bạn nói đúng. Mình hứa sẽ gọi cho bạn.',
        },
      ],
      ask: ['What will he do next time?', 'Lần sau anh ấy sẽ làm gì?'],
      right: ['He will call her.', 'Call her.', "He'll call his friend."],
      wrong: ['He will take the bus.', 'He will wait for her.', 'He will buy the tickets.'],
    },
    {
      type: {
        who: 'man',
        en: 'Can you [forgive] me?',
        vi: 'Bạn tha lỗi cho mình được không?',
      },
    },
    {
      about: [
        {
          who: 'woman',
          en: "Don't worry about it. But you're buying the ice cream!",
          vi: 'Không sao đâu. Nhưng bạn phải mua kem đấy nhé!',
        },
        {
          who: 'man',
          en: 'Deal! Chocolate or vanilla?',
          vi: 'Chốt luôn! Sô-cô-la hay va-ni?',
        },
      ],
      ask: ['How does she feel now?', 'Bây giờ cô ấy cảm thấy thế nào?'],
      answers: [
        "She isn't angry any more.",
        "She's still angry.",
        "She's worried about him.",
        'She wants to go home.',
      ],
    },
  ],

  story: {
    about: ['I said sorry to my best friend.', 'Mình đã xin lỗi cậu bạn thân.'],
    scene: 'friend',
    questions: [
      {
        name: 'Chuyện gì',
        ask: ['What went wrong?', 'Đã có chuyện gì xảy ra?'],
        hint: 'bạn đã quên, làm hỏng hay đến muộn',
        answers: [
          ["I forgot my best friend's birthday.", 'Mình quên sinh nhật của cậu bạn thân.'],
          ["I broke my friend's phone.", 'Mình làm hỏng điện thoại của bạn.'],
          ['I was an hour late for dinner.', 'Mình đến ăn tối muộn cả tiếng.'],
        ],
      },
      {
        name: 'Lời xin lỗi',
        ask: ['How did you say sorry?', 'Bạn đã xin lỗi thế nào?'],
        hint: 'gọi điện, nhắn tin hay gặp mặt',
        answers: [
          [
            'So I called and said I was really sorry.',
            'Nên mình đã gọi và nói rằng mình rất có lỗi.',
          ],
          ['I wrote a long message.', 'Mình viết một tin nhắn thật dài.'],
          ['I bought a cake and went to see him.', 'Mình mua một chiếc bánh rồi đến gặp cậu ấy.'],
        ],
      },
      {
        name: 'Bây giờ',
        ask: ['How are things now?', 'Bây giờ mọi chuyện thế nào rồi?'],
        hint: 'hai bạn đã làm lành chưa',
        answers: [
          ['Now we are good friends again.', 'Giờ chúng mình lại là bạn tốt của nhau.'],
          ['We laughed about it together.', 'Chúng mình đã cùng cười về chuyện đó.'],
          ['My friend needs a little more time.', 'Bạn mình cần thêm chút thời gian.'],
        ],
      },
    ],
  },
};
