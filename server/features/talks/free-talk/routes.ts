/*
 * Runs spoken question-and-answer talks, and hands the first talk and the filmed talks to their
 * own handlers. Opening a talk stores a conversation on the learner, and later calls must bring
 * its id, so a talk has to be opened before it can be answered. A reply scores the recording, lets
 * `takeTurn` choose the next place and lines, and sets which answers to expect next. The place and
 * the takes stay in the conversation, and the final results and the practice word are worked out
 * from them.
 */
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { progressOf } from '../../../core/progress';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { expectToHear } from '../../../speech/expected';
import { samplesOf } from '../../../speech/hearing';
import { keptRecording } from '../../../speech/recordings';
import { savingOf } from '../../gym/lesson-sets/sets';
import { noSuchLesson, openLesson } from '../../study/study-lessons/access';
import { lessonIdOf } from '../../study/study-lessons/course/lesson';
import type { Line, Talk, TalkQuestion } from '../../study/study-lessons/course/types';
import { returnToStep } from '../../study/study-lessons/run';
import { answerFilmedTalk, filmedStep, openFilmedTalk } from '../video-talk/filmed-talk';
import { answerFirstTalk, isFirstTalk, openFirstTalk } from '../video-talk/first-talk';
import { closestAnswer, isClear, takeTurn, TALK_START, type TalkPlace } from './talk';
import { practiceWord, talkResults, toTake, type Take } from './talk-results';

interface Conversation {
  id: number;
  stepId: number;
  place: TalkPlace;
  /** The last take for each question, by the question's index. */
  takes: Record<number, Take>;
}

declare module '../../../core/learner' {
  interface Learner {
    /** The learner's latest free talk. */
    conversation?: Conversation;
  }
}

/**
 * Finds the step by its id among all parts of its lesson. A step without a talk is refused in the
 * same way as a step that doesn't exist.
 */
function openTalk(call: Call, stepId: number) {
  const lesson = openLesson(call, lessonIdOf(stepId));
  const step = lesson.parts
    .flatMap(({ steps }) => steps)
    .find(({ lesson_detail_id }) => lesson_detail_id === stepId);
  if (!step?.talk) throw noSuchLesson();
  return { lesson, step, talk: step.talk };
}

/**
 * Accepts only the id of the learner's latest talk. A missing id becomes NaN, which equals
 * nothing, so it is refused too, as is any id when no talk has been opened.
 */
function openConversation(call: Call, id: unknown) {
  const { conversation } = call.learner;
  if (conversation?.id !== Number(id)) throw new Refusal(100, 'Cuộc trò chuyện này đã kết thúc.');
  return { conversation, ...openTalk(call, conversation.stepId) };
}

const messageOf = ({ en, vi, audio }: Line) => ({
  type: 'bot',
  conversation_text: en,
  conversation_text_translated: vi,
  conversation_audio_url: audio,
  conversation_language_id: 'en',
  conversation_status: 'CHAT',
});

/**
 * A task line gets no saving fields: spreading `false` adds nothing.
 */
const botMessage = (learner: Learner, line: Line) => ({
  ...messageOf(line),
  ...(!line.isTask && savingOf(learner, line.en)),
});

/**
 * `type` and the language must come after the spread, because they override the values that
 * `messageOf` sets for a bot's English line.
 */
const introductionOf = ({ introduction: { text, audio } }: Talk) => ({
  ...messageOf({ en: text, vi: '', audio }),
  type: 'introduce',
  conversation_language_id: 'vi',
});

function open(call: Call) {
  const { learner, query } = call;
  const { lesson, step, talk } = openTalk(call, Number(query.lesson_detail_id));
  // Ids count up from 1 for each learner. Opening a second talk replaces conversation 1 with
  // conversation 2, and messages that still carry id 1 are then refused.
  const id = (learner.conversation?.id ?? 0) + 1;
  learner.conversation = { id, stepId: step.lesson_detail_id, place: TALK_START, takes: {} };
  const lesson_turn_play = returnToStep(learner, step);
  const { ask = [], answers = [] } = talk.questions[0] ?? {};
  // A talk without questions still opens, with its introduction alone and an empty list of
  // expected answers.
  expectToHear(learner, answers, 'tell');
  return {
    lesson_id: lesson.lesson_id,
    lesson_detail_id: step.lesson_detail_id,
    lesson_turn_play,
    lesson_thumbnail: lesson.lesson_thumbnail,
    content: {
      conversation_id: id,
      conversation_messages: [
        introductionOf(talk),
        ...ask.map((line) => botMessage(learner, line)),
      ],
      progress: 0,
    },
  };
}

