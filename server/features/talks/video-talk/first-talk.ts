import type { HomePopup } from '../../../../src/features/course/learn-feed/topics';
import type { ConversationContent } from '../../../../src/features/talks/free-talk/conversation';
import { isSameText } from '../../../../src/utils/texts';
import type { Call } from '../../../core/call';
import { mediaAddress, type Asker } from '../../../core/media';
import { isOnboarded } from '../../../core/newcomers';
import { nextTurn } from '../../../core/turns';
import { howIAm, notNames } from '../../../course/content/small-talk';
import { expectToHear } from '../../../speech/expected';
import { howAreYou } from '../../onboarding/onboarding-lesson/lines';
import { isClear, isSpoken } from '../free-talk/talk';
import film from './first-talk.json';
import { contentOf } from './talk-film';

/** Stands in for the id of a step, because the first talk belongs to no lesson. */
const FIRST_TALK = 1;

type LineName = keyof typeof film.lines;

interface Question {
  ask: LineName;
  /** Likely answers. Emma, the filmed character, responds to them with `reply`. */
  answers: string[];
  reply: LineName;
  /** Sentences that are understood too, but don't answer the question. */
  others?: string[];
}

const QUESTIONS: Question[] = [
  {
    ask: 'name',
    answers: ['My name is {name}.', "I'm {name}."],
    reply: 'lovely',
    others: notNames.map(([line]) => line),
  },
  { ask: 'day', answers: [howAreYou.sentence[0], ...howIAm], reply: 'thanks' },
  {
    ask: 'drink',
    reply: 'praise',
    answers: [
      'I like coffee.',
      'I like tea.',
      'I love coffee.',
      'I love tea.',
      'I like both.',
      'I like milk tea.',
      'I like coffee with milk.',
      'Coffee, please.',
      'Tea, please.',
      'Coffee.',
      'Tea.',
    ],
  },
];

declare module '../../../core/learner' {
  interface Learner {
    /** The index of the current question in the learner's first talk. Undefined until they have begun it. */
    firstTalk?: number;
  }
}

export const isFirstTalk = (stepId: unknown) => Number(stepId) === FIRST_TALK;

const content = (names: LineName[], more?: Partial<ConversationContent>) =>
  contentOf(film, FIRST_TALK, names, more);

function ask({ learner }: Call, place: number) {
  learner.firstTalk = place;
  const question = QUESTIONS[place];
  expectToHear(learner, [...(question?.answers ?? []), ...(question?.others ?? [])], 'tell');
  return question?.ask ?? 'goodbye';
}

export const openFirstTalk = (call: Call) => ({
  lesson_id: 0,
  lesson_detail_id: FIRST_TALK,
  lesson_turn_play: nextTurn(call.learner),
  content: content(['hello', ask(call, 0)]),
});

/**
 * Continues the talk after the newcomer's turn. Whatever they say, the next question follows. If they have
 * answered the question, Emma responds to that first. After silence she repeats the question.
 */
export function answerFirstTalk(call: Call) {
  const place = call.learner.firstTalk ?? 0;
  const question = QUESTIONS[place];
  const message = String(call.body.message ?? '');
  if (question && !isSpoken(message)) {
    return { content: content(['again', question.ask], { check_correct_answer: false }) };
  }
  const isUnderstood =
    isClear(message) && !question?.others?.some((other) => isSameText(other, message));
  const reply = isUnderstood && question ? [question.reply] : [];
  const lines = [...reply, ask(call, place + 1)];
  return { content: content(lines, { check_correct_answer: isUnderstood }) };
}

/**
 * The popup that opens the first talk. Learners with the spoken onboarding get it until they have begun the
 * talk.
 */
export function firstTalkPopup(asker: Asker): HomePopup | undefined {
  const { learner } = asker;
  const isDue = learner.onboarding?.flow === 'spoken' && isOnboarded(learner);
  if (!isDue || learner.firstTalk !== undefined) return undefined;
  return {
    type: 'VIDEO_ONBOARD',
    data: {
      communicate_lesson_detail_id: FIRST_TALK,
      loading_screen_title: 'Bài học đầu tiên\nđang chờ bạn',
      loading_screen_description:
        'Bạn vừa trò chuyện với Emma bằng tiếng Anh đấy. Mình học tiếp nhé!',
      data: { video_url: mediaAddress(asker, 'first-talk.mp4') },
    },
  };
}
