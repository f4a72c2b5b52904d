/** @jest-environment node */
import { toEnglish } from './into-english';

it.each([
  // The many Vietnamese words for "I" and "you".
  ['em yêu anh', 'I love you.'],
  ['anh yêu em', 'I love you.'],
  ['Em tên là gì?', "What's your name?"],
  ['Chị ơi, cho em xin thực đơn ạ', 'Can I see the menu, please?'],
  ['anh ấy là ai', 'Who is he?'],
  ['em gái mình 10 tuổi', 'My younger sister is 10 years old.'],
  ['bạn tôi tên là Nam', "My friend's name is Nam."],
  // Typed in a hurry, without accents or with an abbreviation.
  ['toi nay toi ban', "I'm busy tonight."],
  ['Bạn khoẻ ko?', 'How are you?'],
  ['mình thich trà sữa', 'I like milk tea.'],
  // Sentences with two translations in the course, and a word that looks like a short form of "không".
  ['ten ban la gi', "What's your name?"],
  ['dieu hoa bi hong roi', 'The air conditioner is broken.'],
  ['Bạn ăn cay được không', 'Can you eat spicy food?'],
  // Names, places, numbers and the like.
  ['minh ten la lan anh', 'My name is Lan Anh.'],
  ['Mình tên là Nguyễn Thu Hà', 'My name is Nguyễn Thu Hà.'],
  ['em đến từ sài gòn', "I'm from Saigon."],
  ['Tôi sống ở Gò Vấp', 'I live in Go Vap.'],
  ['Mình đến từ Thụy Sĩ', "I'm from Switzerland."],
  ['Đây là Việt Nam', 'This is Vietnam.'],
  ['Mình yêu Chúa', 'I love God.'],
  ['Mình thích Áo', 'I like Austria.'],
  ['con tôi 1 tuổi', 'My child is 1 year old.'],
  ['mình hai mươi lăm tuổi', "I'm twenty-five years old."],
  ['Mình có 2 con trai và một con gái', 'I have 2 sons and one daughter.'],
  ['Tôi thức dậy lúc 6h30 sáng', 'I get up at 6:30 a.m.'],
  ['tôi là kỹ sư', "I'm an engineer."],
  // Several sentences at once, and single words.
  ['Xin chào! Tôi tên là Nam. Tôi 25 tuổi.', "Hello! My name is Nam. I'm 25 years old."],
  ['bác sĩ', 'doctor'],
  ['ca phe', 'coffee'],
])('translates "%s"', (vietnamese, english) => {
  expect(toEnglish(vietnamese)).toBe(english);
});

it.each([
  ['continues after a known beginning', 'Hôm nay mình rất mệt vì phải làm việc'],
  ['has a question word in place of a name', 'Mình tên là gì?'],
  ['has other words in place of a place name', 'Mình sống ở với bố mẹ'],
  ['says "áo", a shirt, in place of "Áo", which is Austria', 'Mình thích áo'],
  ['has an ordinary word with capitals in place of a name', 'Mình là Người Lớn'],
  ['is a question but is only known as a statement', 'Mình đói?'],
  ['could be two sentences, because it has no accents', 'ba toi la giao vien'],
  ['could be several words, because it has no accents', 'ban'],
  ["is about the listener's brother", 'Em trai bạn là bác sĩ'],
  ['is only partly known', 'Mình thích trà. Mình ghét người vô ơn.'],
  ['is a list of words', 'chó, mèo'],
])('returns nothing for a text that %s', (_, text) => {
  expect(toEnglish(text)).toBeUndefined();
});
