/*
 * Runs a lesson's talk with a filmed character turn by turn, and sums it up afterwards. Opening a
 * talk stores a new conversation on the learner, and the turns and the summary refuse any other
 * id. A turn reads the current place from that conversation, keeps the answer there if it was
 * understood, and moves on to the next question, whose likely answers are registered for speech
 * recognition. The latest reply is remembered for each conversation, so that a turn sent twice
 * doesn't skip a question. The summary is worked out from the kept answers alone.
 */
import type { ProduceVideoSummary } from '../../../../src/features/talks/video-talk/summary/requests';
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { progressOf } from '../../../core/progress';
import { Refusal } from '../../../core/refusal';
import { findLesson, talkStages, topicsOf } from '../../../course/topics';
import { expectToHear } from '../../../speech/expected';
import { samplesOf } from '../../../speech/hearing';
import { keptRecording, recordingPath } from '../../../speech/recordings';
import { mean } from '../../../speech/score';
import { openLesson } from '../../study/study-lessons/access';
import { lessonIdOf } from '../../study/study-lessons/course/lesson';
import type { StudyStep } from '../../study/study-lessons/course/types';
import { lessonCard, nextLesson } from '../../study/study-lessons/next-lesson';
import { returnToStep } from '../../study/study-lessons/run';
import { closestAnswer, isClear, isSpoken } from '../free-talk/talk';
import { badWords, percent, toTake, type Take } from '../free-talk/talk-results';
import type { FilmedQuestion, FilmedTalk } from './questions';
import { contentOf } from './talk-film';

interface Answer {
  sentence: string;
  audio: string;
  /**
   * Missing if there was no recording to score. The answer still counts as given, but adds nothing
   * to the pronunciation score.
   */
  take?: Take;
  seconds: number;
}

interface Conversation {
  id: number;
  stepId: number;
  /** The index of the character's current question. */
  place: number;
  /** Whether the question has been repeated. */
  isRepeated: boolean;
  /** The answers that were understood, by the index of their question. */
  answers: Partial<Record<number, Answer>>;
}

declare module '../../../core/learner' {
  interface Learner {
    /** The learner's latest talk with a filmed character in a lesson. */
    filmedTalk?: Conversation;
  }
}

function stepOf(call: Call, stepId: number) {
  const { parts } = openLesson(call, lessonIdOf(stepId));
  const steps = parts.flatMap((part) => part.steps);
  return steps.find(({ lesson_detail_id }) => lesson_detail_id === stepId);
}

/** The step with this id, if it is a talk with a filmed character. */
export function filmedStep(call: Call, id: unknown) {
  const step = stepOf(call, Number(id));
  // The copy lets the type promise that `filmedTalk` is there, which callers rely on.
  return step?.filmedTalk && { ...step, filmedTalk: step.filmedTalk };
}
type FilmedStep = StudyStep & { filmedTalk: FilmedTalk };

function conversationOf({ learner }: Call, id: unknown) {
  const { filmedTalk } = learner;
  // `Number` accepts the id both from a query string and from a body. A learner without a talk is
  // refused too, because `undefined` equals no number.
  if (filmedTalk?.id !== Number(id)) throw new Refusal(100, 'Cuộc trò chuyện này đã kết thúc.');
  return filmedTalk;
}

/**
 * Past the last question there is nothing to expect, so the list is emptied and the character says
 * goodbye.
 */
function askFor(learner: Learner, question?: FilmedQuestion) {
  expectToHear(learner, question?.answers ?? [], 'tell');
  return question?.lines ?? ['goodbye'];
}

export function openFilmedTalk(call: Call, step: FilmedStep) {
  const { learner } = call;
  const { film, questions } = step.filmedTalk;
  const { lesson_detail_id } = step;
  // Ids count up from 1 for each learner, so opening a talk again ends the previous one: its id no
  // longer matches.
  const id = (learner.filmedTalk?.id ?? 0) + 1;
  learner.filmedTalk = { id, stepId: lesson_detail_id, place: 0, isRepeated: false, answers: {} };
  return {
    lesson_id: lessonIdOf(lesson_detail_id),
    lesson_detail_id,
    lesson_turn_play: returnToStep(learner, step),
    content: contentOf(film, id, askFor(learner, questions[0])),
  };
}

async function hearAnswer({ body, ear }: Call, { answers }: FilmedQuestion): Promise<Answer> {
  const sentence = String(body.message).trim();
  const file = await keptRecording(body.message_url);
  // The recording is scored against the closest likely answer, not against the words that were
  // recognised.
  const { answer } = closestAnswer({ answers }, sentence);
  const score = file && (await ear.score(samplesOf(file), answer));
  return {
    sentence,
    audio: String(body.message_url ?? ''),
    take: score && toTake(score),
    seconds: Number(body.response_time) || 0,
  };
}

/**
 * Replies to a turn. Whatever the learner says, the next question follows. After silence the question is
 * repeated once.
 */
