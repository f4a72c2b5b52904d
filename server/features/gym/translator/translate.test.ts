/** @jest-environment node */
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
])('says what "%s" means', (english, vietnamese) => {
  expect(translateText(english, 'en')).toBe(vietnamese);
});
