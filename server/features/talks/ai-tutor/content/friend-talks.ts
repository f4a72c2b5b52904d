import type { SituationEntry } from './types';

export const friendTalks: Record<string, SituationEntry> = {
  'Invite Ben out': {
    standsIn: { for: ['đi xem phim', 'rủ xem phim', 'cinema'] },
    scene: 'talk-ben',
    character: {
      name: 'Ben',
      face: 'boy',
      voice: 'man',
      traits: { 'Dễ tính': 90, 'Mê phim': 95, 'Đúng giờ': 35 },
    },
    situation: 'Rạp gần nhà đang chiếu một bộ phim hay. Bạn gọi rủ Ben cuối tuần này đi xem.',
    tasks: ['Hỏi Ben có rảnh không', 'Rủ Ben đi xem phim', 'Hẹn giờ và chỗ gặp'],
    dialogue: {
      opening: [
        [
          "Hey! It's nice to hear from you. What's up?",
          'Ơ chào! Nghe giọng bạn vui ghê. Có chuyện gì thế?',
        ],
      ],
      turns: [
        {
          hint: [
            'Hi Ben! Are you free on Saturday evening?',
            'Chào Ben! Tối thứ Bảy bạn rảnh không?',
          ],
          mistake: {
            said: 'Hi Ben! Do you have free time in Saturday?',
            why: 'Hỏi ai có rảnh không, hãy nói “Are you free …?”. Trước thứ trong tuần dùng “on”.',
          },
          reply: [
            ['I think so! Why, do you have a plan?', 'Chắc là rảnh! Sao, bạn có kế hoạch gì à?'],
          ],
          otherReply: [
            [
              "I'm free this weekend. Do you have a plan?",
              'Cuối tuần này mình rảnh. Bạn có kế hoạch gì không?',
            ],
          ],
        },
        {
          hint: ["Let's go and see the new space film!", 'Mình đi xem phim vũ trụ mới ra đi!'],
          reply: [
            ["Yes! Everyone says it's brilliant.", 'Đi chứ! Ai cũng khen phim đó hay.'],
            ['Where should we meet?', 'Mình gặp nhau ở đâu?'],
          ],
          otherReply: [['Where should we meet?', 'Mình gặp nhau ở đâu?']],
        },
        {
          hint: ["Let's meet outside the cinema at six.", 'Sáu giờ gặp nhau trước cửa rạp nhé.'],
          reply: [
            [
              "Six o'clock. I promise I won't be late this time!",
              'Sáu giờ. Lần này mình hứa không đến muộn!',
            ],
            ["I'll bring the popcorn.", 'Bắp rang để mình lo.'],
          ],
          otherReply: [
            ["I promise I won't be late this time!", 'Lần này mình hứa không đến muộn!'],
          ],
        },
      ],
    },
  },

  'Ask Mrs Green for help': {
    standsIn: { for: ['trông mèo', 'chăm mèo', 'look after my cat'] },
    scene: 'talk-green',
    character: {
      name: 'Mrs Green',
      face: 'neighbour',
      voice: 'woman',
      traits: { 'Tốt bụng': 95, 'Yêu mèo': 100, 'Nói nhanh': 45 },
    },
    situation: 'Bạn sắp đi xa ba ngày mà chú mèo ở nhà chưa ai chăm. Bạn gõ cửa nhà cô Green.',
    tasks: ['Nhờ cô Green trông mèo', 'Dặn cho mèo ăn khi nào', 'Cảm ơn và hứa đền đáp'],
    dialogue: {
      opening: [
        [
          'Hello there! You look worried. Is everything all right?',
          'Chào cháu! Trông cháu lo lắng thế. Mọi chuyện ổn chứ?',
        ],
      ],
      turns: [
        {
          hint: [
            'Could you look after my cat for three days?',
            'Cô trông mèo giúp cháu ba ngày được không ạ?',
          ],
          mistake: {
            said: 'Can you help me take care cat three days?',
            why: '“Chăm sóc” là “take care of” hoặc “look after”. Cần nói rõ mèo của ai: “my cat”, và “for three days”.',
          },
          reply: [
            ["Of course! I love cats. What's his name?", 'Được chứ! Cô mê mèo lắm. Nó tên gì?'],
            ['And when does he eat?', 'Thế nó ăn lúc nào?'],
          ],
          otherReply: [
            ['Is it about your cat? I love cats!', 'Chuyện con mèo của cháu à? Cô mê mèo lắm!'],
            ["What's his name, and when does he eat?", 'Nó tên gì, và ăn lúc nào?'],
          ],
        },
        {
          hint: ['His name is Milo. He eats twice a day.', 'Nó tên là Milo. Nó ăn ngày hai bữa ạ.'],
          reply: [
            [
              'Milo! What a sweet name. Does he bite?',
              'Milo! Cái tên dễ thương quá. Nó có cắn không?',
            ],
          ],
          otherReply: [['And does he bite?', 'Thế nó có cắn không?']],
        },
        {
          hint: [
            "No, he's very gentle. Thank you, I owe you one!",
            'Không ạ, nó hiền lắm. Cảm ơn cô, cháu nợ cô một lần!',
          ],
          reply: [
            [
              'Just bring me something sweet from your trip.',
              'Đi chơi về nhớ mang cho cô ít đồ ngọt là được.',
            ],
            ['Have fun, and give me that key!', 'Đi vui nhé, đưa chìa khoá đây cho cô!'],
          ],
          otherReply: [
            ["I'll take good care of him.", 'Cô sẽ chăm nó thật tốt.'],
            ['Have fun, and give me that key!', 'Đi vui nhé, đưa chìa khoá đây cho cô!'],
          ],
        },
      ],
    },
  },

  'View a flat with Mr Hill': {
    standsIn: {
      learnerIs: 'guest',
      for: ['thuê nhà', 'thuê căn hộ', 'thuê phòng trọ', 'rent a flat'],
    },
    scene: 'talk-flat',
    character: {
      name: 'Mr Hill',
      face: 'boss',
      voice: 'man',
      traits: { 'Kỹ tính': 85, 'Thẳng thắn': 90, 'Nói nhanh': 35 },
    },
    situation: 'Bạn đang tìm nhà thuê gần chỗ làm. Ông Hill dẫn bạn đi xem một căn hộ nhỏ xinh.',
    tasks: [
      'Hỏi tiền thuê mỗi tháng',
      'Hỏi tiền thuê gồm những gì',
      'Nói khi nào bạn muốn dọn vào',
    ],
    dialogue: {
      opening: [
        [
          'Come in, come in! It has one bedroom and a big kitchen.',
          'Mời vào, mời vào! Nhà có một phòng ngủ và bếp rộng.',
        ],
        ['What do you think?', 'Bạn thấy thế nào?'],
      ],
      turns: [
        {
          hint: ["It's lovely! How much is the rent?", 'Đẹp quá! Tiền thuê bao nhiêu ạ?'],
          mistake: {
            said: 'Very beautiful! How many money one month?',
            why: 'Hỏi giá thì dùng “How much”, vì “money” không đếm được. “Tiền thuê nhà” là “the rent”.',
          },
          reply: [["It's four hundred dollars a month.", 'Bốn trăm đô một tháng.']],
        },
        {
          hint: ['Does that include water and electricity?', 'Giá đó đã gồm điện nước chưa ạ?'],
          reply: [
            ['Water, yes. You pay for electricity yourself.', 'Nước thì có. Điện thì bạn tự trả.'],
            ['When would you like to move in?', 'Bạn muốn dọn vào khi nào?'],
          ],
          otherReply: [
            ['You pay for electricity yourself.', 'Tiền điện thì bạn tự trả.'],
            ['When would you like to move in?', 'Bạn muốn dọn vào khi nào?'],
          ],
        },
        {
          hint: ["I'd like to move in next month.", 'Tôi muốn dọn vào tháng sau ạ.'],
          reply: [
            ['Perfect. I will get the papers ready.', 'Tốt quá. Tôi sẽ chuẩn bị giấy tờ.'],
            [
              'One rule: no drums after ten!',
              'Chỉ có một quy định: sau mười giờ không đánh trống!',
            ],
          ],
        },
      ],
    },
  },

  'Explain Tet to Tom': {
    standsIn: { learnerIs: 'host', for: ['tết', 'lì xì'] },
    scene: 'talk-tet',
    character: {
      name: 'Tom',
      face: 'boy',
      voice: 'man',
      traits: { 'Tò mò': 100, 'Thích món Việt': 90, 'Nói nhanh': 40 },
    },
    situation:
      'Sắp đến Tết, phố phường đỏ rực câu đối. Tom chưa từng biết Tết là gì và hỏi bạn đủ điều.',
    tasks: ['Giải thích Tết là gì', 'Kể nhà bạn làm gì dịp Tết', 'Mời Tom đến nhà chơi'],
    dialogue: {
      opening: [
        [
          'Everything is so red and beautiful! What is Tet?',
          'Chỗ nào cũng đỏ rực, đẹp quá! Tết là gì vậy?',
        ],
      ],
      turns: [
        {
          hint: [
            "It's our New Year. We celebrate it with our family.",
            'Đó là năm mới của bọn mình. Bọn mình đón Tết cùng gia đình.',
          ],
          mistake: {
            said: "It's new year of Vietnam. We eat Tet with family.",
            why: '“Ăn Tết” không dịch từng chữ được: “eat” chỉ dùng cho đồ ăn. Hãy nói “celebrate Tet”.',
          },
          reply: [
            [
              'That sounds warm! What do you usually do?',
              'Nghe ấm cúng quá! Mọi người thường làm gì?',
            ],
          ],
          otherReply: [['What do you usually do at Tet?', 'Dịp Tết mọi người thường làm gì?']],
        },
        {
          hint: [
            'We clean the house and cook special food.',
            'Bọn mình dọn nhà và nấu những món đặc biệt.',
          ],
          reply: [
            [
              'Special food? Now you have my attention!',
              'Món đặc biệt? Giờ thì mình chú ý rồi đấy!',
            ],
            [
              'And is it true that children get money?',
              'Thế có thật là trẻ con được cho tiền không?',
            ],
          ],
          otherReply: [
            [
              'And is it true that children get money?',
              'Thế có thật là trẻ con được cho tiền không?',
            ],
          ],
        },
        {
          hint: [
            'Yes, lucky money! You should come to my house.',
            'Thật chứ, tiền lì xì! Bạn đến nhà mình chơi đi.',
          ],
          reply: [
            ["Really? I'd be so happy to come!", 'Thật hả? Được đến thì mình vui lắm!'],
            ['Wait. Am I too old for lucky money?', 'Khoan. Mình có già quá để nhận lì xì không?'],
          ],
          otherReply: [
            ["I can't wait for Tet!", 'Mình mong đến Tết quá!'],
            ['Wait. Am I too old for lucky money?', 'Khoan. Mình có già quá để nhận lì xì không?'],
          ],
        },
      ],
    },
  },
};
