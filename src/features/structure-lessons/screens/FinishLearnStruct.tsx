/*
 * Shows the end of a structure lesson: a count of the structures from the route's params, a card
 * for each and a button that hands over to what follows. The entrances share one timetable: the
 * title first, then the cards one by one, then the button, whose delay is derived from the number
 * of cards. Arriving here also raises the learn feed's render flag in the store, whether or not
 * the button is pressed.
 */
import { useIsFocused, useRoute, type RouteProp } from '@react-navigation/native';
import { Image } from 'expo-image';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Images } from '#/assets/images';
import { ElementAnimation } from '#/components/ElementAnimation';
import { GlobalButton } from '#/components/GlobalButton';
import { Text } from '#/components/Text';
import { useBlockBack } from '#/hooks/back-press';
import { useSingleAction } from '#/hooks/quiet-single-action';
import type { RouteParams } from '#/services/navigation';
import { actionRenderLearnfeed } from '#/store/flags';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';

import { useHandOver } from '../finish/hand-over';
import { Stars } from '../finish/Stars';
import { StructureCard } from '../finish/StructureCard';

/** Milliseconds that the title and each card take to enter. */
const ENTRANCE = 150;
/** When they begin to, counted from the screen's start: the stars have the first second. */
const TITLE_AT = 1000;
/**
 * Positions count from 1, so the first card begins at 1400 ms and the third at 1800. The steps of
 * 200 exceed ENTRANCE, so one card has entered 50 ms before the next begins.
 */
const cardAt = (position: number) => 1200 + 200 * position;

/** Closes a structure lesson with praise and the structures just learned. */
export default function FinishLearnStruct() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'FINISH_LEARN_STRUCT'>>>();
  // Anything but an array counts as no structures: the title then tells of 0 and no card is drawn.
  const structures = Array.isArray(params.data) ? params.data : [];
  // The button waits until the last card has entered: with three structures cardAt(3) + 150 = 1950
  // ms. Without cards it follows the title, at 1000 + 150 = 1150 ms.
  const buttonAt = (structures.length ? cardAt(structures.length) : TITLE_AT) + ENTRANCE;
  // The light status bar is mounted only while this screen has the focus, so that its style does
  // not linger over a screen opened on top.
  const isFocused = useIsFocused();
  const { handOver, isBusy } = useHandOver(params);
  const { singleAction } = useSingleAction();
  useBlockBack();

  const dispatch = useDispatch();
  // Runs after the first render and not again while the screen stays mounted, since dispatch keeps
  // its identity.
  useEffect(() => {
    dispatch(actionRenderLearnfeed({ data: { isRenderLearnFeed: true } }));
  }, [dispatch]);

  // Only the cards scroll. The picture with the title and the button lie outside the ScrollView,
  // so they keep their places however many structures there are.
  return (
    <View style={styles.screen}>
      {isFocused && <StatusBar style="light" />}
      <View style={styles.top}>
        <Image
          source={Images.bg_finish_learn_struct}
          alt=""
          contentFit="cover"
          style={StyleSheet.absoluteFill}
        />
        <Stars />
        <ElementAnimation delay={TITLE_AT} duration={ENTRANCE}>
          <Text accessibilityRole="header" style={styles.title}>
            Hoàn thành xuất sắc
          </Text>
          <Text style={styles.count}>
            {`Bạn đã thu nạp thêm được ${structures.length} cấu trúc mới`}
          </Text>
        </ElementAnimation>
      </View>
      <ScrollView bounces={false} contentContainerStyle={styles.cards}>
        {structures.map((structure, index) => (
          <ElementAnimation key={index} delay={cardAt(index + 1)} duration={ENTRANCE}>
            <StructureCard structure={structure} position={index + 1} />
          </ElementAnimation>
        ))}
      </ScrollView>
      <ElementAnimation delay={buttonAt} containerStyle={styles.button}>
        <GlobalButton
          isLinear
          text="Tiếp tục"
          isLoading={isBusy}
          colorLoading={CommonColors.white}
          onPress={() => singleAction(handOver)}
        />
      </ElementAnimation>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  top: { height: ratioH(360), justifyContent: 'flex-end', paddingBottom: ratioH(26) },
  title: {
    ...Fonts.BeVietnamProBold,
    fontSize: ratioH(24),
    lineHeight: ratioH(36),
    color: CommonColors.white,
    textAlign: 'center',
  },
  // On a ground of its own: the picture's lights would pass for accents.
  count: {
    alignSelf: 'center',
    paddingVertical: ratioH(3),
    paddingHorizontal: ratioW(12),
    borderRadius: ratioW(14),
    overflow: 'hidden',
    backgroundColor: CommonColors.blue1,
    fontSize: ratioW(14),
    lineHeight: ratioW(22),
    color: CommonColors.white,
    textAlign: 'center',
  },
  cards: {
    alignItems: 'center',
    gap: ratioH(16),
    paddingTop: ratioH(16),
    paddingBottom: ratioW(50),
  },
  button: { alignSelf: 'center', marginTop: ratioH(12), marginBottom: ratioH(52) },
});
