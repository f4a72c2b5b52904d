import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';

import { Text } from '#/components/Text';
import { Ground } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize, useNavPadding } from '#/theme/sizes';

import { CARD_HEIGHT, CARD_RADIUS, CARD_WIDTH } from './ClubUserCard';
import { Pictures } from './pictures';

interface Props {
  card: ReactNode;
  children: ReactNode;
}

/**
 * The lobby's scrolling page, with a picture at the top. The learner's card overlaps the bottom of the
 * picture. As the page scrolls, the card grows to the full width, and then sticks below the title bar.
 */
export function LobbyPage({ card, children }: Props) {
  const top = useNavPadding();
  const scrolled = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrolled.set(contentOffset.y));

  const bar = top + BAR_HEIGHT;
  /** How far the page scrolls until the card sticks. */
  const way = PICTURE_HEIGHT + HANGING - (CARD_HEIGHT + GROWN_HEIGHT) / 2 - bar;

  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(scrolled.value, [0, PICTURE_HEIGHT], [1, 0], 'clamp'),
  }));
  const growing = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(scrolled.value, [0, way], [1, GROWTH], 'clamp') }],
    borderRadius: interpolate(scrolled.value, [0, way], [CARD_RADIUS, 0], 'clamp'),
  }));
  const closing = useAnimatedStyle(() => ({
    opacity: interpolate(scrolled.value, [way / 2, way], [0, 1], 'clamp'),
  }));

  return (
    <Animated.ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      stickyHeaderIndices={[1]}
      scrollEventThrottle={16}
      onScroll={onScroll}
      contentContainerStyle={styles.content}
    >
      <View style={{ height: way }}>
        <Animated.View style={[styles.picture, fading]}>
          <Ground source={Pictures.img_bg_club} style={styles.fill} />
        </Animated.View>
      </View>
      {/* The sticky view itself has no style: phones would move the padding outside it, and the bar into the
          card. */}
      <View>
        <View style={[styles.place, { marginTop: bar }]}>
          <Animated.View style={[styles.card, growing]}>{card}</Animated.View>
        </View>
        <Animated.View style={[styles.bar, { height: bar, paddingTop: top }, closing]}>
          <Text size={18} weight="bold">
            Club
          </Text>
        </Animated.View>
      </View>
      <View>
        <Text size={12} style={styles.tagline}>
          Club hoạt động sôi nổi nhất từ 20h đến 22h hàng ngày
        </Text>
        {children}
      </View>
    </Animated.ScrollView>
  );
}

const PICTURE_HEIGHT = ratioH(240);
/** How far the card reaches below the picture. */
const HANGING = 0.74 * CARD_HEIGHT;
/** The factor by which the card grows. The card is scaled as a whole, so that its layout doesn't change. */
const GROWTH = ratioW(375) / CARD_WIDTH;
const GROWN_HEIGHT = GROWTH * CARD_HEIGHT;
/** The height of the title bar, which leaves room for the Back button. */
export const BAR_HEIGHT = ratioW(48);

const styles = StyleSheet.create({
  content: { paddingBottom: CommonSize.bottomTabHeight + 50 },
  picture: { position: 'absolute', top: 0, left: 0, right: 0, height: PICTURE_HEIGHT },
  fill: { width: '100%', height: '100%' },
  place: { height: GROWN_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: CARD_WIDTH,
    height: CARD_HEIGHT,
    backgroundColor: CommonColors.white,
    boxShadow: `0 ${ratioW(6)}px ${ratioW(20)}px ${CommonColors.shadow}`,
  },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
    backgroundColor: CommonColors.white,
  },
  tagline: {
    marginBottom: ratioW(20),
    fontStyle: 'italic',
    textAlign: 'center',
    color: CommonColors.gray12,
  },
});
