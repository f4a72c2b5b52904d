import { maskName, sayTo } from './said-text';

test.each<[string, string[], string]>([
  ['Nam XAU', ['xau', '('], 'Nam ***'],
  ['Toxauto (An)', ['xau', '('], 'To***to *An)'],
  ['Nam.', ['', '.'], 'Nam*'],
  // The field takes 16 characters, and here the last one is a blank.
  ['Nguyễn Thị Hồng ', [], 'Nguyễn Thị Hồng'],
  ['  Nam xau ', ['xau'], 'Nam ***'],
  ['  ', [], ''],
])('%p, without %p, is called %p', (name, black_list_word, kept) => {
  const questions = [{ type: 'START' }, { type: 'USERNAME', data: { black_list_word } }];
  expect(maskName(name, questions)).toBe(kept);
});

test.each([
  ['Chào <g>%username%</g>! Bạn là?', 'Chào Lan Anh! Bạn là?', [[1, 2]]],
  ['%username%, %username%', 'Lan Anh, %username%', []],
  [
    ' Học  <g>tiếng Anh</g>\nđể <g>nói</g>',
    'Học tiếng Anh để nói',
    [
      [1, 2],
      [4, 4],
    ],
  ],
  [undefined, '...', []],
])('%p is said as %p', (text, content, spans) => {
  const said = sayTo('Lan Anh', text);
  expect(said.content).toBe(content);
  expect(said.highlightSegments.map(({ start, end }) => [start, end])).toEqual(spans);
});

it('takes a name as it is', () => {
  expect(sayTo("$& $'", 'Chào %username%!').content).toBe("Chào $& $'!");
});
