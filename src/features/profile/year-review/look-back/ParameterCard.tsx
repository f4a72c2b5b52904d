import { StyleSheet, View } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Text } from '#/components/Text';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { suffixOf } from '../figures';
import { Pictures } from '../pictures';
import type { ReviewElement } from '../records';
import { Score } from './Score';
import { LINES } from './turn-pages';

interface Props {
  element: ReviewElement;
  /** How many lines of the page are visible. */
  lines: number;
  isFocus: boolean;
  isCounting: boolean;
}

/** A page of the review, with one figure of the learner's year. */
export function ParameterCard({ element, lines, isFocus, isCounting }: Props) {
  const { title, quantity, unit, description } = element;
  return (
    <View style={styles.page} {...useOutOfSight(!isFocus)}>
      <View style={styles.card}>
        <Image source={Pictures.card} style={StyleSheet.absoluteFill} />
        <ElementAnimation isShow={lines >= LINES.title} duration={500}>
          <Text size={20} weight="medium" style={styles.centred}>
            {title}
          </Text>
        </ElementAnimation>
        <ElementAnimation isShow={lines >= LINES.number} duration={100}>
          <Score score={quantity} subScore={suffixOf(element)} isRunAnimation={isCounting} />
        </ElementAnimation>
        <ElementAnimation isShow={lines >= LINES.unit} duration={500}>
          <Text size={18} weight="semibold" style={[styles.centred, styles.unit]}>
            {unit}
          </Text>
        </ElementAnimation>
        <ElementAnimation isShow={lines >= LINES.note} duration={200} containerStyle={styles.foot}>
          <Text size={12} style={[styles.centred, styles.note]}>
            {description}
          </Text>
        </ElementAnimation>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  unit: { textTransform: 'uppercase' },
  page: { width: CommonSize.srcWidth, alignItems: 'center' },
  card: {
    width: ratioW(297),
    height: ratioW(295),
    gap: ratioW(8),
    paddingTop: ratioW(52),
    paddingBottom: ratioW(36),
    paddingHorizontal: ratioW(28),
  },
  centred: { textAlign: 'center' },
  foot: { marginTop: 'auto' },
  note: { color: CommonColors.orange3 },
});
