import type { SituationEntry } from './types';

/**
 * Talks with characters of the small worlds that the learner can walk through. The characters are animated
 * and make gestures.
 */
export const worldTalks: Record<string, SituationEntry> = {
  'Trên taxi của bác Tom': {
    scene: 'talk-taxi',
    character: { name: 'Tom', face: 'driver', voice: 'man', traits: {} },
    situation: 'Đài trên taxi của bác Tom hỏng rồi. Bạn lên xe và trò chuyện cùng bác.',
    tasks: ['Nói nơi bạn muốn đến', 'Kể món bạn thích', 'Cảm ơn bác Tom'],
    isActed: true,
    dialogue: {
      opening: [
        ['Hello there! Where do you want to go?', 'Chào cháu! Cháu muốn đi đâu nào?', 'wave'],
      ],
      turns: [
        {
          hint: ['Take me to the beach, please.', 'Bác cho cháu ra biển ạ.'],
          mistake: {
            said: 'I want go beach.',
            why: 'Sau “want” là “to” rồi mới đến động từ: “want to go”. Nhờ ai chở đi, hãy nói “Take me to …, please.”.',
          },
          reply: [
            [
              'The beach! But my taxi cannot swim.',
              'Ra biển! Nhưng taxi của bác không biết bơi đâu.',
              'think',
            ],
            ['What do you like to eat there?', 'Ra đó cháu thích ăn gì?'],
          ],
          otherReply: [
            [
              'To the beach? But my taxi cannot swim.',
              'Ra biển hả? Nhưng taxi của bác không biết bơi đâu.',
              'think',
            ],
            ['What do you like to eat there?', 'Ra đó cháu thích ăn gì?'],
          ],
        },
        {
          hint: ['I like ice cream and fresh fruit.', 'Cháu thích kem và hoa quả tươi.'],
          reply: [
            ['Me too! Now I am hungry.', 'Bác cũng thế! Giờ bác thấy đói rồi.', 'thumbs_up'],
            ['Do you like my taxi?', 'Cháu có thích taxi của bác không?'],
          ],
          otherReply: [
            ['Now I am hungry.', 'Giờ bác thấy đói rồi.', 'thumbs_up'],
            ['Do you like my taxi?', 'Cháu có thích taxi của bác không?'],
          ],
        },
        {
          hint: ['Yes, it is very clean. Thank you!', 'Có ạ, xe rất sạch. Cháu cảm ơn bác!'],
          reply: [
            [
              'Thank you! Oh no, I forgot something.',
              'Cảm ơn cháu! Ôi không, bác quên mất một việc.',
              'think',
            ],
            ['I forgot to start the car! Ha ha!', 'Bác quên nổ máy xe! Ha ha!', 'wave'],
          ],
          otherReply: [
            ['Oh no, I forgot something.', 'Ôi không, bác quên mất một việc.', 'think'],
            ['I forgot to start the car! Ha ha!', 'Bác quên nổ máy xe! Ha ha!', 'wave'],
          ],
        },
      ],
    },
  },
};
