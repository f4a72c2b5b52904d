import { StatusBar } from 'expo-status-bar';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Staged, useTimeline } from '#/components/graphics/Staged';
import { screen, type ScreenProps } from '#/components/screen';
import { Text } from '#/components/Text';
import { MODAL_NAME } from '#/constants/route-names';
import { useLeaveOnce } from '#/hooks/leave-once';
import { Image } from '#/platform/drawing/image';
import { hasStore } from '#/platform/sharing/store-review';
import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';
import { splitArrToTwoArrs } from '#/utils/lists';

import { Pictures } from '../pictures';
import { handleNewRatingApp } from '../prompt';
import { MarqueeApp } from './MarqueeApp';

/**
 * When each part of the screen begins to appear, in milliseconds. It is fully visible when the next part
 * begins.
 */
const TITLE = 300;
const ROWS = 1050;
const SUBTITLE = 2050;
const FOOTER = 3050;
const END = 4050;

type Props = ScreenProps<typeof MODAL_NAME.RATING_MARQUEE_SCREEN, ['data']>;

/** Shows other learners' ratings of the app, and asks this learner for one. */
function RatingMarquee({ data, onBack }: Props) {
  const { title, subtitle, user_rating, button_left, button_right } = data;
  const { childArr1, childArr2 } = splitArrToTwoArrs(user_rating);
  const { paddingTop, paddingBottom } = useSafeAreaPadding();
  const [time, isOver] = useTimeline({ length: END, duration: END });

  const leave = useLeaveOnce(() => {
    onBack?.();
    goBack();
  });

  return (
    <View style={[styles.screen, { paddingTop, paddingBottom }]}>
      <StatusBar hidden />
      <Image source={Pictures.img_bg_splash} style={StyleSheet.absoluteFill} contentFit="cover" />
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Staged time={time} from={TITLE} to={ROWS} y={28}>
          <Text accessibilityRole="header" size={24} weight="bold" style={styles.title}>
            {title}
          </Text>
        </Staged>
        <Staged time={time} from={ROWS} to={SUBTITLE} y={8} style={styles.rows}>
          <MarqueeApp ratings={childArr1} />
          <MarqueeApp isToRight ratings={childArr2} />
        </Staged>
        <Staged time={time} from={SUBTITLE} to={FOOTER} y={8}>
          <Text size={16} style={styles.subtitle}>
            {subtitle}
          </Text>
        </Staged>
      </ScrollView>
      <Staged time={time} from={FOOTER} to={END} y={8} style={styles.footer}>
        <GlobalButton
          text={button_left}
          // Screen readers need a name for the button even if the server has sent no text.
          label={button_left || 'Tiếp tục'}
          disabled={!isOver}
          numberOfLines={1}
          adjustsFontSizeToFit
          containerStyle={[styles.button, styles.left]}
          wrapBtn={styles.fill}
          onPress={leave}
        />
        <GlobalButton
          isLinear
          text={button_right}
          label={button_right || 'Đánh giá'}
          disabled={!isOver}
          numberOfLines={1}
          adjustsFontSizeToFit
          borderRadius={ratioW(16)}
          containerStyle={styles.button}
          wrapBtn={styles.fill}
          onPress={hasStore ? handleNewRatingApp : leave}
        />
      </Staged>
    </View>
  );
}

export default screen(MODAL_NAME.RATING_MARQUEE_SCREEN, RatingMarquee, ['data']);

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: CommonColors.blue1 },
  content: { flexGrow: 1, justifyContent: 'center', gap: ratioW(32), paddingVertical: ratioW(24) },
  title: {
    paddingHorizontal: ratioW(24),
    lineHeight: ratioW(34),
    textAlign: 'center',
    color: CommonColors.white,
  },
  rows: { gap: ratioW(16) },
  subtitle: {
    paddingHorizontal: ratioW(24),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.white,
  },
  footer: {
    flexDirection: 'row',
    gap: ratioW(16),
    paddingHorizontal: ratioW(16),
    paddingTop: ratioW(8),
    paddingBottom: ratioW(24),
  },
  button: { flex: 1, width: 'auto' },
  left: { backgroundColor: CommonColors.white_02 },
  // The buttons are narrow, so most of their width is kept for the text.
  fill: { paddingHorizontal: ratioW(8) },
});
