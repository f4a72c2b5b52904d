/*
 * Lists the questions of one stage's test, as a function that receives the question recipes and a
 * passage finder. Running it gives drafts grouped by section, and their position matters: the ids
 * are numbered through the sections in the order written here, so a question put in the middle
 * shifts the ids after it, under which learners' answers are kept. Where a right answer is listed
 * with wrong ones, the right one comes first, as the recipes mark it by that place. Texts looked
 * up in the course, such as 'kitchen' or 'A new friend', must match it exactly, or building the
 * test throws an error.
 */
import type { Passage } from '../listening-questions';
import type { TestContent } from '../recipes';

/**
 * Four listening questions play this passage, so a changed line can make their answers wrong. The
 * four ideas of `ask.order` follow the four lines one by one, and the other questions rely on the
 * parents in the kitchen and the sister's new dress.
 */
const house: Passage = {
  name: 'Our new house',
  lines: [
    {
      who: 'woman',
      en: "Hi, I'm Anna. This is our new house.",
      vi: 'Chào bạn, mình là Anna. Đây là ngôi nhà mới của gia đình mình.',
    },
    {
      who: 'woman',
      en: 'My mother and father are cooking in the kitchen.',
      vi: 'Bố mẹ mình đang nấu ăn trong nhà bếp.',
    },
    {
      who: 'woman',
      en: 'My brother is in his room. He is reading a book.',
      vi: 'Anh trai mình ở trong phòng. Anh ấy đang đọc sách.',
    },
    {
      who: 'woman',
      en: 'And this is my sister. I like her new dress!',
      vi: 'Còn đây là chị gái mình. Mình thích chiếc váy mới của chị ấy!',
    },
  ],
};

/** The test of the first stage. It contains every type of question that the app shows. */
export const stage1: TestContent = (ask, passageNamed) => ({
  vocabulary: [
    ask.meaning('kitchen', 'window', 'house', 'door'),
    ask.missingWord('wear', 'learn', 'meet', 'close'),
    ask.letters('teacher'),
    ask.reply('Thank you', 'See you later', 'Please come in'),
    ask.english('question', 'book', 'number', 'name'),
    ask.wordOrder('house'),
  ],
  grammar: [
    ask.form('This is', 'Đây là chị gái mình.', 'be'),
    ask.form('I have', 'Mình có một gia đình hạnh phúc.', 'having'),
    ask.grammar(
      'Đây là anh trai mình.',
      'This is my brother.',
      'This are my brother.',
      'This my is brother.',
    ),
  ],
  listening: [
    ask.sentence(
      'I live on the second floor.',
      'Cô ấy sống ở tầng mấy?',
      'Tầng hai',
      'Tầng một',
      'Tầng bảy',
    ),
    ask.fill('My mother and father are at home.', ['mother', 'father'], ['brother', 'sister']),
    ask.shortly(
      passageNamed('A new friend'),
      'Bạn mới của Ben tên là gì?',
      'Anna',
      'Emma',
      'Lan',
      'Nora',
    ),
    ask.plainly(
      house,
      'Chị gái Anna có gì mới?',
      'Một chiếc váy',
      'Một đôi giày',
      'Một quyển sách',
    ),
    ask.closely(house, 'Ai đang ở _trong nhà bếp_?', 'Bố và mẹ', 'Anh trai', 'Chị gái'),
    ask.order(house, 'Ngôi nhà mới', 'Bố mẹ nấu ăn', 'Anh trai đọc sách', 'Chiếc váy mới'),
    ask.summary(
      'This is Anna’s new ____.',
      'Đây là ngôi nhà mới của Anna.',
      'house',
      'school',
      'shirt',
      'book',
    ),
    ask.subject(
      house,
      'Ngôi nhà và gia đình của Anna',
      'Một ngày ở trường của Anna',
      'Anna đi mua quần áo mới',
    ),
  ],
  speaking: [ask.say('brother'), ask.stress('family', 'FA-mi-ly', 'fa-MI-ly', 'fa-mi-LY')],
  make_sentence: [
    ask.sentenceFor(
      'Mình có hai chị gái.',
      'I have two sisters.',
      'I have a sister.',
      'I have two brothers.',
    ),
    ask.threeRight('I have'),
    ask.picture('She has a long dress.', 'dress', 'shirt', 'hat', 'shoes'),
    ask.arrange('I have'),
  ],
});
