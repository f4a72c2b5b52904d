import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  Extrapolation,
  interpolate,
  useAnimatedStyle,
} from 'react-native-reanimated';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { Staged, useTimeline } from '#/components/graphics/Staged';
import { LeadHome, screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { SnappingPager } from '#/components/SnappingPager';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { useRoadInFront } from '#/features/course/learn-feed/roads';
import { useBackPress } from '#/hooks/back-press';
import { navigate } from '#/services/navigation';
import { reportProblem } from '#/services/problems';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Backdrop } from '../summary/Backdrop';
import { PAGE_WIDTH } from '../summary/PageCard';
import { StageBadge } from '../summary/StageBadge';
import { SummaryPage } from '../summary/SummaryPage';

/** The animation when the screen opens: the badge pops up and rises, then the pages appear below it. */
const INTRO = { length: 2, duration: 2500, easing: Easing.inOut(Easing.quad) };
/** When the badge begins to rise and when it has arrived, on the intro's timeline. */
const RISE = [0.8, 1.6];
const RISE_FROM = ratioH(150);

const BUTTON = { length: 1, duration: 600 };

interface CompleteRouteParams {
  /** Whether the learner looks back at a stage that they have already rated. */
  isNotRating?: boolean;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.COMPLETE_ROUTE]: CompleteRouteParams | undefined;
  }
}

function CompleteRoute(params: CompleteRouteParams) {
  const { slice } = useRoadInFront();
  const review = useSelector((state) => state[slice].completeStage);
  // Remembers whether there was a review when the screen opened. Signing out clears the review while the
  // screen is still mounted, and `LeadHome` would then interfere with the screen that signing out opens.
  const [isReviewed] = useState(!!review);
  return isReviewed ? <Summary {...params} /> : <LeadHome />;
}

export default screen(SCREEN_NAME.COMPLETE_ROUTE, CompleteRoute);

const toRating = () => navigate(SCREEN_NAME.ROUTE_RATING);
const doNothing = () => {};

/** The end of a stage. Shows page by page what the learner has achieved, then leads to the rating. */
function Summary({ isNotRating = false }: CompleteRouteParams) {
  const { paddingBottom } = useSafeAreaPadding();
  const { slice } = useRoadInFront();
  const pages = useSelector((state) => state[slice].completeStage?.stage_summary_data ?? NONE);
  /** The index of the furthest page that the learner has seen. Infinity if the pages can't be shown. */
  const [furthest, setFurthest] = useState(0);
  const [intro] = useTimeline(INTRO);
  const [reveal] = useTimeline({ ...BUTTON, isStarted: furthest >= pages.length - 1 });
  useBackPress(isNotRating ? leaveScreen : doNothing);

  const rising = useAnimatedStyle(() => {
    const offset = interpolate(intro.value, RISE, [RISE_FROM, 0], Extrapolation.CLAMP);
    return { transform: [{ translateY: offset }] };
  });

  function passOver(error: unknown) {
    reportProblem('drawing', error);
    setFurthest(Infinity);
  }

  return (
    <View style={[styles.screen, { paddingBottom }]}>
      <StatusBar style="light" />
      <Staged time={intro} from={1.2} to={1.5} style={styles.backdrop}>
        <Backdrop />
      </Staged>
      <Animated.View style={[styles.header, rising]}>
        <GlobalErrorBoundries fallBackComponent={Restart}>
          <StageBadge intro={intro} />
        </GlobalErrorBoundries>
      </Animated.View>
      <Animated.View style={rising}>
        <GlobalErrorBoundries fallBackComponent={Restart} onFailed={passOver}>
          {!!pages.length && (
            <Staged time={intro} from={1.4} to={1.8}>
              <SnappingPager
                pages={pages}
                renderPage={({ type }) => <SummaryPage type={type} pages={pages} />}
                width={PAGE_WIDTH}
                onSettle={(place) => setFurthest((before) => Math.max(before, place))}
                dotStyle={styles.dot}
                restingDotStyle={styles.restingDot}
              />
            </Staged>
          )}
        </GlobalErrorBoundries>
      </Animated.View>
      <Staged time={reveal} from={0.8} to={0.9} y={ratioW(20)} style={styles.footer}>
        <GlobalButton
          text="Tiếp tục"
          containerStyle={styles.button}
          onPress={isNotRating ? leaveScreen : toRating}
        />
      </Staged>
    </View>
  );
}

const NONE: never[] = [];

const Restart = () => (
  <Text size={16} weight="bold" style={styles.restart}>
    Đã có lỗi xảy ra, bạn vui lòng khởi động lại ứng dụng nhé.
  </Text>
);

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: CommonColors.blue1 },
  backdrop: StyleSheet.absoluteFill,
  // On a short screen, the badge's rays are cut off at the top.
  header: { flexShrink: 1, height: ratioW(312), justifyContent: 'flex-end' },
  dot: { backgroundColor: 'rgba(255, 255, 255, 0.92)' },
  restingDot: { opacity: 0.4 },
  footer: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingTop: ratioW(8),
    paddingBottom: ratioH(24),
  },
  button: { backgroundColor: CommonColors.blue1 },
  restart: { padding: ratioW(28), textAlign: 'center', color: CommonColors.white },
});
