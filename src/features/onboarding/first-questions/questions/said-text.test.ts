import { maskName, sayTo } from './said-text';

test.each<[string, string[], string]>([
  ['Nam XAU', ['xau', '('], 'Nam ***'],
  ['Toxauto (An)', ['xau', '('], 'To***to *An)'],
  ['Nam.', ['', '.'], 'Nam*'],
  // The name field takes 16 characters, so a name can be cut off right after a space.
  ['Nguyễn Thị Hồng ', [], 'Nguyễn Thị Hồng'],
  ['  Nam xau ', ['xau'], 'Nam ***'],
  ['  ', [], ''],
])('turns the name %p, given the forbidden words %p, into %p', (name, black_list_word, kept) => {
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
])('turns the text %p into %p', (text, content, spans) => {
  const said = sayTo('Lan Anh', text);
  expect(said.content).toBe(content);
  expect(said.highlightSegments.map(({ start, end }) => [start, end])).toEqual(spans);
});

it('inserts a name unchanged, even if it contains replacement patterns', () => {
  expect(sayTo("$& $'", 'Chào %username%!').content).toBe("Chào $& $'!");
});
