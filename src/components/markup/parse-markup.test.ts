import { parseMarkup } from './parse-markup';

const b = (text: string) => ({ tag: 'b', text });
const plain = (text: string) => ({ text });

test.each([
  ['no tags', 'Hello', [plain('Hello')]],
  ['nothing', '', []],
  [
    'a span in a sentence',
    'I admire <b>my parent</b>.',
    [plain('I admire '), b('my parent'), plain('.')],
  ],
  ['spans in a row', '<b>a</b><r>b</r>', [b('a'), { tag: 'r', text: 'b' }]],
  ['any closing tag closes', '<b>a</g> c', [b('a'), plain(' c')]],
  ['an attribute belongs to the name', '<b x="1">a</b>', [{ tag: 'b x="1"', text: 'a' }]],
  ['spans do not nest', '<b>x <g>y</g></b>', [b('x <g>y'), plain('</b>')]],
  ['an open tag stays as typed', 'a <b>c', [plain('a <b>c')]],
  ['a closing tag without its end', '<b>a</b', [plain('<b>a</b')]],
  ['a line break inside', '<b>a\nc</b>\n<b>d</b>', [plain('<b>a\nc</b>\n'), b('d')]],
  ['a line break elsewhere', 'a\n<b>c</b>\nd', [plain('a\n'), b('c'), plain('\nd')]],
  [
    'a lone "<" takes the words up to the next tag',
    'a < b <g>c</g>',
    [plain('a '), { tag: ' b <g', text: 'c' }],
  ],
  ['a heart', 'I <3 you', [plain('I <3 you')]],
  ['a bare number', 7 as unknown as string, [plain('7')]],
])('%s', (_, markup, pieces) => {
  expect(parseMarkup(markup)).toEqual(pieces);
});
