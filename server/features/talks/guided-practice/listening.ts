/*
 * Turns the written listening entries into the one step that the app plays, and judges the answers
 * spoken in it. Each entry's kind is told by the fields it has, and sentences with [gaps] are
 * split into a text with blanks, the missing words and the whole sentence for the audio. The step
 * also lists the sentences that the ear should expect. A spoken answer is later judged by finding
 * its entry again by the question's text and comparing word shares.
 */
import type {
  ListenQuestion,
  MixListenData,
  Reaction,
} from '../../../../src/features/talks/guided-practice/listening/records';
import type { Sentence } from '../../../course/content/types';
import type { CourseMedia } from '../../../course/media-for';
import { shareOf } from '../../../speech/spelling';
import type { Draft } from '../../study/study-lessons/course/types';
import type { ListenEntry, SpeakEntry } from './content/types';

/** What the tutor says after an answer. `lastWrong` is for the last try. */
export const REACTIONS: Record<'right' | 'wrong' | 'lastWrong', Sentence[]> = {
  right: [
    ["That's right!", 'Đúng rồi!'],
    ['Well done!', 'Giỏi lắm!'],
    ['Perfect!', 'Tuyệt vời!'],
  ],
  wrong: [
    ['Not quite. Listen once more.', 'Chưa đúng rồi. Bạn nghe lại lần nữa nhé.'],
    ["That's not it. Try it again.", 'Không phải rồi. Bạn thử lại nhé.'],
  ],
  lastWrong: [['That was a hard one. Good try!', 'Câu này khó đấy. Bạn đã cố gắng lắm rồi!']],
};

/** An answer that learners may give to any question. It is always wrong. */
const UNSURE = "I don't know.";

/**
 * The lazy match ends at the nearest bracket, so "I [want] some [tea]" has two gaps and not one
 * long one. matchAll throws without the global flag.
 */
const GAP = /\[(.+?)\]/g;
const BLANK = '__';

export const whole = (line: string) => line.replace(GAP, '$1');
export const gapped = (line: string) => line.replace(GAP, BLANK);
const missingIn = (line: string) => [...line.matchAll(GAP)].map(([, word = '']) => word);

function questionFor(entry: ListenEntry, media: CourseMedia): ListenQuestion {
  if ('arrange' in entry) {
    const { en, who } = entry.arrange;
    return {
      type: 'MIX_LISTEN_FILL_CHOOSING',
      data: {
        title: 'Nghe và xếp từ vào chỗ trống',
        question: gapped(en),
        words: missingIn(en),
        sentence: whole(en),
        audio: media.line(whole(en), who),
      },
    };
  }
  if ('type' in entry) {
    const { en, who } = entry.type;
    return {
      type: 'MIX_LISTEN_FILL_TYPING',
      data: {
        title: 'Nghe và gõ từ còn thiếu',
        question: gapped(en),
        answer: missingIn(en)[0],
        audio: media.line(whole(en), who),
      },
    };
  }
  // Both kinds of entry left here have a question and a dialogue, so they share these fields.
  const [ask] = entry.ask;
  const heard = {
    question: ask,
    question_audio: media.line(ask, 'woman'),
    sentence_audio: media.passage(ask, entry.about),
  };
  // The order in the content marks the right answer, so an entry whose first answer is wrong would
  // teach the mistake.
  if ('answers' in entry) {
    return {
      type: 'MIX_LISTEN_CHOICE',
      data: {
        ...heard,
        title: 'Chọn câu trả lời đúng',
        answers: entry.answers.map((text, at) => ({ text, is_true_answer: at === 0 })),
      },
    };
  }
  return {
    type: 'MIX_LISTEN_SPEAK',
    data: { ...heard, title: 'Trả lời bằng tiếng Anh', sentence_suggest: entry.right[0] },
  };
}

/**
 * TypeScript infers a type guard from this check, which lets the filtered entries below be read as
 * spoken ones.
 */
const isSpoken = (entry: ListenEntry) => 'right' in entry;

export function mixListen(entries: ListenEntry[], media: CourseMedia): Draft {
  const say = (lines: Sentence[]): Reaction[] =>
    lines.map(([text]) => ({ text, audio: media.line(text, 'woman') }));
  // The wrong answers are expected as well as the right ones, so that the ear can recognise a
  // mistake as what it is and not bend it towards a right answer.
  return {
    type: 'MIX_LISTEN',
    data: {
      avatar: media.picture('lesson-teacher'),
      activity: entries.map((entry) => questionFor(entry, media)),
      correct_responses: say(REACTIONS.right),
      wrong_responses: say(REACTIONS.wrong),
      last_wrong_responses: say(REACTIONS.lastWrong),
    } satisfies MixListenData,
    expected: [
      UNSURE,
      ...entries.filter(isSpoken).flatMap(({ right, wrong }) => [...right, ...wrong]),
    ],
    ifUnclear: 'tell',
  };
}

/** The share of an answer's words that must be heard. It isn't 1, because the ear may miss a word. */
const ENOUGH = 0.6;

/**
 * A tie goes against the learner: with 0.75 for both the nearest right and the nearest wrong
 * sentence, the answer is wrong. With 0.5 against 0 it also fails, because 0.5 is below ENOUGH. An
 * entry without wrong answers compares with -Infinity, so there only ENOUGH decides.
 */
export function isRight({ right, wrong }: SpeakEntry, answer: string) {
  const nearest = (sentences: string[]) =>
    Math.max(...sentences.map((sentence) => shareOf(sentence, answer)));
  return nearest(right) >= ENOUGH && nearest(right) > nearest(wrong);
}

/** Finds a question that is answered aloud, by its text. */
export const findSpoken = (entries: ListenEntry[], question: unknown) =>
  entries.filter(isSpoken).find(({ ask }) => ask[0] === question);
