import { shortName } from './records';

it.each([
  [' Trần Thu Hà ', 'Hà'],
  [undefined, 'Học viên'],
  // Some have kept the name that they were given for want of one.
  ['Học viên THE LUMORA', 'Học viên'],
  ['Nguyenthithanhhuong', 'Nguyenthitha…'],
])('calls "%s" %s', (username, name) => {
  expect(shortName({ username })).toBe(name);
});
