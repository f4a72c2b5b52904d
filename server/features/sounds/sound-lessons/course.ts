import { soundLessons, soundWords, type SoundLesson } from './words';

export interface SoundCourseLesson extends SoundLesson {
  id: number;
  /** The name of the sound in the file names of its media, such as "ee" for "iː". */
  name: string;
  /** A short word that shows how the sound is pronounced. */
  example: string;
}

/** The sounds in the order of their lessons, each with its name in the file names of its media. */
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
  feel: 'cảm thấy',
  fill: 'đổ đầy',
  free: 'rảnh, miễn phí',
  street: 'đường phố',
  reach: 'với tới',
  rich: 'giàu',
  green: 'màu xanh lá',
  week: 'tuần',
  football: 'bóng đá',
  morning: 'buổi sáng',
  story: 'câu chuyện',
  short: 'ngắn, thấp',
  shirt: 'áo sơ mi',
  pause: 'tạm dừng',
  pose: 'tạo dáng',
  corner: 'góc',
  sport: 'thể thao',
  train: 'tàu hoả',
  late: 'muộn',
  name: 'tên',
  wait: 'chờ',
  wet: 'ướt',
  race: 'cuộc đua',
  rice: 'cơm, gạo',
  rain: 'mưa',
  day: 'ngày',
  swim: 'bơi',
  bridge: 'cây cầu',
  city: 'thành phố',
  live: 'sống',
  leave: 'rời đi',
  slip: 'trượt chân',
  sleep: 'ngủ',
  lift: 'thang máy',
  milk: 'sữa',
  list: 'danh sách',
  miss: 'lỡ, nhớ',
  three: 'số ba',
  think: 'suy nghĩ',
  mouth: 'cái miệng',
  thick: 'dày',
  sick: 'ốm',
  tree: 'cái cây',
  birthday: 'sinh nhật',
  healthy: 'khoẻ mạnh',
};

/** Returns what is taught about a word, apart from its recording. */
export function wordRecord(word: string) {
  const { ipa, sound } = soundWords[word]!;
  return { ipa, sound, sign: `/${sound}/`, meaning: MEANINGS[word]! };
}
