import type { SituationEntry } from '../../ai-tutor/content/types';

/** Talks that ask for quick answers, by the English titles of their guided lessons. */
export const reflexTalks: Record<string, SituationEntry> = {
  'Get your money back': {
    scene: 'talk-sophie',
    character: { name: 'Sophie', face: 'seller', voice: 'woman', traits: {} },
    situation: 'Đôi giày bạn mua hôm qua bị chật. Bạn quay lại cửa hàng để xin hoàn tiền.',
    tasks: [],
    dialogue: {
      opening: [
        [
          'Hello, nice to see you again! Is everything all right?',
          'Chào bạn, rất vui được gặp lại! Mọi thứ ổn cả chứ?',
        ],
      ],
      turns: [
        {
          hint: [
            "I'd like to return these shoes. They're too small.",
            'Tôi muốn trả lại đôi giày này. Nó chật quá.',
          ],
          reply: [
            [
              "Oh no, I'm sorry! You can choose one of these instead.",
              'Ôi, mình xin lỗi! Bạn có thể chọn một trong mấy món này để đổi.',
            ],
            ['Would you like to do that?', 'Bạn có muốn đổi không?'],
          ],
        },
        {
          hint: [
            "No, thank you. I'd like my money back, please.",
            'Thôi, cảm ơn bạn. Cho tôi xin lại tiền nhé.',
          ],
          mistake: {
            said: 'No, thank you. I want to return my money.',
            why: '“Return” là mang trả, nên “return my money” nghe như bạn đem tiền đến trả cửa hàng. Muốn được hoàn tiền, hãy nói “I’d like my money back”.',
          },
          reply: [
            ['Sure, let me see…', 'Được chứ, để mình xem...', 'silent'],
            ['Do you still have the receipt?', 'Bạn còn giữ hoá đơn không?'],
          ],
        },
        {
          hint: ['Yes, here it is. I paid by card.', 'Còn, đây bạn. Tôi trả bằng thẻ.'],
          reply: [
            [
              'Perfect! The money will be on your card tomorrow.',
              'Tốt quá! Ngày mai tiền sẽ về thẻ của bạn.',
            ],
            ['Have a lovely day, and come back soon!', 'Chúc bạn một ngày vui, sớm ghé lại nhé!'],
          ],
          otherReply: [
            ['The money will be on your card tomorrow.', 'Ngày mai tiền sẽ về thẻ của bạn.'],
            ['Have a lovely day, and come back soon!', 'Chúc bạn một ngày vui, sớm ghé lại nhé!'],
          ],
        },
      ],
    },
  },

  'Say sorry and mean it': {
    scene: 'talk-emma',
    character: { name: 'Emma', face: 'girl', voice: 'woman', traits: {} },
    situation: 'Hôm qua bạn quên mất buổi hẹn với Emma, để cô ấy đợi dưới mưa cả tiếng đồng hồ.',
    tasks: [],
    dialogue: {
      opening: [
        ['Hey. Can we talk?', 'Này. Mình nói chuyện chút được không?', 'silent'],
        [
          'I waited an hour for you yesterday, in weather like this!',
          'Hôm qua mình đợi bạn cả tiếng, giữa trời thế này đây!',
        ],
        ['What happened?', 'Có chuyện gì vậy?'],
      ],
      turns: [
        {
          hint: [
            "I'm so sorry, Emma. I forgot about our plans.",
            'Mình thật sự xin lỗi, Emma. Mình quên mất buổi hẹn.',
          ],
          reply: [
            ['You forgot? I was worried about you!', 'Bạn quên á? Mình đã lo cho bạn lắm đấy!'],
          ],
          otherReply: [['I was worried about you!', 'Mình đã lo cho bạn lắm đấy!']],
        },
        {
          hint: [
            "You're right. I should have called you.",
            'Bạn nói đúng. Lẽ ra mình phải gọi cho bạn.',
          ],
          mistake: {
            said: 'You are right. I must call you yesterday.',
            why: 'Việc lẽ ra nên làm mà đã không làm thì nói “should have” và dạng thứ ba của động từ: “I should have called you”. “Must call” là việc bây giờ phải làm.',
          },
          reply: [
            ['Thank you for saying that.', 'Cảm ơn bạn đã nói vậy.'],
            ['So, how will you make it up to me?', 'Thế bạn định đền cho mình thế nào đây?'],
          ],
          otherReply: [
            ['So, how will you make it up to me?', 'Thế bạn định đền cho mình thế nào đây?'],
          ],
        },
        {
          hint: ['Let me buy you dinner tonight.', 'Tối nay để mình mời bạn ăn tối nhé.'],
          reply: [
            ['Dinner? All right, I forgive you!', 'Ăn tối á? Thôi được, mình tha cho bạn!'],
            ["But this time, please don't forget!", 'Nhưng lần này đừng quên đấy nhé!'],
          ],
          otherReply: [
            ['All right, I forgive you!', 'Thôi được, mình tha cho bạn!'],
            ["But this time, please don't forget!", 'Nhưng lần này đừng quên đấy nhé!'],
          ],
        },
      ],
    },
  },
};

/** The names of the pictures that the tutor shows after a line, by that line. */
export const picturesAfter: Partial<Record<string, string[]>> = {
  "Oh no, I'm sorry! You can choose one of these instead.": ['shoes', 'hat'],
  'I waited an hour for you yesterday, in weather like this!': ['rain', 'cold'],
};
