import { choicesOf, isRight } from './choices';

it.each([
  ['I’m fine…', { true_answer: "I'm  fine... " }, true],
  ["i'm fine...", { true_answer: "I'm fine..." }, false],
  ['Is Lan here ?', { true_answer: 'Is Lan here?' }, true],
  ['Lan\u00a0eats', { true_answers: ['Lan runs', 'Lan eats'] }, true],
  ['', {}, false],
])('judges the answer %j to %j as right: %j', (answer, data, verdict) =>
  expect(isRight(answer, data)).toBe(verdict),
);

it('offers a text only once, even if it is spelled in two ways', () =>
  expect(choicesOf(['it’s?', 'its?', "it's ?", 'It’s?'])).toEqual(["it's ?", 'its?', 'It’s?']));
