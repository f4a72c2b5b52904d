import type {
  LongSentenceResult,
  StoryData,
} from '../../../../src/features/talks/guided-practice/story/records';
import type { CourseMedia } from '../../../course/media-for';
import { sentencesIn } from '../../../speech/spelling';
import type { Draft } from '../../study/study-lessons/course/types';
import type { StoryEntry } from './content/types';

type Question = StoryEntry['questions'][number];

/**
 * The question with its hint. The hint is coloured, which tells the app that it is Vietnamese and needs no
 * translation.
 */
const textOf = ({ ask, hint }: Question) => `${ask[0]} <blue>(${hint})</blue>`;

const likelyAnswers = ({ answers }: Question) => answers.map(([en]) => en);

export const tellStory = (entry: StoryEntry, media: CourseMedia): Draft => ({
  type: 'PRACTICE_SPEAKING_SENTENCE',
  data: {
    sentence_en: entry.about[0],
    sentence_vi: entry.about[1],
    title: media.scene(entry.scene),
    questions: entry.questions.map((question) => ({
      question: textOf(question),
      header: question.name,
      image: media.picture('lesson-teacher'),
      audio: media.line(question.ask[0], 'woman'),
    })),
  } satisfies StoryData,
  // The likely answers to the first question. After each answer, `saveAnswer` replaces them with those to
  // the next question.
  expected: likelyAnswers(entry.questions[0]!),
  ifUnclear: 'askAgain',
});

/** The likely answers to the question that follows this one. */
export function expectedAfter({ questions }: StoryEntry, question: string) {
  const place = questions.findIndex((each) => textOf(each) === question);
  const next = place >= 0 && questions[place + 1];
  return next ? likelyAnswers(next) : undefined;
}

/** Turns a text that was said, or typed in a hurry, into a sentence. */
const tidy = (text: string) =>
  text
    .trim()
    .replace(/^./, (first) => first.toUpperCase())
    .replace(/(?<![.!?])$/, '.');

/** Puts the learner's answers together as a story. `answers` has them by the texts of their questions. */
export function longText({ questions }: StoryEntry, answers: Record<string, string>) {
  const told = questions.flatMap((question) => answers[textOf(question)] || []).map(tidy);
  if (!told.length) return undefined;
  const text_answer = told.join(' ');
  return {
    title: 'Câu chuyện của bạn',
    sub_title: 'Ghép từ chính những câu bạn vừa trả lời',
    text_answer,
    separated_sentences: sentencesIn(text_answer),
  } satisfies LongSentenceResult;
}
