import type { GuidedEntry } from './types';

/** A man takes his shoes back to the shop. */
export const getYourMoneyBack: GuidedEntry = {
  listening: [
    {
      about: [
        {
          who: 'man',
          en: "Hi. I'd like to return these shoes. They're too small.",
          vi: 'Chào bạn. Tôi muốn trả lại đôi giày này. Nó chật quá.',
        },
        {
          who: 'woman',
          en: "I'm sorry about that. Do you have the receipt?",
          vi: 'Tôi rất tiếc. Anh có hoá đơn không?',
        },
      ],
      ask: ['Why is he returning the shoes?', 'Vì sao anh ấy trả lại đôi giày?'],
      answers: [
        "They're too small.",
        "They're too big.",
        'He has no receipt.',
        "He doesn't like them.",
      ],
    },
    {
      arrange: {
        who: 'man',
        en: 'Yes, here’s the [receipt]. I [paid] by [card].',
        vi: 'Có, hoá đơn đây. Tôi trả bằng thẻ.',
      },
    },
    {
      about: [
        {
          who: 'woman',
          en: 'Would you like a bigger pair, or your money back?',
          vi: 'Anh muốn đổi đôi to hơn hay nhận lại tiền?',
        },
        {
          who: 'man',
          en: "I'd like my money back, please.",
          vi: 'Cho tôi xin lại tiền nhé.',
        },
      ],
      ask: ['What does he want?', 'Anh ấy muốn gì?'],
      answers: ['His money back.', 'A bigger pair.', 'A smaller pair.', 'A new receipt.'],
    },
    {
      about: [
        {
          who: 'man',
          en: 'When will I get the money?',
          vi: 'Khi nào tôi nhận được tiền?',
        },
        {
          who: 'woman',
          en: "It'll be on your card in three days.",
          vi: 'Ba ngày nữa tiền sẽ về thẻ của anh.',
        },
      ],
      ask: ['When will he get his money?', 'Khi nào anh ấy nhận được tiền?'],
      right: ['In three days.', 'He will get it in three days.'],
      wrong: ['Next week.', 'Tomorrow.', 'He will get it tomorrow.', 'He has the money now.'],
    },
    {
      type: {
        who: 'man',
        en: 'Thank you for your [help]. Have a nice day!',
        vi: 'Cảm ơn bạn đã giúp đỡ. Chúc bạn một ngày vui vẻ!',
      },
    },
  ],

  story: {
    about: [
      'I took my new shirt back to the shop.',
      'Mình đã mang chiếc áo mới mua trả lại cửa hàng.',
    ],
    scene: 'shirt',
    questions: [
      {
        name: 'Món đồ',
        ask: ['What did you buy?', 'Bạn đã mua gì?'],
        hint: 'món gì, mua khi nào',
        answers: [
          ['I bought a new shirt last week.', 'Tuần trước mình mua một chiếc áo mới.'],
          ['I bought a blue dress online.', 'Mình mua một chiếc váy xanh trên mạng.'],
          ['I bought a jacket for my brother.', 'Mình mua một chiếc áo khoác cho em trai.'],
        ],
      },
      {
        name: 'Vấn đề',
        ask: ['What was wrong with it?', 'Món đồ đó bị làm sao?'],
        hint: 'cỡ, màu hay chỗ hỏng',
        answers: [
          ['But it was too small for me.', 'Nhưng nó chật quá, mình mặc không vừa.'],
          ['But there was a big hole in it.', 'Nhưng nó bị thủng một lỗ to.'],
          ['But the colour was wrong.', 'Nhưng lại sai màu.'],
        ],
      },
      {
        name: 'Kết quả',
        ask: ['What did the shop do?', 'Cửa hàng đã làm gì?'],
        hint: 'hoàn tiền, đổi hàng hay từ chối',
        answers: [
          ['In the end, they gave me my money back.', 'Cuối cùng họ đã hoàn tiền cho mình.'],
          ['They changed it for a bigger one.', 'Họ đổi cho mình cái to hơn.'],
          ['They said no because I had no receipt.', 'Họ từ chối vì mình không còn hoá đơn.'],
        ],
      },
    ],
  },
};
