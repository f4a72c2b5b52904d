import { nextFilm, OPENING, type FilmEvent, type VideoQuestion } from './film';

jest.mock('#/platform/device', () => ({ osName: 'android' }));

const answer = { answer_start_timestamp: 20_000, answer_end_timestamp: 22_000 };
const asks = (more?: VideoQuestion) => ({
  intro_end_timestamp: 10_000,
  answers: [answer],
  ...more,
});
const later = asks({ intro_start_timestamp: 12_000, intro_end_timestamp: 15_000 });

/** What happens to the film. A number is a position that the player reports, in milliseconds. */
type Happening = number | 'ready' | 'pick' | 'end';

function eventOf(happening: Happening): FilmEvent {
  if (typeof happening === 'number') return { type: 'progress', position: happening };
  return happening === 'pick' ? { type: 'pick', answer } : { type: happening };
}

const replied: Happening[] = [9800, 'pick', 20_100, 21_760];

it.each<[string, VideoQuestion[], Happening[], string]>([
  ['plays without questions', [], ['ready', 50_000], 'leadIn 0'],
  ['finishes at the end of the video', [], ['end', 100], 'finished 0'],
  ['jumps to the first lead-in', [later], ['ready'], 'leadIn 0 to 12000'],
  ['jumps to the lead-in only once', [later], ['ready', 12_100, 'ready'], 'leadIn 0'],
  ['plays until shortly before the end of the lead-in', [asks()], [9759], 'leadIn 0'],
  [
    'asks shortly before the end of the lead-in, and waits',
    [asks()],
    [9760, 30_000, 'end'],
    'question 0',
  ],
  ['jumps to the reply', [asks()], [9800, 'pick'], 'reply 0 to 20000'],
  ['accepts only one answer', [asks()], [9800, 'pick', 20_100, 'pick'], 'reply 0'],
  ['finishes after the last reply', [asks()], replied, 'finished 0'],
  ['jumps to the next lead-in', [asks(), later], replied, 'leadIn 1 to 12000'],
  [
    'continues without a jump if the next lead-in starts at 0',
    [asks(), asks({ intro_start_timestamp: 0 })],
    replied,
    'leadIn 1',
  ],
  [
    'ignores positions from before a jump',
    [asks(), later],
    [...replied, 21_900],
    'leadIn 1 to 12000',
  ],
  [
    'asks the next question at the end of its lead-in',
    [asks(), later],
    [...replied, 21_900, 12_100, 14_800],
    'question 1',
  ],
  [
    'asks at once if the first position after a jump is already at the end of the lead-in',
    [asks(), later],
    [...replied, 14_800],
    'question 1',
  ],
  ['plays the outro', [asks({ outro_start_timestamp: 30_000 })], [...replied, 39_000], 'outro 0'],
  [
    'plays the outro to its very end',
    [asks({ outro_start_timestamp: 30_000, outro_end_timestamp: 33_000 })],
    [...replied, 32_999],
    'outro 0',
  ],
  [
    'finishes at the end of the outro',
    [asks({ outro_start_timestamp: 30_000, outro_end_timestamp: 33_000 })],
    [...replied, 33_000],
    'finished 0',
  ],
  ['skips a question without answers', [asks({ answers: [] }), later], [9800], 'leadIn 1 to 12000'],
  [
    'plays the outro of a question without answers',
    [asks({ answers: undefined, outro_start_timestamp: 30_000 })],
    [9800],
    'outro 0 to 30000',
  ],
])('%s', (_name, questions, happenings, expected) => {
  const { phase, index, jump } = happenings
    .map(eventOf)
    .reduce((film, event) => nextFilm(film, event, questions), OPENING);
  expect(`${phase} ${index}${jump ? ` to ${jump.to}` : ''}`).toBe(expected);
});
