import type { ScoredWord } from '../../src/media/speech/types';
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
  /** The path of the recording: the server's own address may change. */
  audio: string;
}

/** What somebody has said on one day. Scores run from 0 to 1. */
export interface SpokenDay {
  /** Of record buttons. */
  presses: number;
  takes: Average;
  /** In sentences. */
  words: number;
  /** By their signs. */
  sounds: Record<string, Average>;
  best?: BestTake;
}

declare module '../core/learner' {
  interface Learner {
    /** By the day, written "YYYY-MM-DD", the latest one last. */
    spokenDays?: Record<string, SpokenDay>;
    /** How each sentence was said last, by its `textKey`; the latest one last. */
    sentenceScores?: Record<string, number>;
  }
}

/** What somebody said longer ago says little of how they speak now. */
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

/** A scored take as the app reports it: it may lack anything. */
export interface ReportedTake {
  text_refs?: string;
  audio_url?: string | null;
  total_score?: number | null;
  result?: (Partial<ScoredWord> | null)[] | null;
}

const isSentence = (text: string) => text.trim().includes(' ');

const KEPT_SENTENCES = 200;

function keepSentence(learner: Learner, text: string, score: number) {
  const { [textKey(text)]: _, ...others } = learner.sentenceScores ?? {};
  const scores = [...Object.entries(others), [textKey(text), score]];
  learner.sentenceScores = Object.fromEntries(scores.slice(-KEPT_SENTENCES));
}

/** A sentence is worth more to hear again than a word. */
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

/** The recordings that the learner can hear again. */
export const replayedTakes = (learner: Learner) =>
  [today(), daysAgo(1)].flatMap((day) => spokenOn(learner, day).best?.audio ?? []);
