import type { TaughtInFull } from '../../study/study-lessons/course/taught';

/** The picture of Emma, whom the learner meets again in lessons on the road. */
const partner = 'lesson-girl';

export const howAreYou: TaughtInFull = {
  sentence: ["I'm good, thanks.", 'Mình khoẻ, cảm ơn bạn.'],
  word: 'good',
  others: [
    ['Nice to meet you.', 'Rất vui được gặp bạn.'],
    ['See you later.', 'Hẹn gặp lại bạn.'],
  ],
  partner,
  entry: {
    ipa: '/aɪm ɡʊd θæŋks/',
    scene: 'happy',
    cue: ['How are you today?', 'Hôm nay bạn thế nào?'],
    variant: ["I'm very good, thank you.", 'Mình rất khoẻ, cảm ơn bạn.'],
    word: ['good', '/ɡʊd/', 'tính từ', 'khoẻ, tốt'],
  },
};

export const freeTime: TaughtInFull = {
  sentence: ['I listen to music in my free time.', 'Lúc rảnh rỗi mình nghe nhạc.'],
  word: 'free',
  others: [
    ['I go to school by bus.', 'Mình đi học bằng xe buýt.'],
    ['I have lunch at twelve.', 'Mình ăn trưa lúc mười hai giờ.'],
  ],
  partner,
  entry: {
    ipa: '/aɪ ˈlɪsn tə ˈmjuːzɪk ɪn maɪ friː taɪm/',
    scene: 'music',
    cue: ['What do you do in your free time?', 'Lúc rảnh rỗi bạn làm gì?'],
    variant: ['I read books in my free time.', 'Lúc rảnh rỗi mình đọc sách.'],
    word: ['free', '/friː/', 'tính từ', 'rảnh rỗi'],
    order: ['free time', 'time free', 'Tính từ+N'],
  },
};

export const howAboutYou: TaughtInFull = {
  sentence: ['I like tea. How about you?', 'Mình thích trà. Còn bạn thì sao?'],
  word: 'about',
  others: [
    ['I like tea. It is hot.', 'Mình thích trà. Trà nóng lắm.'],
    ['I like tea. Thank you.', 'Mình thích trà. Cảm ơn bạn.'],
  ],
  partner,
  entry: {
    ipa: '/aɪ laɪk tiː haʊ əˈbaʊt juː/',
    scene: 'How about you?',
    cue: ['What do you like?', 'Bạn thích gì?'],
    variant: ['I love football. How about you?', 'Mình mê bóng đá. Còn bạn thì sao?'],
    word: ['about', '/əˈbaʊt/', 'giới từ', 'về'],
  },
};
