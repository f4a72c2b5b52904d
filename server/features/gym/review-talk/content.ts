import type { Sentence } from '../../../course/content/types';

interface ReviewTurn {
  /** What the tutor says before the learner answers, sentence by sentence. */
  ask: Sentence[];
  /**
   * The suggested answer. Together, the hints of a talk must include all sentences that its topic has
   * taught.
   */
  hint: Sentence;
  /** The hint with a common mistake. The ear must be able to tell the two apart. */
  mistake?: { said: string; why: string };
  /**
   * The tutor's reply to the hint, with or without the mistake. After any other answer it is left out, so
   * the next question must make sense without it.
   */
  reaction: Sentence;
}

export interface ReviewEntry {
  /** The picture in the background. */
  scene: string;
  /** Says where the learner is, and whom Quibo plays. */
  guide: string;
  turns: ReviewTurn[];
  closing: Sentence;
}

/** The background for topics without an entry below. */
export const ANY_SCENE = 'park';

/** The talks that review a topic, by the topic's name. */
export const reviewTalks: Record<string, ReviewEntry> = {
  'Hỏi đường': {
    scene: 'street',
    guide: 'Bạn đang tìm đường ra ga. Quibo là người đi đường, bạn hỏi Quibo nhé!',
    turns: [
      {
        ask: [
          [
            'Hello! You look lost. Can I help you?',
            'Chào bạn! Hình như bạn bị lạc. Mình giúp gì được không?',
          ],
        ],
        hint: ['How do I get to the station?', 'Đi đến ga bằng đường nào ạ?'],
        mistake: {
          said: 'How to go to the station?',
          why: '“How to …” chưa thành câu hỏi. Khi hỏi đường, hãy nói “How do I get to …?”.',
        },
        reaction: [
          "That's easy! Go straight on to the bank.",
          'Dễ thôi! Bạn cứ đi thẳng đến ngân hàng.',
        ],
      },
      {
        ask: [
          [
            'Now look at your map. What do you do after the bank?',
            'Bạn xem bản đồ nhé. Qua ngân hàng rồi thì đi thế nào?',
          ],
        ],
        hint: ['Turn left at the corner.', 'Rẽ trái ở góc đường.'],
        reaction: ['Exactly! You will see the station there.', 'Chính xác! Đến đó là bạn thấy ga.'],
      },
      {
        ask: [['What else would you like to know?', 'Bạn còn muốn biết gì nữa không?']],
        hint: ['Is it far from here?', 'Từ đây đến đó có xa không?'],
        reaction: [
          'Not at all. It takes five minutes on foot.',
          'Không xa đâu. Đi bộ năm phút là tới.',
        ],
      },
    ],
    closing: ['Have a safe trip!', 'Chúc bạn đi đường bình an!'],
  },

  'Đi taxi': {
    scene: 'taxi-rank',
    guide: 'Bạn vừa lên taxi để đi chợ Bến Thành. Quibo là tài xế, bạn nói với Quibo nhé!',
    turns: [
      {
        ask: [['Good afternoon! Where are you going?', 'Chào buổi chiều! Bạn đi đâu thế?']],
        hint: ['Could you take me to Ben Thanh Market?', 'Cho tôi đến chợ Bến Thành.'],
        mistake: {
          said: 'Can you bring me to Ben Thanh Market?',
          why: '“Bring” là mang đến chỗ người nói. Nhờ ai đưa mình đi nơi khác, hãy dùng “take”.',
        },
        reaction: [
          'Of course. Please put on your seat belt.',
          'Được chứ. Bạn thắt dây an toàn nhé.',
        ],
      },
      {
        ask: [['What will you do at the market?', 'Bạn ra chợ làm gì thế?']],
        hint: ['I want to buy a gift for my mother.', 'Tôi muốn mua quà tặng mẹ.'],
        reaction: ['How kind of you!', 'Bạn chu đáo quá!'],
      },
      {
        ask: [['Here is the market. Where should I stop?', 'Đến chợ rồi. Mình dừng ở đâu đây?']],
        hint: ['You can drop me off here.', 'Cho tôi xuống ở đây được rồi.'],
        reaction: ['No problem. Mind the motorbikes!', 'Được thôi. Bạn coi chừng xe máy nhé!'],
      },
    ],
    closing: ['Thank you, and enjoy your shopping!', 'Cảm ơn bạn, chúc bạn mua sắm vui vẻ!'],
  },

  'Đi xe buýt': {
    scene: 'bus-stop',
    guide: 'Bạn muốn vào trung tâm bằng xe buýt. Quibo cũng đang chờ xe, bạn hỏi Quibo nhé!',
    turns: [
      {
        ask: [
          [
            'Hi there! There are so many buses here. Do you need any help?',
            'Chào bạn! Ở đây nhiều xe buýt quá. Bạn có cần giúp không?',
          ],
        ],
        hint: ['Which bus goes downtown?', 'Xe nào vào trung tâm?'],
        reaction: ['Number eight. I take it every day.', 'Xe số tám. Ngày nào mình cũng đi xe đó.'],
      },
      {
        ask: [
          [
            'Here it comes! Look, there is a seat next to me.',
            'Xe đến rồi! Bạn xem, cạnh mình có một chỗ này.',
          ],
        ],
        hint: ['Is this seat taken?', 'Chỗ này có ai ngồi chưa ạ?'],
        mistake: {
          said: 'Is this seat have people?',
          why: 'Đã có “is” thì không thêm “have”. Muốn hỏi chỗ còn trống không, cứ nói gọn “Is this seat taken?”.',
        },
        reaction: ['No, it is free. Please sit down!', 'Chưa, còn trống đấy. Mời bạn ngồi!'],
      },
      {
        ask: [['Where do you get off?', 'Bạn xuống ở đâu?']],
        hint: ['I get off at the museum.', 'Mình xuống ở bảo tàng.'],
        reaction: ['Me too! It is the next stop.', 'Mình cũng vậy! Trạm tới là đến rồi.'],
      },
    ],
    closing: ['It was nice talking to you!', 'Nói chuyện với bạn vui lắm!'],
  },
};