/** Scores the learner's recording against the answer that comes closest to what they said. */
async function scoreAnswer({ body, ear }: Call, question: TalkQuestion, message: string) {
  // A silent turn isn't scored, because it may come with the recording of the turn before.
  const file = isClear(message) ? await keptRecording(body.message_url) : undefined;
  // The closest answer is used even if the turn turns out to be wrong. Without a kept recording
  // there is no score, and the caller leaves the question's earlier take as it was.
  const score = file && (await ear.score(samplesOf(file), closestAnswer(question, message).answer));
  return score && toTake(score);
}

async function reply(call: Call) {
  const { learner, body } = call;
  const { conversation, talk } = openConversation(call, body.conversation_id);
  const { place: before, takes } = conversation;
  const message = String(body.message ?? '');
  // Undefined once the talk is over. Nothing is scored then, and `takeTurn` just repeats the
  // closing lines.
  const asked = talk.questions[before.question];
  const take = asked && (await scoreAnswer(call, asked, message));
  if (take) takes[before.question] = take;

  // `takeTurn` returns a new place instead of changing the old one, so the new place must be
  // stored here or the next message would be judged against the same question and number of
  // misses.
  const { place, lines, isRight } = takeTurn(talk, before, message);
  conversation.place = place;
  const next = talk.questions[place.question];
  // The learner may have opened another talk while the take was being scored.
  if (learner.conversation === conversation) expectToHear(learner, next?.answers ?? [], 'tell');

  // Progress counts the questions that are behind the learner, right or not. After the first of
  // three it is 33, and a failed try that stays on the same question leaves it unchanged.
  const content = {
    conversation_id: conversation.id,
    conversation_messages: lines.map((line) => botMessage(learner, line)),
    progress: Math.floor((place.question / talk.questions.length) * 100),
  };
  if (next) return { content };
  // Changing the message is fine for the course content, because `messageOf` builds a new object
  // for each line. It does need at least one line here, so a talk's closing can't be empty.
  content.conversation_messages.at(-1)!.conversation_status = 'END';
  return {
    content: {
      ...content,
      is_main_answer: isRight,
      // The app congratulates the learner on their first whole sentence, so this is only true in their first
      // lesson.
      show_congratulation: !progressOf(learner).lessons.length,
      ...talkResults(call, talk, place.rightAnswers, Object.values(takes)),
    },
  };
}

/**
 * The routes of the free talks and of the talks with a filmed character. The step decides which kind it is.
 */
export const freeTalk: Routes = {
  'GET /kivo/api/v1/communicate/init_conversation': (call) => {
    const { lesson_detail_id: id } = call.query;
    // The first talk is recognised before any filmed step is looked up. The answering route below
    // keeps the same order, so that a talk is answered by the handler that opened it.
    if (isFirstTalk(id)) return openFirstTalk(call);
    const filmed = filmedStep(call, id);
    return filmed ? openFilmedTalk(call, filmed) : open(call);
  },
  'POST /kivo/api/v1/communicate/conversation_response_speech': (call) => {
    const { lesson_detail_id: id } = call.body;
    if (isFirstTalk(id)) return answerFirstTalk(call);
    const filmed = filmedStep(call, id);
    return filmed ? answerFilmedTalk(call, filmed) : reply(call);
  },
  'GET /kivo/api/v1/communicate/suggest_practice_word': (call) => {
    // Reads the stored takes, so it works during a talk as well as after it. The reply is an empty
    // object if the word was said well or not at all.
    const { conversation, talk } = openConversation(call, call.query.conversation_id);
    return practiceWord(talk, Object.values(conversation.takes)) ?? {};
  },
};
