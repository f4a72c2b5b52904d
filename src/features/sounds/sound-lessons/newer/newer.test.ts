import type { IpaDetailItem } from '#/features/sounds/pronunciation/newer-course';

import { playableItems } from './lesson/items';
import { wayOnOf } from './result/ways';

const word = { word_en: 'sheep', check_ipa: '/iː/' };

it('skips items that nobody could finish', () => {
  const items = [
    { type: 'IPA_PAIR', data: { questions: [word, word] } },
    { type: 'IPA_PAIR', data: { questions: [word] } },
    { type: 'IPA_PAIR', data: { questions: [word, { word_en: 'ship' }] } },
    { type: 'IPA_SELECT', data: { answers: [{ text: 'ship' }] } },
    { type: 'IPA_SELECT' },
    { type: 'IPA_PRONUNCIATION', data: word },
    { type: 'IPA_PRONUNCIATION', data: { word_en: 'sheep' } },
    { type: 'IPA_OF_TOMORROW' },
    {},
  ] as IpaDetailItem[];
  expect(playableItems({ data: items }).map((item) => items.indexOf(item))).toEqual([
    0, 3, 5, 7, 8,
  ]);
  expect(playableItems({})).toEqual([]);
});

it.each([
  [{ url: 'https://survey.example/1' }, false, 'survey'],
  [{ url: 'https://survey.example/1' }, true, 'return flow'],
  [{ url: 'javascript:alert(1)' }, false, 'list'],
  [{ url: '' }, false, 'list'],
  [undefined, false, 'list'],
])(
  'after a lesson with the survey %j and isRetentionFlow = %s, opens the %s',
  (survey, isRetention, way) => {
    expect(wayOnOf({ survey }, isRetention)).toBe(way);
  },
);
