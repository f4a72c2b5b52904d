import type { Call } from '../../../core/call';
import { weekDays } from '../../../core/days';
import { pictureAddress, pictureOf } from '../../../core/media';
import { sum } from '../../../core/sum';

export const LEAGUE = 'Giải đấu khởi động';

/** How many go up at the end of the week, and how many down. */
const PROMOTED = 5;
const RELEGATED = 4;

/** Everybody plays against these: a name, a face of the course, and the points of a day. */
const RIVALS = [
  ['Thu Trang', 'girl', 96],
  ['Quốc Bảo', 'boy', 71],
  ['Ngọc Hân', 'barista', 54],
  ['Đức Thắng', 'colleague', 42],
  ['Phương Linh', 'attendant', 33],
  ['Hoàng Nam', 'doctor', 27],
  ['Mai Chi', 'teacher', 22],
  ['Tuấn Kiệt', 'waiter', 18],
  ['Hải Yến', 'receptionist', 14],
  ['Văn Hùng', 'driver', 11],
  ['Khánh Vy', 'interviewer', 7],
  ['Thanh Tùng', 'guide', 4],
  ['Kim Oanh', 'grandmother', 2],
  ['Gia Huy', 'seller', 1],
  ['Bích Ngọc', 'neighbour', 1],
  ['Trọng Nghĩa', 'boss', 0],
] as const;

/** Beyond the ids of this server's learners. */
const FIRST_RIVAL_ID = 1_000_001;

/** Today is one of them. */
export const remainingDays = () => 8 - weekDays().length;

export const rivalsOf = (call: Call) =>
  RIVALS.map(([user_name, face, pace], index) => ({
    user_id: FIRST_RIVAL_ID + index,
    user_name,
    avatar: pictureOf(call, `lesson-${face}`),
    // Not quite the same on every day.
    scores: weekDays().map((_, day) => pace + ((index + day) % 3)),
  }));

export function ownOf(call: Call) {
  const { id, profile } = call.learner;
  return {
    user_id: id,
    user_name: profile.username,
    avatar: pictureAddress(call, profile.avatar) ?? pictureOf(call, 'league-learner'),
  };
}

/** The league with the learner at these points. Who has got there first stays ahead. */
export function tableOf(call: Call, points: number) {
  const own = { ...ownOf(call), user_score: points };
  const rivals = rivalsOf(call).map(({ scores: days, ...rival }) => ({
    ...rival,
    user_score: sum(days),
  }));
  const rows = [...rivals, own]
    .sort((a, b) => b.user_score - a.user_score)
    .map((row, index) => ({ ...row, user_position: index + 1 }));
  return {
    current_position: rows.findIndex(({ user_id }) => user_id === own.user_id) + 1,
    up_rank_users: rows.slice(0, PROMOTED),
    remain_rank_users: rows.slice(PROMOTED, -RELEGATED),
    down_rank_users: rows.slice(-RELEGATED),
  };
}
