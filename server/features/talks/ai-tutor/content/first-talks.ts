/*
 * Holds four scripted role-play talks as plain data, keyed by English title, with nearly every
 * spoken line stored as an English sentence followed by its Vietnamese translation. Each talk
 * starts from its opening lines and runs through three turns, and each reply sets up what the next
 * turn's hint answers until the last reply closes the scene. The three tasks follow the same order
 * as the three turns, so moving or removing a turn means changing the tasks too. Two turns of the
 * first talk take their extra answers from the shared small-talk lists, so edits to those lists
 * change this talk as well.
 */
import { notNames, whatIDo } from '../../../../course/content/small-talk';
import type { SituationEntry } from './types';

/**
 * Where a turn has otherReply, it keeps the talk moving without words that fit only the hint. The
 * hint "There are four people in my family." gets "Four! That is a lovely number.", while
 * otherReply goes straight to the mother's job, so a family of six is never called four. Nora's
 * sugar turn has none, as "No problem. Is that for here or to go?" suits any amount. Facts must
 * agree across branches: Mai drops from five dollars to four in both, so two kilos cost eight.
 * Hints recur word for word in samples, and {name} must survive edits in both places.
 */
export const firstTalks: Record<string, SituationEntry> = {
  'Meet Emma': {
    standsIn: { for: ['làm quen', 'bạn mới', 'giao lưu', 'make friends'], opensWith: 1 },
    scene: 'talk-emma',
    character: {
      name: 'Emma',
      face: 'girl',
      voice: 'woman',
      traits: { 'Thân thiện': 95, 'Kiên nhẫn': 90, 'Nói nhanh': 20 },
    },
    situation:
      'Bạn vừa đến một buổi giao lưu tiếng Anh. Emma, một cô bạn mới, mỉm cười và đến bắt chuyện.',
    tasks: [
      'Chào Emma và nói tên của bạn',
      'Cho Emma biết bạn đến từ đâu',
      'Nói điều bạn thích làm',
    ],
    note: 'Cứ nói chậm thôi. Bí thì bấm “Gợi ý” nhé!',
    isExplained: true,
    endsInSurvey: true,
    dialogue: {
      opening: [
        ["Hi there! I don't think we've met.", 'Chào bạn! Hình như mình chưa gặp nhau thì phải.'],
        ["I'm Emma. What's your name?", 'Mình là Emma. Bạn tên gì?'],
      ],
      turns: [
        {
          hint: [
            "Hi Emma! I'm {name}. Nice to meet you.",
            'Chào Emma! Mình là {name}. Rất vui được gặp bạn.',
          ],
          others: [
            ["I'm {name}.", 'Mình là {name}.'],
            ["Hello, I'm {name}.", 'Chào bạn, mình là {name}.'],
            ['My name is {name}.', 'Mình tên là {name}.'],
            ['Hello, my name is {name}.', 'Chào bạn, mình tên là {name}.'],
            ...notNames,
          ],
          reply: [
            ['Nice to meet you too!', 'Mình cũng rất vui được gặp bạn!'],
            ['So, where are you from?', 'Vậy bạn đến từ đâu?'],
          ],
          otherReply: [
            ['Nice to meet you!', 'Rất vui được gặp bạn!'],
            ['So, where are you from?', 'Vậy bạn đến từ đâu?'],
          ],
        },
        {
          hint: ["I'm from Vietnam. I live in Hanoi.", 'Mình đến từ Việt Nam. Mình sống ở Hà Nội.'],
          alike: [
            ["I'm from Vietnam.", 'Mình đến từ Việt Nam.'],
            ['I come from Vietnam.', 'Mình đến từ Việt Nam.'],
            ["I'm from Hanoi.", 'Mình đến từ Hà Nội.'],
            ['I live in Hanoi.', 'Mình sống ở Hà Nội.'],
            ['I live in Hue.', 'Mình sống ở Huế.'],
            ['I live in Da Nang.', 'Mình sống ở Đà Nẵng.'],
            ['I live in Ho Chi Minh City.', 'Mình sống ở Thành phố Hồ Chí Minh.'],
            ["I'm from Hue.", 'Mình đến từ Huế.'],
            ["I'm from Da Nang.", 'Mình đến từ Đà Nẵng.'],
            ["I'm from Ho Chi Minh City.", 'Mình đến từ Thành phố Hồ Chí Minh.'],
          ],
          reply: [
            [
              'Oh, I love Vietnamese food! What do you like to do in your free time?',
              'Ôi, mình mê món Việt lắm! Lúc rảnh bạn thích làm gì?',
            ],
          ],
          otherReply: [['What do you like to do in your free time?', 'Lúc rảnh bạn thích làm gì?']],
        },
        {
          hint: ['I really like listening to music.', 'Mình rất thích nghe nhạc.'],
          others: whatIDo,
          mistake: {
            said: 'I very like listen to music.',
            why: '“Very” không đứng trước động từ: hãy nói “really like”. Sau “like” dùng “listening” hoặc “to listen” đều được.',
          },
          reply: [
            [
              'Me too! We should go to a concert together.',
              'Mình cũng thế! Hôm nào tụi mình đi xem ca nhạc nhé.',
            ],
            [
              'It was great talking to you. See you soon!',
              'Nói chuyện với bạn vui lắm. Hẹn sớm gặp lại nhé!',
            ],
          ],
          otherReply: [
            [
              'It was great talking to you. See you soon!',
              'Nói chuyện với bạn vui lắm. Hẹn sớm gặp lại nhé!',
            ],
          ],
        },
      ],
    },
    samples: [
      {
        use: 'Chào và giới thiệu',
        icon: 'lesson-girl',
        sentences: [
          [
            "Hi Emma! I'm {name}. Nice to meet you.",
            'Chào Emma! Mình là {name}. Rất vui được gặp bạn.',
          ],
          ["I'm from Vietnam. I live in Hanoi.", 'Mình đến từ Việt Nam. Mình sống ở Hà Nội.'],
        ],
      },
      {
        use: 'Nói về sở thích',
        icon: 'lesson-chat',
        sentences: [
          ['I really like listening to music.', 'Mình rất thích nghe nhạc.'],
          ['How about you?', 'Còn bạn thì sao?'],
        ],
      },
    ],
  },

  'Order from Nora': {
    standsIn: {
      learnerIs: 'guest',
      for: ['ly cà phê', 'cốc cà phê', 'gọi cà phê', 'mua cà phê', 'gọi đồ uống', 'order coffee'],
    },
    scene: 'talk-nora',
    character: {
      name: 'Nora',
      face: 'barista',
      voice: 'woman',
      traits: { 'Vui vẻ': 90, 'Nhanh tay': 95, 'Nói nhanh': 40 },
    },
    situation: 'Quán cà phê góc phố sáng nay khá đông. Đến lượt bạn gọi đồ uống với Nora.',
    tasks: ['Gọi một ly đồ uống', 'Nói bạn muốn bao nhiêu đường', 'Nói uống tại quán hay mang đi'],
    ambience: 'cafe',
    dialogue: {
      opening: [['Good morning! What can I get for you?', 'Chào buổi sáng! Bạn muốn dùng gì nào?']],
      turns: [
        {
          hint: ['Can I have an iced latte, please?', 'Cho mình một ly latte đá nhé?'],
          mistake: {
            said: 'Give me one ice latte.',
            why: '“Give me” nghe như ra lệnh: khi gọi món, hãy nói “Can I have …, please?”. Đồ uống có đá là “iced”.',
          },
          reply: [
            ['Sure! One iced latte.', 'Có ngay! Một latte đá.'],
            ['Would you like any sugar in it?', 'Bạn có muốn thêm đường không?'],
          ],
          otherReply: [
            ['One moment, please.', 'Bạn chờ mình một chút nhé.'],
            ['Would you like any sugar in it?', 'Bạn có muốn thêm đường không?'],
          ],
        },
        {
          hint: ['Just a little sugar, please.', 'Một chút đường thôi nhé.'],
          reply: [
            ['No problem. Is that for here or to go?', 'Được thôi. Bạn uống ở đây hay mang đi?'],
          ],
        },
        {
          hint: ['To go, please. Thank you!', 'Mình mang đi nhé. Cảm ơn bạn!'],
          reply: [
            [
              "You're welcome! Your coffee will be ready in a minute.",
              'Không có gì! Cà phê của bạn một phút nữa là xong.',
            ],
            ['Have a lovely day!', 'Chúc bạn một ngày thật vui!'],
          ],
          otherReply: [
            ['Your coffee will be ready in a minute.', 'Cà phê của bạn một phút nữa là xong.'],
            ['Have a lovely day!', 'Chúc bạn một ngày thật vui!'],
          ],
        },
      ],
    },
    samples: [
      {
        use: 'Gọi đồ uống',
        icon: 'lesson-coffee',
        sentences: [
          ['Can I have an iced latte, please?', 'Cho mình một ly latte đá nhé?'],
          ['Just a little sugar, please.', 'Một chút đường thôi nhé.'],
        ],
      },
      {
        use: 'Khi nhận đồ',
        icon: 'lesson-barista',
        sentences: [
          ['To go, please. Thank you!', 'Mình mang đi nhé. Cảm ơn bạn!'],
          ['How much is it?', 'Bao nhiêu tiền vậy?'],
        ],
      },
    ],
  },

  'Tea with Grandma Rose': {
    standsIn: { for: ['kể về gia đình', 'giới thiệu gia đình', 'my family'], opensWith: 1 },
    scene: 'talk-rose',
    character: {
      name: 'Grandma Rose',
      face: 'grandmother',
      voice: 'woman',
      traits: { 'Hiền hậu': 95, 'Thích kể chuyện': 90, 'Nói nhanh': 10 },
    },
    situation:
      'Bà Rose ở cạnh nhà mời bạn sang uống trà. Bà rất muốn nghe bạn kể về gia đình mình.',
    tasks: [
      'Nói nhà bạn có mấy người',
      'Giới thiệu mẹ của bạn',
      'Kể cả nhà thường làm gì cùng nhau',
    ],
    asksWhy: true,
    dialogue: {
      opening: [
        ['Hello, dear! Come in and have some tea.', 'Chào cháu! Vào đây uống trà với bà.'],
        ['Tell me, how big is your family?', 'Kể bà nghe nào, nhà cháu có đông không?'],
      ],
      turns: [
        {
          hint: ['There are four people in my family.', 'Nhà cháu có bốn người ạ.'],
          mistake: {
            said: 'My family has four persons.',
            why: 'Khi kể nhà có mấy người, hãy nói “There are four people in my family”. Số nhiều của “person” là “people”.',
          },
          reply: [
            ['Four! That is a lovely number.', 'Bốn người! Vậy là vừa đẹp.'],
            ['And what does your mother do?', 'Thế mẹ cháu làm nghề gì?'],
          ],
          otherReply: [['And what does your mother do?', 'Thế mẹ cháu làm nghề gì?']],
        },
        {
          hint: [
            'My mother is a teacher. She is very kind.',
            'Mẹ cháu là giáo viên. Mẹ cháu hiền lắm ạ.',
          ],
          reply: [
            [
              'She sounds wonderful! What do you do together at the weekend?',
              'Nghe bà đã thấy quý rồi! Cuối tuần cả nhà cháu thường làm gì?',
            ],
          ],
          otherReply: [
            ['What do you do together at the weekend?', 'Cuối tuần cả nhà cháu thường làm gì?'],
          ],
        },
        {
          hint: [
            'We cook dinner and watch films together.',
            'Nhà cháu cùng nấu bữa tối rồi xem phim ạ.',
          ],
          reply: [
            [
              'How nice! Family time is the best time.',
              'Thích thật! Lúc ở bên gia đình là vui nhất.',
            ],
            [
              'Come back soon, dear. My door is always open.',
              'Cháu lại sang chơi sớm nhé. Cửa nhà bà lúc nào cũng mở.',
            ],
          ],
          otherReply: [
            [
              'Come back soon, dear. My door is always open.',
              'Cháu lại sang chơi sớm nhé. Cửa nhà bà lúc nào cũng mở.',
            ],
          ],
        },
      ],
    },
    samples: [
      {
        use: 'Kể về gia đình',
        icon: 'lesson-grandmother',
        sentences: [
          ['There are four people in my family.', 'Nhà cháu có bốn người ạ.'],
          [
            'My mother is a teacher. She is very kind.',
            'Mẹ cháu là giáo viên. Mẹ cháu hiền lắm ạ.',
          ],
        ],
      },
      {
        use: 'Kể việc cả nhà cùng làm',
        icon: 'lesson-calendar',
        sentences: [
          ['We cook dinner and watch films together.', 'Nhà cháu cùng nấu bữa tối rồi xem phim ạ.'],
          ['We visit my grandparents on Sundays.', 'Chủ nhật nhà cháu về thăm ông bà ạ.'],
        ],
      },
    ],
  },

  'Bargain with Mai': {
    standsIn: { learnerIs: 'guest', for: ['mua xoài', 'mua trái cây', 'mua hoa quả', 'buy fruit'] },
    scene: 'talk-mai',
    character: {
      name: 'Mai',
      face: 'seller',
      voice: 'woman',
      traits: { 'Vui tính': 90, 'Khéo nói': 95, 'Dễ bớt giá': 60 },
    },
    situation:
      'Sạp trái cây của chị Mai có xoài chín thơm lừng. Bạn muốn mua vài cân, mà giá hơi cao. Thử trả giá xem!',
    tasks: ['Hỏi giá xoài', 'Xin chị Mai bớt một chút', 'Chốt số lượng bạn mua'],
    note: 'Vừa trả giá vừa cười thì dễ được bớt hơn.',
    dialogue: {
      opening: [
        ['Hello! Fresh mangoes today. Very sweet!', 'Chào em! Hôm nay có xoài tươi, ngọt lắm!'],
      ],
      turns: [
        {
          hint: ['They look great! How much are they?', 'Trông ngon quá! Xoài bao nhiêu vậy chị?'],
          reply: [['Only five dollars a kilo, my friend!', 'Có năm đô một cân thôi em ơi!']],
        },
        {
          hint: ['Can you make it a little cheaper?', 'Chị bớt cho em một chút được không?'],
          mistake: {
            said: 'Discount for me, please.',
            why: '“Discount” ở đây là danh từ: “give me a discount”. Muốn nói tự nhiên, hãy hỏi “Can you make it a little cheaper?”.',
          },
          reply: [
            ['Hmm, you are good at this!', 'Hừm, em trả giá khéo đấy!'],
            [
              'Okay, four dollars. How many kilos would you like?',
              'Thôi được, bốn đô. Em lấy mấy cân nào?',
            ],
          ],
          otherReply: [
            ['For you, four dollars a kilo.', 'Bán cho em bốn đô một cân.'],
            ['How many kilos would you like?', 'Em lấy mấy cân nào?'],
          ],
        },
        {
          hint: ["Deal! I'll take two kilos, please.", 'Chốt luôn! Chị cho em hai cân nhé.'],
          reply: [
            [
              'Here you are. One more mango, for your smile!',
              'Của em đây. Tặng thêm một quả vì em cười tươi!',
            ],
          ],
        },
      ],
    },
    extension: {
      opening: [
        [
          'Wait a minute! Do you know how to choose a good mango?',
          'Khoan đã! Em có biết chọn xoài ngon không?',
        ],
      ],
      turns: [
        {
          hint: ["No, I don't. Can you show me?", 'Dạ không. Chị chỉ em với được không?'],
          reply: [
            [
              'Sure! A sweet mango is yellow and smells good.',
              'Được chứ! Xoài ngọt thì vỏ vàng và có mùi thơm.',
            ],
            ['What will you do with your mangoes?', 'Em định làm gì với chỗ xoài này?'],
          ],
          otherReply: [
            ['A sweet mango is yellow and smells good.', 'Xoài ngọt thì vỏ vàng và có mùi thơm.'],
            ['What will you do with your mangoes?', 'Em định làm gì với chỗ xoài này?'],
          ],
        },
        {
          hint: ["I'm going to make mango smoothies.", 'Em định làm sinh tố xoài.'],
          mistake: {
            said: 'I going make smoothie mango.',
            why: 'Nói dự định thì dùng “I’m going to …”. Trong tiếng Anh, loại quả đứng trước: “mango smoothies”.',
          },
          reply: [['Yummy! Who will you share them with?', 'Ngon quá! Em sẽ mời ai uống cùng?']],
          otherReply: [['Who will you share them with?', 'Em sẽ mời ai ăn cùng?']],
        },
        {
          hint: [
            'With my best friend. She loves mangoes!',
            'Với bạn thân của em. Bạn ấy mê xoài lắm!',
          ],
          reply: [
            [
              'Lucky her! Bring her to my stall next time.',
              'Bạn ấy may thật! Lần sau dẫn bạn ra sạp chị chơi nhé.',
            ],
            ['Bye for now!', 'Tạm biệt em nhé!'],
          ],
          otherReply: [
            ['Come to my stall again soon!', 'Sớm ra sạp chị chơi nữa nhé!'],
            ['Bye for now!', 'Tạm biệt em nhé!'],
          ],
        },
      ],
    },
    samples: [
      {
        use: 'Hỏi giá và trả giá',
        icon: 'lesson-seller',
        sentences: [
          ['They look great! How much are they?', 'Trông ngon quá! Xoài bao nhiêu vậy chị?'],
          ['Can you make it a little cheaper?', 'Chị bớt cho em một chút được không?'],
        ],
      },
      {
        use: 'Chốt mua',
        icon: 'lesson-ticket',
        sentences: [
          ["Deal! I'll take two kilos, please.", 'Chốt luôn! Chị cho em hai cân nhé.'],
          ["I'm just looking, thanks.", 'Em chỉ xem thôi, cảm ơn chị.'],
        ],
      },
    ],
  },
};
