import type { CourseMedia } from '../../../course/media-for';
import { chooseSentence } from '../../study/study-lessons/course/choice-steps';
import type { Taught } from '../../study/study-lessons/course/taught';
import type { Draft } from '../../study/study-lessons/course/types';
import film from './family-talk.json';
import type { TalkFilm } from './talk-film';

declare module '../../study/study-lessons/course/types' {
  interface StudyStep {
    /** For the server only: of CONVERSATION. */
    filmedTalk?: FilmedTalk;
  }
}

/** One question of a filmed character. */
export interface FilmedQuestion {
  /** What is said to the answer before, and then the question. */
  lines: string[];
  /** Likely ones. The first is what the lesson has taught. */
  answers: [string, ...string[]];
  /** The lesson that has taught to answer it, by its English title. */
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

/** By the English title of the lesson that ends in the talk. */
const FILMED_TALKS: Partial<Record<string, [name: string, talk: FilmedTalk]>> = {
  'My family photo': ['family-talk', familyTalk],
};

/** The topic's sentences once more, and then a talk in which they are the answers. */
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
