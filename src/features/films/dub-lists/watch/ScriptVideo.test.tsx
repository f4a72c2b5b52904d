import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';

import { ScriptVideo } from './ScriptVideo';

const scripts = [
  { id: 1, script_en: 'Hello!', start_time: 1000, end_time: 2000 },
  { id: 2, script_en: 'Good morning.', start_time: '2000', end_time: '3000' },
  { id: 3, script_en: 'Two teas, please.', start_time: 65000, end_time: 66000 },
];

const colorOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style).color;
const marked = () =>
  scripts.filter(({ script_en }) => colorOf(script_en) === CommonColors.text1).map(({ id }) => id);

it('marks the line that is being said, and keeps it marked until the next one begins', () => {
  render(<ScriptVideo scripts={scripts} time={0} />);
  screen.getByText('01:05');
  const seen = [500, 1000, 2000, 2001, 40000, 65000, 1500].map((time) => {
    screen.rerender(<ScriptVideo scripts={scripts} time={time} />);
    return marked();
  });
  expect(seen).toEqual([[], [1], [1], [2], [2], [3], [1]]);
});
