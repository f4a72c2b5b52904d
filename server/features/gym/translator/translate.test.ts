/** @jest-environment node */
import { stories } from '../stories/stories';
import { lists, readEveryday } from './data';
import { translateText } from './translate';

it.each([
  // Translated as in the course.
  ['Nice to meet you!', 'Rất vui được gặp bạn!'],
  // The translator's own English, which learners save and see translated back.
  ['Where is the toilet?', 'Nhà vệ sinh ở đâu?'],
  ["I'd like to book a table.", 'Mình muốn đặt một bàn.'],
  ['My mother is a teacher.', 'Mẹ mình là giáo viên.'],
  ["I'm so sleepy!", 'Buồn ngủ quá!'],
  ['Can I see the menu, please?', 'Cho mình xin thực đơn.'],
  // In a film it is "Anh biết.", because a man says it.
  ['I know.', 'Mình biết rồi.'],
  // Numbers, times, names and the like.
  ['We went to the beach last weekend.', 'Cuối tuần trước chúng mình đã đi biển.'],
  ['I have two brothers and one sister.', 'Mình có 2 anh trai và 1 chị gái.'],
  ['See you at 8 p.m.', 'Hẹn gặp lại bạn lúc 8 giờ tối!'],
  ['I am going to Da Lat next week.', 'Tuần sau mình sẽ đi Đà Lạt.'],
  ["My wife's name is Thảo.", 'Vợ của mình tên là Thảo.'],
  ['I like it.', 'Mình thích nó.'],
  ['ice cream', 'kem'],
])('says what "%s" means', (english, vietnamese) => {
  expect(translateText(english, 'en')).toBe(vietnamese);
});

it.each([
  // All words are known, but not the sentences.
  "She's been waiting for an hour.",
  'What time does the train leave?',
  'You should see a doctor.',
  'The food was delicious.',
  // Only the first sentence is known.
  'Hello! The food was delicious.',
])('returns nothing for "%s" instead of a wrong meaning', (english) => {
  expect(translateText(english, 'en')).toBeUndefined();
});

it('translates every word of the stories, because learners can tap them all', () => {
  const texts = stories.flatMap(({ passages }) => passages.map(([english]) => english));
  // Without punctuation, as the app requests them.
  const words = texts.flatMap((text) => text.split(/\s+/).map((word) => word.replace(/\W/g, '')));
  expect(words.filter((word) => !translateText(word, 'en'))).toEqual([]);
});

it('translates the everyday sentences into English and back into Vietnamese', () => {
  const any: Record<string, string> = {
    '{name}': 'Lan Anh',
    '{someone}': 'Nam',
    '{place}': 'Đà Lạt',
    '{number}': '3',
    '{time}': '7 giờ',
  };
  const entryOf = (gap: string, at: number) => {
    const { entries } = lists.find(({ names }) => names[0] === gap)!;
    return entries[at % entries.length]!.vietnamese[0]!;
  };
  const misread = readEveryday().flatMap(({ vietnamese: [way = ''] }, at) => {
    const said = way.replace(/\{\w+\}/g, (gap) => any[gap] ?? entryOf(gap, at));
    const english = translateText(said, 'vi')!;
    const meaning = translateText(english, 'en');
    // Only sentences with a gap must lead back to the same English. Others may have a second meaning, such
    // as "Excuse me!"
    const isSame = !way.includes('{') || translateText(meaning ?? '', 'vi') === english;
    return meaning && isSame ? [] : [`${english}: ${meaning}`];
  });
  expect(misread).toEqual([]);
});
