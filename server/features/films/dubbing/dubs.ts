import { randomUUID } from 'node:crypto';

import type { DubSpeakItem } from '../../../../src/features/films/dubbing/requests';
import type { WordScore } from '../../../../src/features/films/videos/records';
import type { SpeechCheckResult } from '../../../../src/media/speech/types';
import type { Learner } from '../../../core/learner';
import { recordingPath } from '../../../speech/recordings';
import type { Film } from '../videos/film';
import { scriptsOf } from '../videos/films';

/** The activity by which the league recognises a dub. */
export const DUB_ACTIVITY = 'LONG_TIENG';

interface DubLine {
  id: number;
  /** `start_time` and `end_time` are in seconds from the film's start. */
  start_time: number;
  end_time: number;
  speed: number;
  /** The path of the take. The host isn't stored, because the server's address may change. */
  audio?: string;
  result?: WordScore[];
}

export interface Dub {
  film: number;
  score: number;
  lines: DubLine[];
  /** The name of the dub's video file. It is random, so that nobody can guess the link. */
  name: string;
}

declare module '../../../core/learner' {
  interface Learner {
    /** The learner's latest dub of each film, newest first. */
    dubs?: Dub[];
    /**
     * The latest dub, in progress or finished: the learner may say a line of a finished dub again. `turn` is
     * the `turn_play` that the server gave it, and `results` has the word scores of each line, by the line's
     * id.
     */
    dubbing?: { turn: number; results: Record<number, WordScore[]> };
  }
}

export const dubOf = ({ dubs = [] }: Learner, film: unknown) =>
  dubs.find((dub) => dub.film === Number(film));

/**
 * The paths of all takes that belong to a learner's dubs, so that they aren't deleted with other old
 * recordings.
 */
export const dubbedTakes = ({ dubs = [] }: Learner) =>
  dubs.flatMap(({ lines }) => lines.flatMap(({ audio }) => audio ?? []));

/** Stores the word scores of a line. `response` is the speech check's whole reply, as JSON text. */
export function keepLine(learner: Learner, turn: number, line: number, response: unknown) {
  const { result = [] } = JSON.parse(String(response ?? '{}')) as SpeechCheckResult;
  if (learner.dubbing?.turn !== turn) learner.dubbing = { turn, results: {} };
  learner.dubbing.results[line] = result.map(({ word, score }) => ({ word, score }));
}

const SPEEDS = [0.75, 1];

/** Stores a finished dub. Its lines and times are those of the film, whatever the app has sent. */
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
  return dub;
}
