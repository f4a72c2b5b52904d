import type { ScoredLetter, ScoredWord } from '../../src/media/speech/types';
import type { Heard } from './hearing';

/**
 * The local server can't tell one word from another. It answers from how long and how evenly
 * someone has spoken, so that the app can be tried out.
 */

/** Seconds that a letter takes when somebody learns. */
const PACE = 0.08;

const SOUNDS: Record<string, string> = {
  th: 'θ',
  sh: 'ʃ',
  ch: 'tʃ',
  ph: 'f',
  ng: 'ŋ',
  ck: 'k',
  wh: 'w',
  ee: 'iː',
  ea: 'iː',
  oo: 'uː',
  ou: 'aʊ',
  ow: 'oʊ',
  ay: 'eɪ',
  ai: 'eɪ',
  a: 'æ',
  c: 'k',
  e: 'e',
  g: 'ɡ',
  i: 'ɪ',
  j: 'dʒ',
  o: 'ɒ',
  q: 'k',
  u: 'ʌ',
  x: 'ks',
  y: 'j',
};
const GROUPS = new RegExp(`${Object.keys(SOUNDS).join('|')}|.`, 'giu');

const limit = (score: number) => Math.round(Math.min(0.98, Math.max(0.05, score)) * 100) / 100;

const mean = (values: number[]) =>
  values.reduce((sum, value) => sum + value, 0) / (values.length || 1);

const wordsOf = (text: string) => text.match(/[\p{L}\p{N}'’-]+/gu) ?? [];

/** Seconds a letter for the fluent and for the careful, who also draw out a short word's vowel. */
const FLUENT_PACE = 0.035;
const CAREFUL_PACE = 0.1;
const DRAWN_OUT = 0.35;

/** 1 where somebody could have said the text in that time. Too short is worse than too long. */
function paceOf({ length }: string, { seconds }: Heard) {
  const hurried = (seconds / (FLUENT_PACE * length)) ** 2;
  const dragged = (DRAWN_OUT + CAREFUL_PACE * length) / seconds;
  return Math.min(1, hurried, dragged);
}

/** Each letter is judged by how loud its part of the recording is. */
export function guessScore(text: string, heard: Heard) {
  const words = wordsOf(text).map((word) => word.match(GROUPS) ?? []);
  const pace = paceOf(text, heard);
  const usual = mean(heard.loudness);
  const part = heard.loudness.length / words.flat().length;
  let at = 0;

  const judge = (letter: string): ScoredLetter => {
    const level = mean(heard.loudness.slice(Math.floor(at), Math.floor((at += part)) + 1)) / usual;
    const score = limit(pace * (0.5 + 0.5 * Math.min(1, level * 1.5)));
    const phone_ipa = SOUNDS[letter.toLowerCase()] ?? letter.toLowerCase();
    return { letter, score, phones: [{ phone_ipa, score }] };
  };
  const scored: ScoredWord[] = words.map((word) => {
    const letters = word.map(judge);
    return { score: limit(mean(letters.map(({ score }) => score))), letters };
  });
  return { total_score: limit(mean(scored.map(({ score }) => score))), words: scored };
}

const ANSWERS = {
  en: [
    'Yes.',
    'Thank you.',
    'My name is Minh An.',
    'I like to listen to music.',
    'I usually drink coffee in the morning.',
    'At the weekend I meet my friends and we cook together.',
    'I want to learn English because I would like to travel and work abroad.',
  ],
  vi: [
    'Vâng.',
    'Cảm ơn bạn.',
    'Mình tên là Minh An.',
    'Mình thích nghe nhạc.',
    'Buổi sáng mình thường uống cà phê.',
    'Cuối tuần mình gặp bạn bè và nấu ăn cùng nhau.',
    'Mình muốn học tiếng Anh để đi du lịch và làm việc ở nước ngoài.',
  ],
};

/** A sentence that takes about as long as what was said. Nothing for silence. */
export function guessWords(heard: Heard | undefined, language: keyof typeof ANSWERS) {
  if (!heard) return '';
  const distance = (text: string) => Math.abs(text.length * PACE - heard.seconds);
  return ANSWERS[language].reduce((best, next) => (distance(next) < distance(best) ? next : best));
}
