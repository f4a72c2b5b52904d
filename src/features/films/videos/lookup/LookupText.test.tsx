import { render, screen } from '@testing-library/react-native';

import { LookupText } from './LookupText';

it('shows stressed parts in capitals, and the rest of their words as it came', () => {
  render(
    <LookupText disabled wordStress={['You', 'known']}>
      “You’re (well-known), aren’t you…”
    </LookupText>,
  );
  const words = ['YOU’re', 'well-KNOWN', 'aren’t', 'you…'];
  expect(words.filter((word) => screen.queryByText(word))).toEqual(words);
});
