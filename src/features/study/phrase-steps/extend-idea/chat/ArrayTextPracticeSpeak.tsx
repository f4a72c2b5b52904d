import { StyleSheet, View } from 'react-native';

import { LineEnd } from '#/components/LineEnd';
import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { markWords, type Mark, type WordMapping } from '../../hidden-words/sentence';
import { STEP, type PracticeEntry, type PracticeSegment, type Step } from './practice';
import { TextPracticeWord } from './TextPracticeWord';

interface EntryProps {
  data: PracticeEntry;
  step: Step;
  /** Tells which words were said. */
  mark: (words: readonly string[]) => Mark[];
}

const textOf = (segments: readonly PracticeSegment[]) => segments.map(({ text }) => text).join('');

/** A sentence, or the linking word, which is never hidden. */
function TextPracticeSpeak({ data: { type, segments }, step, mark }: EntryProps) {
  const ownStep = type === 'LINK_WORD' && step !== STEP.RESULT ? STEP.HINT : step;

  /** The words of a segment. If only a part of a word is hidden, the whole word is taken. */
  function wordsAt(index: number) {
    const [before] = textOf(segments.slice(0, index)).match(/\S*$/)!;
    const [after] = textOf(segments.slice(index + 1)).match(/^\S*/)!;
    return `${before}${segments[index]!.text}${after}`.split(/\s+/);
  }

  return (
    <View style={styles.entry}>
      {segments.map((segment, index) => (
        <TextPracticeWord
          // The key contains the step, so that each step picks a new random letter to show.
          key={`${ownStep}:${index}`}
          data={segment}
          step={ownStep}
          marks={mark(wordsAt(index))}
        />
      ))}
      <LineEnd />
    </View>
  );
}

interface Props {
  sentencesFormat: readonly PracticeEntry[];
  step: Step;
  textsSpoken?: string;
  wordMapping?: WordMapping;
}

/** The content of the learner's chat bubble: the sentences to say, or the words that were heard. */
export function ArrayTextPracticeSpeak({ sentencesFormat, step, textsSpoken, wordMapping }: Props) {
  if (step === STEP.USER_SPEAK) {
    return (
      <Text size={16} weight="semibold" style={styles.heard}>
        {textsSpoken ?? '...'}
      </Text>
    );
  }

  const heard = step === STEP.RESULT ? textsSpoken : undefined;
  return (
    <View style={styles.entries}>
      {sentencesFormat.map((entry, index) => (
        <TextPracticeSpeak
          key={index}
          data={entry}
          step={step}
          mark={(words) => markWords(words, heard, wordMapping)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  heard: { lineHeight: ratioW(24) },
  entries: { gap: ratioW(4) },
  entry: { flexDirection: 'row', flexWrap: 'wrap' },
});
