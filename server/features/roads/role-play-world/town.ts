import { taxiTalk } from '../../talks/ai-tutor/situations';
import type { WrittenWorld } from './written-world';

/**
 * The story: the learner fetches bread for grandmother's tea, and then talks with a taxi driver whose radio
 * is broken.
 */
export const town: WrittenWorld = {
  name: 'town',
  color: '#9ADB8F',
  start: [4, 5],
  // The houses.
  closed: [{ at: [0, 14], size: [10, 4] }],
  things: [
    { figure: 'pond', size: [3, 2], at: [[0, 3]], reacts: true, isFlat: true },
    { figure: 'cat', size: [1.3, 1.3], at: [[8, 9]], reacts: true },
    { figure: 'taxi', size: [4, 2.2], at: [[5, 1]] },
    { figure: 'bench', size: [2.4, 1.5], at: [[0, 9]] },
    { figure: 'lamp', size: [1, 3.2], at: [[6, 9]] },
    {
      figure: 'tree',
      size: [2.4, 3.4],
      at: [
        [0, 5],
        [8, 3],
      ],
    },
  ],

  people: {
    grandmother: {
      at: [3, 8],
      side: 'right',
      name: 'Grandmother',
      voice: 'woman',
      says: {
        default: [
          ["Follow your nose to Anna's bakery!", 'Cứ theo mùi thơm là đến tiệm bánh của cô Anna!'],
        ],
        hasBread: [
          ['Mmm! This bread is better than my teeth.', 'Ừm! Bánh này còn tốt hơn răng của bà.'],
        ],
      },
    },
    baker: {
      at: [3, 13],
      side: 'right',
      name: 'Anna',
      voice: 'woman',
      says: {
        default: [
          [
            "Hi! I'm Anna. My bread is not ready.",
            'Chào cháu! Cô là Anna. Bánh của cô chưa chín đâu.',
          ],
        ],
        hasOrdered: [
          ['Go, go! Warm bread waits for nobody.', 'Đi mau đi cháu! Bánh nóng không chờ ai đâu.'],
        ],
        hasBread: [['Does she like it? I knew it!', 'Bà thích chứ? Cô biết ngay mà!']],
      },
    },
    driver: {
      at: [4, 1],
      side: 'left',
      name: 'Tom',
      voice: 'man',
      says: {
        default: [
          ['Sorry, I have to wash my taxi.', 'Xin lỗi cháu, bác phải rửa xe đã.'],
          ['The cat walked on it. Again!', 'Con mèo lại giẫm lên xe. Lần nữa rồi đấy!'],
        ],
      },
    },
    girl: {
      at: [7, 6],
      side: 'left',
      name: 'Mia',
      voice: 'woman',
      says: {
        default: [
          [
            "I'm Mia. I'm counting the fish in the pond.",
            'Mình là Mia. Mình đang đếm cá trong ao.',
          ],
          ['One, one... They never stop!', 'Một, một... Chúng chẳng chịu đứng yên!'],
        ],
        hasBread: [
          ['Grandma gave me some bread.', 'Bà cho mình một ít bánh mì.'],
          ['Now the fish are counting me!', 'Giờ thì lũ cá lại đếm mình!'],
        ],
      },
    },
    neighbour: {
      at: [7, 12],
      side: 'left',
      name: 'Rosa',
      voice: 'woman',
      says: {
        default: [
          ['Hello! My flowers are thirsty today.', 'Chào cháu! Hôm nay hoa của cô khát nước lắm.'],
        ],
        hasBread: [
          ['I can smell bread. Now I am hungry!', 'Cô ngửi thấy mùi bánh mì. Giờ cô đói rồi!'],
        ],
      },
    },
  },

  quests: {
    bread: {
      stages: [
        {
          who: 'grandmother',
          says: {
            default: {
              hello: {
                lines: [
                  [
                    'Good morning, dear! My tea is ready.',
                    'Chào buổi sáng, cháu yêu! Trà của bà pha xong rồi.',
                  ],
                  [
                    'But I have no bread. Can you help me?',
                    'Nhưng bà hết bánh mì rồi. Cháu giúp bà nhé?',
                  ],
                ],
                answers: [
                  { text: 'Sure! I can help you.', to: 'thanks' },
                  { text: "Sorry, I'm busy now.", to: 'wait' },
                ],
              },
              thanks: {
                lines: [
                  [
                    'Thank you! Go to Anna, the baker.',
                    'Cảm ơn cháu! Cháu đến chỗ cô Anna làm bánh nhé.',
                  ],
                  [
                    'Be quiet, please. She sings to her bread!',
                    'Nhớ khẽ thôi. Cô ấy hay hát ru bánh lắm!',
                  ],
                ],
                onComplete: 'advanceQuest',
              },
              wait: {
                lines: [['No problem. My tea can wait.', 'Không sao. Trà của bà chờ được mà.']],
              },
            },
          },
        },
        {
          who: 'baker',
          says: {
            default: {
              hello: {
                lines: [
                  ['Shh! My bread is sleeping.', 'Suỵt! Bánh của cô đang ngủ.'],
                  ["I'm joking! Welcome!", 'Cô đùa thôi! Mời cháu vào!'],
                ],
                to: 'order',
              },
              order: {
                lines: [['What would you like?', 'Cháu muốn mua gì nào?']],
                sentence: 'I would like some bread, please.',
                answers: [
                  { score: [0, 49], to: 'again' },
                  { score: [50, 79], to: 'bread' },
                  { score: [80, 100], to: 'perfect' },
                ],
              },
              again: {
                lines: [['Sorry, my oven is very loud.', 'Xin lỗi cháu, lò của cô ồn quá.']],
                to: 'order',
              },
              bread: {
                lines: [
                  ['Bread? Of course!', 'Bánh mì à? Có ngay!'],
                  ['Here you are. It is still warm.', 'Của cháu đây. Bánh còn nóng đấy.'],
                ],
                effects: { hasOrdered: true },
                onComplete: 'advanceQuest',
              },
              perfect: {
                lines: [
                  [
                    'Wow! Even my bread understands you.',
                    'Ồ! Đến bánh của cô cũng hiểu cháu nói gì.',
                  ],
                  ['Here you are. It is still warm.', 'Của cháu đây. Bánh còn nóng đấy.'],
                ],
                effects: { hasSpokenWell: true, hasOrdered: true },
                onComplete: 'advanceQuest',
              },
            },
          },
        },
        {
          who: 'grandmother',
          says: {
            default: {
              bread: {
                lines: [
                  ['My bread! Thank you, dear.', 'Bánh mì của bà đây rồi! Cảm ơn cháu.'],
                  ['But who ate this little piece?', 'Nhưng ai ăn mất một miếng nhỏ thế này?'],
                ],
                answers: [
                  { text: 'It was the cat!', to: 'cat' },
                  { text: 'Sorry! I was hungry.', to: 'hungry' },
                ],
              },
              cat: {
                lines: [
                  ['The cat? It only eats fish. Ha ha!', 'Con mèo á? Nó chỉ ăn cá thôi. Ha ha!'],
                ],
                to: 'goodbye',
              },
              hungry: {
                lines: [['Ha ha! I always do that, too.', 'Ha ha! Bà cũng hay làm thế lắm.']],
                to: 'goodbye',
              },
              goodbye: {
                lines: [
                  ['Go and see Tom. He has a taxi!', 'Cháu ra gặp bác Tom đi. Bác ấy có taxi đấy!'],
                ],
                effects: { hasBread: true },
                onComplete: 'questCompleted',
              },
            },
          },
        },
      ],
      cards: {
        default: {
          title: 'Bà đã có bánh mì!',
          content: 'Bữa trà sáng nay thật ấm áp. Bác tài Tom đang chờ bạn ở bãi đỗ xe.',
          buttons: { closePopup: 'Đi gặp bác Tom' },
        },
        hasSpokenWell: {
          title: 'Bạn phát âm tuyệt quá!',
          content:
            'Cô Anna hiểu ngay bạn muốn mua gì, còn bà thì có bánh mì nóng. Bác tài Tom đang chờ bạn ở bãi đỗ xe.',
          buttons: { closePopup: 'Đi gặp bác Tom' },
        },
      },
    },

    ride: {
      after: 'hasBread',
      stages: [
        {
          who: 'driver',
          says: {
            default: {
              hello: {
                lines: [
                  [
                    "Hello! I'm Tom. My radio is broken.",
                    'Chào cháu! Bác là Tom. Đài của bác hỏng rồi.',
                  ],
                  ['Get in, and talk to me, please!', 'Lên xe rồi trò chuyện với bác nhé!'],
                ],
                to: 'ride',
              },
              ride: {
                lines: [],
                freeTalk: { id: taxiTalk.id, figure: 'taxi-driver', view: 'taxi-view' },
                answers: [{ to: 'friends' }, { to: 'loud' }],
              },
              friends: {
                lines: [['You are better than my radio!', 'Cháu nói còn hay hơn cái đài của bác!']],
                effects: { isFriend: true },
                onComplete: 'questCompleted',
              },
              loud: {
                lines: [
                  [
                    'The street was loud. I missed some words.',
                    'Đường ồn quá. Bác nghe sót vài từ.',
                  ],
                ],
                answers: [
                  { text: "Let's try again!", to: 'again' },
                  { text: 'See you next time!', to: 'goodbye' },
                ],
              },
              again: {
                lines: [
                  ['Great! Close the window, please.', 'Hay lắm! Cháu đóng cửa sổ giúp bác nhé.'],
                ],
                to: 'ride',
              },
              goodbye: {
                lines: [
                  ['Goodbye! Thanks for the talk.', 'Tạm biệt cháu! Cảm ơn cháu đã trò chuyện.'],
                ],
                onComplete: 'questCompleted',
              },
            },
          },
        },
      ],
      cards: {
        default: {
          title: 'Một ngày thật vui!',
          content: 'Cả khu phố đã quen bạn rồi. Lần tới, bác Tom sẽ nghe bạn rõ hơn nhé.',
          buttons: { exitSave: 'Lưu kết quả và về', tryAgain: 'Chơi lại từ đầu' },
        },
        isFriend: {
          title: 'Bạn có thêm một người bạn!',
          content: 'Bác Tom hiểu từng câu bạn nói. Bác chẳng cần sửa đài nữa!',
          buttons: { exitSave: 'Lưu kết quả và về', tryAgain: 'Chơi lại từ đầu' },
        },
      },
    },
  },
};
