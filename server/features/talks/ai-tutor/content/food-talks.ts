/*
 * Supplies four more scripted talks as plain data, set around booking a table, cooking, a delivery
 * and a birthday party. Each has three turns matched in order by three tasks, and the partner's
 * lines carry the details that later hints rely on. Jay, for example, mentions a bank before the
 * hint says to go past it, and sees a blue gate before the hint answers "That's my house!".
 * Changing one of those lines therefore means rereading the turns after it. Only the first talk
 * carries samples; the other three end with their dialogue.
 */
import type { SituationEntry } from './types';

/**
 * Each otherReply must still make sense when the hint's details were not said. Henry's last reply
 * confirms the window table and Saturday evening, but its otherReply says only that the table is
 * booked and "See you soon!", so it holds for another day or seat. Likewise "Three hours?" and
 * "Past the bank, then right." are left out of theirs, while the question or landmark needed next
 * stays in. Most lines are an English and Vietnamese pair, but two carry a third element, 'silent'
 * and 'late', which has to stay in last position when a line is reworded. Titles are the lookup
 * keys, and Record<string, …> lets a misspelled one compile.
 */
export const foodTalks: Record<string, SituationEntry> = {
  'Call the Blue Lotus': {
    standsIn: { learnerIs: 'guest', for: ['đặt bàn', 'book a table'] },
    scene: 'talk-lotus',
    character: {
      name: 'Henry',
      face: 'waiter',
      voice: 'man',
      traits: { 'Lịch sự': 95, 'Chu đáo': 90, 'Nói nhanh': 40 },
    },
    situation:
      'Tối thứ Bảy bạn muốn mời bạn bè đi ăn. Bạn gọi đến nhà hàng Sen Xanh để đặt bàn, Henry nghe máy.',
    tasks: [
      'Nói bạn muốn đặt bàn cho mấy người',
      'Hẹn ngày và giờ',
      'Cho biết tên và nhờ giữ bàn cạnh cửa sổ',
    ],
    dialogue: {
      opening: [
        [
          'Blue Lotus restaurant, good afternoon. This is Henry.',
          'Nhà hàng Sen Xanh xin nghe. Tôi là Henry ạ.',
        ],
      ],
      turns: [
        {
          hint: [
            "Hello! I'd like to book a table for four.",
            'Chào anh! Tôi muốn đặt bàn cho bốn người.',
          ],
          reply: [
            ['Of course! For what day and time?', 'Vâng ạ! Anh chị đặt ngày nào, mấy giờ ạ?'],
          ],
          otherReply: [
            [
              'For what day and time would you like a table?',
              'Anh chị muốn đặt bàn ngày nào, mấy giờ ạ?',
            ],
          ],
        },
        {
          hint: ["On Saturday at seven o'clock, please.", 'Bảy giờ tối thứ Bảy nhé.'],
          mistake: {
            said: 'In Saturday, seven hours.',
            why: 'Trước thứ trong tuần dùng “on”, trước giờ dùng “at”. “Bảy giờ” là “seven o’clock”; “seven hours” là bảy tiếng đồng hồ.',
          },
          reply: [
            [
              'Let me check. Yes, we have one table left!',
              'Để tôi xem nhé. May quá, còn đúng một bàn ạ!',
            ],
            ['Can I have your name, please?', 'Cho tôi xin tên được không ạ?'],
          ],
        },
        {
          hint: [
            "It's {name}. Can we sit by the window?",
            'Tôi là {name}. Chúng tôi ngồi cạnh cửa sổ được không?',
          ],
          reply: [
            [
              'Certainly! The window table is yours.',
              'Được chứ ạ! Bàn cạnh cửa sổ là của anh chị.',
            ],
            ['See you on Saturday evening!', 'Hẹn gặp anh chị tối thứ Bảy ạ!'],
          ],
          otherReply: [
            ['Thank you. Your table is booked.', 'Cảm ơn anh chị. Bàn đã đặt xong rồi ạ.'],
            ['See you soon!', 'Hẹn sớm gặp lại nhé!'],
          ],
        },
      ],
    },
    samples: [
      {
        use: 'Đặt bàn qua điện thoại',
        icon: 'lesson-phone',
        sentences: [
          [
            "Hello! I'd like to book a table for four.",
            'Chào anh! Tôi muốn đặt bàn cho bốn người.',
          ],
          ["On Saturday at seven o'clock, please.", 'Bảy giờ tối thứ Bảy nhé.'],
        ],
      },
      {
        use: 'Nhờ thêm một việc',
        icon: 'lesson-waiter',
        sentences: [
          [
            "It's {name}. Can we sit by the window?",
            'Tôi là {name}. Chúng tôi ngồi cạnh cửa sổ được không?',
          ],
          ['Do you have a menu for children?', 'Nhà hàng có thực đơn cho trẻ em không?'],
        ],
      },
    ],
  },

  'Cook pho with Lily': {
    standsIn: { learnerIs: 'host', for: ['nấu phở', 'nồi phở', 'cook pho'], opensWith: 1 },
    scene: 'talk-lily',
    character: {
      name: 'Lily',
      face: 'girl',
      voice: 'woman',
      traits: { 'Ham học hỏi': 95, 'Khéo tay': 40, 'Háu ăn': 90 },
    },
    situation: 'Lily mê phở và nhờ bạn dạy nấu. Hai bạn đứng trong bếp, nồi nước đã sôi.',
    tasks: ['Kể cần những nguyên liệu gì', 'Nói phải ninh nước dùng bao lâu', 'Bảo Lily nếm thử'],
    dialogue: {
      opening: [
        [
          "I'm so excited! I've never cooked pho before.",
          'Mình háo hức quá! Mình chưa nấu phở bao giờ.',
        ],
        ['What do we need?', 'Mình cần những gì nhỉ?'],
      ],
      turns: [
        {
          hint: ['We need beef, rice noodles and onions.', 'Mình cần thịt bò, bánh phở và hành.'],
          reply: [
            ['Got it! How long do we cook the soup?', 'Mình nhớ rồi! Mình ninh nước dùng bao lâu?'],
          ],
        },
        {
          hint: ['It takes about three hours.', 'Mất khoảng ba tiếng.'],
          mistake: {
            said: 'We need cook it during three hours.',
            why: 'Nói việc gì mất bao lâu thì dùng “It takes …”. Trước khoảng thời gian dùng “for”, không dùng “during”.',
          },
          reply: [
            ["Three hours? I'm already hungry!", 'Ba tiếng á? Mình đói rồi đây này!'],
            [
              'Okay, it smells amazing now. Is it ready?',
              'Rồi, giờ thơm nức mũi luôn. Được chưa bạn?',
            ],
          ],
          otherReply: [
            ["I'm already hungry!", 'Mình đói rồi đây này!'],
            [
              'Okay, it smells amazing now. Is it ready?',
              'Rồi, giờ thơm nức mũi luôn. Được chưa bạn?',
            ],
          ],
        },
        {
          hint: [
            'Taste it first. Does it need more salt?',
            'Nếm thử trước đã. Có cần thêm muối không?',
          ],
          reply: [
            ["Mmm! It's perfect. You are a great teacher!", 'Ưm! Vừa miệng lắm. Bạn dạy giỏi quá!'],
            ["Let's eat!", 'Ăn thôi!', 'silent'],
          ],
        },
      ],
    },
  },

  'Find the driver': {
    standsIn: { learnerIs: 'guest', for: ['người giao hàng', 'giao đồ ăn', 'shipper'] },
    scene: 'talk-delivery',
    character: {
      name: 'Jay',
      face: 'driver',
      voice: 'man',
      traits: { 'Nhanh nhẹn': 90, 'Thuộc đường': 30, 'Vui vẻ': 85 },
    },
    situation:
      'Bạn đặt đồ ăn và bụng đang réo. Jay, anh giao hàng, gọi cho bạn: anh không tìm được nhà.',
    tasks: ['Hỏi Jay đang ở đâu', 'Chỉ đường đến nhà bạn', 'Nói bạn sẽ ra đón'],
    dialogue: {
      opening: [
        [
          "Hi! I have your pizza, but I can't find your house.",
          'Chào bạn! Tôi mang pizza đến mà không tìm được nhà bạn.',
        ],
      ],
      turns: [
        {
          hint: ['No worries! Where are you now?', 'Không sao đâu! Anh đang ở đâu vậy?'],
          reply: [
            [
              "I'm next to a small park. I can see a bank.",
              'Tôi ở cạnh một công viên nhỏ. Tôi thấy có một ngân hàng.',
            ],
          ],
        },
        {
          hint: ['Go past the bank and turn right.', 'Anh đi qua ngân hàng rồi rẽ phải.'],
          reply: [
            [
              'Past the bank, then right. Okay, I see a blue gate!',
              'Qua ngân hàng, rẽ phải. Rồi, tôi thấy cái cổng màu xanh!',
            ],
          ],
          otherReply: [['Okay, I see a blue gate!', 'Rồi, tôi thấy cái cổng màu xanh!']],
        },
        {
          hint: ["That's my house! I'm coming out now.", 'Nhà tôi đó! Tôi ra ngay đây.'],
          mistake: {
            said: "That's house of me! I go out already.",
            why: '“Nhà tôi” là “my house”. Việc bạn đang làm ngay lúc này thì dùng “I’m coming out”.',
          },
          reply: [
            ["Great! Here you are. Careful, it's hot!", 'Tuyệt! Của bạn đây. Cẩn thận, nóng đấy!'],
            ['Enjoy your pizza!', 'Chúc bạn ngon miệng!'],
          ],
        },
      ],
    },
  },

  "Emma's birthday party": {
    standsIn: { for: ['tiệc sinh nhật', 'dự sinh nhật', 'mừng sinh nhật', 'birthday party'] },
    scene: 'talk-party',
    character: {
      name: 'Emma',
      face: 'girl',
      voice: 'woman',
      traits: { 'Thân thiện': 95, 'Thích bất ngờ': 90, 'Nói nhanh': 30 },
    },
    situation: 'Hôm nay là sinh nhật Emma. Bạn đến nơi, trên tay là một hộp quà. Emma ra mở cửa.',
    tasks: ['Chúc mừng sinh nhật Emma', 'Tặng quà cho Emma', 'Khen bữa tiệc'],
    dialogue: {
      opening: [
        ["You're here! I'm so happy you could come.", 'Bạn đến rồi! Bạn tới được mình vui quá.'],
      ],
      turns: [
        {
          hint: [
            'Happy birthday, Emma! You look beautiful.',
            'Chúc mừng sinh nhật Emma! Hôm nay bạn xinh lắm.',
          ],
          reply: [
            [
              "Aw, thank you! Oh, what's in that box?",
              'Ôi, cảm ơn bạn! Ơ, hộp gì thế kia?',
              'late',
            ],
          ],
          otherReply: [["Oh, what's in that box?", 'Ơ, hộp gì thế kia?']],
        },
        {
          hint: ['This is for you. I hope you like it!', 'Cái này tặng bạn. Mong là bạn thích!'],
          mistake: {
            said: 'I give you gift. Hope you will like.',
            why: 'Khi trao quà, người ta nói “This is for you”. Sau “like” cần có “it”: “I hope you like it”.',
          },
          reply: [
            ['A music box! I love it!', 'Một chiếc hộp nhạc! Mình thích lắm!'],
            [
              'Come and meet my friends. Are you having fun?',
              'Vào đây làm quen với bạn mình nhé. Bạn thấy vui không?',
            ],
          ],
        },
        {
          hint: ['Yes, this is a wonderful party!', 'Vui chứ, bữa tiệc tuyệt lắm!'],
          reply: [
            ["Yay! Now let's cut the cake.", 'Hoan hô! Giờ mình cắt bánh thôi.'],
            ['The biggest piece is for you!', 'Miếng to nhất là của bạn đấy!'],
          ],
          otherReply: [
            ["Now let's cut the cake.", 'Giờ mình cắt bánh thôi.'],
            ['The biggest piece is for you!', 'Miếng to nhất là của bạn đấy!'],
          ],
        },
      ],
    },
  },
};
