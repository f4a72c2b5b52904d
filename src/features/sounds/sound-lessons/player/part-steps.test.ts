/*
 * Checks how the questions of a part become player steps. `spoken`, `guided` and `heard` build the
 * questions, and `told` flattens the resulting steps into short strings, so that each case can
 * compare player, content and order at once. The last test covers `shapePart`, which builds on the
 * same steps.
 */
import type { IpaQuestion } from '#/features/sounds/pronunciation/course';

import { partSteps, shapePart } from './part-steps';

/**
 * `data` is merged after `more`, so an override such as `silent` replaces single fields and keeps
 * the default word.
 */
const spoken = (word: string, more: IpaQuestion = {}): IpaQuestion => ({
  type_learn: 'LUYEN_TAP',
  ...more,
  data: { word, content: word, check_ipa: '/iː/', ...more.data },
});
const guided = (word: string) => spoken(word, { video_instruction_path: `${word}.mp4` });
/**
 * Has neither a word nor a sound, so only `answer_list` decides whether it is playable, and `told`
 * falls back to `content`.
 */
const heard = (answer_list?: string[]): IpaQuestion => ({
  type_learn: 'KIEM_TRA',
  data: { content: 'sh_p', answer_list },
});
const silent = spoken('hush', { data: { check_ipa: '//' } });

/** Lists the steps of a part, as "Speak: sheep", or as "Speak: sheep.mp4" for a guide video. */
const told = (part: Parameters<typeof partSteps>[0], questions?: IpaQuestion[]) =>
  partSteps(part, questions).map(({ player, data }) => {
    const shown = data.map((step) =>
      step.is_tutorial ? step.video_path : (step.data?.word ?? step.data?.content),
    );
    return `${player}: ${shown.join(', ')}`;
  });

// Pairs are cut by position before they are checked. In the fourth case, indexes 0 and 1 fail
// because of `silent`, 2 and 3 form a pair, and "eat" at index 4 has no partner.
it.each<[string, Parameters<typeof told>, string[]]>([
  [
    'makes a guide video a step of its own',
    ['HOC_PHAT_AM', [guided('sheep'), spoken('seat')]],
    ['Speak: sheep.mp4', 'Speak: sheep', 'Speak: seat'],
  ],
  [
    'skips a question that nobody could finish, together with its guide video',
    ['HOC_PHAT_AM', [spoken('seat'), { ...guided('hush'), data: { word: 'hush' } }]],
    ['Speak: seat'],
  ],
  [
    'makes one pair of two questions',
    ['CAP_TU', ['sheep', 'ship', 'seat', 'sit'].map((word) => spoken(word))],
    ['Pair: sheep, ship', 'Pair: seat, sit'],
  ],
  [
    'skips a pair without two words, and keeps the others together',
    ['CAP_TU', [spoken('sheep'), silent, spoken('seat'), spoken('sit'), spoken('eat')]],
    ['Pair: seat, sit'],
  ],
  [
    'chooses the steps of a practice by its questions, and skips those that nobody could finish',
    [
      'LUYEN_TAP',
      [
        heard(['ship', 'sheep']),
        heard([]),
        heard(),
        spoken('sheep'),
        silent,
        spoken('seat', { type_learn: 'HOC_PHAT_AM' }),
        spoken('sit', { type_learn: 'CAP_TU' }),
        {},
      ],
    ],
    ['Pratice: sh_p', 'Pratice_pronunciation: sheep', 'Speak: seat'],
  ],
])('%s', (_, part, steps) => expect(told(...part)).toEqual(steps));

it('returns undefined if there is nothing to play', () => {
  expect(shapePart('HOC_PHAT_AM', {})).toBeUndefined();
  // `turn_play` alone isn't enough for a result: without steps, it is dropped too.
  expect(shapePart('LUYEN_TAP', { questions: [silent], turn_play: 7 })).toBeUndefined();
});
