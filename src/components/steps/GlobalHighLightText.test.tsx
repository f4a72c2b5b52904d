import { render, screen } from '@testing-library/react-native';

import { GlobalHighLightText } from './GlobalHighLightText';

test.each([
  ['tôi thích dog lắm', 'dog', 'Tôi thích dog lắm', 'dog'],
  ['dog rất vui', 'dog', 'Dog rất vui', 'Dog'],
  ['Bạn nói HELLO đi', 'hello', 'Bạn nói hello đi', 'hello'],
  ['Tôi\u00a0nói thank\u00a0you', 'thank you ', 'Tôi\u00a0nói thank\u00a0you', 'thank\u00a0you'],
  ['tôi…\nnói “don’t”', "don't", 'Tôi…\nnói “don’t”', 'don’t'],
])('in "%s", the word "%s" is highlighted', (content, lightWords, sentence, word) => {
  render(<GlobalHighLightText content={content} lightWords={lightWords} />);
  const exactly = { normalizer: (text: string) => text };
  expect(screen.getByText(sentence, exactly)).toBeOnTheScreen();
  expect(screen.getByText(word, exactly)).toBeOnTheScreen();
});

test.each(['cat', 'Dog'])('in "tôi thích dog", the word "%s" is not highlighted', (word) => {
  render(<GlobalHighLightText content="tôi thích dog" lightWords={word} />);
  expect(screen.getByText('tôi thích dog')).toBeOnTheScreen();
});
