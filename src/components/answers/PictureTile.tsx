import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import { Icon } from '../graphics/Icon';
import { GlobalImage } from '../loaders/GlobalImage';
import { Pressable } from '../Pressable';
import { verdictName, type Verdict } from './AnswerRow';

interface Props {
  image?: string;
  /** The picture's name for screen readers. */
  label: string;
  /** Marks the picture as right or wrong. It then takes no more presses. */
  verdict?: Verdict;
  isDisabled?: boolean;
  onPress: () => void;
}

/**
 * A square picture that the learner can choose as an answer. It doesn't judge a press: the caller does, and
 * sets `verdict`.
 */
export const PictureTile = ({ image, label, verdict, isDisabled = false, onPress }: Props) => (
  <Pressable
    label={verdict ? `${label}: ${verdictName(verdict)}` : label}
    disabled={isDisabled || !!verdict}
    style={styles.tile}
    onPress={onPress}
  >
    {!!image && (
      <GlobalImage source={{ uri: image }} alt="" contentFit="cover" style={styles.fill} />
    )}
    {verdict && (
      <View style={[styles.fill, styles.verdict, styles[verdict]]}>
        <Icon
          name={verdict === 'right' ? 'check' : 'x'}
          size={ratioW(64)}
          strokeWidth={3}
          color={CommonColors.white}
        />
      </View>
    )}
  </Pressable>
);

/**
 * The side of a tile. It is chosen so that two tiles fit side by side, and two rows fit on a short screen.
 */
const SIDE = Math.min(ratioW(167), ratioH(167));

const styles = StyleSheet.create({
  tile: {
    width: SIDE,
    height: SIDE,
    overflow: 'hidden',
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.gray7,
  },
  fill: { position: 'absolute', ...absoluteStyle },
  verdict: { alignItems: 'center', justifyContent: 'center' },
  right: { backgroundColor: 'rgba(113, 215, 139, 0.9)' },
  wrong: { backgroundColor: 'rgba(249, 141, 125, 0.9)' },
});