async function takeTurn(call: Call, { filmedTalk }: FilmedStep, talk: Conversation) {
  const { learner, body } = call;
  const { film, questions } = filmedTalk;
  const question = questions[talk.place];
  const message = String(body.message ?? '');

  // Only the first silence at a question ends here. A second one falls through, leaves no answer
  // and moves the talk on.
  if (question && !isSpoken(message) && !talk.isRepeated) {
    talk.isRepeated = true;
    // The last line is the question itself, so the reply before it isn't said twice: `['happy',
    // 'boy']` is repeated as `['again', 'boy']`.
    const again = ['again', question.lines.at(-1)!];
    return { content: contentOf(film, talk.id, again, { check_correct_answer: false }) };
  }
  // Scoring waits here, so another turn can change `talk.place` meanwhile. That is why the place
  // is compared again below.
  const answer = question && isClear(message) ? await hearAnswer(call, question) : undefined;
  // If the learner sends two answers before the first is scored, only the one that is scored first moves the
  // talk on.
  if (question && talk.place === questions.indexOf(question)) {
    // This is `undefined` when the message wasn't clear. The summary then lists the question among
    // the wrong sentences.
    talk.answers[talk.place] = answer;
    talk.place += 1;
    talk.isRepeated = false;
  }
  // Reads the place after the move. With three questions, the third answer makes it 3, which has
  // no question, so the reply is the goodbye.
  const names = askFor(learner, questions[talk.place]);
  return { content: contentOf(film, talk.id, names, { check_correct_answer: isClear(message) }) };
}

/** The latest turn in each talk, with its reply. */
const turns = new WeakMap<
  Conversation,
  { recording?: string; reply: ReturnType<typeof takeTurn> }
>();

/**
 * Replies to a turn. If the app has missed the reply, it sends the turn again with the same recording, and
 * gets the same reply.
 */
export function answerFilmedTalk(call: Call, step: FilmedStep) {
  const talk = conversationOf(call, call.body.conversation_id);
  const recording = recordingPath(call.body.message_url);
  const latest = turns.get(talk);
  // Turns without a recording can't be told apart, so each of them is taken as new.
  if (recording && latest?.recording === recording) return latest.reply;
  const reply = takeTurn(call, step, talk);
  // The promise is stored before it settles, so a turn that is sent again during scoring waits for
  // the same reply instead of starting a second one.
  turns.set(talk, { recording, reply });
  return reply;
}

/** Whether the learner has repeated a lesson since they finished the lesson that contains the talk. */
function isRelearned(learner: Learner, lessonId: number, talkLessonId: number) {
  // Compares first positions in the list of finished lessons. With talk lesson 40 and lesson 12,
  // `[40, 12]` gives true and `[12, 40]` false. A lesson that isn't in the list has position -1
  // and gives false.
  const { lessons } = progressOf(learner);
  return (
    lessons.includes(talkLessonId) && lessons.indexOf(lessonId) > lessons.indexOf(talkLessonId)
  );
}

/**
 * Built once, when the module loads. If two lessons share a title, the later one wins.
 */
const lessonsByTitle = new Map(
  topicsOf(talkStages).flatMap(({ lessons }) => lessons.map((lesson) => [lesson.english, lesson])),
);

export function filmedTalkSummary(call: Call): ProduceVideoSummary {
  const { learner, query } = call;
  const { stepId, answers } = conversationOf(call, query.conversation_id);
  const questions = filmedStep(call, stepId)?.filmedTalk.questions ?? [];
  // Drops the questions without an answer and keeps the others in the order they were asked.
  const said = questions.flatMap((_, place) => answers[place] ?? []);
  const takes = said.flatMap(({ take }) => take ?? []);
  // The fallback to 0 covers a talk in which no take was scored, where the mean may not be a
  // number.
  const pronounce_score = mean(takes.map(({ score }) => score)) || 0;
  const response_time = mean(said.map(({ seconds }) => seconds)) || 0;

  const true_sentence = said.map(({ sentence, audio }) => ({
    question: sentence,
    user_correct_audio: audio,
  }));
  // Shows the first likely answer, which is the sentence that the lesson taught, with the lesson
  // in which to repeat it.
  const wrong_sentence = questions
    .filter((_, place) => !answers[place])
    .map(({ answers: [sentence], taughtIn }) => {
      const lesson_id = lessonsByTitle.get(taughtIn)?.id;
      const completed = !!lesson_id && isRelearned(learner, lesson_id, lessonIdOf(stepId));
      return { question: sentence, lesson_id, completed };
    });

  const next = nextLesson(learner);
  // Without a next lesson there is no card, and the app gets -1 as the lesson's id.
  const card = next && lessonCard(call, next.lesson);
  const count = `${said.length}/${questions.length}`;
  return {
    true_sentence,
    summary_data: {
      true_sentence,
      wrong_sentence,
      total_sentence: questions.length,
      pronounce_score,
      response_time,
    },
    bad_pronounce_words: badWords(call, takes),
    next_lesson: {
      lesson_id: card?.lesson_id ?? -1,
      has_outline: card?.has_outline ?? false,
      access_type: card?.access_type,
    },
    parent_name: findLesson(lessonIdOf(stepId))?.lesson.english,
    lesson_detail_id_to_re_study: stepId,
    elements: [
      { category: 'Trả lời được', result: count, description: 'Số câu bạn đã trả lời' },
      {
        category: 'Phát âm',
        result: `${percent(pronounce_score)}%`,
        description: 'Độ chính xác trung bình',
      },
      {
        category: 'Phản xạ',
        result: `${response_time.toFixed(1)}s`,
        description: 'Thời gian trả lời trung bình',
      },
    ],
  };
}
