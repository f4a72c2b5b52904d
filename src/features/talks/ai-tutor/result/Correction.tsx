import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ChatControl } from '#/components/chat/ChatControl';
import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { saveSentence } from '#/features/study/study-lessons/save-sentence';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { FixedSentence } from './requests';

const FIXED_COLOR = '#1DAD87';

interface Props {
  sentence: FixedSentence;
  /** Whether the bookmark stays visible after some parts of the sentence have been saved. */
  marksParts: boolean;
}

/** One of the learner's sentences, what is wrong with it, and how it should be. */
export function Correction({ sentence, marksParts }: Props) {
  const { user_sentence, explanation, fixed_sentence, separated_sentences: parts = [] } = sentence;
  const [isSaved, setSaved] = useState(sentence.is_saved);
  const isMarkHidden = isSaved && parts.length > 0 && !marksParts;

  const save = () =>
    saveSentence({
      sentence: fixed_sentence,
      meaning: '',
      parts,
      // If the sentence has parts, the bookmark always adds and never removes, because `isSaved` doesn't say
      // which parts are saved.
      isSaved: isSaved && !parts.length,
      source: 'QUIBO_SUMMARY',
      onChange: setSaved,
    });

  return (
    <View style={styles.correction}>
      <Text size={16} weight="semibold" style={styles.text}>
        {user_sentence}
      </Text>
      {!!explanation && (
        <Text size={14} style={[styles.text, styles.explanation]}>
          {explanation}
        </Text>
      )}
      <View style={styles.row}>
        <View style={styles.marker}>
          <Icon name="check-circle" size={ratioW(20)} color={FIXED_COLOR} />
        </View>
        <Text size={16} weight="semibold" style={[styles.text, styles.fixed]}>
          {fixed_sentence}
        </Text>
        {isSaved !== undefined && !isMarkHidden && (
          <View style={styles.save}>
            <ChatControl icon="bookmark" label="Lưu câu" isOn={isSaved} onPress={save} />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  correction: { gap: ratioW(6) },
  text: { lineHeight: ratioW(22) },
  explanation: { color: CommonColors.text8 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: ratioW(8) },
  marker: { paddingTop: ratioW(1) },
  fixed: { flex: 1, color: FIXED_COLOR },
  // Puts the button's round background level with the first line of text.
  save: { marginVertical: ratioW(-9) },
});
