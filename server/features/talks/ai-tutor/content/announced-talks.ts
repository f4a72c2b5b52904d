import type { AnnouncedEntry } from './types';

/** Talks that are listed but can't be opened yet, by their titles. */
export const announcedTalks: Record<string, AnnouncedEntry> = {
  'Làm hướng dẫn viên một ngày': {
    scene: 'talk-tour',
    lock: 'JOIN',
    character: {
      name: 'Olivia',
      face: 'attendant',
      voice: 'woman',
      traits: { 'Tò mò': 95, 'Vui tính': 85, 'Nói nhanh': 70 },
    },
    situation:
      'Olivia có đúng một ngày ở thành phố của bạn. Bạn dẫn cô đi chơi và kể những chuyện thú vị.',
    tasks: [
      'Giới thiệu một địa điểm bạn yêu thích',
      'Kể một câu chuyện về nơi đó',
      'Gợi ý một món phải thử',
    ],
  },
  'Cùng Max giải vụ án mất bánh': {
    scene: 'talk-case',
    lock: 'SYSTEM_DOWNTIME',
    character: {
      name: 'Max',
      face: 'boss',
      voice: 'man',
      traits: { 'Tinh ý': 95, 'Nghiêm túc': 80, 'Kiên nhẫn': 60 },
    },
    situation:
      'Chiếc bánh sinh nhật biến mất ngay trước bữa tiệc. Thám tử Max cần bạn kể lại những gì đã thấy.',
    tasks: ['Kể bạn đã ở đâu', 'Tả người bạn nhìn thấy', 'Đoán xem ai đã lấy bánh'],
  },
  'Phỏng vấn học bổng': {
    scene: 'talk-scholarship',
    lock: 'UPCOMING',
    character: {
      name: 'Dr. Brown',
      face: 'teacher',
      voice: 'woman',
      traits: { 'Chuyên nghiệp': 95, 'Thân thiện': 70, 'Nói nhanh': 60 },
    },
    situation: 'Bạn vào vòng phỏng vấn của học bổng mơ ước. Tiến sĩ Brown muốn hiểu thêm về bạn.',
    tasks: [
      'Nói vì sao bạn chọn ngành học này',
      'Kể một thành tích bạn tự hào',
      'Chia sẻ kế hoạch sau khi học',
    ],
  },
};
