/*
 * Holds the second stage as data, in the same shape as the first: two passages with functions that
 * list their steps, then a film with its questions. As the second entry of the list in course.ts
 * it gets the id 2, and its lessons become 21 to 23. The steps are not built when this module
 * loads, but when stepsOf passes the builders in, so the texts here stay independent of where the
 * media are served.
 */
import type { StageContent } from './types';

export const stage2: StageContent = {
  name: 'Chuyện hằng ngày',
  description: 'Thời tiết, giờ giấc, gọi món',
  lessons: [
    {
      name: 'Hôm nay trời thế nào?',
      english: 'The weather today',
      lines: [
        {
          who: 'man',
          en: 'Good morning. How is the weather today?',
          vi: 'Chào buổi sáng. Hôm nay thời tiết thế nào?',
        },
        {
          who: 'woman',
          en: "It's sunny now, but it's very cold.",
          vi: 'Bây giờ trời nắng, nhưng lạnh lắm.',
        },
        {
          who: 'man',
          en: 'Is it going to rain this evening?',
          vi: 'Tối nay trời có mưa không?',
        },
        {
          who: 'woman',
          en: 'Yes, it is. Take your umbrella!',
          vi: 'Có đấy. Bạn mang ô theo nhé!',
        },
      ],
      steps: (ask) => [
        ask.picture('Anh ấy nên mang theo gì?', 'umbrella', 'hat', 'book', 'guitar'),
        ask.choose(
          'Bây giờ thời tiết thế nào?',
          'Nắng nhưng lạnh',
          'Nắng và nóng',
          'Mưa và lạnh',
          'Mưa nhưng ấm',
        ),
        ask.fill(2, ['sunny', 'cold'], ['rainy', 'hot']),
        ask.gap(3, 'evening', 'morning'),
        ask.remember(
          'Hai người nói về điều gì?',
          'Thời tiết hôm nay',
          'Bữa tối hôm nay',
          'Chiếc ô mới mua',
          'Chuyến đi biển',
        ),
      ],
    },
    {
      name: 'Sáng Chủ nhật',
      english: 'Sunday morning',
      lines: [
        {
          who: 'man',
          en: 'On Sundays, I get up at half past six.',
          vi: 'Chủ nhật, mình dậy lúc sáu giờ rưỡi.',
        },
        {
          who: 'man',
          en: 'First, I go swimming with my brother.',
          vi: 'Đầu tiên, mình đi bơi với anh trai.',
        },
        {
          who: 'man',
          en: 'Then we eat noodles near the market.',
          vi: 'Sau đó bọn mình ăn mì ở gần chợ.',
        },
        {
          who: 'man',
          en: 'After that, I call my mother.',
          vi: 'Ăn xong, mình gọi điện cho mẹ.',
        },
      ],
      steps: (ask) => [
        ask.order('get up', 'go swimming', 'eat noodles', 'call my mother'),
        ask.notice(1, {
          question: 'Chủ nhật anh ấy dậy lúc mấy giờ?',
          right: '6 giờ 30',
          wrong: '5 giờ 30',
          tips: 'On Sundays, I get up at _half past six_.',
        }),
        ask.gapInPanel(2, 'brother', 'mother'),
        ask.conclude({
          question: 'Ăn mì xong, anh ấy _làm gì tiếp theo_?',
          right: 'Gọi điện cho mẹ',
          wrong: 'Đi bơi với anh trai',
          tips: 'Những từ như _first_, _then_, _after that_ cho bạn biết việc nào trước, việc nào sau.',
        }),
        ask.sumUp(1, {
          question: 'Anh ấy đang kể về điều gì?',
          right: 'Một buổi sáng Chủ nhật',
          wrong: 'Một ngày đi làm',
          tips: 'Ngay câu đầu anh ấy đã nói "On Sundays", rồi kể từng việc theo thứ tự.',
        }),
      ],
    },
    {
      name: 'Gọi món ở quán cà phê',
      english: 'At the coffee shop',
      film: [
        {
          scene: 'cafe',
          who: 'woman',
          en: 'Hello. What would you like?',
          vi: 'Xin chào. Bạn muốn dùng gì?',
        },
        {
          who: 'man',
          en: "I'd like a coffee, please.",
          vi: 'Cho mình một ly cà phê.',
        },
        {
          scene: 'coffee',
          who: 'woman',
          en: 'Would you like some sugar?',
          vi: 'Bạn có dùng đường không?',
        },
        {
          who: 'man',
          en: 'No sugar, but a little milk, please.',
          vi: 'Không đường, nhưng cho mình một ít sữa.',
        },
        {
          scene: 'cake',
          who: 'woman',
          en: 'Try our cake. It is delicious!',
          vi: 'Bạn thử bánh của quán nhé. Ngon lắm!',
        },
        {
          scene: 'cafe',
          who: 'man',
          en: "Great. I'm so hungry!",
          vi: 'Tuyệt quá. Mình đang đói lắm!',
        },
        {
          who: 'woman',
          en: 'Here you are. Enjoy your cake!',
          vi: 'Của bạn đây. Chúc bạn ngon miệng!',
        },
      ],
      questions: {
        guess: ['Gọi đồ uống', 'Xin việc ở quán', 'Học pha cà phê'],
        related: {
          title: 'Tìm từ đồng nghĩa',
          question: 'Từ nào gần nghĩa với "delicious"?',
          line: 5,
          answers: [
            ['tasty', 'ngon'],
            ['cheap', 'rẻ'],
            ['cold', 'lạnh'],
            ['new', 'mới'],
          ],
        },
        translate: {
          question: '"What would you like?" nghĩa là gì?',
          answers: ['Bạn muốn dùng gì?', 'Bạn thích ai?', 'Bạn làm nghề gì?', 'Bạn thấy thế nào?'],
        },
        complete: {
          line: 4,
          answers: ['milk', 'tea', 'ice'],
          tips: 'Anh ấy nói "No sugar", rồi xin thêm _a little milk_: một ít sữa.',
        },
        rebuild: { line: 3, words: ['Would', 'like', 'sugar'] },
        understand: {
          line: 6,
          question: 'Vì sao anh ấy muốn ăn bánh?',
          answers: ['Vì đang đói', 'Vì bánh rẻ', 'Vì là sinh nhật', 'Vì bánh còn nóng'],
          tips: 'Chú ý từ sau _so_: nó được nói mạnh nhất trong câu, và _hungry_ là đói.',
        },
      },
    },
  ],
};
