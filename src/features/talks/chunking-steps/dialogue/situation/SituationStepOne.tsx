import { StyleSheet, View } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { OpenDialogueData } from '../../content';

interface Props {
  data: OpenDialogueData;
  /** Whether the Vietnamese sentence is visible. */
  isShowContent: boolean;
}

/** Introduces a dialogue: where it takes place, and what it is about. */
export const SituationStepOne = ({ data, isShowContent }: Props) => (
  <View style={styles.situation}>
    {!!data.image && (
      <GlobalImage source={{ uri: data.image }} alt="" contentFit="cover" style={styles.picture} />
    )}
    <Text size={12} weight="semibold" style={styles.title}>
      {data.title?.toUpperCase()}
    </Text>
    <Text size={18} weight="semibold" style={styles.sentence}>
      {data.sentence_en}
    </Text>
    {/* The sentence fades out in 500 milliseconds, three quarters of `duration`. Its space stays empty. */}
    <ElementAnimation isShow={isShowContent} duration={667} customValueTranslateY={0}>
      <Text size={16} style={styles.meaning}>
        {data.sentence_vi}
      </Text>
    </ElementAnimation>
  </View>
);

const styles = StyleSheet.create({
  situation: { alignItems: 'center', gap: ratioW(12), paddingBottom: ratioW(8) },
  picture: { width: ratioW(375), height: ratioW(250) },
  title: { letterSpacing: 0.5, color: '#808080', textAlign: 'center' },
  sentence: { paddingHorizontal: ratioW(16), color: CommonColors.gray1, textAlign: 'center' },
  meaning: { paddingHorizontal: ratioW(16), color: '#808080', textAlign: 'center' },
});
