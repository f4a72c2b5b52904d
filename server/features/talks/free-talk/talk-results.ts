import { asTyped } from '../../../../src/utils/texts';
import type { Asker } from '../../../core/media';
import { voiceOf } from '../../../course/media-for';
import { mean, type Score } from '../../../speech/score';
import type { Talk } from '../../study/study-lessons/course/types';

/** How well an answer was pronounced. Scores are between 0 and 1. */
export interface Take {
  score: number;
  words: { word: string; score: number; letters: { letter: string; score: number }[] }[];
}

export const toTake = ({ total_score, words }: Score): Take => ({
  score: total_score,
  words: words.map(({ word, score, letters }) => ({
    word: asTyped(word),
    score,
    letters: letters.map((group) => ({ letter: group.letter.toLowerCase(), score: group.score })),
  })),
});

/** Words with a lower score need practice, and the app shows them in red. */
const BADLY = 0.5;

/** The largest number of words to practise. More would only discourage the learner. */
const MOST_BAD_WORDS = 4;

export const percent = (score: number) => Math.round(score * 100);

const worstFirst = (takes: Take[]) =>
  takes.flatMap(({ words }) => words).sort((a, b) => a.score - b.score);

/**
 * The talk's word to practise, with its scores. Undefined if the learner has said it well, or not at all.
 */
export function practiceWord({ practice_data }: Talk, takes: Take[]) {
  const said = worstFirst(takes).find(({ word }) => word === asTyped(practice_data?.word ?? ''));
  if (!said || said.score >= BADLY) return undefined;
  return {
    practice_data,
    score: percent(said.score),
    letters: said.letters.map(({ letter, score }) => ({ letter, letter_score: percent(score) })),
  };
}

export function badWords(asker: Asker, takes: Take[]) {
  const words = worstFirst(takes).flatMap(({ word, score }) => (score < BADLY ? word : []));
  return [...new Set(words)]
    .map((word) => ({ word, audio: voiceOf(asker, word) }))
    .filter(({ audio }) => audio)
    .slice(0, MOST_BAD_WORDS);
}

/** The results in a talk's last reply: a word to practise, if there is one, or else the scores. */
export function talkResults(asker: Asker, talk: Talk, rightAnswers: number, takes: Take[]) {
  const suggest_improve_word = practiceWord(talk, takes);
  if (suggest_improve_word) {
    return {
      bad_pronounced_words_with_audio_url: badWords(asker, takes),
      suggest_improve_word,
    };
  }
  return {
    summary_result: {
      number_of_true_sentence: rightAnswers,
      number_of_total_sentence: talk.questions.length,
      pronounce_score: mean(takes.map(({ score }) => score)),
    },
  };
}
