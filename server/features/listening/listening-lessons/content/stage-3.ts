/*
 * Holds the third stage as data: asking the way, checking in at a hotel, and a film about a bus to
 * the airport. It stands last in the list in course.ts, so its id is 3, its lessons are 31 to 33,
 * and lesson 33 ends the whole course. The tests rely on that: a full score there suggests no
 * further stage. A stage added after this one would change that result.
 */
import type { StageContent } from './types';

export const stage3: StageContent = {
  name: 'Ra phố và đi xa',
  description: 'Hỏi đường, khách sạn, đón xe',
  lessons: [
    {
      name: 'Ngân hàng ở đâu?',
      english: 'Where is the bank?',
      lines: [
        {
          who: 'woman',
          en: 'Excuse me, is there a bank near here?',
          vi: 'Xin lỗi, gần đây có ngân hàng nào không ạ?',
        },
        {
          who: 'man',
          en: 'Yes. Go down this street and turn left at the corner.',
          vi: 'Có. Bạn đi hết con phố này rồi rẽ trái ở góc đường.',
        },
        {
          who: 'woman',
          en: 'Thank you. Do I need to take a bus?',
          vi: 'Cảm ơn anh. Tôi có cần đi xe buýt không?',
        },
        {
          who: 'man',
          en: 'No, you can walk. The bank is next to the bridge.',
          vi: 'Không, bạn đi bộ được mà. Ngân hàng ở ngay cạnh cây cầu.',
        },
      ],
      steps: (ask) => [
        ask.picture('Ngân hàng ở cạnh nơi nào?', 'bridge', 'hotel', 'school', 'airport'),
        ask.choose('Cô ấy nên đến đó bằng cách nào?', 'Đi bộ', 'Đi xe buýt', 'Đi taxi', 'Đi tàu'),
        ask.fill(2, ['street', 'left', 'corner'], ['right', 'bridge']),
        ask.gap(4, 'next', 'close'),
        ask.remember(
          'Cô ấy muốn biết điều gì?',
          'Đường đến ngân hàng',
          'Giờ xe buýt chạy',
          'Giá vé xe buýt',
          'Tên của cây cầu',
        ),
      ],
    },
    {
      name: 'Nhận phòng khách sạn',
      english: 'At the hotel',
      lines: [
        {
          who: 'man',
          en: 'Good evening. I booked a room for tonight.',
          vi: 'Chào buổi tối. Tôi đã đặt phòng cho tối nay.',
        },
        {
          who: 'woman',
          en: 'Welcome! Your room is on the third floor.',
          vi: 'Chào mừng anh! Phòng của anh ở tầng ba.',
        },
        {
          who: 'man',
          en: 'Thank you. What time is breakfast?',
          vi: 'Cảm ơn cô. Bữa sáng phục vụ lúc mấy giờ?',
        },
        {
          who: 'woman',
          en: 'From seven to ten. Here is your key.',
          vi: 'Từ bảy giờ đến mười giờ. Chìa khoá của anh đây.',
        },
      ],
      steps: (ask) => [
        ask.order('tonight', 'the third floor', 'breakfast', 'your key'),
        ask.notice(2, {
          question: 'Phòng của anh ấy ở tầng mấy?',
          right: 'Tầng 3',
          wrong: 'Tầng 1',
          tips: 'Your room is on the _third_ floor.',
        }),
        ask.gapInPanel(4, 'key', 'bill'),
        ask.conclude({
          question: 'Anh ấy xuống ăn sáng lúc _10 giờ 30_. Có kịp không?',
          right: 'Không, muộn mất rồi',
          wrong: 'Có, vẫn còn kịp',
          tips: 'Nghe mẫu _from … to …_, bạn nhớ cả hai mốc: bữa sáng kết thúc lúc mười giờ.',
        }),
        ask.sumUp(1, {
          question: 'Hai người đang nói chuyện ở đâu?',
          right: 'Ở khách sạn',
          wrong: 'Ở nhà hàng',
          tips: 'Đặt phòng, số tầng, chìa khoá: những từ này cho bạn biết đây là khách sạn.',
        }),
      ],
    },
    {
      name: 'Đón xe ra sân bay',
      english: 'The airport bus',
      film: [
        {
          scene: 'street',
          who: 'woman',
          en: 'Excuse me. Does this bus go to the airport?',
          vi: 'Xin lỗi. Xe này có đi sân bay không ạ?',
        },
        {
          who: 'man',
          en: "No, it doesn't. You need bus number nine.",
          vi: 'Không. Bạn phải đi xe số chín.',
        },
        {
          who: 'woman',
          en: 'Where can I find it?',
          vi: 'Tôi đón xe đó ở đâu ạ?',
        },
        {
          scene: 'corner',
          who: 'man',
          en: 'Over there, in front of the hotel.',
          vi: 'Ở đằng kia, trước khách sạn.',
        },
        {
          scene: 'street',
          who: 'woman',
          en: 'When does the next bus leave?',
          vi: 'Khi nào chuyến tiếp theo chạy?',
        },
        {
          scene: 'clock',
          who: 'man',
          en: 'In five minutes. Hurry up!',
          vi: 'Năm phút nữa. Nhanh lên nhé!',
        },
        {
          scene: 'street',
          who: 'woman',
          en: 'Thank you so much. Goodbye!',
          vi: 'Cảm ơn anh nhiều. Tạm biệt!',
        },
      ],
      questions: {
        guess: ['Hỏi xe đi sân bay', 'Tìm hành lý bị mất', 'Mua vé máy bay'],
        related: {
          title: 'Tìm từ trái nghĩa',
          question: 'Từ nào trái nghĩa với "leave"?',
          line: 5,
          answers: [
            ['arrive', 'đến nơi'],
            ['drive', 'lái xe'],
            ['wait', 'chờ'],
            ['ask', 'hỏi'],
          ],
        },
        translate: {
          question: '"Hurry up!" nghĩa là gì?',
          answers: ['Nhanh lên!', 'Đứng dậy!', 'Cẩn thận!', 'Chờ đã!'],
        },
        complete: {
          line: 2,
          answers: ['nine', 'five', 'one'],
          tips: '_nine_ và _five_ có cùng âm giữa. Bạn nghe kỹ âm đầu và âm cuối nhé.',
        },
        rebuild: { line: 4, words: ['there', 'front', 'hotel'] },
        understand: {
          line: 6,
          question: 'Khi nào xe chạy?',
          answers: ['5 phút nữa', '9 phút nữa', '15 phút nữa', 'Lúc 5 giờ'],
          tips: 'Khi nói về tương lai, _in five minutes_ nghĩa là "năm phút nữa".',
        },
      },
    },
  ],
};
