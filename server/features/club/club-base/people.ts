import type { Learner } from '../../../core/learner';
import { pictureAddress, type Asker } from '../../../core/media';
import { rivalAt } from '../../league/weekly-league/table';
import type { Club } from './club';
import { memberIds, members, THEIR_LEAGUE } from './members';

declare module '../../../core/learner' {
  interface Learner {
    /** Of those who have opened the speaking club. */
    club?: {
      /** The group of age, as the club names it. */
      age: string;
      favorite_score: number;
      /** Minutes. */
      speaking_time: number;
      number_partners: number;
      /** When they were last there. */
      seenAt: string;
    };
  }
}

const AGES = ['hoc_sinh', 'sinh_vien', 'nguoi_di_lam'];

/** The first questions have asked for it; some haven't met them. */
function ageOf({ onboardingAnswers = [] }: Learner) {
  const answers = (onboardingAnswers as { answer?: string }[]).map(({ answer = '' }) => answer);
  return answers.find((answer) => AGES.includes(answer)) ?? 'nguoi_di_lam';
}

/** They are in the club now, or have been until now. */
export function noteVisit(learner: Learner) {
  const known = learner.club ?? {
    age: ageOf(learner),
    favorite_score: 0,
    speaking_time: 0,
    number_partners: 0,
  };
  return (learner.club = { ...known, seenAt: new Date().toISOString() });
}

/** Those who have opened the club, and whom the server plays. */
export const isKnown = ({ learners }: Club, id: number) =>
  memberIds.includes(id) || !!learners.byId(id)?.club;

/** Somebody in the club, with addresses for whoever asks. */
export function personOf(asker: Asker, { learners }: Club, id: number) {
  const place = memberIds.indexOf(id);
  const member = members[place];
  if (member) {
    const { user_name, avatar } = rivalAt(asker, THEIR_LEAGUE, place);
    return { club_user_id: id, username: user_name, email: '', avatar, age: member.age };
  }
  const learner = learners.byId(id);
  const { username = '', email = '', avatar } = learner?.profile ?? {};
  return {
    club_user_id: id,
    username,
    email,
    avatar: pictureAddress(asker, avatar),
    age: learner?.club?.age ?? '',
  };
}
