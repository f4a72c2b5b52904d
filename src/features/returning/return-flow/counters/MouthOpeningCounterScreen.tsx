import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { AnimationRegistry } from '#/assets/animations';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Scene } from '#/components/graphics/Scene';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { setScreenMOExit } from '#/features/course/retention/device-flags';
import type { ReturnFlowParams } from '#/features/course/retention/route-params';
import { useSeenRecord, useVisit } from '#/features/course/retention/visit';
import { useSummary, useWayOn } from '#/features/course/retention/way-on';
import { useBackPress } from '#/hooks/back-press';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize, useNavPadding } from '#/theme/sizes';
import { toValidNumber } from '#/utils/numbers';
import { twoDigits } from '#/utils/times';

import { useRisingCount } from './rising-count';

const SCREEN = 'speak_count';
/**
 * How far the drawing and its numbers are moved down on a short screen, in points. Otherwise the heading
 * would cover them.
 */
const SUNK = Math.max(0, ratioW(640) - CommonSize.srcHeight);

/**
 * Shows how often the learner has opened their mouth to speak today. The number rises by what the lesson has
 * added.
 */
function MouthOpeningCounterScreen(params: ReturnFlowParams) {
  const dispatch = useDispatch();
  const { speakSummary } = useSummary();
  const { title, previous_state, current_state } = speakSummary ?? {};
  const before = toValidNumber(previous_state?.speak_count);
  const now = toValidNumber(current_state?.speak_count);
  // After midnight, the new day's count can be below the earlier one. Then the number doesn't rise.
  const isRising = !!previous_state && now > before;
  const count = useRisingCount(before, isRising ? now : before);
  const [isPlayed, setPlayed] = useState(false);
  // If the learner hadn't spoken today before the lesson, the bubble stays pale until the number has risen
  // halfway.
  const isPale = !before && count < now / 2;
  const marginTop = useNavPadding() + ratioW(26);

  useSeenRecord(speakSummary);
  useVisit(SCREEN, 'engagement_time_msec_speak_count');
  useEffect(() => {
    dispatch(setScreenMOExit({ data: 'true' }));
  }, [dispatch]);

  const leave = useWayOn(params, [
    'dailyRetentionSummary',
    'returnGoal',
    'retentionEmotion',
    'retentionSummaryBottle',
  ]);
  // The back button leads on as well, because the finished lesson may still be open beneath this screen.
  useBackPress(leave);

  function goOn() {
    trackPress(SCREEN, 'cf_speak_count');
    dispatch(setScreenMOExit({ data: 'false' }));
    leave();
  }

  return (
    <View style={styles.screen}>
      {isRising ? (
        <>
          {/* Backgrounds for the numbers, visible until the drawing has loaded and covers them with its
              own. */}
          <View style={[styles.bubble, isPale && styles.emptyCard]} />
          {count > before && <View style={[styles.badge, styles.chip]} />}
          <Scene
            source={
              before ? AnimationRegistry.open_mouth_later : AnimationRegistry.open_mouth_first
            }
            sunk={SUNK}
            loop={false}
            onFinish={() => setPlayed(true)}
          />
        </>
      ) : (
        <Scene source={AnimationRegistry.hand_raised} ground="#FFEBDD" />
      )}
      <Text
        accessibilityRole="header"
        size={24}
        weight="semibold"
        style={[styles.title, { marginTop }]}
      >
        {title}
      </Text>
      {isRising ? (
        <>
          <Text weight="bold" style={[styles.number, styles.rising, isPale && styles.pale]}>
            {twoDigits(count)}
          </Text>
          <ElementAnimation isShow={count > before} containerStyle={styles.badge}>
            <Text size={16} weight="bold" style={styles.white}>
              {`+${now - before}`}
            </Text>
          </ElementAnimation>
        </>
      ) : (
        <View style={[styles.card, !now && styles.emptyCard]}>
          <Text weight="bold" style={[styles.number, !now && styles.pale]}>
            {twoDigits(now)}
          </Text>
          <Text size={16} weight="semibold" style={now ? styles.white : styles.pale}>
            lượt mở miệng
          </Text>
        </View>
      )}
      {(!isRising || (isPlayed && count === now)) && (
        <ElementAnimation isShow containerStyle={styles.footer}>
          <GlobalButton
            isLinear
            text="Tiếp tục"
            borderRadius={ratioW(16)}
            containerStyle={styles.button}
            onPress={goOn}
          />
        </ElementAnimation>
      )}
    </View>
  );
}

export default screen(SCREEN_NAME.OPEN_MOUTH_SCREEN, MouthOpeningCounterScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: '#D3F3EE' },
  title: { width: ratioW(210), textAlign: 'center' },
  white: { color: CommonColors.white },
  pale: { color: CommonColors.text10 },
  number: { fontSize: ratioW(60), lineHeight: ratioW(80), color: CommonColors.white },
  // The number and the badge are in places that the drawing leaves free.
  rising: { position: 'absolute', bottom: ratioW(420) - SUNK },
  bubble: {
    position: 'absolute',
    bottom: ratioW(380) - SUNK,
    width: ratioW(160),
    height: ratioW(160),
    borderRadius: ratioW(80),
    backgroundColor: CommonColors.yellow8,
  },
  badge: {
    position: 'absolute',
    left: ratioW(233),
    bottom: ratioW(505) - SUNK,
    width: ratioW(62),
    height: ratioW(34),
    alignItems: 'center',
    justifyContent: 'center',
  },
  chip: { borderRadius: ratioW(17), backgroundColor: CommonColors.jade_green },
  card: {
    width: ratioW(191),
    height: ratioW(155),
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: ratioW(30),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.yellow8,
  },
  emptyCard: { backgroundColor: CommonColors.gray18 },
  footer: { position: 'absolute', bottom: ratioW(48) },
  button: { width: ratioW(347), height: ratioW(52) },
});
