/** @jest-environment node */
import { formOf, listed } from './data';
import { translateText } from './translate';

it.each([
  // Titles and members of the family, alone or with a name.
  ['Thank you, Sir.', 'Cảm ơn ngài.'],
  ["Thank you, ma'am.", 'Cảm ơn quý bà.'],
  ['Thank you, Doctor.', 'Cảm ơn bác sĩ.'],
  ['Hello, Mum!', 'Xin chào mẹ!'],
  ['This is Dr Brown.', 'Đây là bác sĩ Brown.'],
  ['Hello, Mr. Nam! Nice to meet you.', 'Xin chào ông Nam! Rất vui được gặp bạn!'],
  // Countries, their people and their languages.
  ["I'm Swiss.", 'Mình là người Thụy Sĩ.'],
  ['Are you Korean?', 'Bạn là người Hàn Quốc à?'],
  ['She is from the Netherlands.', 'Cô ấy đến từ Hà Lan.'],
  ['Hello, Vietnam!', 'Xin chào Việt Nam!'],
  ["I'm learning Greek.", 'Mình đang học tiếng Hy Lạp.'],
  // Religions, holidays and months.
  ["I'm Buddhist.", 'Mình theo đạo Phật.'],
  ['I love Christmas.', 'Mình yêu Giáng sinh.'],
  ['I was born in May.', 'Mình sinh vào tháng Năm.'],
  // Names, some of which are also ordinary words.
  ["I'm Brian.", 'Mình là Brian.'],
  ["I'm Will.", 'Mình là Will.'],
  ['My name is Rose Brown.', 'Mình tên là Rose Brown.'],
  ['I like Facebook.', 'Mình thích Facebook.'],
])('translates "%s" into Vietnamese', (english, vietnamese) => {
  expect(translateText(english, 'en')).toBe(vietnamese);
});

it.each([
  'Thank you, Captain.',
  'This is Monday.',
  'My name is Sir.',
  "I'm from Swiss.",
  'I like Greek.',
  'I like turkey.',
])('doesn\'t mistake a word of "%s" for a name', (english) => {
  expect(translateText(english, 'en')).toBeUndefined();
});

it('knows each country and its people in both languages', () => {
  const unknown = listed('{country}').flatMap(({ vietnamese: [name = ''], english }) => {
    const [country, people] = [formOf(english, 0), formOf(english, 1)];
    const sentences = [`I'm from ${country}.`, `I'm ${people}.`];
    const isKnown = sentences.every((text) => translateText(text, 'en')?.includes(name));
    return isKnown && translateText(`Bạn là người ${name} à?`, 'vi') ? [] : [english];
  });
  expect(unknown).toEqual([]);
});
