import { questionsOf, startWatching, watch, type WatchEvent } from './questions';

const answers = [{ text: 'a', is_right_answer: true }, { text: 'b' }];
const at = (timestamp: number) => ({ timestamp, answers });

/**
 * An event while the learner watches. A number is the position that the video has reached, in milliseconds.
 */
type Happening = number | 'end' | 'pick' | 'go on';

const eventOf = (happening: Happening): WatchEvent => {
  if (typeof happening === 'number') return { type: 'progress', position: happening };
  return happening === 'pick' ? { type: 'pick', answer: answers[1]! } : { type: happening };
};

it.each<[string, { timestamp?: number; answers?: typeof answers }[], Happening[], string]>([
  ['plays up to the question', [at(1000)], [999], '0'],
  ['stops at the question', [at(1000)], [1000], '0 asking'],
  ['allows seeking after the last answer', [at(1000)], [1000, 'pick'], '0 asking open'],
  ['closes an answered question a while later', [at(1000)], [1000, 'pick', 'go on'], '1 open'],
  ['asks no question twice', [at(1000), at(5000)], [1000, 'pick', 1200, 'go on', 1300], '1'],
  ['accepts only one answer', [at(1000), at(5000)], [1000, 'pick', 'pick', 'go on'], '1'],
  [
    'asks a question at the end if the video is too short to reach it',
    [at(99_000)],
    [9000, 'end'],
    '0 asking',
  ],
  [
    'asks all remaining questions after the end',
    [at(99_000), at(99_000)],
    ['end', 'pick', 'go on'],
    '1 asking',
  ],
  ['allows seeking if there are no questions', [], [5000, 'end'], '0 open'],
  ['drops a question without answers', [{ timestamp: 0 }], [5000], '0 open'],
])('%s', (_name, list, happenings, expected) => {
  const questions = questionsOf({ questions: list });
  const { index, isAsking, isOpen } = happenings
    .map(eventOf)
    .reduce((now, event) => watch(now, event, questions), startWatching(questions));
  expect(`${index}${isAsking ? ' asking' : ''}${isOpen ? ' open' : ''}`).toBe(expected);
});
