import type { LearnStepData } from '../../../../src/features/lessons/word-lessons/exercise';
import type { Sentence } from '../../../course/content/types';
import type { LessonMedia } from '../../../course/lesson-media';
import { allPhrases, allWords, type Phrase, type Word } from '../lesson-base/items';
import { around, piecesOf, withBoxes, withGap } from './sentences';

export type Term = Word | Phrase;

const nounOf = ({ kind }: Term) => (kind === 'WORD' ? 'từ' : 'cụm từ');

/**
 * The options of an exercise: the term itself and three others. Terms of the same level come first, because
 * the learner remembers them best.
 */
function optionsOf(term: Term): Term[] {
  const all: Term[] = term.kind === 'WORD' ? allWords : allPhrases;
  const fromHere = [...all.slice(all.indexOf(term)), ...all.slice(0, all.indexOf(term))];
  const isNear = ({ level }: Term) => level === term.level;
  return [...fromHere.filter(isNear), ...fromHere.filter((each) => !isNear(each))].slice(0, 4);
}

/**
 * The fields with the options of an exercise. For a gap in the middle of a sentence, all options begin with
 * a small letter, so that a capital doesn't give the answer away.
 */
function optionFields(term: Term, isMidSentence = false): LearnStepData {
  const spelt = (text: string) =>
    isMidSentence ? text.replace(/^(?!I\b)./, (first) => first.toLowerCase()) : text;
  return Object.fromEntries(
    optionsOf(term).flatMap(({ text, meaning }, index) => [
      [`word_en${index + 1}`, spelt(text.replace(/\?$/, ''))],
      [`word_vi${index + 1}`, meaning],
    ]),
  );
}

export function codeSwitching(term: Term, media: LessonMedia): LearnStepData {
  return {
    word_id: term.id,
    description: `Đoán nghĩa của ${nounOf(term)} được tô màu`,
    word: around(term.mixed, term.text).found.toLowerCase(),
    sentence: term.mixed,
    thumbnail: media.scene(term.text),
    audio: media.voice(term.text),
    ...optionFields(term),
  };
}

export const speaking = (term: Term, media: LessonMedia, verb = 'Nói'): LearnStepData => ({
  word_id: term.id,
  description: `${verb} ${nounOf(term)} tiếng Anh có nghĩa là`,
  word: term.text,
  meaning_vi: term.meaning,
  pronunciation: term.pronunciation,
  audio: media.voice(term.text),
  suggest: media.closeUp(term.text),
});

export function arranging(term: Term, [en, vi]: Sentence, media: LessonMedia): LearnStepData {
  return {
    word_id: term.id,
    description: `Sắp xếp thành ${nounOf(term)} còn thiếu`,
    ...(term.kind === 'WORD'
      ? { ...withGap(en, term.text), answers: piecesOf(term.text) }
      : withBoxes(en, term.text)),
    sentence_vi: vi,
    audio: media.voice(en),
  };
}

export function gapChoice(term: Term, [en, vi]: Sentence, media: LessonMedia): LearnStepData {
  const gap = withGap(en, term.text);
  const isMidSentence = /[\w,] _/.test(gap.sentence);
  return {
    word_id: term.id,
    description: `Chọn ${nounOf(term)} còn thiếu`,
    ...gap,
    sentence_vi: vi,
    audio: media.voice(term.text),
    ...optionFields(term, isMidSentence),
  };
}
