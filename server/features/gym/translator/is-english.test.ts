/** @jest-environment node */
import { readEveryday } from './data';
import { withoutAccents } from './gaps';
import { isEnglish } from './is-english';
import { courseLines } from './sentences';

it.each([
  // Names and Vietnamese things in it.
  'Hà likes coffee.',
  'Quỳnh loves bún bò Huế.',
  "Let's eat bánh mì",
  'i went with minh',
  'I want thịt kho tàu',
  'Ho Chi Minh City',
  'Hoan Kiem Lake',
  'What does “cảm ơn” mean?',
  // Each of these could be a Vietnamese word.
  'Hang on!',
  'gap year',
  'hot pot',
  'no',
])('takes "%s" for English', (text) => {
  expect(isEnglish(text)).toBe(true);
});

it.each([
  'Họ từ chối',
  'Xe tôi bị hỏng',
  'xe toi bi hong',
  'Anh thích em',
  'Hà Nội hôm nay mưa to',
  // With English words in it, or with what could be some.
  'Mình thích shopping online',
  'Minh thich shopping online',
  'Mình thích Tom and Jerry',
  '“Thank you” nghĩa là gì?',
  'minh quen sinh nhat ban',
  'hang dep gia re',
  // As people write in chats.
  'mk ko bit j',
])('takes "%s" for Vietnamese', (text) => {
  expect(isEnglish(text)).toBe(false);
});

it('tells the English of the whole course from its Vietnamese', () => {
  const everyday = readEveryday().filter(({ english }) => !english.includes('{'));
  const english = [...courseLines.map(([text]) => text), ...everyday.map((each) => each.english)];
  expect(english.filter((text) => !isEnglish(text))).toEqual([]);
  const vietnamese = everyday.flatMap((each) => each.vietnamese[0]!);
  expect(vietnamese.filter(isEnglish)).toEqual([]);
  // Without accents some have English words alone, such as "Hay can than".
  const hasty = vietnamese.map(withoutAccents).filter(isEnglish);
  expect(hasty.length).toBeLessThan(vietnamese.length / 50);
});
