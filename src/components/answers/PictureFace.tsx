import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Text } from '#/components/Text';
import { Grayscale } from '#/platform/drawing/grayscale';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import type { Verdict } from './AnswerRow';

interface Props {
  uri?: string;
  /** The text to show if the picture is missing or can't be loaded. */
  words?: string;
  isFaint?: boolean;
  /** Marks the picture as right or wrong. */
  verdict?: Verdict;
}

/** The content of an answer card with a picture. The card around it has the name for screen readers. */
export function PictureFace({ uri, words, isFaint = false, verdict }: Props) {
  const [lost, setLost] = useState<string>();
  return (
    <>
      <Grayscale isOn={isFaint} style={[styles.fill, isFaint && styles.faint]}>
        {uri && uri !== lost ? (
          <GlobalImage source={{ uri }} alt="" style={styles.fill} onError={() => setLost(uri)} />
        ) : (
          <View style={[styles.fill, styles.lost]}>
            <Text size={14} weight="semibold" style={styles.words}>
              {words}
            </Text>
          </View>
        )}
      </Grayscale>
      {verdict && (
        <View style={[styles.fill, styles.mark, styles[verdict]]}>
          <Icon
            name={verdict === 'right' ? 'check' : 'x'}
            size={ratioW(44)}
            color={CommonColors.white}
          />
        </View>
      )}
    </>
  );
}

/** An opacity of 70 %, as the last two digits of a hex colour. */
const MARK_ALPHA = 'B3';

const styles = StyleSheet.create({
  fill: { position: 'absolute', ...absoluteStyle },
  faint: { opacity: 0.3 },
  lost: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: ratioW(8),
    backgroundColor: CommonColors.gray3,
  },
  words: { textAlign: 'center', color: CommonColors.gray2 },
  mark: { alignItems: 'center', justifyContent: 'center' },
  right: { backgroundColor: CommonColors.green3 + MARK_ALPHA },
  wrong: { backgroundColor: CommonColors.red5 + MARK_ALPHA },
});
