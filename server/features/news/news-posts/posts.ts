/*
 * Holds the content of the news feed as a fixed list, each post with its age, its base number of
 * likes and a function that builds its pieces for a call. The order matters: the id of the first
 * post is what decides whether a learner has unread news, so a new post belongs at the top with an
 * id of its own.
 */
import type { FeedPostDetail } from '../../../../src/features/news/news-posts/records';
import type { Call } from '../../../core/call';
import { mediaAddress } from '../../../core/media';

export interface Post {
  /**
   * Learners' likes and quiz answers are stored under this id. Reusing one would attach them to a
   * different post.
   */
  id: number;
  /** The post always appears to be this many days old, whatever the date is. */
  daysOld: number;
  /** The likes of everybody but the learner. */
  likes: number;
  /**
   * A function rather than a list, because the addresses of pictures, sounds and pages are built
   * from the call.
   */
  details: (call: Call) => FeedPostDetail[];
}

/**
 * The line break and the empty line inside the template are part of the text and separate its two
 * paragraphs.
 */
const PLANS = `Có hôm bạn đầy năng lượng, có hôm chỉ muốn nằm dài. Hôm nào cũng học được!

Từ tuần này, bạn có thể chọn kế hoạch theo sức của mình: thong thả với một bài, đều đặn với hai bài, hay hết mình với ba bài. Xong kế hoạch nào, bạn thấy ngay mình đi được bao xa. Còn nếu thích tự tay "nấu" bài học, hãy chọn bốn nguyên liệu, phần còn lại để Quibo lo. Học ít mà đều vẫn hơn học dồn một hôm rồi nghỉ cả tuần, bạn nhé.`;

/** The posts of the news, the newest first. */
export const posts: Post[] = [
  {
    id: 1,
    daysOld: 1,
    likes: 128,
    // The button leads back to the host that the request was sent to, so the link follows whatever
    // address the app uses for the server.
    details: (call) => [
      { type: 'TEXT', data: { text: PLANS } },
      { type: 'IMAGE', data: { img_url: mediaAddress(call, 'scenes/learn.webp') } },
      {
        type: 'REDIRECT_BUTTON',
        data: {
          btn_text: 'Về The Lumora',
          btn_url: `http://${call.headers.host}/company`,
          is_open_webview: true,
        },
      },
    ],
  },
  {
    id: 2,
    daysOld: 2,
    likes: 74,
    // Needs nothing from the call. A learner's choice is stored as an index into `answers`, so
    // reordering them would move choices already made; the right one here is index 1.
    details: () => [
      {
        type: 'TEXT',
        data: { text: 'Đố vui mỗi tuần: chọn một câu rồi xem mình đúng không nhé!' },
      },
      {
        type: 'SELECT_QUESTION',
        data: {
          question: 'Bạn muốn mang ly cà phê về. Bạn nói gì với người bán?',
          answers: [
            { text: 'For here, please.', is_true_answer: false },
            { text: 'To go, please.', is_true_answer: true },
            { text: 'Come here, please.', is_true_answer: false },
          ],
        },
      },
    ],
  },
  {
    id: 3,
    daysOld: 4,
    likes: 56,
    details: (call) => [
      {
        type: 'TEXT',
        data: { text: 'Luyện tai một chút nhé: trước khi gọi điện cho mẹ, anh ấy làm gì?' },
      },
      {
        type: 'AUDIO',
        data: {
          background_image: mediaAddress(call, 'scenes/morning.webp'),
          audio_url: mediaAddress(call, 'passages/sunday-morning.mp3'),
          description: 'Sunday morning',
        },
      },
    ],
  },
  {
    id: 4,
    daysOld: 6,
    likes: 91,
    details: (call) => [
      { type: 'TEXT', data: { text: 'Phim ngắn mới trong thư viện: căn phòng nhìn ra biển.' } },
      {
        type: 'VIDEO',
        data: {
          video_url: mediaAddress(call, 'films/the-sea-view.mp4'),
          img_url: mediaAddress(call, 'films/the-sea-view.webp'),
        },
      },
    ],
  },
  {
    id: 5,
    daysOld: 9,
    likes: 45,
    // Only the preview picture is built from the call here, while the video has a fixed address.
    details: (call) => [
      {
        type: 'TEXT',
        data: { text: 'Ai đã ăn mất chiếc bánh? Xem phim, rồi thử lồng tiếng trong Gym.' },
      },
      {
        type: 'YOUTUBE_VIDEO',
        data: {
          video_url: 'https://www.youtube.com/watch?v=who-ate-my-cake',
          img_url: mediaAddress(call, 'films/who-ate-my-cake.webp'),
        },
      },
    ],
  },
  {
    id: 6,
    daysOld: 14,
    likes: 212,
    details: (call) => [
      {
        type: 'TEXT',
        data: {
          text: 'Phiên bản mới chấm phát âm nhanh hơn. Bạn cập nhật để dùng ngay nhé! Cập nhật xong mà chưa đăng nhập được, bạn xem trang trợ giúp.',
        },
      },
      { type: 'UPDATE_BUTTON', data: { btn_text: 'Cập nhật ứng dụng' } },
      {
        type: 'REDIRECT_BUTTON',
        data: {
          btn_text: 'Trợ giúp đăng nhập',
          btn_url: `http://${call.headers.host}/support`,
          is_open_webview: false,
        },
      },
    ],
  },
];
