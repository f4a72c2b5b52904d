import type { Character, Dialogue, SituationEntry, SuggestedEntry } from './types';

/** Small talk that fits any situation, from a shop to a first date, and either role in it. */
const dialogue: Dialogue = {
  opening: [
    [
      "Hi! It's good to see you. How are you today?",
      'Chào bạn! Thật vui được gặp bạn. Hôm nay bạn thế nào?',
    ],
  ],
  turns: [
    {
      hint: ["I'm doing great, thank you. And you?", 'Mình rất ổn, cảm ơn bạn. Còn bạn thì sao?'],
      reply: [
        ["I'm good too, thanks for asking!", 'Mình cũng ổn, cảm ơn bạn đã hỏi!'],
        ['So, where shall we start?', 'Vậy mình bắt đầu từ đâu nhỉ?'],
      ],
      otherReply: [['So, where shall we start?', 'Vậy mình bắt đầu từ đâu nhỉ?']],
    },
    {
      hint: ['First, can I ask you a question?', 'Trước tiên, mình hỏi bạn một câu được không?'],
      reply: [
        [
          "Of course, go ahead! I'd love to hear what you think.",
          'Tất nhiên rồi, bạn cứ hỏi! Mình rất muốn nghe ý kiến của bạn.',
        ],
      ],
      otherReply: [["I'd love to hear what you think.", 'Mình rất muốn nghe ý kiến của bạn.']],
    },
    {
      hint: ['In my opinion, we should take our time.', 'Theo mình, chúng ta nên từ từ thôi.'],
      mistake: {
        said: 'According to me, we should take our time.',
        why: '“According to” chỉ dùng khi dẫn lời người khác. Nói ý của mình thì dùng “In my opinion”.',
      },
      reply: [
        ["You're right. There's no need to hurry.", 'Bạn nói đúng. Không việc gì phải vội.'],
        [
          'Thank you! I really enjoyed our talk. See you again soon!',
          'Cảm ơn bạn! Mình rất thích cuộc trò chuyện này. Hẹn sớm gặp lại nhé!',
        ],
      ],
      otherReply: [
        [
          'Thank you! I really enjoyed our talk. See you again soon!',
          'Cảm ơn bạn! Mình rất thích cuộc trò chuyện này. Hẹn sớm gặp lại nhé!',
        ],
      ],
    },
  ],
};

const ownTalk = (character: Character): SituationEntry => ({
  scene: 'talk-own',
  character,
  situation: '',
  tasks: ['Chào hỏi và mở lời', 'Hỏi một câu', 'Nêu ý kiến của bạn'],
  dialogue,
});

/**
 * Small talk for situations that learners make up, by the partner's gender. It is used if no written talk
 * fits.
 */
export const ownTalks = {
  FEMALE: ownTalk({ name: 'Quibo', face: 'girl', voice: 'woman', traits: {} }),
  MALE: ownTalk({ name: 'Quibo', face: 'boy', voice: 'man', traits: {} }),
};

