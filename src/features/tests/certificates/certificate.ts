import type { Profile } from '#/features/account/accounts/store/actions';

/** What the learner has achieved by the end of the vocabulary road. */
export interface CompletionCertificate {
  vocab_quantity?: number;
  /** The average pronunciation score, in percent. */
  average_ipa_score?: number;
  listening_time?: number;
  /** The number of days on which the learner used the app. */
  total_duration?: number;
  /** "DD-MM-YYYY" */
  completion_date?: string;
  ability?: string[];
}

interface Achievement {
  label: string;
  value?: string | number;
}

/** Pronunciation scores and listening times above these are worth showing off. */
const GOOD_SCORE = 70;
const MUCH_LISTENING = 30;

const MOST = 3;

/**
 * Chooses at most three achievements for the certificate. Weaker ones only fill the places that strong ones
 * leave free.
 */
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

/** The username that the server gives to learners who haven't chosen one. */
const NAMELESS = 'Học viên The Lumora';
const LONGEST_NAME = 12;

/** The learner's name, shortened to fit on the certificate. */
export function nameOnCertificate({ username, name }: Pick<Profile, 'username' | 'name'>) {
  const chosen = username === NAMELESS && name ? name : username;
  if (!chosen) return NAMELESS;
  return chosen.length > LONGEST_NAME ? `${chosen.slice(0, LONGEST_NAME)}...` : chosen;
}
