import type { CourseMedia } from '../../../course/media-for';
import { chooseSentence } from '../../study/study-lessons/course/choice-steps';
import type { Taught } from '../../study/study-lessons/course/taught';
import type { Draft } from '../../study/study-lessons/course/types';
import film from './family-talk.json';
import type { TalkFilm } from './talk-film';

declare module '../../study/study-lessons/course/types' {
  interface StudyStep {
    /** For the server only: the talk of a CONVERSATION step. */
    filmedTalk?: FilmedTalk;
  }
}

/** A question that a filmed character asks. */
export interface FilmedQuestion {
  /**
   * The names of the film's lines that the character says: a reply to the previous answer, and then the
   * question.
   */
  lines: string[];
  /** Likely answers. The first one is what the lesson has taught. */
  answers: [string, ...string[]];
  /** The English title of the lesson that teaches the answer. */
  taughtIn: string;
}

export interface FilmedTalk {
  film: TalkFilm;
  questions: FilmedQuestion[];
}

const familyTalk: FilmedTalk = {
  film,
  questions: [
    {
      lines: ['hello', 'count'],
      answers: ['There are five of us.', 'There are four of us.', 'There are three of us.'],
      taughtIn: 'There are five of us',
    },
    {
      lines: ['happy', 'boy'],
      answers: ['This is my brother.', "He's my brother.", 'This is my cousin.'],
      taughtIn: 'This is my brother',
    },
    {
      lines: ['kind', 'home'],
      answers: [
        'I live in Hanoi.',
        ...['Hanoi', 'Hue', 'Da Nang', 'Hai Phong', 'Can Tho', 'Ho Chi Minh City'].map(
          (town) => `We live in ${town}.`,
        ),
      ],
      taughtIn: 'I live in Hanoi',
    },
  ],
};

/** The films and their talks, by the English titles of the lessons that end with them. */
const FILMED_TALKS: Partial<Record<string, [name: string, talk: FilmedTalk]>> = {
  'My family photo': ['family-talk', familyTalk],
};

/**
 * The steps of a lesson that repeats its topic's sentences, and then ends with a talk in which they are the
 * answers.
 */
export function filmedTalkSteps(
  title: string,
  all: Taught[],
  media: CourseMedia,
): Draft[] | undefined {
  const found = FILMED_TALKS[title];
  if (!found) return undefined;
  const [name, filmedTalk] = found;
  return [
    ...all.map((taught) => chooseSentence(taught)),
    { type: 'CONVERSATION', data: { video_url: media.filmedTalk(name) }, filmedTalk },
  ];
}
