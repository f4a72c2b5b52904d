import { achievementsOf, nameOnCertificate } from './certificate';

const words = { vocab_quantity: 900 };

it.each([
  [
    { average_ipa_score: 85, listening_time: 40, total_duration: 20 },
    ['phát âm 85%', 'nghe hiểu 40'],
  ],
  [{ average_ipa_score: 60, listening_time: 10, total_duration: 20 }, ['ngày 20', 'phát âm 60']],
  // A good pronunciation score is listed only once, even when there is room left.
  [{ average_ipa_score: 85, listening_time: 10, total_duration: 0 }, ['phát âm 85%']],
  [{ average_ipa_score: 70, listening_time: 31 }, ['nghe hiểu 31', 'phát âm 70']],
])('for %j, lists the vocabulary and %j', (certificate, expected) => {
  const told = achievementsOf({ ...words, ...certificate });
  expect(told.map(({ label, value }) => `${label} ${value}`)).toEqual(['từ vựng 900', ...expected]);
});

it.each([
  ['Học viên The Lumora', 'Lan', 'Lan'],
  ['Học viên The Lumora', null, 'Học viên The...'],
  ['', 'Lan', 'Học viên The Lumora'],
  ['123456789012', null, '123456789012'],
  ['1234567890123', null, '123456789012...'],
])('turns the username "%s" and the name "%s" into "%s"', (username, name, expected) => {
  expect(nameOnCertificate({ username, name })).toBe(expected);
});
