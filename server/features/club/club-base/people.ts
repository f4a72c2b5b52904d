import type { Learner } from '../../../core/learner';
import { pictureAddress, type Asker } from '../../../core/media';
import { rivalAt } from '../../league/weekly-league/table';
import type { Club } from './club';
import { memberIds, members, THEIR_LEAGUE } from './members';

declare module '../../../core/learner' {
  interface Learner {
    /** The learner's profile in the speaking club. Absent until they first open it. */
    club?: {
      /** The learner's age group, a key of the app's `AGE_LABEL`. */
      age: string;
      favorite_score: number;
      /** In minutes. */
      speaking_time: number;
      number_partners: number;
      /** When the learner was last in the club. */
      seenAt: string;
    };
  }
}

const AGES = ['hoc_sinh', 'sinh_vien', 'nguoi_di_lam'];

/**
 * Finds the learner's age group among their answers to the first questions. Learners who weren't asked count
 * as employees.
 */
function ageOf({ onboardingAnswers = [] }: Learner) {
  const answers = (onboardingAnswers as { answer?: string }[]).map(({ answer = '' }) => answer);
  return answers.find((answer) => AGES.includes(answer)) ?? 'nguoi_di_lam';
}

/** Records that the learner was in the club just now. On their first visit, this creates their profile. */
export function noteVisit(learner: Learner) {
  const known = learner.club ?? {
    age: ageOf(learner),
    favorite_score: 0,
    speaking_time: 0,
    number_partners: 0,
  };
  return (learner.club = { ...known, seenAt: new Date().toISOString() });
}

/** Whether this is the id of a learner who has opened the club, or of a member played by the server. */
export const isKnown = ({ learners }: Club, id: number) =>
  memberIds.includes(id) || !!learners.byId(id)?.club;

/**
 * Describes a person in the club to the app. The picture's address is one that the asker's device can reach.
 */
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