/** Situations that the app lists as the most popular ones, by their titles. */
export const suggestedTalks: Record<string, SuggestedEntry> = {
  'Bán áo khoác cho khách nước ngoài': {
    standsIn: {
      learnerIs: 'host',
      for: ['bán áo', 'bán quần áo', 'khách hàng mua áo', 'sell clothes'],
    },
    scene: 'talk-coat',
    roles: ['Nhân viên bán hàng', 'Khách nước ngoài'],
    character: { name: 'Sam', face: 'guide', voice: 'man', traits: {} },
    situation:
      'Một vị khách nước ngoài bước vào cửa hàng và muốn mua áo khoác. Bạn tư vấn cho khách.',
    tasks: ['Hỏi khách thích màu gì', 'Nói giá chiếc áo', 'Mời khách thử áo'],
    dialogue: {
      opening: [
        ["Hi! I'm looking for a warm coat.", 'Chào bạn! Tôi đang tìm một chiếc áo khoác ấm.'],
      ],
      turns: [
        {
          hint: ['Sure! What colour do you like?', 'Vâng ạ! Anh thích màu gì?'],
          mistake: {
            said: 'Sure! You like colour what?',
            why: 'Trong câu hỏi tiếng Anh, từ để hỏi đứng đầu câu: “What colour do you like?”.',
          },
          reply: [
            [
              'I like dark blue. How much is this one?',
              'Tôi thích màu xanh đậm. Chiếc này bao nhiêu vậy?',
            ],
          ],
        },
        {
          hint: ["It's fifty dollars. It's very warm.", 'Áo này năm mươi đô. Áo ấm lắm ạ.'],
          reply: [
            [
              'That sounds fair. But is it my size?',
              'Giá vậy hợp lý. Nhưng có đúng cỡ của tôi không nhỉ?',
            ],
          ],
          otherReply: [['Is it my size?', 'Có đúng cỡ của tôi không?']],
        },
        {
          hint: [
            'Please try it on. The mirror is over there.',
            'Mời anh mặc thử. Gương ở đằng kia ạ.',
          ],
          reply: [
            ["Wow, it fits perfectly! I'll take it.", 'Ồ, vừa như in! Tôi lấy chiếc này.'],
            ['Thank you for your help!', 'Cảm ơn bạn đã giúp tôi!'],
          ],
        },
      ],
    },
  },

  'Làm quen hàng xóm mới': {
    standsIn: { learnerIs: 'guest', for: ['hàng xóm mới', 'mới chuyển đến', 'new neighbour'] },
    scene: 'talk-new-neighbour',
    roles: ['Người mới chuyển đến', 'Cô hàng xóm'],
    character: { name: 'Ruby', face: 'neighbour', voice: 'woman', traits: {} },
    situation: 'Bạn vừa dọn đến căn hộ mới. Cô hàng xóm gõ cửa, trên tay là một đĩa bánh còn nóng.',
    tasks: ['Cảm ơn cô hàng xóm', 'Nói bạn chuyển đến khi nào', 'Mời cô vào nhà uống trà'],
    dialogue: {
      opening: [
        [
          'Hello! I live next door. I made you some cookies.',
          'Chào cháu! Cô ở ngay nhà bên. Cô có làm ít bánh quy mời cháu.',
        ],
      ],
      turns: [
        {
          hint: ["Thank you! That's so kind of you.", 'Cháu cảm ơn cô! Cô tốt bụng quá.'],
          reply: [['My pleasure! When did you move in?', 'Có gì đâu! Cháu dọn đến hôm nào thế?']],
          otherReply: [['When did you move in?', 'Cháu dọn đến hôm nào thế?']],
        },
        {
          hint: ['I moved in two days ago.', 'Cháu chuyển đến hai hôm trước.'],
          mistake: {
            said: 'I move here before two days.',
            why: 'Chuyện đã xảy ra thì chia động từ ở quá khứ: “moved”. “Cách đây hai ngày” là “two days ago”.',
          },
          reply: [
            [
              'Welcome to the building! People here are very friendly.',
              'Chào mừng cháu đến với khu nhà! Mọi người ở đây thân thiện lắm.',
            ],
          ],
        },
        {
          hint: ['Would you like to come in for some tea?', 'Cô vào nhà uống chút trà nhé?'],
          reply: [
            [
              "I'd love to! Tea and cookies, what a nice afternoon!",
              'Thích quá! Trà với bánh quy, một buổi chiều thật tuyệt!',
            ],
          ],
          otherReply: [
            [
              'Enjoy the cookies, and see you soon!',
              'Cháu ăn bánh ngon miệng nhé, hẹn sớm gặp lại!',
            ],
          ],
        },
      ],
    },
  },

  'Hỏi Wi-Fi ở quán cà phê': {
    standsIn: { learnerIs: 'guest', for: ['wifi', 'mật khẩu mạng'] },
    scene: 'talk-wifi',
    roles: ['Khách ngồi làm việc', 'Nhân viên quán'],
    character: { name: 'Leo', face: 'waiter', voice: 'man', traits: {} },
    situation:
      'Bạn mang máy tính ra quán cà phê làm việc, nhưng mạng không vào được. Bạn hỏi nhân viên quán.',
    tasks: ['Xin mật khẩu Wi-Fi', 'Nói mạng đang chậm', 'Hỏi quán đóng cửa lúc mấy giờ'],
    dialogue: {
      opening: [['Hi! Is everything okay?', 'Chào bạn! Mọi thứ ổn cả chứ?']],
      turns: [
        {
          hint: [
            'Could you tell me the Wi-Fi password?',
            'Bạn cho mình xin mật khẩu Wi-Fi được không?',
          ],
          mistake: {
            said: 'Password Wi-Fi is what?',
            why: 'Từ để hỏi đứng đầu câu: “What is the Wi-Fi password?”. Hỏi “Could you tell me …?” thì lịch sự hơn nữa.',
          },
          reply: [
            [
              "Sure! It's “good coffee”, all small letters.",
              'Được chứ! Mật khẩu là “good coffee”, viết thường hết nhé.',
            ],
          ],
          otherReply: [
            [
              'The Wi-Fi password is “good coffee”, all small letters.',
              'Mật khẩu Wi-Fi là “good coffee”, viết thường hết nhé.',
            ],
          ],
        },
        {
          hint: ['Thanks, but the internet is very slow.', 'Cảm ơn bạn, nhưng mạng chậm quá.'],
          reply: [
            [
              "Oh, I'm sorry! Try the table by the window.",
              'Ôi, xin lỗi bạn! Bạn thử bàn cạnh cửa sổ xem.',
            ],
            ['The signal is much better there.', 'Ở đó sóng khoẻ hơn nhiều.'],
          ],
          otherReply: [
            ['Try the table by the window.', 'Bạn thử bàn cạnh cửa sổ xem.'],
            ['The signal is much better there.', 'Ở đó sóng khoẻ hơn nhiều.'],
          ],
        },
        {
          hint: ['Great! What time do you close?', 'Hay quá! Mấy giờ quán đóng cửa vậy?'],
          reply: [
            [
              'We close at ten, so take your time. Enjoy your coffee!',
              'Mười giờ quán mới đóng, nên bạn cứ thong thả. Chúc bạn ngon miệng!',
            ],
          ],
        },
      ],
    },
  },
};
