import type { SoundScene } from '../../../course/lesson-media';

/**
 * How long each scene of a film lasts, in milliseconds: enough to hear its word twice and to read its text.
 */
export const SCENE = 4000;

/**
 * When a film stops for the question about scene `place` (counted from 0), in milliseconds from the film's
 * start. It stops a little before the next scene, because that one may show the answer, and slow devices
 * stop late.
 */
export const endOf = (place: number) => (place + 1) * SCENE - 700;

/**
 * The texts of a sound's guide film, by the sound's sign: what to do with the lips, what to do with the
 * tongue, and how the sound compares with Vietnamese ones.
 */
const GUIDES: Record<string, [mouth: string, tongue: string, sound: string]> = {
  ə: [
    'Thả lỏng môi và hàm, miệng chỉ hé nhẹ.',
    'Lưỡi nằm yên ở giữa miệng, không chạm vào đâu.',
    'Đọc “ơ” thật nhẹ và lướt nhanh.',
  ],
  iː: [
    'Kéo hai khoé môi sang bên như đang cười.',
    'Nâng lưỡi lên cao và đưa ra phía trước.',
    'Đọc “i” thật dài.',
  ],
  ɪ: [
    'Thả lỏng môi, đừng kéo căng sang hai bên.',
    'Lưỡi thấp hơn một chút so với khi đọc “i”.',
    'Đọc thật ngắn, nằm giữa “i” và “ê”.',
  ],
  ɔː: [
    'Tròn môi và hơi đưa ra phía trước.',
    'Lùi lưỡi về phía sau, đầu lưỡi không chạm răng.',
    'Kéo dài một âm nằm giữa “o” và “ô”.',
  ],
  eɪ: [
    'Bắt đầu từ “ê”, rồi khép miệng lại dần.',
    'Nâng lưỡi lên để trượt từ “ê” sang “i”.',
    'Âm đầu dài và rõ, âm sau chỉ lướt nhẹ.',
  ],
  θ: [
    'Đặt đầu lưỡi vào giữa hai hàm răng.',
    'Thổi hơi qua đầu lưỡi, cổ họng không rung.',
    'Đừng đọc thành “th” hay “t” của tiếng Việt.',
  ],
};

export function guideScenes(sign: string, word: string): SoundScene[] {
  const [mouth, tongue, sound] = GUIDES[sign]!;
  return [
    { sign, text: mouth },
    { sign, text: tongue },
    { sign, text: sound, word },
  ];
}
