/** @jest-environment node */
import { stories } from '../stories/stories';
import { lists, readEveryday } from './data';
import { translateText } from './translate';

it.each([
  // As the course says it.
  ['Nice to meet you!', 'Rất vui được gặp bạn!'],
  // What the translator gives is understood again once it is saved.
  ['Where is the toilet?', 'Nhà vệ sinh ở đâu?'],
  ["I'd like to book a table.", 'Mình muốn đặt một bàn.'],
  ['My mother is a teacher.', 'Mẹ mình là giáo viên.'],
  ["I'm so sleepy!", 'Buồn ngủ quá!'],
  ['Can I see the menu, please?', 'Cho mình xin thực đơn.'],
  // A film's "Anh biết. Anh làm cháy hết rồi." is said by a man.
  ['I know.', 'Mình biết rồi.'],
  // With places for numbers, times, names and more.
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
  // Each word of these is known.
  "She's been waiting for an hour.",
  'What time does the train leave?',
  'You should see a doctor.',
  'The food was delicious.',
  // One of two sentences isn't.
  'Hello! The food was delicious.',
])('says nothing rather than a wrong meaning of "%s"', (english) => {
  expect(translateText(english, 'en')).toBeUndefined();
});

it('knows each word of the stories, which learners press', () => {
  const texts = stories.flatMap(({ passages }) => passages.map(([english]) => english));
  // As the app asks for them.
  const words = texts.flatMap((text) => text.split(/\s+/).map((word) => word.replace(/\W/g, '')));
  expect(words.filter((word) => !translateText(word, 'en'))).toEqual([]);
});

it('understands all that it has put into English', () => {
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
    // Short sentences without a place may have another meaning besides: "Excuse me!"
    const isSame = !way.includes('{') || translateText(meaning ?? '', 'vi') === english;
    return meaning && isSame ? [] : [`${english}: ${meaning}`];
  });
  expect(misread).toEqual([]);
});
