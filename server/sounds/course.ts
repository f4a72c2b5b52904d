import { soundLessons, soundWords, type SoundLesson } from './words';

export interface SoundCourseLesson extends SoundLesson {
  id: number;
  /** Of its film. */
  name: string;
  /** The word that stands for the sound. */
  example: string;
}

/** In the order of the list. */
const ORDER: [sound: string, name: string][] = [
  ['ə', 'uh'],
  ['iː', 'ee'],
  ['ɪ', 'ih'],
  ['ɔː', 'aw'],
  ['eɪ', 'ay'],
  ['θ', 'th'],
];

export const nameOfSound = (sign: string) => ORDER.find(([sound]) => sound === sign)?.[1] ?? '';

export const soundCourse: SoundCourseLesson[] = ORDER.map(([sound, name], index) => {
  const lesson = soundLessons.find((each) => each.sound === sound)!;
  const [example = ''] = [...lesson.guide].sort((a, b) => a.length - b.length);
  return { id: index + 1, name, example, ...lesson };
});

const MEANINGS: Record<string, string> = {
  mother: 'mẹ',
  father: 'bố',
  sister: 'chị, em gái',
  cooker: 'bếp nấu',
  cookie: 'bánh quy',
  pillar: 'cây cột',
  pillow: 'cái gối',
  teacher: 'giáo viên',
  brother: 'anh, em trai',

  evening: 'buổi tối',
  meet: 'gặp',
  read: 'đọc',
  sheep: 'con cừu',
  ship: 'con tàu',
  seat: 'chỗ ngồi',
  sit: 'ngồi',
  cheap: 'rẻ',
  street: 'đường phố',
  eat: 'ăn',
  it: 'nó',
  green: 'màu xanh lá',
  sleep: 'ngủ',

  football: 'bóng đá',
  morning: 'buổi sáng',
  story: 'câu chuyện',
  ball: 'quả bóng',
  bowl: 'cái bát',
  walk: 'đi bộ',
  work: 'làm việc',
  door: 'cánh cửa',
  water: 'nước',

  train: 'tàu hoả',
  late: 'muộn',
  name: 'tên',
  wait: 'chờ',
  wet: 'ướt',
  lake: 'hồ nước',
  like: 'thích',
  rain: 'mưa',
  day: 'ngày',

  swim: 'bơi',
  bridge: 'cây cầu',
  fish: 'con cá',
  fill: 'đổ đầy',
  feel: 'cảm thấy',
  pin: 'cái ghim',
  pen: 'cái bút',
  drink: 'uống',
  milk: 'sữa',
  big: 'to, lớn',
  six: 'số sáu',

  three: 'số ba',
  think: 'suy nghĩ',
  mouth: 'cái miệng',
  thick: 'dày',
  sick: 'ốm',
  thin: 'mỏng, gầy',
  tin: 'hộp thiếc',
  bath: 'bồn tắm',
  thank: 'cảm ơn',
};

/** All that is taught of a word beside its voice. */
export function wordRecord(word: string) {
  const { ipa, sound } = soundWords[word]!;
  return { ipa, sound, sign: `/${sound}/`, meaning: MEANINGS[word]! };
}
