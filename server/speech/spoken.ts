import type { ScoredWord } from '../../src/media/speech/types';
import { plainText } from '../../src/utils/texts';
import { daysAgo, today } from '../core/days';
import type { Learner } from '../core/learner';
import { recordingPath } from './recordings';
import { textKey } from './spelling';

interface Average {
  count: number;
  total: number;
}

interface BestTake {
  text: string;
  score: number;
  /** The path of the recording, without a host because the server's own address may change. */
  audio: string;
}

/** What a learner has said on one day. Scores run from 0 to 1. */
export interface SpokenDay {
  /** How often the learner has pressed a record button. */
  presses: number;
  takes: Average;
  /** The number of words said in sentences. Single words don't count. */
  words: number;
  /** The scores of each sound, by its phonetic sign. */
  sounds: Record<string, Average>;
  best?: BestTake;
}

declare module '../core/learner' {
  interface Learner {
    /** What the learner has said on each day, by its date as "YYYY-MM-DD". The latest day comes last. */
    spokenDays?: Record<string, SpokenDay>;
    /** The latest score of each sentence, by its `textKey`. The sentence that was said last comes last. */
    sentenceScores?: Record<string, number>;
  }
}

/** The number of days that are kept. Older ones say little about how the learner speaks now. */
const KEPT_DAYS = 30;

const silence = (): SpokenDay => ({
  presses: 0,
  takes: { count: 0, total: 0 },
  words: 0,
  sounds: {},
});

export const spokenOn = ({ spokenDays }: Learner, day: string) => spokenDays?.[day] ?? silence();

function addToday(learner: Learner) {
  const day = spokenOn(learner, today());
  const days = Object.entries({ ...learner.spokenDays, [today()]: day });
  learner.spokenDays = Object.fromEntries(days.slice(-KEPT_DAYS));
  return day;
}

export function countPress(learner: Learner) {
  addToday(learner).presses += 1;
}

const add = ({ count, total }: Average = { count: 0, total: 0 }, value: number): Average => ({
  count: count + 1,
  total: total + value,
});

/** A scored take as the app reports it. Any of the fields may be missing. */
export interface ReportedTake {
  text_refs?: string;
  audio_url?: string | null;
  total_score?: number | null;
  result?: (Partial<ScoredWord> | null)[] | null;
}

const isSentence = (text: string) => plainText(text).includes(' ');

const KEPT_SENTENCES = 200;

function keepSentence(learner: Learner, text: string, score: number) {
  const { [textKey(text)]: _, ...others } = learner.sentenceScores ?? {};
  const scores = [...Object.entries(others), [textKey(text), score]];
  learner.sentenceScores = Object.fromEntries(scores.slice(-KEPT_SENTENCES));
}

/**
 * Whether a take is better to replay than the best one so far. Any sentence is better than a single word.
 */
const isBetter = (take: BestTake, best?: BestTake) =>
  !best ||
  (isSentence(take.text) === isSentence(best.text)
    ? take.score >= best.score
    : isSentence(take.text));

export function countTake(learner: Learner, take: ReportedTake) {
  const { text_refs: text = '', audio_url, total_score: score, result } = take;
  if (typeof score !== 'number') return;
  if (isSentence(text)) keepSentence(learner, text, score);

  const day = addToday(learner);
  day.takes = add(day.takes, score);
  const words = Array.isArray(result) ? result : [];
  if (words.length > 1) day.words += words.length;
  const phones = words.flatMap((word) => word?.letters?.flatMap((letter) => letter?.phones ?? []));
  for (const phone of phones) {
    if (!phone?.phone_ipa) continue;
    const sign = phone.phone_ipa.toLowerCase();
    day.sounds[sign] = add(day.sounds[sign], phone.score);
  }
  const audio = recordingPath(audio_url);
  const best = audio && { text, score, audio };
  if (best && isBetter(best, day.best)) day.best = best;
}

/** The best takes of today and yesterday, which the learner can still play. */
export const replayedTakes = (learner: Learner) =>
  [today(), daysAgo(1)].flatMap((day) => spokenOn(learner, day).best?.audio ?? []);
