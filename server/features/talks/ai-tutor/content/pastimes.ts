import type { Sentence } from '../../../../course/content/types';

/** What many say who are asked about their free time. */
export const pastimes: Sentence[] = [
  ['I listen to music.', 'Mình nghe nhạc.'],
  ['I read books in my free time.', 'Lúc rảnh rỗi mình đọc sách.'],
  ['I read books.', 'Mình đọc sách.'],
  ['I like reading books.', 'Mình thích đọc sách.'],
  ['I watch TV.', 'Mình xem ti vi.'],
  ['I watch movies.', 'Mình xem phim.'],
  ['I like watching movies.', 'Mình thích xem phim.'],
  ['I play football.', 'Mình đá bóng.'],
  ['I like playing football.', 'Mình thích đá bóng.'],
  ['I play badminton.', 'Mình đánh cầu lông.'],
  ['I like swimming.', 'Mình thích bơi.'],
  ['I play games.', 'Mình chơi game.'],
  ['I like playing games.', 'Mình thích chơi game.'],
  ['I like cooking.', 'Mình thích nấu ăn.'],
  ['I like shopping.', 'Mình thích đi mua sắm.'],
  ['I like travelling.', 'Mình thích đi du lịch.'],
  ['I meet my friends.', 'Mình gặp bạn bè.'],
];
