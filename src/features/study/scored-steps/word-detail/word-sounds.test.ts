/*
 * Checks how a word's scored phones become one transcription, and how its letter groups become
 * rows of sound, verdict and colour.
 */
import { CMU_IPA_MAPPING } from './cmu-ipa';
import { soundRows, transcriptionOf } from './word-sounds';

const group = (score: number, ...phones: string[]) => ({
  letter: 'x',
  score,
  phones: phones.map((phone_ipa) => ({ phone_ipa })),
});

it("transcribes the scorer's sound codes, skips unknown ones, and writes weak and strong vowels differently", () => {
  const phones = ['HH', 'EH1', 'L', 'OW0', 'SIL', 'AH0', 'AH2', 'ER0', 'ER1'];
  expect(transcriptionOf({ phones: phones.map((phone) => ({ phone })) })).toBe('heləʊəʌərɜ:r');
  expect(Object.keys(CMU_IPA_MAPPING)).toHaveLength(69);
});

/**
 * Both entries have the same sound. The rows below expect 'relax', because the last match in the
 * guide wins.
 */
const guides = [
  { ipa: 'ə', guide: 'older' },
  { ipa: 'ə', guide: 'relax' },
];

// The scores sit on both sides of the two limits. 0.749 gives 74%, so the fraction is cut off and
// not rounded up to a pass.
it.each([
  [group(0.75, 'ə'), { sound: 'ə', verdict: 'Chính xác', color: '#1EB91A' }],
  [group(0.749, 'AH0'), { sound: 'ə', verdict: '74%', color: '#E5A72B', guide: 'relax' }],
  [group(0.5, 'k', 's'), { sound: 'ks', verdict: '50%', color: '#E5A72B' }],
  [group(0.499, 'ə'), { sound: 'ə', verdict: '49%', color: '#E6592C', guide: 'relax' }],
])('turns the letter group %j into the row %j', (letters, row) => {
  expect(soundRows({ letters: [letters] }, guides)).toEqual([{ letter: 'x', ...row }]);
});

it('has no rows without a guide', () => {
  expect(soundRows({ letters: [group(0.2, 'ə')] }, [])).toEqual([]);
});
