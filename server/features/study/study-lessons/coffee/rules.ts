/*
 * Tells for each type of step in the coffee lessons whether its content is complete and
 * consistent. A rule gets the step's data and the step itself, and answers with a plain boolean,
 * so a caller learns that a step is faulty but not why. The small helpers carry the shared ideas:
 * all fields filled, one right answer, wrong answers explained. The test of all lessons merges
 * this table with others and looks rules up by step type.
 */
import type {
  AnswerTip,
  BreakData,
  ChoiceAnswer,
  ChooseAnswerData,
  ChooseMeaningData,
  ExplanationData,
  IntroductionData,
  Listed,
  PickImageData,
  StepTip,
  TranslatePhraseData,
  WatchVideoData,
} from '../../../../../src/features/study/situation-steps/content';
import type {
  ReflexData,
  RepeatSentenceData,
} from '../../../../../src/features/study/speaking-drills/content';
import type {
  AnswerWithPictureData,
  ChoosePictureData,
  ConversationCompletedData,
  DialogueLine,
  OpenDialogueData,
  RolePlayData,
  WarmUpData,
  WrapUpData,
} from '../../../../../src/features/talks/chunking-steps/content';
import { GAP } from '../../../../../src/features/talks/chunking-steps/content';
import { wordsOf } from '../../../../speech/spelling';
import type { StudyStep } from '../course/types';

/**
 * The second argument gives access to what lies outside the data, such as expected, enough and
 * rolePlay.
 */
type Rule<Data> = (data: Data, step: StudyStep) => boolean;

/**
 * Object.values works on arrays and on keyed objects alike, so the rules needn't care which form a
 * list has. A missing list counts as empty.
 */
const listOf = <Item>(items: Listed<Item> = []) => Object.values(items);
/**
 * A lone right answer isn't a choice, so at least two items are needed. Three answers with one
 * right pass; three with two right fail, and so does an empty list.
 */
const hasOne = <Item>(items: Listed<Item> | undefined, isRight: (item: Item) => unknown) =>
  listOf(items).length > 1 && listOf(items).filter(isRight).length === 1;
/**
 * Tests for truthiness, so an empty text or a length of 0 counts as missing. Some rules rely on
 * this by passing a length as a field.
 */
const hasAll = (...fields: unknown[]) => fields.every(Boolean);

/** Whether a wrong answer has a complete explanation: tips, and a question with one right answer. */
const explains = (tip: AnswerTip = {}) =>
  !!tip.answer_tips?.length && hasOne(tip.answer_feedbacks, (each) => each.is_true_answer);
/**
 * Only the wrong answers need their own explanation; the right one is let through without a tip.
 */
const isExplained = (answers: Listed<ChoiceAnswer> | undefined, tip: StepTip = {}) =>
  hasAll(tip.title_tips, tip.title_feedback, tip.sentence_feedback) &&
  hasOne(answers, (each) => each.is_true_answer) &&
  listOf(answers).every((each) => each.is_true_answer || explains(each.tip));

/**
 * Comparing the two negations is an exclusive or: a line must belong to exactly one of the two
 * characters, and fails with both or neither.
 */
const isHeard = (line: DialogueLine) =>
  hasAll(line.audio, line.icon) && !line.character_1 !== !line.character_2;

