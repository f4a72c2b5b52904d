import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Images } from '#/assets/images';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { FeastPicture } from '#/features/lessons/lesson-results/components/FeastPicture';
import { PopIn } from '#/features/lessons/lesson-results/components/PopIn';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { useBlockBack } from '#/hooks/back-press';
import { Image } from '#/platform/drawing/image';
import { reloadRoad } from '#/store/flags';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { useHandOver } from '../finish/hand-over';
import { Stars } from '../finish/Stars';
import { StructureCard } from '../finish/StructureCard';
import type { FinishLearnStructParams } from '../route-params';

/** How long the title and each card take to enter, in milliseconds. */
const ENTRANCE = 150;
/**
 * When the title and each card begin to enter, in milliseconds after the screen has opened. The first second
 * belongs to the stars.
 */
const TITLE_AT = 1000;
const cardAt = (position: number) => 1200 + 200 * position;

/** Ends a structure lesson with praise and the structures that the learner has just learned. */
function FinishLearnStruct({ data, turnPlay, level_id }: Partial<FinishLearnStructParams>) {
  const structures = Array.isArray(data) ? data : [];
  const buttonAt = (structures.length ? cardAt(structures.length) : TITLE_AT) + ENTRANCE;
  const top = useNavPadding();
  const { handOver, isWaiting } = useHandOver({ turnPlay, level_id });
  useBlockBack();

  const dispatch = useDispatch();
  useEffect(() => void dispatch(reloadRoad()), [dispatch]);

  return (
    <View style={styles.screen}>
      <FeastPicture style={[styles.top, { height: top + ratioH(360) }]}>
        <PopIn>
          <Image source={Images.img_words_learned} style={styles.quibo} aria-hidden />
        </PopIn>
        <Stars />
        <ElementAnimation delay={TITLE_AT} duration={ENTRANCE} containerStyle={styles.praise}>
          <Text accessibilityRole="header" weight="bold" style={styles.title}>
            Hoàn thành xuất sắc
          </Text>
          <Text size={14} style={styles.count}>
            {`Bạn đã thu nạp thêm được ${structures.length} cấu trúc mới`}
          </Text>
        </ElementAnimation>
      </FeastPicture>
      <ScrollView bounces={false} contentContainerStyle={styles.cards}>
        {structures.map((structure, index) => (
          <ElementAnimation key={index} delay={cardAt(index + 1)} duration={ENTRANCE}>
            <StructureCard structure={structure} position={index + 1} />
          </ElementAnimation>
        ))}
      </ScrollView>
      <ElementAnimation delay={buttonAt}>
        <ResultFooter text="Tiếp tục" isLoading={isWaiting} onPress={handOver} />
      </ElementAnimation>
    </View>
  );
}

export default screen(SCREEN_NAME.FINISH_LEARN_STRUCT, FinishLearnStruct);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  top: { paddingBottom: ratioH(24) },
  quibo: { width: ratioH(260), height: ratioH(170) },
  // The text has its own background. Otherwise, the small lights in the picture behind it would look like
  // diacritics.
  praise: {
    paddingBottom: ratioH(6),
    paddingTop: ratioH(2),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.blue1,
  },
  title: {
    fontSize: ratioH(24),
    lineHeight: ratioH(36),
    color: CommonColors.white,
    textAlign: 'center',
  },
  count: { lineHeight: ratioW(22), color: CommonColors.white, textAlign: 'center' },
  cards: {
    alignItems: 'center',
    gap: ratioH(16),
    paddingTop: ratioH(16),
    paddingBottom: ratioW(50),
  },
});
