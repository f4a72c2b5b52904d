import type { Learner } from '../../../core/learner';
import type { Learners } from '../../../core/learners';
import { pictureAddress, pictureOf, type Asker } from '../../../core/media';

declare module '../../../core/learner' {
  interface Learner {
    /** Of those who have opened the speaking club. */
    club?: {
      /** The group of age, as the club names it. */
      age: string;
      favorite_score: number;
      speaking_time: number;
      number_partners: number;
      /** When the last line to the club was closed. */
      seenAt?: string;
    };
  }
}

/** Those whom the server plays: rivals from the leagues. Their ids lie beyond those of learners. */
const MEMBERS = [
  ['Thu Trang', 'girl', 'hoc_sinh'],
  ['Quốc Bảo', 'boy', 'hoc_sinh'],
  ['Ngọc Hân', 'barista', 'nguoi_di_lam'],
  ['Đức Thắng', 'colleague', 'nguoi_di_lam'],
  ['Phương Linh', 'attendant', 'nguoi_di_lam'],
  ['Hoàng Nam', 'doctor', 'nguoi_di_lam'],
  ['Mai Chi', 'teacher', 'sinh_vien'],
  ['Tuấn Kiệt', 'waiter', 'sinh_vien'],
  ['Hải Yến', 'receptionist', 'sinh_vien'],
  ['Văn Hùng', 'driver', 'nguoi_di_lam'],
] as const;

export const FIRST_MEMBER_ID = 2_000_001;

export const memberIds = MEMBERS.map((_, place) => FIRST_MEMBER_ID + place);
export const isMember = (id: number) => id >= FIRST_MEMBER_ID;

export const clubUserOf = (learner: Learner) =>
  (learner.club ??= {
    age: 'nguoi_di_lam',
    favorite_score: 0,
    speaking_time: 0,
    number_partners: 0,
  });

export interface Person {
  club_user_id: number;
  username: string;
  email: string;
  avatar?: string;
  age: string;
}

/** Somebody in the club, as whoever asks can show them. */
export function personOf(asker: Asker, { all }: Learners, id: number): Person {
  const [username, face, age] = MEMBERS[id - FIRST_MEMBER_ID] ?? [];
  if (username) {
    return {
      club_user_id: id,
      username,
      email: '',
      avatar: pictureOf(asker, `lesson-${face}`),
      age,
    };
  }
  const learner = all.find((each) => each.id === id);
  const { username: name = '', email = '', avatar } = learner?.profile ?? {};
  return {
    club_user_id: id,
    username: name,
    email,
    avatar: pictureAddress(asker, avatar),
    age: learner?.club?.age ?? '',
  };
}
