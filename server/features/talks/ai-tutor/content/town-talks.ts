import type { SituationEntry } from './types';

export const townTalks: Record<string, SituationEntry> = {
  'Show Tom the way': {
    standsIn: { learnerIs: 'host', for: ['chỉ đường', 'show the way'] },
    scene: 'talk-tom',
    character: {
      name: 'Tom',
      face: 'guide',
      voice: 'man',
      traits: { 'Ham khám phá': 95, 'Nhớ đường': 15, 'Thân thiện': 90 },
    },
    situation:
      'Tom, một du khách, cầm ngược tấm bản đồ và trông rất bối rối. Anh nhờ bạn chỉ đường ra ga.',
    tasks: ['Chỉ đường đến ga', 'Nói đi bộ mất bao lâu', 'Cho Tom một cách nhận ra nhà ga'],
    dialogue: {
      opening: [
        [
          "Excuse me, I think I'm lost. How do I get to the train station?",
          'Xin lỗi, hình như tôi bị lạc. Đi đến ga tàu bằng đường nào vậy?',
        ],
      ],
      turns: [
        {
          hint: [
            'Go straight, then turn left at the traffic lights.',
            'Anh đi thẳng, đến đèn giao thông thì rẽ trái.',
          ],
          reply: [
            [
              'Straight, then left. Is it far? My bag is heavy.',
              'Thẳng, rồi rẽ trái. Có xa không? Túi tôi nặng lắm.',
            ],
          ],
          otherReply: [['Is it far? My bag is heavy.', 'Có xa không? Túi tôi nặng lắm.']],
        },
        {
          hint: ["It's only a ten-minute walk.", 'Đi bộ có mười phút thôi.'],
          mistake: {
            said: 'You only walk in ten minutes far.',
            why: 'Khoảng cách đi bộ được nói gọn là “a ten-minute walk”. Trong cụm này “minute” không thêm “s”.',
          },
          reply: [
            [
              "That's not bad! How will I know the station?",
              'Vậy cũng gần! Làm sao tôi nhận ra nhà ga?',
            ],
          ],
          otherReply: [['How will I know the station?', 'Làm sao tôi nhận ra nhà ga?']],
        },
        {
          hint: ['It has a big clock on the roof.', 'Trên mái nhà ga có một chiếc đồng hồ lớn.'],
          reply: [
            ["A big clock. I can't miss that!", 'Đồng hồ lớn. Thế thì không lạc được!'],
            ['You saved my day. Thank you so much!', 'Bạn cứu tôi một phen rồi. Cảm ơn bạn nhiều!'],
          ],
          otherReply: [
            ['I think I can find it now.', 'Giờ chắc tôi tìm được rồi.'],
            ['Thank you so much!', 'Cảm ơn bạn nhiều!'],
          ],
        },
      ],
    },
  },

  'A chat with the driver': {
    standsIn: { learnerIs: 'guest', for: ['taxi', 'ra sân bay', 'to the airport'] },
    scene: 'talk-taxi',
    character: {
      name: 'Mr Singh',
      face: 'driver',
      voice: 'man',
      traits: { 'Thích trò chuyện': 95, 'Lái êm': 90, 'Nói nhanh': 50 },
    },
    situation: 'Bạn lên taxi ra sân bay. Đường hơi đông, và bác tài Singh rất thích trò chuyện.',
    tasks: ['Nói nơi bạn muốn đến', 'Cho biết chuyến bay lúc mấy giờ', 'Trả tiền và cảm ơn'],
    dialogue: {
      opening: [
        ['Good morning! Where can I take you today?', 'Chào buổi sáng! Bác đưa cháu đi đâu nào?'],
      ],
      turns: [
        {
          hint: [
            "To the airport, please. I'm in a hurry.",
            'Cho cháu ra sân bay. Cháu đang vội ạ.',
          ],
          mistake: {
            said: 'I want go airport. I am hurry.',
            why: 'Với tài xế, nói gọn “To the airport, please” là tự nhiên nhất. “Đang vội” là “in a hurry”.',
          },
          reply: [
            ["Don't worry, I know a quick way.", 'Đừng lo, bác biết đường tắt.'],
            ['What time is your flight?', 'Mấy giờ cháu bay?'],
          ],
          otherReply: [
            ['To the airport? I know a quick way.', 'Ra sân bay hả cháu? Bác biết đường tắt.'],
            ['What time is your flight?', 'Mấy giờ cháu bay?'],
          ],
        },
        {
          hint: ["It's at half past ten. Can we make it?", 'Mười rưỡi ạ. Mình có kịp không bác?'],
          reply: [
            ['Easy! We will be there in twenty minutes.', 'Thoải mái! Hai mươi phút nữa là tới.'],
            [
              "Here we are. That's fifteen dollars, please.",
              'Tới nơi rồi. Của cháu mười lăm đô nhé.',
            ],
          ],
          otherReply: [
            [
              "Here we are. That's fifteen dollars, please.",
              'Tới nơi rồi. Của cháu mười lăm đô nhé.',
            ],
          ],
        },
        {
          hint: ['Here you are. Keep the change!', 'Cháu gửi bác. Tiền thừa bác cứ giữ ạ!'],
          reply: [
            ['You are too kind! Have a safe flight!', 'Cháu tốt quá! Chúc cháu bay an toàn!'],
          ],
          otherReply: [['Thank you. Have a safe flight!', 'Cảm ơn cháu. Chúc cháu bay an toàn!']],
        },
      ],
    },
  },

  'Shop with Sophie': {
    standsIn: { learnerIs: 'guest', for: ['mua quần áo', 'mua áo', 'mua váy', 'buy clothes'] },
    scene: 'talk-sophie',
    character: {
      name: 'Sophie',
      face: 'seller',
      voice: 'woman',
      traits: { 'Sành điệu': 95, 'Thật thà': 85, 'Nói nhanh': 55 },
    },
    situation: 'Cuối tuần này bạn đi dự tiệc. Sophie rủ bạn đi mua đồ và giúp bạn chọn.',
    tasks: ['Nói bạn đang tìm gì', 'Nhận xét chiếc áo vừa thử', 'Quyết định mua hay không'],
    dialogue: {
      opening: [
        [
          'I love this shop! What are you looking for?',
          'Mình mê cửa hàng này lắm! Bạn đang tìm gì?',
        ],
      ],
      turns: [
        {
          hint: ["I'm looking for something to wear to a party.", 'Mình đang tìm đồ mặc đi tiệc.'],
          reply: [
            [
              'Ooh, exciting! Try this green jacket.',
              'Ồ, thích thế! Thử chiếc áo khoác xanh lá này đi.',
            ],
            ['So? How does it fit?', 'Sao rồi? Mặc có vừa không?'],
          ],
          otherReply: [
            ['Try this green jacket.', 'Thử chiếc áo khoác xanh lá này đi.'],
            ['So? How does it fit?', 'Sao rồi? Mặc có vừa không?'],
          ],
        },
        {
          hint: [
            "It's a bit tight. Do they have a bigger one?",
            'Hơi chật. Họ có cỡ to hơn không nhỉ?',
          ],
          mistake: {
            said: "It's little tight. Have the size more big?",
            why: '“Hơi chật” là “a bit tight”. So sánh hơn của “big” là “bigger”, và câu hỏi cần “Do they have …?”.',
          },
          reply: [
            [
              'Here, this one is a size up. Wow, look at you!',
              'Đây, cỡ này lớn hơn một số. Ồ, nhìn bạn kìa!',
            ],
          ],
          otherReply: [
            ['Try this one, too. Wow, look at you!', 'Thử cả chiếc này nữa. Ồ, nhìn bạn kìa!'],
          ],
        },
        {
          hint: [
            "You're right, it's perfect. I'll take it!",
            'Bạn nói đúng, đẹp quá. Mình lấy chiếc này!',
          ],
          reply: [
            [
              'Yes! You will be the star of the party.',
              'Phải thế chứ! Bạn sẽ là ngôi sao của bữa tiệc.',
            ],
            ['Now, who wants ice cream?', 'Giờ thì, ai muốn ăn kem nào?'],
          ],
          otherReply: [['Now, who wants ice cream?', 'Giờ thì, ai muốn ăn kem nào?']],
        },
      ],
    },
  },

  'See Doctor Lee': {
    standsIn: {
      learnerIs: 'guest',
      for: ['khám bệnh', 'đi khám', 'bác sĩ', 'đau đầu', 'đau họng', 'doctor'],
    },
    scene: 'talk-doctor',
    character: {
      name: 'Doctor Lee',
      face: 'doctor',
      voice: 'man',
      traits: { 'Ân cần': 95, 'Kiên nhẫn': 90, 'Nói nhanh': 25 },
    },
    situation: 'Từ hôm qua bạn thấy không khoẻ. Bạn đến phòng khám, bác sĩ Lee hỏi thăm bạn.',
    tasks: ['Nói bạn đau ở đâu', 'Cho biết bạn bị từ khi nào', 'Hỏi cách uống thuốc'],
    dialogue: {
      opening: [
        [
          'Hello, please sit down. What seems to be the problem?',
          'Chào bạn, mời ngồi. Bạn thấy trong người thế nào?',
        ],
      ],
      turns: [
        {
          hint: ['I have a headache and a sore throat.', 'Tôi bị nhức đầu và đau họng.'],
          mistake: {
            said: 'My head is pain and my throat is hurt.',
            why: '“Pain” là danh từ nên không nói “my head is pain”. Hãy nói “I have a headache” và “a sore throat”.',
          },
          reply: [['I see. When did it start?', 'Tôi hiểu rồi. Bạn bị từ khi nào?']],
        },
        {
          hint: ['It started yesterday evening.', 'Tôi bị từ tối hôm qua.'],
          reply: [
            ['Open your mouth, please. Good.', 'Bạn há miệng ra nào. Được rồi.'],
            [
              "It's just a cold. Take this medicine and rest.",
              'Chỉ là cảm lạnh thôi. Bạn uống thuốc này và nghỉ ngơi nhé.',
            ],
          ],
        },
        {
          hint: ['How often should I take it?', 'Tôi nên uống mấy lần một ngày?'],
          reply: [
            [
              'Twice a day, after meals. And drink a lot of water.',
              'Ngày hai lần, sau bữa ăn. Và uống nhiều nước nhé.',
            ],
            ['Get well soon!', 'Chúc bạn mau khoẻ!'],
          ],
          otherReply: [
            ['Take it twice a day, after meals.', 'Bạn uống ngày hai lần, sau bữa ăn nhé.'],
            ['Get well soon!', 'Chúc bạn mau khoẻ!'],
          ],
        },
      ],
    },
  },
};
