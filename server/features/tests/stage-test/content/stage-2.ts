/*
 * Lists a shorter test whose word, structure and passage texts are looked up in the course when
 * the function runs. Two listening questions share the passage 'Sunday morning', so they stand or
 * fall with its title and its story: he swims, eats noodles, then phones his mother.
 */
import type { TestContent } from '../recipes';

export const stage2: TestContent = (ask, passageNamed) => ({
  vocabulary: [
    ask.meaning('healthy', 'tired', 'busy', 'delicious'),
    ask.missingWord('umbrella', 'egg', 'office', 'eye'),
    ask.reply('It tastes great', "I'm hungry", "I'm into music"),
  ],
  grammar: [ask.form('I enjoy', 'Mình thích nghe nhạc.', 'to listen')],
  listening: [
    ask.fill('I have breakfast in the morning.', ['breakfast', 'morning'], ['dinner', 'evening']),
    ask.plainly(
      passageNamed('Sunday morning'),
      'Anh ấy đi bơi với ai?',
      'Với anh trai',
      'Với mẹ',
      'Với bạn thân',
    ),
    ask.order(
      passageNamed('Sunday morning'),
      'Dậy lúc sáu giờ rưỡi',
      'Đi bơi',
      'Ăn mì',
      'Gọi điện cho mẹ',
    ),
  ],
  speaking: [ask.say('delicious')],
  make_sentence: [
    ask.threeRight('I do not like'),
    ask.picture("I'd like some noodles.", 'noodles', 'rice', 'egg', 'vegetable'),
  ],
});