/** Checks the content of the coffee lessons' steps, by their type. */
const RULES = {
  // The length is checked separately because every would also accept an empty list.
  OUTLINE_PRACTICE_SPEAK: ({ sentences = [], ...lesson }: IntroductionData) =>
    hasAll(lesson.lesson_id, lesson.lesson_name_en, lesson.lesson_thumbnail, sentences.length) &&
    sentences.every((each) => hasAll(each.sentence_en, each.sentence_vi, each.audio)),
  WATCH_VIDEO: ({ link }: WatchVideoData) => !!link,
  // The sentence must contain bold tags with at least one character between them.
  CODE_SWITCH_CHOOSE_MEANING: ({ media, sentence = '', answers, tip }: ChooseMeaningData) =>
    !!media && /<b>.+<\/b>/.test(sentence) && isExplained(answers, tip),
  TRANSLATE_VA: ({ description, sentence, audio, answers }: TranslatePhraseData) =>
    hasAll(description, sentence, audio) && hasOne(answers, (each) => each.is_true_answer),
  PICK_IMAGE: ({ sentence_en, sentence_vi, images }: PickImageData) =>
    hasAll(sentence_en, sentence_vi) && hasOne(images, (each) => each.is_true_image),
  CHOOSE_ANSWER_QNA: ({ messages = [], answers, tip }: ChooseAnswerData) =>
    messages.some(({ type, audio }) => type === 'audio' && audio) && isExplained(answers, tip),
  BREAK: ({ image, title, content }: BreakData) => hasAll(image, title, content),
  // If two sounds in a row were the same, the second one wouldn't start, and the lesson would wait for a
  // tap.
  INSTRUCTION_FINISH_V2: (data: ExplanationData) => {
    // Listed in playing order, since each sound is compared with the one before it. The first has
    // no predecessor and only needs to exist.
    const sounds = [
      data.audio_text_1,
      data.audio_question_highlight,
      data.audio_text_2,
      data.audio_text_3,
      data.audio_text_5,
    ];
    const texts = [data.text_1, data.text_2, data.text_3, data.text_4, data.text_5];
    return (
      hasAll(data.thumbnail, data.question_highlight_en, ...texts) &&
      sounds.every((sound, at) => sound && sound !== sounds[at - 1])
    );
  },

  // The phrases must rebuild the sentence when joined by single spaces, so punctuation has to stay
  // attached to its phrase: "No sugar," and "please." give "No sugar, please."
  LOOP_SENTENCE: ({ phrases = [], ...whole }: RepeatSentenceData) =>
    hasAll(whole.image, whole.sentence_vi, whole.sentence_audio) &&
    phrases.every((each) => each.phrase_audio) &&
    phrases.map(({ phrase }) => phrase).join(' ') === whole.sentence_en,
  // Nothing to check, but the entry must exist, because the test of all lessons treats a type
  // without a rule as faulty.
  WEAK_CARD: () => true,
  /**
   * The last message must be the barista's. Otherwise the way on would show before the learner has answered.
   */
  REFLEX: ({ messages = [] }: ReflexData, { expected, enough }) => {
    // Messages with a tip are the ones the learner answers. Their true answers must equal
    // expected, in the same order.
    const asked = messages.filter(({ tip }) => tip);
    // Replaces each character of a word with an underscore, so a word of five letters shows as
    // five underscores and the learner can see its length.
    const blanksOf = (answer = '') => wordsOf(answer).map((word) => word.replace(/./g, '_'));
    return (
      !messages.at(-1)?.tip &&
      enough === 0.6 &&
      expected?.join() === asked.map(({ true_answer }) => true_answer).join() &&
      asked.every((each) => each.content_en === blanksOf(each.true_answer).join(' ')) &&
      messages.every(({ type, audio, content_en = '' }) =>
        type === 'image' ? /\.(png|jpg)$/.test(content_en) : audio,
      )
    );
  },

  OPEN_DIALOGUE: ({ conversations = [], ...about }: OpenDialogueData) =>
    hasAll(about.image, about.title, about.sentence_en, about.sentence_vi) &&
    conversations.length > 1 &&
    conversations.every(isHeard),
  WARM_UP: ({ title, sentence_en, audio, answer = [] }: WarmUpData) =>
    hasAll(title, sentence_en, audio) &&
    hasOne(answer, (each) => each.is_checked) &&
    answer.every((each) => hasAll(each.image_explain, each.title_explain, each.phrase_explain)),
  CHOOSE_PICTURE: ({ sentence_en, sentence_vi, answer = [] }: ChoosePictureData) =>
    hasAll(sentence_en, sentence_vi) &&
    answer.length === 2 &&
    hasOne(answer, (each) => each.is_checked),
  // Requires a full sentence of at least two words, which is also the accepted answer. Each of the
  // three groups of replies must hold at least one line, as an empty or missing group fails on its
  // length.
  ANSWER_WITH_PICTURE: ({ full_sentence = '', ...data }: AnswerWithPictureData, { expected }) =>
    hasAll(data.icon, data.sentence_en, data.audio, data.image) &&
    wordsOf(full_sentence).length > 1 &&
    expected?.join() === full_sentence &&
    [data.correct_responses, data.wrong_responses, data.last_wrong_responses].every(
      (replies) => replies?.length && replies.every(({ text, audio }) => hasAll(text, audio)),
    ),
  CONVERSATION_COMPLETED: ({ conversation = [] }: ConversationCompletedData, step) => {
    const gaps = conversation.filter((line) => line.is_check_answer);
    return (
      conversation.every(isHeard) &&
      gaps.length > 0 &&
      gaps.length === step.expected?.length &&
      step.enough === 1 &&
      gaps.every(({ character_2 = '', sentence_correct, title_conversion }, at) => {
        // Fills the gap with the expected words at the same position. If the text has no gap
        // marker, nothing changes and the step fails on the next line; otherwise the result must
        // equal sentence_correct character for character, spaces included.
        const whole = character_2.replace(GAP, step.expected?.[at] ?? '');
        return title_conversion && whole !== character_2 && whole === sentence_correct;
      })
    );
  },
  // Looks at rolePlay, which is kept beside the data. There must be at least one turn, and none
  // may leave the learner without a reply.
  ROLE_PLAY: ({ background }: RolePlayData, { rolePlay }) =>
    !!background && !!rolePlay?.turns.length && rolePlay.turns.every(({ reply }) => reply.length),
  WRAP_UP_KNOWLEDGE: ({ sentence_en, sentence_vi, text, answers = [] }: WrapUpData) =>
    hasAll(sentence_en, sentence_vi, text) && answers.length === 3,
} satisfies Partial<Record<StudyStep['type'], Rule<never>>>;

/**
 * Inside the table each rule keeps its own data type. The cast gives that up so the rules can be
 * called in a uniform way, which means the caller must choose the rule by the type of the step.
 */
export const coffeeRules = RULES as Record<keyof typeof RULES, Rule<object>>;
