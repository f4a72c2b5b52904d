import type { SituationEntry } from './types';

export const travelTalks: Record<string, SituationEntry> = {
  'Check in with Anna': {
    standsIn: {
      learnerIs: 'guest',
      for: ['thủ tục bay', 'thủ tục ở sân bay', 'gửi hành lý', 'lên máy bay'],
    },
    scene: 'talk-anna',
    character: {
      name: 'Anna',
      face: 'attendant',
      voice: 'woman',
      traits: { 'Chuyên nghiệp': 95, 'Niềm nở': 85, 'Nói nhanh': 55 },
    },
    situation: 'Bạn đứng trước quầy làm thủ tục của chuyến bay đi London. Anna mỉm cười chào bạn.',
    tasks: [
      'Trả lời bạn gửi mấy kiện hành lý',
      'Xin một chỗ ngồi bạn thích',
      'Hỏi giờ lên máy bay',
    ],
    dialogue: {
      opening: [
        [
          'Good morning! Are you checking in any bags today?',
          'Chào buổi sáng! Hôm nay bạn có gửi hành lý không ạ?',
        ],
      ],
      turns: [
        {
          hint: ['Yes, just one suitcase, please.', 'Có, tôi gửi một chiếc vali thôi.'],
          mistake: {
            said: 'Yes, I have only one luggage.',
            why: '“Luggage” không đếm được. Hãy nói “one suitcase”, “one bag” hoặc “one piece of luggage”.',
          },
          reply: [
            [
              'Thank you. Could you put it on the scale?',
              'Cảm ơn bạn. Bạn đặt lên cân giúp tôi nhé?',
            ],
            ['Great. Where would you like to sit?', 'Được rồi. Bạn muốn ngồi chỗ nào ạ?'],
          ],
          otherReply: [['Where would you like to sit?', 'Bạn muốn ngồi chỗ nào ạ?']],
        },
        {
          hint: [
            'Could I have a window seat near the front?',
            'Cho tôi ngồi cạnh cửa sổ, gần phía trước được không?',
          ],
          reply: [["You're in luck! Seat four A is free.", 'Bạn may quá! Ghế 4A còn trống.']],
          otherReply: [['Seat four A is free.', 'Ghế 4A còn trống.']],
        },
        {
          hint: [
            'Wonderful! What time does boarding start?',
            'Tuyệt quá! Mấy giờ bắt đầu lên máy bay ạ?',
          ],
          reply: [
            ['At nine fifteen, from gate twelve.', 'Chín giờ mười lăm, ở cửa số mười hai.'],
            ['Have a pleasant flight!', 'Chúc bạn một chuyến bay vui vẻ!'],
          ],
          otherReply: [
            [
              'Boarding starts at nine fifteen, from gate twelve.',
              'Chín giờ mười lăm bắt đầu lên máy bay, ở cửa số mười hai.',
            ],
            ['Have a pleasant flight!', 'Chúc bạn một chuyến bay vui vẻ!'],
          ],
        },
      ],
    },
  },

  'Check in at the Palm': {
    standsIn: { learnerIs: 'guest', for: ['khách sạn', 'nhận phòng', 'hotel'] },
    scene: 'talk-palm',
    character: {
      name: 'Grace',
      face: 'receptionist',
      voice: 'woman',
      traits: { 'Niềm nở': 95, 'Chu đáo': 95, 'Nói nhanh': 45 },
    },
    situation:
      'Sau một chuyến bay dài, bạn kéo vali vào sảnh khách sạn Cọ Xanh. Grace đón bạn ở quầy lễ tân.',
    tasks: ['Nói bạn đã đặt phòng', 'Xin đổi sang phòng yên tĩnh hơn', 'Hỏi giờ ăn sáng'],
    dialogue: {
      opening: [
        [
          'Welcome to the Palm Hotel! How may I help you?',
          'Chào mừng bạn đến khách sạn Cọ Xanh! Tôi giúp gì được cho bạn?',
        ],
      ],
      turns: [
        {
          hint: ['Hi! I booked a room for two nights.', 'Chào bạn! Tôi đã đặt phòng hai đêm.'],
          mistake: {
            said: 'Hi! I have booking room since last week two nights.',
            why: 'Việc đã làm xong thì dùng quá khứ đơn: “I booked a room”. “Trong hai đêm” là “for two nights”.',
          },
          reply: [
            [
              'Yes, here you are. Your room is next to the swimming pool.',
              'Vâng, có đây ạ. Phòng của bạn ở cạnh hồ bơi.',
            ],
          ],
          otherReply: [['Your room is next to the swimming pool.', 'Phòng của bạn ở cạnh hồ bơi.']],
        },
        {
          hint: [
            'Do you have a quieter room? I need some sleep.',
            'Có phòng nào yên tĩnh hơn không? Tôi cần ngủ một giấc.',
          ],
          reply: [
            [
              'I understand completely. How about the top floor?',
              'Tôi hiểu mà. Tầng trên cùng thì sao ạ?',
            ],
            ["It's very quiet, and you can see the sea.", 'Ở đó rất yên tĩnh, lại nhìn ra biển.'],
          ],
          otherReply: [
            [
              'Would you like a room on the top floor?',
              'Bạn có muốn phòng ở tầng trên cùng không?',
            ],
            ["It's very quiet, and you can see the sea.", 'Ở đó rất yên tĩnh, lại nhìn ra biển.'],
          ],
        },
        {
          hint: [
            'That sounds perfect! What time is breakfast?',
            'Nghe tuyệt quá! Bữa sáng lúc mấy giờ ạ?',
          ],
          reply: [
            ['From seven to ten, in the garden.', 'Từ bảy giờ đến mười giờ, ở ngoài vườn.'],
            ['Here is your key. Sleep well!', 'Chìa khoá của bạn đây. Chúc bạn ngủ ngon!'],
          ],
          otherReply: [
            [
              'Breakfast is from seven to ten, in the garden.',
              'Bữa sáng từ bảy giờ đến mười giờ, ở ngoài vườn.',
            ],
            ['Here is your key. Sleep well!', 'Chìa khoá của bạn đây. Chúc bạn ngủ ngon!'],
          ],
        },
      ],
    },
  },

  'Surf with Kai': {
    standsIn: { learnerIs: 'guest', for: ['lướt sóng', 'surf', 'surfing'] },
    scene: 'talk-kai',
    character: {
      name: 'Kai',
      face: 'guide',
      voice: 'man',
      traits: { 'Phóng khoáng': 95, 'Giỏi lướt sóng': 100, 'Nói nhanh': 60 },
    },
    situation: 'Biển xanh, sóng vừa phải. Buổi học lướt sóng đầu tiên của bạn với Kai sắp bắt đầu.',
    tasks: ['Nói bạn chưa từng lướt sóng', 'Chia sẻ điều làm bạn lo', 'Nói bạn đã sẵn sàng'],
    dialogue: {
      opening: [
        [
          'Hey! The waves are perfect today. Have you surfed before?',
          'Chào bạn! Hôm nay sóng đẹp lắm. Bạn lướt sóng bao giờ chưa?',
        ],
      ],
      turns: [
        {
          hint: [
            "No, I've never tried it. Is it difficult?",
            'Chưa, mình chưa thử bao giờ. Có khó không?',
          ],
          mistake: {
            said: "No, I don't try before. It difficult?",
            why: 'Nói về trải nghiệm từ trước đến nay thì dùng “I’ve never tried it”. Câu hỏi cần động từ “is”: “Is it difficult?”.',
          },
          reply: [
            [
              'The first hour is the hardest. Then you never want to stop!',
              'Một tiếng đầu là khó nhất. Sau đó thì chẳng muốn dừng!',
            ],
            ['Is there anything you are worried about?', 'Bạn có lo điều gì không?'],
          ],
        },
        {
          hint: [
            "I'm a little afraid of falling into the water.",
            'Mình hơi sợ bị ngã xuống nước.',
          ],
          reply: [
            [
              "Everybody falls, even me! I'll stay right next to you.",
              'Ai mà chẳng ngã, cả mình cũng thế! Mình sẽ ở ngay cạnh bạn.',
            ],
          ],
          otherReply: [["I'll stay right next to you.", 'Mình sẽ ở ngay cạnh bạn.']],
        },
        {
          hint: [
            "All right, I'm ready. Let's catch a wave!",
            'Được rồi, mình sẵn sàng. Ra đón sóng thôi!',
          ],
          reply: [
            ['Now paddle, paddle, and stand up!', 'Giờ thì quạt tay, quạt tay nào, rồi đứng lên!'],
            ['You did it! That was amazing!', 'Bạn làm được rồi! Quá đỉnh!'],
          ],
        },
      ],
    },
  },
};
