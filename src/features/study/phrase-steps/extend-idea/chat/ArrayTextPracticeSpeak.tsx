import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { markWords, type WordMapping } from '../../hidden-words/sentence';
import { STEP, type PracticeEntry, type Step } from './practice';
import { TextPracticeWord, type MarkWords } from './TextPracticeWord';

interface EntryProps {
  data: PracticeEntry;
  step: Step;
  mark: MarkWords;
}

/** A sentence, or the linking word, which is never hidden. */
function TextPracticeSpeak({ data, step, mark }: EntryProps) {
  const ownStep = data.type === 'LINK_WORD' && step !== STEP.RESULT ? STEP.HINT : step;
  return (
    <View style={styles.entry}>
      {data.segments.map((segment, index) => (
        // The key contains the step, so that each step picks a new random letter to show.
        <TextPracticeWord key={`${ownStep}:${index}`} data={segment} step={ownStep} mark={mark} />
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
