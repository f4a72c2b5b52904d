/*
 * Holds the first stage as data: two lessons about a passage and one about a film. The list in
 * course.ts puts this stage first, which gives it the id 1 and its lessons the ids 11 to 13. For a
 * passage, stepsOf there calls the lesson's steps function with builders made from the same
 * lesson's lines. The film lesson has no such function; its film and questions are handed to
 * realisticSteps instead.
 */
import type { StageContent } from './types';

/**
 * The order of the lessons sets their ids, so a lesson inserted at the front would shift the
 * others. The three lessons together must contain each type of step exactly once, which the tests
 * check for each stage. The English name is also a key: course.ts finds the mission lesson of
 * level 3 by the exact text "My class", and renaming it here alone would leave that level without
 * a lesson.
 */
export const stage1: StageContent = {
  name: 'Những câu đầu tiên',
  description: 'Làm quen, con số, đi chợ',
  lessons: [
    {
      name: 'Người bạn mới',
      english: 'A new friend',
      lines: [
        {
          who: 'man',
          en: "Hello, my name is Ben. What's your name?",
          vi: 'Xin chào, mình tên là Ben. Bạn tên là gì?',
        },
        {
          who: 'woman',
          en: "Hi, Ben. I'm Anna. I'm from London.",
          vi: 'Chào Ben. Mình là Anna. Mình đến từ London.',
        },
        {
          who: 'man',
          en: 'Nice to meet you, Anna. Are you a student?',
          vi: 'Rất vui được gặp bạn, Anna. Bạn là sinh viên à?',
        },
        {
          who: 'woman',
          en: "No, I'm not. I'm a teacher.",
          vi: 'Không phải. Mình là giáo viên.',
        },
      ],
      steps: (ask) => [
        ask.picture('Anna làm nghề gì?', 'teacher', 'cafe', 'talk-palm', 'talk-sophie'),
        ask.choose('Anna đến từ đâu?', 'London', 'Hà Nội', 'New York', 'Sydney'),
        ask.fill(3, ['meet', 'student'], ['see', 'teacher']),
        ask.gap(2, 'from', 'in'),
        ask.remember(
          'Hai người đang làm gì?',
          'Làm quen với nhau',
          'Chào tạm biệt nhau',
          'Rủ nhau đi học',
          'Hỏi đường đi London',
        ),
      ],
    },
    {
      name: 'Lớp học của mình',
      english: 'My class',
      lines: [
        {
          who: 'woman',
          en: 'This is my new school. My classroom is on the second floor.',
          vi: 'Đây là trường mới của mình. Phòng học của mình ở tầng hai.',
        },
        {
          who: 'woman',
          en: 'There are twenty students in my class.',
          vi: 'Lớp mình có hai mươi học sinh.',
        },
        {
          who: 'woman',
          en: 'Half of the students go to school by bus.',
          vi: 'Một nửa số học sinh đi học bằng xe buýt.',
        },
        {
          who: 'woman',
          en: 'We have a hundred books in our classroom.',
          vi: 'Phòng học của chúng mình có một trăm quyển sách.',
        },
      ],
      steps: (ask) => [
        ask.order('the second floor', 'twenty students', 'by bus', 'a hundred books'),
        ask.notice(2, {
          question: 'Lớp của cô ấy có bao nhiêu học sinh?',
          right: '20 học sinh',
          wrong: '12 học sinh',
          tips: 'There are _twenty_ students in my class.',
        }),
        ask.gapInPanel(4, 'hundred', 'thousand'),
        ask.conclude({
          question: 'Vậy có _bao nhiêu bạn_ đi học bằng xe buýt?',
          right: '10 bạn',
          wrong: '20 bạn',
          tips: 'Cả lớp có 20 bạn, mà _half_ là một nửa. Nghe được từ này là bạn tính ra ngay.',
        }),
        ask.sumUp(1, {
          question: 'Cô ấy đang kể về điều gì?',
          right: 'Trường lớp mới',
          wrong: 'Chuyến xe buýt sáng nay',
          tips: 'Xe buýt chỉ được nhắc đến một lần. Câu nào cũng nói về trường và lớp học.',
        }),
      ],
    },
    {
      name: 'Mua táo ngoài chợ',
      english: 'At the market',
      film: [
        {
          scene: 'market',
          who: 'woman',
          en: 'Good morning. Can I help you?',
          vi: 'Chào buổi sáng. Tôi giúp gì được cho bạn?',
        },
        {
          who: 'man',
          en: 'Yes, please. How much are the apples?',
          vi: 'Vâng. Táo bao nhiêu tiền ạ?',
        },
        {
          scene: 'apples',
          who: 'woman',
          en: 'They are two dollars a kilo.',
          vi: 'Hai đô la một cân.',
        },
        {
          scene: 'market',
          who: 'man',
          en: "That's cheap! I'd like three kilos.",
          vi: 'Rẻ quá! Cho mình ba cân.',
        },
        {
          who: 'woman',
          en: "Here you are. That's six dollars, please.",
          vi: 'Của bạn đây. Tất cả là sáu đô la.',
        },
        {
          scene: 'paying',
          who: 'man',
          en: 'Here is the money. Thank you!',
          vi: 'Gửi bạn tiền. Cảm ơn nhé!',
        },
        {
          scene: 'market',
          who: 'woman',
          en: 'Thank you. Have a nice day!',
          vi: 'Cảm ơn bạn. Chúc một ngày tốt lành!',
        },
      ],
      questions: {
        guess: ['Mua bán đồ ăn', 'Hỏi đường đến chợ', 'Nấu bữa tối'],
        related: {
          title: 'Tìm từ trái nghĩa',
          question: 'Từ nào trái nghĩa với "cheap"?',
          line: 4,
          answers: [
            ['expensive', 'đắt'],
            ['small', 'nhỏ'],
            ['delicious', 'ngon'],
            ['heavy', 'nặng'],
          ],
        },
        translate: {
          question: 'Người bán đưa táo và nói "Here you are". Câu đó nghĩa là gì?',
          answers: ['Của bạn đây', 'Bạn ở đây à?', 'Mời bạn vào', 'Bạn đến rồi'],
        },
        complete: {
          line: 3,
          answers: ['dollars', 'pounds', 'euros'],
          tips: 'Từ này bắt đầu bằng âm gần giống "đ": _dollars_. Còn _a kilo_ nghĩa là "mỗi cân".',
        },
        rebuild: { line: 2, words: ['How', 'much', 'apples'] },
        understand: {
          line: 5,
          question: 'Người mua phải trả bao nhiêu tiền?',
          answers: ['6 đô la', '2 đô la', '3 đô la', '16 đô la'],
          tips: "Người bán nói tổng số tiền ngay sau _That is_ hoặc _That's_.",
        },
      },
    },
  ],
};
