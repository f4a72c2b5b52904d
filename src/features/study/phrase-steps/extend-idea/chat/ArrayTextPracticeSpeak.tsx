import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import type { WordMapping } from '../../hidden-words/sentence';
import { spokenWords, STEP, type PracticeEntry, type Step } from './practice';
import { TextPracticeWord } from './TextPracticeWord';

interface EntryProps {
  data: PracticeEntry;
  step: Step;
  spoken: readonly string[];
}

/** A sentence, or the linking word, which is never hidden. */
function TextPracticeSpeak({ data, step, spoken }: EntryProps) {
  const ownStep = data.type === 'LINK_WORD' && step !== STEP.RESULT ? STEP.HINT : step;
  return (
    <View style={styles.entry}>
      {data.segments.map((segment, index) => (
        // The key contains the step, so that each step picks a new random letter to show.
        <TextPracticeWord
          key={`${ownStep}:${index}`}
          data={segment}
          step={ownStep}
          spoken={spoken}
        />
      ))}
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

  const spoken = step === STEP.RESULT ? spokenWords(textsSpoken, wordMapping) : [];
  return (
    <View style={styles.entries}>
      {sentencesFormat.map((entry, index) => (
        <TextPracticeSpeak key={index} data={entry} step={step} spoken={spoken} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  heard: { lineHeight: ratioW(24) },
  entries: { gap: ratioW(4) },
  entry: { flexDirection: 'row', flexWrap: 'wrap' },
});
