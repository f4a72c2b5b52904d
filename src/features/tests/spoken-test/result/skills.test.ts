import { CommonColors } from '#/theme/colors';

import { testSkillsOf } from './skills';

const { green, orange, red3 } = CommonColors;

it.each([
  [3, green],
  [3.5, orange],
  [6, orange],
  [7, red3],
])('shows a response time of %d seconds in %s', (score, color) => {
  const [[, reflection] = []] = testSkillsOf({ reflection: { score } });
  expect(reflection).toEqual({ label: 'PHẢN XẠ', value: `${score}s`, color });
});

it('leaves out skills that weren’t scored or shouldn’t be shown', () => {
  const nothing = { pronunciation: { score: 80 }, reflection: {}, extend_idea: { level: '' } };
  expect(testSkillsOf(nothing).flat().filter(Boolean)).toEqual([]);
});
