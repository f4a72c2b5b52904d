import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalCircularProgress } from '#/components/score/GlobalCircularProgress';
import { Text } from '#/components/Text';
import { useTimedContent } from '#/components/toasts/timed-content';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { soundReaction } from '../../take/reaction';

interface Take {
  /**
   * The score of the sound under study, from 0 to 100. Undefined if the sound didn't occur in what was said.
   */
  score?: number;
  /** How often the word has been said, this take included. */
  countSpeak: number;
}

export interface AlertScoreIpaHandle {
  handleShow: (take: Take) => void;
  handleHide: () => void;
}

/** How long the alert stays visible, in milliseconds. */
const STAY = 3000;

/**
 * An alert with the score of the sound under study and a short reaction to the take. It floats above the bar
 * at the bottom of a step.
 */
export function AlertScoreIpa({ ref }: { ref: Ref<AlertScoreIpaHandle> }) {
  const alert = useTimedContent<{ score?: number; text: string }>(STAY);

  useImperativeHandle(ref, () => ({
    handleShow: ({ score, countSpeak }) =>
      alert.show({ score, text: soundReaction(score, countSpeak <= 1).text }),
    handleHide: alert.hide,
  }));

  if (!alert.content) return null;
  const { score, text } = alert.content;
  return (
    <View pointerEvents="none" style={styles.place}>
      <View accessibilityRole="alert" accessibilityLiveRegion="polite" style={styles.pill}>
        <GlobalCircularProgress
          fill={score}
          isAlwayShowScore
          size={ratioW(48)}
          strokeWidth={ratioW(3)}
          titleStyle={{ fontSize: ratioW(score !== undefined && score > 99 ? 12 : 17) }}
        />
        <Text size={14} weight="semibold">
          {text}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: ratioW(-88), left: 0, right: 0, alignItems: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    paddingVertical: ratioW(4),
    paddingLeft: ratioW(8),
    paddingRight: ratioW(20),
    borderRadius: ratioW(32),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 16px ${CommonColors.shadow4}`,
  },
});
