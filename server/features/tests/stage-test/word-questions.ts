/*
 * Makes the drafts of questions about words, phrases, structures and whole sentences. Many recipes
 * get only a text and take the rest, such as a meaning or an example sentence, from the course
 * item that `named` finds for it; others show the answers just as the content gives them.
 * `choices` then sorts most lists of answers and marks the right one by its text. Sounds and
 * pictures are requested from `media` while a draft is made.
 */
import type { Sentence } from '../../../course/content/types';
import type { LessonMedia } from '../../../course/lesson-media';
import { allPhrases, allStructures, allWords } from '../../lessons/lesson-base/items';
import { around, piecesOf, withGap } from '../../lessons/word-lessons/sentences';
import { choices, type Draft } from './draft';

/**
 * The text must match exactly, capitals included, and the first match wins. Throwing here makes a
 * misspelt text in a test's content show up as soon as the test is built.
 */
function named<Item extends { text: string }>(items: Item[], name: string) {
  const item = items.find(({ text }) => text === name);
  if (!item) throw new Error(`The course doesn't teach "${name}".`);
  return item;
}
const wordOf = (text: string) => named(allWords, text);
const phraseOf = (text: string) => named(allPhrases, text);
const structureOf = (text: string) => named(allStructures, text);

function toArrange([en, vi]: Sentence) {
  // Only one mark at the very end is removed, since it would show which piece comes last. "Where
  // is my ticket?" gives the pieces Where, is, my and ticket. A comma stays on its word.
  const sentence = en.replace(/[.!?]$/, '');
  return {
    description: 'Sắp xếp thành câu đúng',
    question: vi,
    answers: sentence.split(/\s+/),
    true_answer: sentence,
  };
}

/**
 * Questions about words, phrases and structures of the course, which are found by their text. The right
 * answer is given first, followed by wrong ones.
 */
export const wordQuestions = (media: LessonMedia) => ({
  // The other texts are words too, and their meanings become the wrong answers. None may share the
  // meaning of the right word, because `choices` would mark both as right.
  meaning: (text: string, ...others: string[]): Draft => ({
    subtype: 'vocabulary_translate',
    description: 'Chọn nghĩa đúng của từ',
    question: text,
    type: wordOf(text).wordClass,
    answers: choices(wordOf(text).meaning, ...others.map((other) => wordOf(other).meaning)),
  }),

  // The reverse of `meaning`: the wrong words are shown as given and aren't looked up.
  english: (text: string, ...others: string[]): Draft => ({
    subtype: 'vocabulary_translate',
    description: 'Chọn từ tiếng Anh có nghĩa là',
    question: wordOf(text).meaning,
    type: wordOf(text).wordClass,
    answers: choices(text, ...others),
  }),

  missingWord(text: string, ...others: string[]): Draft {
    const [en, vi] = wordOf(text).read;
    // `found` is the right answer rather than `text`, because it is the piece that belongs between
    // `before` and `after`.
    const { before, found, after } = around(en, text);
    return {
      subtype: 'vocabulary_picking_word',
      description: 'Chọn từ còn thiếu',
      question: `${before}____${after}`,
      question_vi: vi,
      answers: choices(found, ...others),
    };
  },

  // The pieces are sent in the right order, and joined they must give `true_answer`.
  letters(text: string): Draft {
    const [en, vi] = wordOf(text).read;
    const { word, sentence } = withGap(en, text);
    return {
      subtype: 'vocabulary_arrange_letter',
      description: 'Ghép thành từ còn thiếu',
      question: sentence,
      question_vi: vi,
      answers: piecesOf(word),
      true_answer: word,
    };
  },

  /** Asks how to reply to a sentence. The wrong answers are replies to other sentences. */
  reply(text: string, ...others: string[]): Draft {
    // The phrase serves only to find its short talk. The learner sees the cue, and the right
    // answer is the phrase's reply, not the phrase itself.
    const { cue, reply } = phraseOf(text).talk;
    return {
      subtype: 'vocabulary_picking_sentence',
      description: 'Chọn câu đáp lại phù hợp',
      question: cue,
      detail: 'Bạn sẽ trả lời thế nào?',
      answers: choices(reply[0], ...others.map((other) => phraseOf(other).talk.reply[0])),
    };
  },

  wordOrder: (text: string): Draft => ({
    subtype: 'vocabulary_arrange_word',
    ...toArrange(wordOf(text).read),
  }),

  /** The course's structures have only three choices, so `other` is added as a fourth. */
  form(structure: string, meaning: string, other: string): Draft {
    // The first of the structure's forms is the right one. The gap grows from three "_" to four,
    // the length that `missingWord` uses as well.
    const { question, choices: forms } = structureOf(structure).gap;
    const [right = '', ...wrong] = forms;
    return {
      subtype: 'vocabulary_picking_word',
      description: 'Chọn từ đúng ngữ pháp',
      question: question.replace('___', '____'),
      question_vi: meaning,
      answers: choices(right, ...wrong, other),
    };
  },

  grammar: (meaning: string, ...answers: [right: string, ...wrong: string[]]): Draft => ({
    subtype: 'vocabulary_picking_sentence',
    description: 'Chọn câu đúng ngữ pháp',
    question: meaning,
    answers: choices(...answers),
  }),

  say(text: string): Draft {
    const { meaning, pronunciation } = wordOf(text);
    return {
      subtype: 'speaking_normal',
      description: 'Đọc to từ sau',
      word: text,
      meaning_vi: meaning,
      ipa_symbols: pronunciation,
      audio: media.voice(text),
    };
  },

  /** The answers show the stressed syllable in capitals. */
  stress: (text: string, ...answers: [right: string, ...wrong: string[]]): Draft => ({
    subtype: 'speaking_advance',
    description: 'Nghe và chọn trọng âm đúng',
    question: text,
    detail: wordOf(text).meaning,
    audio: media.voice(text),
    answers: choices(...answers),
  }),

  sentenceFor: (meaning: string, ...answers: [right: string, ...wrong: string[]]): Draft => ({
    subtype: 'make_sentence_choose_meaning',
    description: 'Chọn câu tiếng Anh có nghĩa là',
    question: meaning,
    answers: choices(...answers),
  }),

  /** The structure must have three right sentences. */
  threeRight(structure: string): Draft {
    // `choices` can mark only one text as right, so this recipe sorts and marks its answers
    // itself, by looking each one up in `right`.
    const { en, sort } = structureOf(structure);
    const { right, wrong } = sort;
    return {
      subtype: 'make_sentence_choose_multiple',
      description: 'Chọn 3 câu đúng',
      question: `Câu “${en[0]}” nào đúng?`,
      answers: [...right, ...wrong]
        .toSorted()
        .map((answer) => ({ answer, is_correct: right.includes(answer) })),
    };
  },

  // The answers are picture addresses, so the right one is known by its place: with 'dress',
  // 'shirt', 'hat' and 'shoes', only index 0 is marked as right.
  picture: (sentence: string, ...scenes: [right: string, ...wrong: string[]]): Draft => ({
    subtype: 'make_sentence_choose_image',
    description: 'Chọn tranh đúng với câu',
    question: sentence,
    answers: scenes.map((scene, index) => ({ answer: media.scene(scene), is_correct: !index })),
  }),

  arrange: (structure: string): Draft => ({
    subtype: 'make_sentence_arrange_word',
    ...toArrange(structureOf(structure).arrange),
  }),
});
