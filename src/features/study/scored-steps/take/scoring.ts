import { wholePercent } from '#/utils/numbers';

/** The lowest score with which a take passes. */
const PASS = 70;
/** The lowest score for which the feedback says that the take was close. */
const CLOSE = 50;
/** The lowest score of a fair try. After two fair tries, the learner may continue. */
export const NEAR = 30;

/** Turns a score between 0 and 1 into percent. It is rounded down, so that 0.699 doesn't pass. */
export const toScore = (fraction = 0) => wholePercent(fraction);

export const hasPassed = (score: number) => score >= PASS;

/** The comment on a score, and the name of the picture that is shown with it. */
export function faceOf(score: number) {
  if (hasPassed(score)) return { text: 'Xuất sắc', face: 'popup_face_3' } as const;
  if (score < CLOSE) return { text: 'Cố lên nhé', face: 'popup_face_1' } as const;
  return { text: 'Cố lên nhé, sắp chính xác rồi', face: 'popup_face_2' } as const;
}

/** Whether the learner may continue: one take has passed, or two have reached `fairFrom`. */
export const mayGoOn = (scores: readonly number[], fairFrom = NEAR) =>
  scores.some(hasPassed) || scores.filter((score) => score >= fairFrom).length >= 2;

/** The address of a take's recording, if there is one. */
export function recordingOf(
  { audio_url, audio_path }: { audio_url?: string; audio_path?: string } = {},
  storage_host?: string,
) {
  if (audio_url) return audio_url;
  return storage_host && audio_path ? storage_host + audio_path : undefined;
}
