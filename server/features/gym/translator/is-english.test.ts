/** @jest-environment node */
import { readEveryday } from './data';
import { withoutAccents } from './gaps';
import { isEnglish } from './is-english';
import { courseLines } from './sentences';

it.each([
  // English texts with names and Vietnamese things.
  'Hà likes coffee.',
  'Quỳnh loves bún bò Huế.',
  "Let's eat bánh mì",
  'i went with minh',
  'I want thịt kho tàu',
  'Ho Chi Minh City',
  'Hoan Kiem Lake',
  'What does “cảm ơn” mean?',
  // English texts with words that could be Vietnamese too.
  'Hang on!',
  'gap year',
  'hot pot',
  'no',
])('recognises "%s" as English', (text) => {
  expect(isEnglish(text)).toBe(true);
});

it.each([
  'Họ từ chối',
  'Xe tôi bị hỏng',
  'xe toi bi hong',
  'Anh thích em',
  'Hà Nội hôm nay mưa to',
  // Vietnamese texts with English words, or with words that could be English.
  'Mình thích shopping online',
  'Minh thich shopping online',
  'Mình thích Tom and Jerry',
  '“Thank you” nghĩa là gì?',
  'minh quen sinh nhat ban',
  'hang dep gia re',
  // Short forms from chats.
  'mk ko bit j',
])('recognises "%s" as Vietnamese', (text) => {
  expect(isEnglish(text)).toBe(false);
});

it("distinguishes the course's English from everyday Vietnamese", () => {
  const everyday = readEveryday().filter(({ english }) => !english.includes('{'));
  const english = [...courseLines.map(([text]) => text), ...everyday.map((each) => each.english)];
  expect(english.filter((text) => !isEnglish(text))).toEqual([]);
  const vietnamese = everyday.flatMap((each) => each.vietnamese[0]!);
  expect(vietnamese.filter(isEnglish)).toEqual([]);
  // Without accents, a few sentences consist only of words that English has too, such as "Hay can than".
  const hasty = vietnamese.map(withoutAccents).filter(isEnglish);
  expect(hasty.length).toBeLessThan(vietnamese.length / 50);
});
