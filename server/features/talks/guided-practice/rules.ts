/*
 * Checks that the data of guided practice steps is complete and consistent, with one rule for each
 * type of step. A rule gets the step's data and the step itself, because some content must also
 * match the sentences that the step expects to hear. The listening rule hands each of its
 * questions to a check of its own.
 */
import type { PracticeIntro } from '../../../../src/features/talks/guided-practice/intro/PracticeIntroScreen';
import type {
  ListenQuestion,
  MixListenData,
} from '../../../../src/features/talks/guided-practice/listening/records';
import type { ReflexData } from '../../../../src/features/talks/guided-practice/reflex/records';
import type { StoryData } from '../../../../src/features/talks/guided-practice/story/records';
import type { StudyStep } from '../../study/study-lessons/course/types';

type Rule<Data> = (data: Data, step: StudyStep) => boolean;

/**
 * Anything falsy counts as missing, so an empty text or a length of 0 fails too.
 */
const hasAll = (...fields: unknown[]) => fields.every(Boolean);
const areDistinct = (texts: unknown[]) => new Set(texts).size === texts.length;
/**
 * Splitting gives one part more than there are blanks: "I __ some __" has three parts and so two
 * blanks.
 */
const blanksIn = (text = '') => text.split('__').length - 1;

function isSound({ type, data }: ListenQuestion, { expected = [] }: StudyStep) {
  if (!hasAll(data.title, data.question)) return false;
  switch (type) {
    case 'MIX_LISTEN_FILL_CHOOSING': {
      const { question = '', words = [], sentence, audio } = data;
      const filled = words.reduce((text, word) => text.replace('__', word), question);
      return !!audio && blanksIn(question) === words.length && filled === sentence;
    }
    case 'MIX_LISTEN_FILL_TYPING':
      return hasAll(data.audio, data.answer) && blanksIn(data.question) === 1;
    case 'MIX_LISTEN_CHOICE':
      return (
        hasAll(data.question_audio, data.sentence_audio) &&
        data.answers?.length === 4 &&
        areDistinct(data.answers.map(({ text }) => text)) &&
        data.answers.filter((each) => each.is_true_answer).length === 1
      );
    // What remains is the spoken question. Its suggested answer must be among the expected
    // sentences, or the ear wouldn't be listening for the very answer that the app proposes.
    default:
      return (
        hasAll(data.question_audio, data.sentence_audio) &&
        expected.includes(data.sentence_suggest ?? '')
      );
  }
}

/** What the data of each type of step in guided practice must contain. */
const RULES = {
  PRACTICE_INTRO: ({ title, description }: PracticeIntro) => hasAll(title, description),
  // Five questions of four types mean that all types occur and exactly one of them occurs twice.
  MIX_LISTEN: ({ activity = [], ...data }: MixListenData, step) =>
    new Set(activity.map(({ type }) => type)).size === 4 &&
    activity.length === 5 &&
    activity.every((question) => isSound(question, step)) &&
    [data.correct_responses, data.wrong_responses, data.last_wrong_responses].every(
      (reactions) => reactions?.length && reactions.every(({ text, audio }) => hasAll(text, audio)),
    ),
  PRACTICE_REFLEX: ({ practice_reflex_group_id }: ReflexData) => !!practice_reflex_group_id,
  PRACTICE_SPEAKING_SENTENCE: ({ questions = [], ...about }: StoryData, { expected }) =>
    hasAll(about.sentence_en, about.sentence_vi, about.title, expected?.length) &&
    questions.length === 3 &&
    questions.every((each) => hasAll(each.question, each.header, each.audio)),
} satisfies Partial<Record<StudyStep['type'], Rule<never>>>;

/**
 * Each rule takes its own type of data, so the table can't be called with a step of unknown type.
 * The cast allows it, and the caller has to pick the rule by the step's type.
 */
export const guidedRules = RULES as Record<keyof typeof RULES, Rule<object>>;
