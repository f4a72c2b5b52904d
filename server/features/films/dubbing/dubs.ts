import { randomUUID } from 'node:crypto';

import type { DubSpeakItem } from '../../../../src/features/films/dubbing/requests';
import type { WordScore } from '../../../../src/features/films/videos/records';
import type { SpeechCheckResult } from '../../../../src/media/speech/types';
import type { Learner } from '../../../core/learner';
import { recordingPath } from '../../../speech/recordings';
import type { Film } from '../videos/film';
import { scriptsOf } from '../videos/films';

/** The code under which the league counts a dub. */
export const DUB_ACTIVITY = 'LONG_TIENG';

interface DubLine {
  id: number;
  /** Seconds into the film. */
  start_time: number;
  end_time: number;
  speed: number;
  /** The path of the take: the server's own address may change. */
  audio?: string;
  result?: WordScore[];
}

/** What somebody has made of a film. */
export interface Dub {
  film: number;
  score: number;
  lines: DubLine[];
  /** Of its own film, which nobody can guess. */
  name: string;
}

declare module '../../../core/learner' {
  interface Learner {
    /** The latest one of each film, the latest of all first. */
    dubs?: Dub[];
    /** The lines of the dub that is being made, by their ids. */
    dubbing?: { turn: number; results: Record<number, WordScore[]> };
  }
}

export const dubOf = ({ dubs = [] }: Learner, film: unknown) =>
  dubs.find((dub) => dub.film === Number(film));

/** The recordings that can be heard again. */
export const dubbedTakes = ({ dubs = [] }: Learner) =>
  dubs.flatMap(({ lines }) => lines.flatMap(({ audio }) => audio ?? []));

/** The app reports each scored line with the check's whole reply, as JSON text. */
export function keepLine(learner: Learner, turn: number, line: number, response: unknown) {
  const { result = [] } = JSON.parse(String(response ?? '{}')) as SpeechCheckResult;
  if (learner.dubbing?.turn !== turn) learner.dubbing = { turn, results: {} };
  learner.dubbing.results[line] = result.map(({ word, score }) => ({ word, score }));
}

const SPEEDS = [0.75, 1];

/** The lines are the film's own, whatever was sent. */
export function keepDub(
  learner: Learner,
  film: Film,
  { turn, score, takes }: { turn: number; score: number; takes: DubSpeakItem[] },
): Dub {
  const results = learner.dubbing?.turn === turn ? learner.dubbing.results : {};
  const lines = scriptsOf(film).map(({ id, start_time, end_time }): DubLine => {
    const take = takes.find(({ script_id }) => Number(script_id) === id);
    return {
      id,
      start_time: start_time / 1000,
      end_time: end_time / 1000,
      speed: SPEEDS.find((speed) => speed === take?.speed) ?? 1,
      audio: recordingPath(take?.audio_dub),
      result: results[id],
    };
  });
  const dub = {
    film: film.id,
    score: Math.max(0, Math.min(100, Math.floor(score) || 0)),
    lines,
    name: randomUUID(),
  };
  learner.dubs = [dub, ...(learner.dubs ?? []).filter((other) => other.film !== film.id)];
  delete learner.dubbing;
  return dub;
}
