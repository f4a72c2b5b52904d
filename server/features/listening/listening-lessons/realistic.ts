import type { FilmedLine, LessonMedia } from '../../../course/lesson-media';
import type { Draft } from './classic';
import { momentsOf, subtitlesOf, withBlanks } from './talk';

/** A film goes on for so long after its last line (milliseconds): the line's card is in reach then. */
export const CLOSING = 1500;

/** An English word with its meaning. */
export type Word = [en: string, vi: string];

interface Question {
  question: string;
  answers: string[];
  tips: string;
  /** The line in which it is heard. */
  line: number;
}

/** The steps of a lesson around a film, in their order. Lines are counted from 1. */
export interface FilmQuestions {
  /** Before watching: any answer will do. */
  guess: string[];
  /** A synonym or an antonym; the first is right, as everywhere. */
  related: { title: string; question: string; answers: Word[]; line: number };
  translate: { question: string; answers: string[] };
  /** The sentence is the line itself, without the first of the answers. */
  complete: { answers: string[]; tips: string; line: number };
  rebuild: { words: string[]; line: number };
  understand: Question;
}

export function realisticSteps(
  media: LessonMedia,
  name: string,
  lines: FilmedLine[],
  questions: FilmQuestions,
): Draft[] {
  const { guess, related, translate, complete, rebuild, understand } = questions;
  const video = media.talkFilm(name, lines);
  const line = (place: number) => lines[place - 1]!;
  const excerpt = (place: number) => media.excerpt(name, place, momentsOf(lines)[place - 1]!);

  return [
    { type_learn: 'NGHE_THUC_TE_1', data: { title: name } },
    { type_learn: 'NGHE_THUC_TE_2', data: { question: name, answers: guess } },
    { type_learn: 'NGHE_THUC_TE_3', data: { video, subtitles: subtitlesOf(lines) } },
    {
      type_learn: 'NGHE_THUC_TE_4',
      data: {
        title: related.title,
        question: related.question,
        video: excerpt(related.line),
        answers: related.answers.map(([answer_en, answer_vi]) => ({ answer_en, answer_vi })),
      },
    },
    { type_learn: 'NGHE_THUC_TE_5', data: { title: 'Chọn nghĩa đúng', ...translate } },
    {
      type_learn: 'NGHE_THUC_TE_6',
      data: {
        title: 'Hoàn thành câu',
        question: withBlanks(line(complete.line).en, complete.answers.slice(0, 1)),
        video: excerpt(complete.line),
        answers: complete.answers,
        tips: complete.tips,
        sen_en: line(complete.line).en,
      },
    },
    {
      type_learn: 'NGHE_THUC_TE_7',
      data: {
        title: 'Nghe và chọn từ',
        question: withBlanks(line(rebuild.line).en, rebuild.words),
        video: excerpt(rebuild.line),
        answers: rebuild.words,
      },
    },
    {
      type_learn: 'NGHE_THUC_TE_8',
      data: {
        title: 'Trả lời câu hỏi',
        question: understand.question,
        video: excerpt(understand.line),
        answers: understand.answers,
        tips: understand.tips,
        sen_en: line(understand.line).en,
      },
    },
  ];
}
