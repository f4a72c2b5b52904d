import { wholePercent } from '#/utils/numbers';

/** From this score on, a take has passed. */
const PASS = 70;
/** From here on the face says that it was close. */
const CLOSE = 50;
/** From here on a take is a fair try: two of them open the way on. */
export const NEAR = 30;

/** In percent. It is cut, not rounded: 0.699 has not passed. */
export const toScore = (fraction = 0) => wholePercent(fraction);

export const hasPassed = (score: number) => score >= PASS;

/** What the face says to a score, and its picture's name. */
export function faceOf(score: number) {
  if (hasPassed(score)) return { text: 'Xuất sắc', face: 'popup_face_3' } as const;
  if (score < CLOSE) return { text: 'Cố lên nhé', face: 'popup_face_1' } as const;
  return { text: 'Cố lên nhé, sắp chính xác rồi', face: 'popup_face_2' } as const;
}

/** Whether these takes have earned the next button: one has passed, or two reached `fairFrom`. */
export const mayGoOn = (scores: readonly number[], fairFrom = NEAR) =>
  scores.some(hasPassed) || scores.filter((score) => score >= fairFrom).length >= 2;

/** Where a take can be heard. */
export function recordingOf(
  { audio_url, audio_path }: { audio_url?: string; audio_path?: string } = {},
  storage_host?: string,
) {
  if (audio_url) return audio_url;
  return storage_host && audio_path ? storage_host + audio_path : undefined;
}
