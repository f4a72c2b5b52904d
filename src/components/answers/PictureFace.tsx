import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Grayscale } from '#/platform/drawing/grayscale';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import type { Verdict } from './AnswerRow';

interface Props {
  uri?: string;
  isFaint?: boolean;
  /** Marks the picture as right or wrong. */
  verdict?: Verdict;
}

/** What a card with a picture to answer with shows. The card itself has the name. */
export const PictureFace = ({ uri, isFaint = false, verdict }: Props) => (
  <>
    <Grayscale isOn={isFaint} style={[styles.fill, isFaint && styles.faint]}>
      <GlobalImage source={{ uri }} alt="" style={styles.fill} />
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

/** 70 %, as the last two digits of a colour. */
const MARK_ALPHA = 'B3';

const styles = StyleSheet.create({
  fill: { position: 'absolute', ...absoluteStyle },
  faint: { opacity: 0.3 },
  mark: { alignItems: 'center', justifyContent: 'center' },
  right: { backgroundColor: CommonColors.green3 + MARK_ALPHA },
  wrong: { backgroundColor: CommonColors.red5 + MARK_ALPHA },
});
