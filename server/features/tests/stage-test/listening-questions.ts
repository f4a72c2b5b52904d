import type { LessonMedia, Line } from '../../../course/lesson-media';
import { listeningLessons } from '../../listening/listening-lessons/course';
import { subtitlesOf, withBlanks } from '../../listening/listening-lessons/talk';
import { choices, type Draft } from './draft';

/** Several lines of speech, played one after another. */
export interface Passage {
  /** The English title, from which the sound's file also gets its name. */
  name: string;
  lines: Line[];
}

/** Finds a passage of the listening course by its English title. */
export function passageNamed(name: string): Passage {
  const content = listeningLessons.find((lesson) => lesson.content.english === name)?.content;
  if (!content || !('lines' in content)) throw new Error(`There is no passage "${name}".`);
  return { name, lines: content.lines };
}

type Answers = [right: string, ...wrong: string[]];

const CHOOSE = 'Nghe và chọn câu trả lời';

/**
 * Questions about a passage, or about a sentence that the course's voice says. `question` is in Vietnamese.
 * In `closely`, it can have words to highlight, between "_".
 */
export function listeningQuestions(media: LessonMedia) {
  const audioOf = ({ name, lines }: Passage) => media.passage(name, lines);

  return {
    sentence: (said: string, question: string, ...answers: Answers): Draft => ({
      subtype: 'listening_5',
      title: CHOOSE,
      question,
      audio: media.voice(said),
      answers: choices(...answers),
    }),

    fill: (said: string, words: string[], others: string[]): Draft => ({
      subtype: 'listening_4',
      title: 'Nghe và điền từ còn thiếu',
      question: withBlanks(said, words),
      audio: media.voice(said),
      answers: [...words, ...others],
    }),

    /** Asks for a short answer. The app shows the answers in two columns. */
    shortly: (passage: Passage, question: string, ...answers: Answers): Draft => ({
      subtype: 'listening_2',
      title: CHOOSE,
      question,
      audio: audioOf(passage),
      answers: choices(...answers),
    }),

    plainly: (passage: Passage, question: string, ...answers: Answers): Draft => ({
      subtype: 'listening_7',
      title: CHOOSE,
      question,
      audio: audioOf(passage),
      answers: choices(...answers),
    }),

    closely: (passage: Passage, question: string, ...answers: Answers): Draft => ({
      subtype: 'listening_8',
      title: CHOOSE,
      question,
      audio: audioOf(passage),
      answers: choices(...answers),
    }),

    /** Asks the learner to put a passage's main ideas in order. `ideas` are in the right order. */
    order: (passage: Passage, ...ideas: string[]): Draft => ({
      subtype: 'listening_3',
      audio: audioOf(passage),
      subtitles: subtitlesOf(passage.lines),
      answers: ideas,
    }),

    /**
     * Asks for the missing word of `sentence`. No sound is played, so `meaning` must be enough to find the
     * word.
     */
    summary: (sentence: string, meaning: string, ...answers: Answers): Draft => ({
      subtype: 'listening_summary_1',
      description: 'Tóm tắt bài vừa nghe',
      question: sentence,
      question_vi: meaning,
      answers: choices(...answers),
    }),

    subject: (passage: Passage, ...answers: Answers): Draft => ({
      subtype: 'listening_summary_2',
      title: 'Nghe và chọn ý chính',
      question: 'Bài nghe kể về _điều gì_?',
      audio: audioOf(passage),
      answers: choices(...answers),
    }),
  };
}
