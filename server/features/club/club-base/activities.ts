import { CLUB_ACTIVITY } from '../../../../src/features/club/club-base/records';

/** What people can do in a room. `subtitle_matching` is shown to a learner who looks for a partner. */
export const ACTIVITIES = [
  {
    activity: CLUB_ACTIVITY.GUESSING_WORD,
    title: 'Đoán từ',
    subtitle: 'Một bạn mô tả, một bạn đoán từ tiếng Anh',
    subtitle_matching: 'Mô tả từ tiếng Anh cho bạn mình đoán',
    picture: 'club-guessing-word',
  },
  {
    activity: CLUB_ACTIVITY.MINI_TALK,
    title: 'Trò chuyện',
    subtitle: 'Cùng trò chuyện theo chủ đề',
    subtitle_matching: 'Trò chuyện tiếng Anh theo chủ đề',
    picture: 'club-mini-talk',
  },
];

export const activityNamed = (code = '') => ACTIVITIES.find(({ activity }) => activity === code);
