import type { Profile } from '#/features/account/accounts/store/actions';

/** What the learner has done by the end of the road. */
export interface CompletionCertificate {
  vocab_quantity?: number;
  /** In percent. */
  average_ipa_score?: number;
  listening_time?: number;
  /** In days. */
  total_duration?: number;
  /** "DD-MM-YYYY" */
  completion_date?: string;
  ability?: string[];
}

interface Achievement {
  label: string;
  value?: string | number;
}

/** From these on, pronunciation and listening are something to be proud of. */
const GOOD_SCORE = 70;
const MUCH_LISTENING = 30;

const MOST = 3;

/** What the certificate boasts of: the best first, and something in any case. */
export function achievementsOf(certificate: CompletionCertificate): Achievement[] {
  const { vocab_quantity, average_ipa_score = 0, listening_time = 0, total_duration } = certificate;
  const isWellSpoken = average_ipa_score > GOOD_SCORE;
  const achievements: Achievement[] = [{ label: 'từ vựng', value: vocab_quantity }];
  if (isWellSpoken) achievements.push({ label: 'phát âm', value: `${average_ipa_score}%` });
  if (listening_time > MUCH_LISTENING) {
    achievements.push({ label: 'nghe hiểu', value: listening_time });
  }
  if (total_duration && achievements.length < MOST) {
    achievements.push({ label: 'ngày', value: total_duration });
  }
  if (!isWellSpoken && achievements.length < MOST) {
    achievements.push({ label: 'phát âm', value: certificate.average_ipa_score });
  }
  return achievements;
}

/** What the server calls a learner who has given no name. */
const NAMELESS = 'Học viên The Lumora';
const LONGEST_NAME = 12;

/** The learner's name, short enough for the certificate. */
export function nameOnCertificate({ username, name }: Pick<Profile, 'username' | 'name'>) {
  const chosen = username === NAMELESS && name ? name : username;
  if (!chosen) return NAMELESS;
  return chosen.length > LONGEST_NAME ? `${chosen.slice(0, LONGEST_NAME)}...` : chosen;
}
