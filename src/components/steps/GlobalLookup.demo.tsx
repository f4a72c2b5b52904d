import { Text } from '../Text';
import { GlobalLookup } from './GlobalLookup';

const spoken = (word: string, scores: number[], sounds: string[] = []) => ({
  letters: [...word].map((letter, index) => ({
    letter,
    score: scores[index] ?? 0,
    phones: [{ phone_ipa: sounds[index] }],
  })),
});

const SENTENCE = [
  spoken('Nice', [0.9, 0.95, 0.6, 0.6]),
  spoken('to', [0.8, 0.8]),
  spoken('meet', [0.9, 0.3, 0.3, 0.8]),
  spoken('you', [0.74, 0.745, 0.2]),
];
const WORD = [
  spoken('cheese', [0.9, 0.9, 0.55, 0.55, 0.8, 0.8], ['tʃ', 'tʃ', 'iː', 'iː', 'z', '']),
];

export default function GlobalLookupDemo() {
  const large = { size: 32, weight: 'bold', style: { alignSelf: 'center' } } as const;
  return (
    <>
      <GlobalLookup letters={SENTENCE} {...large} />
      <Text>Kết quả cũ</Text>
      <GlobalLookup letters={SENTENCE} isDisable {...large} />
      <Text>Chỉ âm /iː/</Text>
      <GlobalLookup letters={WORD} isIPA showScoreWord={['iː']} {...large} />
    </>
  );
}
