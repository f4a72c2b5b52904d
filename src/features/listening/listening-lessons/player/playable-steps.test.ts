import type { ListenStep } from '../records';
import { playableSteps } from './playable-steps';

const choice = { answer_text_1: 'tea', answer_text_2: 'milk' };

it.each<[string, string, object | undefined, boolean]>([
  ['a kind that lessons always skip', 'NGHE_THUC_TE_1', { answers: ['tea'] }, false],
  ['an unknown kind', 'NGHE_HIEU_9', choice, false],
  ['a step without content', 'NGHE_HIEU_2', undefined, false],
  ['a choice', 'NGHE_HIEU_2', choice, true],
  ['a choice without a right answer', 'SUMMARY_2', { answer_text_2: 'milk' }, false],
  ['a choice of pictures', 'NGHE_HIEU_1', { answer_image_1: 'tea.png' }, true],
  ['a choice of pictures without pictures', 'NGHE_HIEU_1', choice, false],
  ['as many words as blanks', 'NGHE_HIEU_4', { question: 'Hot _ and _.', ...choice }, true],
  ['fewer words than blanks', 'NGHE_HIEU_4', { question: '_ _ and _.', ...choice }, false],
  [
    'no word for the first blank',
    'NGHE_HIEU_4',
    { question: '_ tea', ...choice, answer_text_1: ' ' },
    false,
  ],
  ['a question without blanks', 'NGHE_HIEU_4', { question: 'Hot tea.', ...choice }, true],
  ['no list of answers', 'NGHE_THUC_TE_2', { question: 'Tea?' }, false],
  ['an empty list of answers', 'NGHE_THUC_TE_8', { answers: [] }, false],
  ['a film', 'NGHE_THUC_TE_3', { video: 'tea.mp4' }, true],
  ['no film to watch', 'NGHE_THUC_TE_3', { subtitles: [] }, false],
  ['fewer answers than blanks', 'NGHE_THUC_TE_7', { question: '_ _', answers: ['hot'] }, false],
])('knows whether a step can be played: %s (%s with %j): %s', (_, type_learn, data, isPlayed) => {
  const step = { type_learn, data } as ListenStep;
  expect(playableSteps({ lesson_data: [step] })).toEqual(isPlayed ? [step] : []);
});

it('finds no playable steps in a lesson without steps', () => {
  expect(playableSteps({})).toEqual([]);
});
