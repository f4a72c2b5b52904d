import { formatLink, youTubeIdFromLink } from './links';

it.each([
  [['https://a.vn/s?x=1#old#er', '0912', 7], 'https://a.vn/s?x=1#phone=0912&user_id=7'],
  [['https://a.vn/s'], 'https://a.vn/s#phone=null&user_id=null'],
] as [Parameters<typeof formatLink>, string][])(
  'adds the learner to the address: %p',
  (parts, link) => expect(formatLink(...parts)).toBe(link),
);

it.each([
  ['https://www.youtube.com/watch?v=a-B_1&t=5', 'a-B_1'],
  ['m.youtube.com/watch?list=x&v=abc#t', 'abc'],
  ['http://youtube.com/embed/abc?rel=0', 'abc'],
  ['youtu.be/abc/', 'abc'],
  ['https://www.youtube.com/watch?list=x', undefined],
  ['https://example.com/watch?v=abc', undefined],
  [undefined, undefined],
])('finds in the link %p the YouTube id %p', (link, id) =>
  expect(youTubeIdFromLink(link)).toBe(id),
);
