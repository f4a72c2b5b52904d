import type { FilmedLine, LessonMedia } from '../../../course/lesson-media';
import type { Draft } from './classic';
import { momentsOf, subtitlesOf, withBlanks } from './talk';

/**
 * How long a film continues after its last line, in milliseconds. The app's arrows don't lead to a subtitle
 * that lasts until the end of the film.
 */
export const CLOSING = 1500;

type Word = [en: string, vi: string];

interface Question {
  question: string;
  answers: string[];
  tips: string;
  /** The line in which the answer is heard. */
  line: number;
}

/** The questions of a lesson about a film, in order. Lines are counted from 1. */
export interface FilmQuestions {
  /** Guesses about the film, for the step before watching it. Any of them is accepted. */
  guess: string[];
  /** Asks for a synonym or an antonym. The first answer is right, as in all questions. */
  related: { title: string; question: string; answers: Word[]; line: number };
  translate: { question: string; answers: string[] };
  /** The question is the line itself, with a blank for the first of the answers. */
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
