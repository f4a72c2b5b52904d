import type {
  ExaminerMessage,
  TestChatHistory,
  TestOpening,
  TestTurn,
} from '../../../../src/features/tests/spoken-test/requests';
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { Refusal } from '../../../core/refusal';
import { mediaFor } from '../../../course/media-for';
import type { Ear } from '../../../speech/ear';
import { UNCLEAR, withGaps } from '../../../speech/expected';
import { hearOwnWords } from '../../../speech/own-words';
import { receiveTake } from '../../../speech/takes';
import { toTake } from '../../talks/free-talk/talk-results';
import type { ExaminerQuestion } from './content/types';
import { restFrom } from './outline';
import { closedPart } from './parts';
import { keepResult, type TestAnswer } from './summary';
import { findTest, type SpokenTest } from './tests';

interface TestTalk {
  id: number;
  testId: number;
  /** The index of the current question, counted from 0 through all parts. */
  place: number;
  /** How many answers to the current question weren't understood. */
  misses: number;
  /** The answers, each at the index of its question. */
  answers: TestAnswer[];
}

declare module '../../../core/learner' {
  interface Learner {
    /** The latest talk of each test. The newest one is last. */
    testTalks?: TestTalk[];
  }
}

/** After this many answers that weren't understood, the talk continues with the next question. */
const MOST_MISSES = 3;

const NOT_UNDERSTOOD = 'Mình chưa hiểu ý bạn, bạn nói lại rõ hơn một chút nha 🙁';
const SILENCE = 'Mình chưa nghe thấy gì cả, bạn nói lại to hơn một chút nha 🙁';

export const GOODBYES = {
  passed: 'That was the last question. Well done, and thank you for talking with me!',
  failed: "Thank you for talking with me. Let's look at your result.",
};

/**
 * How many message ids each talk has. The examiner's messages have the even ones, the learner's answers the
 * odd ones.
 */
const MESSAGES = 100;
const questionId = ({ id }: TestTalk, place: number) => id * MESSAGES + 2 * place;

const gone = () => new Refusal(201, 'Bài kiểm tra này đã khép lại. Bạn làm lại từ đầu nhé.');

function findTalk({ testTalks = [] }: Learner, id: number) {
  const talk = testTalks.find((each) => each.id === id);
  if (!talk) throw gone();
  return { talk, test: findTest(talk.testId) };
}

const findMessage = (learner: Learner, id: number) => ({
  ...findTalk(learner, Math.floor(id / MESSAGES)),
  place: (id % MESSAGES) / 2,
});

/** The verdict on the part that ended just before the question at `place`, if one did. */
const partBefore = (place: number, talk: TestTalk, { parts }: SpokenTest) =>
  closedPart(parts, talk.answers.slice(0, place));

const isOver = (talk: TestTalk) => partBefore(talk.place, talk, findTest(talk.testId))?.isLast;

function messageAt(call: Call, place: number, talk: TestTalk, test: SpokenTest) {
  const part = partBefore(place, talk, test);
  const goodbye = part?.isLast && GOODBYES[part.isPassed ? 'passed' : 'failed'];
  const content = goodbye || test.parts.flat()[place]!.ask;
  return { content, audio: mediaFor(call).line(content, 'woman') };
}

function newTalk(learner: Learner, test: SpokenTest): TestTalk {
  const rest = restFrom(learner, test);
  if (rest) throw new Refusal(201, rest.description);
  const talks = learner.testTalks ?? [];
  const id = (talks.at(-1)?.id ?? 0) + 1;
  const talk = { id, testId: test.id, place: 0, misses: 0, answers: [] };
  learner.testTalks = [...talks.filter(({ testId }) => testId !== test.id), talk];
  return talk;
}

export function openTalk(call: Call): TestOpening {
  const { learner, body } = call;
  const test = findTest(body.level_test_id);
  const unfinished = learner.testTalks?.find((each) => each.testId === test.id && !isOver(each));
  const talk = unfinished ?? newTalk(learner, test);
  return {
    conversation_id: talk.id,
    // Until the first answer, there is no history to show. The talk counts as new, so that its question is
    // spoken again.
    is_old_conversation: talk.place > 0,
    message: {
      question_message_id: questionId(talk, talk.place),
      ...messageAt(call, talk.place, talk, test),
    },
  };
}

/** All messages so far, including the current question. */
export function historyOf(call: Call): TestChatHistory {
  const { talk, test } = findTalk(call.learner, Number(call.params.id));
  const questionAt = (place: number) => ({
    role: 'ASSISTANT',
    ...messageAt(call, place, talk, test),
  });
  const answered = talk.answers
    .slice(0, talk.place)
    .flatMap(({ said, audio }, place) => [
      questionAt(place),
      { role: 'USER', content: said, audio },
    ]);
  return { messages: [...answered, questionAt(talk.place)] };
}

/** Finds out which of the question's answers the learner has said, if any. */
export const understand = (ear: Ear, samples: Int16Array, { answers, mistake }: ExaminerQuestion) =>
  hearOwnWords(ear, samples, [...answers, ...(mistake ? [mistake.said] : [])]);

export async function hearAnswer(call: Call): Promise<TestTurn> {
  const { samples, audio_url } = await receiveTake(call, 'audio_file');
  const turn = JSON.parse(String(call.body.conversation_message ?? '{}'));
  const { talk, test, place } = findMessage(call.learner, Number(turn.question_message_id));

  if (place === talk.place && !isOver(talk)) {
    const question = test.parts.flat()[place]!;
    const heard = await understand(call.ear, samples, question);
    const score = await call.ear.score(samples, heard?.sentence ?? question.answers[0]);
    if (!score) return { content: '', message: SILENCE };
    if (!heard && (talk.misses += 1) < MOST_MISSES) {
      return { content: '', message: NOT_UNDERSTOOD };
    }
    talk.answers[place] = {
      ...toTake(score),
      said: heard ? withGaps(heard) : UNCLEAR,
      audio: audio_url,
      isUnderstood: !!heard,
      reflection: Number(turn.reflection_time) || 0,
    };
  }

  // If the examiner's reply was lost on its way to the app, the learner answers the same question again.
  // Their first answer counts.
  const answer = talk.answers[place];
  if (!answer) throw gone();
  return {
    content: answer.said,
    user_audio: answer.audio,
    user_message_id: questionId(talk, place) + 1,
    bot_message_id: questionId(talk, place + 1),
  };
}

/** Returns the examiner's reply to an answer. Only then does the answer count. */
export function replyToAnswer(call: Call): ExaminerMessage {
  const { talk, test, place } = findMessage(call.learner, Number(call.query.message_id));
  if (!talk.answers[place - 1]) throw gone();
  if (place > talk.place) {
    talk.place = place;
    talk.misses = 0;
  }
  const part = partBefore(place, talk, test);
  if (part?.isLast) keepResult(call, test, talk, part.isPassed);
  return {
    ...messageAt(call, place, talk, test),
    is_finish_message: Boolean(part?.isLast),
    ...(part && {
      part_test_summary_data: {
        is_part_has_error: false,
        is_pass_level_part_test: part.isPassed,
        current_part_test_order: part.order,
      },
    }),
  };
}
