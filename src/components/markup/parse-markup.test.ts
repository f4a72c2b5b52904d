import { parseMarkup } from './parse-markup';

const b = (text: string) => ({ tag: 'b', text });
const plain = (text: string) => ({ text });

test.each([
  ['a text without tags', 'Hello', [plain('Hello')]],
  ['an empty text', '', []],
  [
    'a span in a sentence',
    'I admire <b>my parent</b>.',
    [plain('I admire '), b('my parent'), plain('.')],
  ],
  ['spans in a row', '<b>a</b><r>b</r>', [b('a'), { tag: 'r', text: 'b' }]],
  ['any closing tag as the end of a span', '<b>a</g> c', [b('a'), plain(' c')]],
  ['an attribute as part of the tag’s name', '<b x="1">a</b>', [{ tag: 'b x="1"', text: 'a' }]],
  ['a span inside another one as plain text', '<b>x <g>y</g></b>', [b('x <g>y'), plain('</b>')]],
  ['an open tag as plain text', 'a <b>c', [plain('a <b>c')]],
  ['a closing tag without its end as plain text', '<b>a</b', [plain('<b>a</b')]],
  [
    'a span with a line break as plain text',
    '<b>a\nc</b>\n<b>d</b>',
    [plain('<b>a\nc</b>\n'), b('d')],
  ],
  ['line breaks outside spans', 'a\n<b>c</b>\nd', [plain('a\n'), b('c'), plain('\nd')]],
  [
    'a lone "<" as the start of a tag',
    'a < b <g>c</g>',
    [plain('a '), { tag: ' b <g', text: 'c' }],
  ],
  ['a heart as plain text', 'I <3 you', [plain('I <3 you')]],
  ['a number as its digits', 7 as unknown as string, [plain('7')]],
])('reads %s', (_, markup, pieces) => {
  expect(parseMarkup(markup)).toEqual(pieces);
});
