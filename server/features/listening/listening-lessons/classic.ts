/*
 * Turns the lines of a passage into the steps of a lesson. The passage's audio and subtitles are
 * made once and shared by the returned methods, which a lesson's content calls to list its steps
 * in order. Each method gives a plain draft: a type code and the data for it. The function stepsOf
 * in course.ts numbers the drafts afterwards, so the second draft of lesson 11 becomes step 1102.
 */
import type { ListenStep } from '../../../../src/features/listening/listening-lessons/records';
import type { LessonMedia, Line } from '../../../course/lesson-media';
import { subtitlesOf, voiceOf, withBlanks } from './talk';

/** A step without its id. The id is added later, from the step's place in its lesson. */
export type Draft = Omit<ListenStep, 'id'>;

/**
 * The order of the texts becomes the number in the key: ['from', 'in'] gives answer_text_1 'from'
 * and answer_text_2 'in'.
 */
const answers = (texts: string[]) =>
  Object.fromEntries(texts.map((text, index) => [`answer_text_${index + 1}`, text]));

/**
 * Builds the steps of a lesson about a passage. Lines are counted from 1. The right answer always comes
 * first. In texts to read, "_" around a phrase highlights it.
 */
export function classicSteps(media: LessonMedia, name: string, lines: Line[]) {
  const passage = { audio: media.passage(name, lines), subtitles: subtitlesOf(lines) };
  // Place 1 is lines[0]. The "!" only quiets the compiler: a place of 0 or past the last line
  // yields undefined, and reading its text throws while the lesson is being built.
  const line = (place: number) => lines[place - 1]!;
  const alone = (place: number) => ({ audio: voiceOf(media, line(place)) });

  // Shared by the methods gap and gapInPanel below. Inside them the name still means this
  // function, because the keys of an object don't shadow variables.
  const gap = (place: number, word: string, other: string) => ({
    ...alone(place),
    question: withBlanks(line(place).en, [word]),
    ...answers([word, other]),
  });

  return {
    /** The answers are the names of scenes. The app shows the scenes' pictures. */
    picture: (question: string, ...scenes: string[]): Draft => ({
      type_learn: 'NGHE_HIEU_1',
      data: {
        title: 'Nghe và chọn tranh',
        question,
        ...passage,
        ...answers(scenes),
        ...Object.fromEntries(
          scenes.map((scene, index) => [`answer_image_${index + 1}`, media.scene(scene)]),
        ),
      },
    }),

    choose: (question: string, ...texts: string[]): Draft => ({
      type_learn: 'NGHE_HIEU_2',
      data: { title: 'Nghe và chọn câu trả lời', question, ...passage, ...answers(texts) },
    }),

    // Needs no question. The texts must be passed in the order in which they are heard, because
    // their numbers are the only record of that order.
    order: (...texts: string[]): Draft => ({
      type_learn: 'NGHE_HIEU_3',
      data: { title: 'Sắp xếp theo thứ tự bạn nghe', ...passage, ...answers(texts) },
    }),

    // The words to fill in come before the wrong choices: two words and two others give answers 1
    // to 4, of which 1 and 2 belong in the blanks.
    fill: (place: number, words: string[], others: string[]): Draft => ({
      type_learn: 'NGHE_HIEU_4',
      data: {
        title: 'Nghe và điền từ',
        question: withBlanks(line(place).en, words),
        ...alone(place),
        ...answers([...words, ...others]),
      },
    }),

    gap: (place: number, word: string, other: string): Draft => ({
      type_learn: 'NGHE_HIEU_5',
      data: { title: 'Chọn từ bạn nghe được', ...gap(place, word, other) },
    }),

    notice: (
      place: number,
      { question, right, wrong, tips }: Record<'question' | 'right' | 'wrong' | 'tips', string>,
    ): Draft => ({
      type_learn: 'NGHE_HIEU_6',
      data: {
        title: 'Nghe và trả lời',
        question,
        ...alone(place),
        ...answers([right, wrong]),
        tips,
      },
    }),

    gapInPanel: (place: number, word: string, other: string): Draft => ({
      type_learn: 'NGHE_HIEU_7',
      data: { title: 'Hoàn thành câu', ...gap(place, word, other) },
    }),

    // Takes no place, unlike notice, and plays the whole passage, so the answer can depend on
    // several lines.
    conclude: ({
      question,
      right,
      wrong,
      tips,
    }: Record<'question' | 'right' | 'wrong' | 'tips', string>): Draft => ({
      type_learn: 'NGHE_HIEU_8',
      data: {
        title: 'Nghe và suy luận',
        question,
        ...passage,
        ...answers([right, wrong]),
        tips,
      },
    }),

    remember: (question: string, ...texts: string[]): Draft => ({
      type_learn: 'SUMMARY_1',
      data: { title: 'Bạn nhớ được gì?', question, ...passage, ...answers(texts) },
    }),

    /** `place` is the line that proves the answer. The explanation quotes it. */
    sumUp: (
      place: number,
      { question, right, wrong, tips }: Record<'question' | 'right' | 'wrong' | 'tips', string>,
    ): Draft => ({
      type_learn: 'SUMMARY_2',
      data: {
        title: 'Tổng kết bài nghe',
        question,
        ...passage,
        ...answers([right, wrong]),
        tips,
        sen_en: line(place).en,
        sen_vi: line(place).vi,
      },
    }),
  };
}

export type ClassicSteps = ReturnType<typeof classicSteps>;
