/*
 * Checks the scoring rules at their limits, with values just below and exactly on them.
 */
import { faceOf, mayGoOn, recordingOf, toScore } from './scoring';

// In floating point, 0.29 * 100 and 0.57 * 100 fall just short of 29 and 57, so a bare
// `Math.floor` would give 28 and 56.
it.each([
  [undefined, 0, 'Cố lên nhé'],
  [0.29, 29, 'Cố lên nhé'],
  [0.499, 49, 'Cố lên nhé'],
  [0.5, 50, 'Cố lên nhé, sắp chính xác rồi'],
  [0.57, 57, 'Cố lên nhé, sắp chính xác rồi'],
  [0.699, 69, 'Cố lên nhé, sắp chính xác rồi'],
  [0.7, 70, 'Xuất sắc'],
])('turns a total of %s into the score %i, and says "%s"', (total, score, text) => {
  expect(toScore(total)).toBe(score);
  expect(faceOf(score).text).toBe(text);
});

// In the last row, 69 and 30 are two fair tries despite the miss between them.
it.each([
  [[], false],
  [[69], false],
  [[70, 10], true],
  [[20, 25, 29], false],
  [[69, 10], false],
  [[69, 10, 30], true],
])('after the scores %j, lets the learner continue: %s', (scores, isOpen) => {
  expect(mayGoOn(scores)).toBe(isOpen);
});

it.each([
  [{ audio_url: 'url', audio_path: 'path' }, 'host/', 'url'],
  [{ audio_url: '', audio_path: 'path' }, 'host/', 'host/path'],
  [{ audio_path: 'path' }, undefined, undefined],
  [{}, 'host/', undefined],
])('finds the recording of %j, with the host %s, at %s', (reply, host, address) => {
  expect(recordingOf(reply, host)).toBe(address);
});
