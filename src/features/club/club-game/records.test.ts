import { shortName } from './records';

it.each([
  [' Trần Thu Hà ', 'Hà'],
  [undefined, 'Học viên'],
  // Some users have kept the default name.
  ['Học viên THE LUMORA', 'Học viên'],
  ['Nguyenthithanhhuong', 'Nguyenthitha…'],
])('shows the name "%s" as "%s"', (username, name) => {
  expect(shortName({ username })).toBe(name);
});
