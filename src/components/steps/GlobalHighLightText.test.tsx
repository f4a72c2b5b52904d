import { render, screen } from '@testing-library/react-native';

import { GlobalHighLightText } from './GlobalHighLightText';

test.each([
  ['tôi thích dog lắm', 'dog', 'Tôi thích dog lắm', 'dog'],
  ['dog rất vui', 'dog', 'Dog rất vui', 'Dog'],
  ['hẹn bạn Monday nhé', 'Monday', 'Hẹn bạn Monday nhé', 'Monday'],
])('"%s" with "%s"', (content, lightWords, sentence, word) => {
  render(<GlobalHighLightText content={content} lightWords={lightWords} />);
  expect(screen.getByText(sentence)).toBeOnTheScreen();
  expect(screen.getByText(word)).toBeOnTheScreen();
});

test('a sentence without the word stays as it is', () => {
  render(<GlobalHighLightText content="tôi thích mèo" lightWords="dog" />);
  expect(screen.getByText('tôi thích mèo')).toBeOnTheScreen();
});
