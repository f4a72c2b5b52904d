import type { WrittenWorld } from './written-world';

/**
 * The story: a guide has the map of another island. The learner finds the right map, which a fisherman wears
 * as a hat.
 */
export const island: WrittenWorld = {
  name: 'island',
  color: '#5CC8EC',
  start: [4, 6],
  closed: [
    // The hill and the beach bar.
    { at: [0, 14], size: [10, 4] },
    // The sea on both sides of the pier.
    { at: [0, 0], size: [4, 1] },
    { at: [6, 0], size: [4, 1] },
  ],
  things: [
    { figure: 'parrot', size: [1, 2.4], at: [[1, 12]], reacts: true },
    { figure: 'crab', size: [1.3, 1], at: [[7, 3]], reacts: true },
    { figure: 'boat', size: [3.6, 2], at: [[6, 0]] },
    { figure: 'parasol', size: [2.6, 3], at: [[1, 5]] },
    { figure: 'fruit-stand', size: [2.6, 2.2], at: [[7, 10]] },
    {
      figure: 'palm',
      size: [2.6, 4],
      at: [
        [0, 8],
        [8, 6],
      ],
    },
  ],

  people: {
    guide: {
      at: [3, 9],
      side: 'right',
      name: 'Leo',
      voice: 'man',
      says: {
        default: [
          [
            'No map yet? I am not lost. I think.',
            'Chưa có bản đồ à? Mình không lạc đâu. Chắc thế.',
          ],
        ],
      },
    },
    seller: {
      at: [6, 13],
      side: 'left',
      name: 'Coco',
      voice: 'woman',
      says: {
        default: [
          ['Fresh fruit! Buy one banana...', 'Hoa quả tươi đây! Mua một quả chuối...'],
          ['...and get one banana!', '...được một quả chuối!'],
        ],
        hasMap: [['I need new paper for my bananas.', 'Chị cần giấy mới để gói chuối rồi.']],
      },
    },
    fisherman: {
      at: [3, 3],
      side: 'right',
      name: 'Sam',
      voice: 'man',
      says: {
        default: [
          ['I catch one fish every day.', 'Ngày nào chú cũng câu được một con cá.'],
          ['It is always the same fish.', 'Lần nào cũng là con cá ấy.'],
        ],
        hasMap: [['The fish says hello!', 'Con cá gửi lời chào cháu đấy!']],
      },
    },
    child: {
      at: [7, 6],
      side: 'left',
      name: 'Max',
      voice: 'woman',
      says: {
        default: [
          ['I can swim! My ring can swim better.', 'Em biết bơi! Phao của em còn bơi giỏi hơn.'],
        ],
        hasMap: [
          ['You found the map? You are a pirate!', 'Anh chị tìm ra bản đồ à? Đúng là cướp biển!'],
        ],
      },
    },
  },

  quests: {
    tour: {
      after: 'hasMap',
      stages: [
        {
          who: 'guide',
          says: {
            default: {
              hello: {
                lines: [
                  [
                    "Welcome! I'm Leo, your guide.",
                    'Chào mừng bạn! Mình là Leo, hướng dẫn viên của bạn.',
                  ],
                  ['But this map shows another island!', 'Nhưng bản đồ này lại vẽ hòn đảo khác!'],
                ],
                to: 'question',
              },
              question: {
                lines: [['What do I need?', 'Mình cần gì nhỉ?']],
                answers: [
                  { text: 'A coffee', picture: 'lesson-coffee', to: 'coffee' },
                  { text: 'A map', picture: 'lesson-map', to: 'map' },
                  { text: 'A suitcase', picture: 'lesson-suitcase', to: 'suitcase' },
                ],
              },
              coffee: {
                lines: [
                  ['No, thanks! I had five today.', 'Thôi, cảm ơn! Hôm nay mình uống năm cốc rồi.'],
                ],
                to: 'question',
              },
              suitcase: {
                lines: [
                  ["A suitcase? I don't want to go home!", 'Va li á? Mình có muốn về nhà đâu!'],
                ],
                to: 'question',
              },
              map: {
                lines: [
                  ['Yes, a new map! Who has one?', 'Đúng rồi, một tấm bản đồ khác! Ai có nhỉ?'],
                  [
                    'Let me think. Come back in two seconds!',
                    'Để mình nghĩ đã. Hai giây nữa bạn quay lại nhé!',
                  ],
                ],
                answers: [
                  { text: 'OK! One, two...', effects: { looksForMap: true } },
                  { text: 'Sorry, I want to swim first.' },
                ],
              },
            },
            hasMap: {
              map: {
                lines: [
                  [
                    'The right map! But it smells like fish.',
                    'Đúng tấm bản đồ rồi! Nhưng nó có mùi cá.',
                  ],
                  ['Now I can show you the island.', 'Giờ mình dẫn bạn đi thăm đảo được rồi.'],
                  ['Look! You are here. The end.', 'Nhìn này! Bạn đang ở đây. Hết.'],
                ],
                effects: { hasSeenIsland: true },
                onComplete: 'questCompleted',
              },
            },
          },
        },
      ],
      cards: {
        default: {
          title: 'Chuyến tham quan ngắn nhất thế giới!',
          content: 'Nhờ bạn mà Leo không còn lạc trên hòn đảo của chính mình.',
          buttons: { exitSave: 'Lưu kết quả và về', tryAgain: 'Chơi lại từ đầu' },
        },
      },
    },

    map: {
      after: 'looksForMap',
      stages: [
        {
          who: 'guide',
          says: {
            default: {
              hello: {
                lines: [
                  ['You are back! I was so bored.', 'Bạn quay lại rồi! Mình chờ mà chán quá.'],
                  [
                    'Coco has a map! She sells fruit up there.',
                    'Coco có bản đồ đấy! Cô ấy bán hoa quả ở phía trên kia.',
                  ],
                ],
                onComplete: 'advanceQuest',
              },
            },
          },
        },
        {
          who: 'seller',
          says: {
            default: {
              hello: {
                lines: [['Hello! Do you want a banana?', 'Chào em! Em mua chuối không?']],
                sentence: 'No, thank you. I am looking for a map.',
                answers: [
                  { score: [0, 49], to: 'again' },
                  { score: [50, 100], to: 'map' },
                ],
              },
              again: {
                lines: [
                  [
                    'Two bananas? Sorry, the sea is loud.',
                    'Hai quả chuối à? Xin lỗi, sóng to quá.',
                  ],
                ],
                to: 'hello',
              },
              map: {
                lines: [
                  [
                    'A map? Oh! I put bananas in it.',
                    'Bản đồ à? Ôi! Chị lấy nó gói chuối mất rồi.',
                  ],
                  ['Sam has them. He is by the sea.', 'Sam mua rồi. Chú ấy đang ở bờ biển.'],
                ],
                onComplete: 'advanceQuest',
              },
            },
          },
        },
        {
          who: 'fisherman',
          says: {
            default: {
              hello: {
                lines: [
                  ["Shh! I'm talking to a fish.", 'Suỵt! Chú đang nói chuyện với cá.'],
                  ['The map? It is my new hat!', 'Bản đồ à? Nó là cái mũ mới của chú đấy!'],
                ],
                answers: [
                  { text: 'Can I have it, please?', to: 'here' },
                  { text: 'Give me that!', to: 'polite' },
                ],
              },
              polite: {
                lines: [['The fish is more polite than you!', 'Con cá còn lịch sự hơn cháu đấy!']],
                to: 'hello',
              },
              here: {
                lines: [
                  [
                    'Of course! The fish did not like it.',
                    'Tất nhiên rồi! Con cá chê cái mũ ấy mà.',
                  ],
                ],
                effects: { hasMap: true },
                onComplete: 'questCompleted',
              },
            },
          },
        },
      ],
      cards: {
        default: {
          title: 'Tìm thấy bản đồ rồi!',
          content: 'Hơi tanh mùi cá, nhưng vẫn đọc được. Mang về cho Leo nhé.',
          buttons: { closePopup: 'Đi gặp Leo' },
        },
      },
    },
  },

  welcome: {
    picture: 'topic-beach',
    title: 'Chào mừng đến Hòn đảo nắng!',
    content: 'Nắng vàng, biển xanh, và một hướng dẫn viên đang đi lạc. Bạn giúp anh ấy nhé?',
    buttons: { closePopup: 'Lên đảo thôi!', exitNoSave: 'Để lúc khác' },
  },
};
