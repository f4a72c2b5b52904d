/** @jest-environment node */
import { toEnglish } from './into-english';

it.each([
  // Whatever two people call themselves and each other.
  ['em yêu anh', 'I love you.'],
  ['anh yêu em', 'I love you.'],
  ['Em tên là gì?', "What's your name?"],
  ['Chị ơi, cho em xin thực đơn ạ', 'Can I see the menu, please?'],
  ['anh ấy là ai', 'Who is he?'],
  ['em gái mình 10 tuổi', 'My younger sister is 10 years old.'],
  ['bạn tôi tên là Nam', "My friend's name is Nam."],
  // In a hurry.
  ['toi nay toi ban', "I'm busy tonight."],
  ['Bạn khoẻ ko?', 'How are you?'],
  ['mình thich trà sữa', 'I like milk tea.'],
  // Also where the course words it in two ways, and where a chat's "không" is spelt the same.
  ['ten ban la gi', "What's your name?"],
  ['dieu hoa bi hong roi', 'The air conditioner is broken.'],
  ['Bạn ăn cay được không', 'Can you eat spicy food?'],
  // With room for a name, a place or a number.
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
  // Several at once, and a word alone.
  ['Xin chào! Tôi tên là Nam. Tôi 25 tuổi.', "Hello! My name is Nam. I'm 25 years old."],
  ['bác sĩ', 'doctor'],
  ['ca phe', 'coffee'],
])('knows "%s"', (vietnamese, english) => {
  expect(toEnglish(vietnamese)).toBe(english);
});

it.each([
  ['goes on after a known beginning', 'Hôm nay mình rất mệt vì phải làm việc'],
  ['asks for a name where one could stand', 'Mình tên là gì?'],
  ['has no place where one could stand', 'Mình sống ở với bố mẹ'],
  ['has a shirt where Austria could stand', 'Mình thích áo'],
  ['has a word that is written large where a name could stand', 'Mình là Người Lớn'],
  ['asks what is known as a statement', 'Mình đói?'],
  ['is one of two sentences without its accents', 'ba toi la giao vien'],
  ['is any of several words without its accents', 'ban'],
  ['is about a third one', 'Em trai bạn là bác sĩ'],
  ['is known in part', 'Mình thích trà. Mình ghét người vô ơn.'],
  ['lists words', 'chó, mèo'],
])('knows nothing that %s', (_, text) => {
  expect(toEnglish(text)).toBeUndefined();
});
