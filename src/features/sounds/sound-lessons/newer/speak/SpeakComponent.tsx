/*
 * Lays out one pane of the two-word step: the task, an optional picture and the word, in a
 * vertical scroll view of its own. It keeps no state, and the parent passes in the letters and
 * flags of this word. Both panes stay mounted while the parent slides the row, so the one that
 * isn't shown is handed to `useOutOfSight`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import type { PairWord } from '#/features/sounds/pronunciation/newer-course';
import { useOutOfSight } from '#/hooks/out-of-sight';
import type { ScoredWord } from '#/media/speech/types';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { SpokenWord } from './SpokenWord';

interface Props {
  data: PairWord;
  /** What the learner is asked to do with the word. */
  question?: string;
  /**
   * Unset until something has been recognised in a take of this word.
   */
  letters?: readonly ScoredWord[];
  isShown: boolean;
  /**
   * False for the pane out of view, even while the other word is playing.
   */
  isPlaying: boolean;
  /**
   * Blocks the speaker button while a take is busy. Scrolling still works.
   */
  isDisable: boolean;
  onHear: () => void;
}

/** One word of a pair, as wide as the screen. */
export const SpeakComponent = ({
  data,
  question,
  letters,
  isShown,
  isPlaying,
  isDisable,
  onHear,
}: Props) => (
  <View style={styles.pane} {...useOutOfSight(!isShown)}>
    <ScrollView bounces={false} contentContainerStyle={styles.content}>
      <Text size={12} style={styles.question}>
        {question}
      </Text>
      {!!data.image && <Picture source={{ uri: data.image }} style={styles.picture} aria-hidden />}
      <SpokenWord
        word={data}
        letters={letters}
        isPlaying={isPlaying}
        isDisabled={isDisable}
        onHear={onHear}
      />
    </ScrollView>
  </View>
);

/**
 * The pane has to be exactly as wide as the distance the parent slides for each word, or the
 * second word would stop off centre. `flexGrow` centres short content vertically and still lets
 * long content scroll.
 */
const styles = StyleSheet.create({
  pane: { width: CommonSize.srcWidth },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(16),
    paddingVertical: ratioW(16),
  },
  question: { maxWidth: '80%', textAlign: 'center', color: '#455A64' },
  picture: {
    width: ratioH(192),
    height: ratioH(192),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.gray3,
    // Keeps a mouse from dragging the picture out of the page.
    pointerEvents: 'none',
  },
});
