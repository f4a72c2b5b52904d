import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Scene } from '#/components/graphics/Scene';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import type { ReturnFlowParams } from '#/features/course/retention/route-params';
import { useWayOn } from '#/features/course/retention/way-on';
import { useBackPress } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { useTimers } from '#/hooks/timers';
import { replace } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const SCREEN = 'message_bottle';

/** Milliseconds until the bottle can be opened. Meanwhile it drifts nearer. */
const DRIFTS = 5000;

/** A bottle on the sea, with the learner's report in it. */
function WaveScreen({ onNext }: ReturnFlowParams) {
  const [isNear, setNear] = useState(false);
  const after = useTimers();
  useEffect(() => {
    trackingScreen(SCREEN);
    return after(DRIFTS, () => setNear(true));
  }, [after]);

  const openReport = useLeaveOnce(() => {
    trackPress(SCREEN, 'open_report');
    replace(SCREEN_NAME.DAILY_REPORT_SCREEN, { onNext });
  });

  // The back button skips the bottle and leads on, because the finished lesson may still be open beneath
  // this screen.
  useBackPress(useWayOn({ onNext }));

  return (
    <Pressable
      label="Mở chai thư"
      activeOpacity={1}
      disabled={!isNear}
      style={styles.screen}
      onPress={openReport}
    >
      <Scene source={AnimationRegistry.message_bottle} ground="#CDEFF3" />
      <ElementAnimation isShow={isNear} containerStyle={styles.hint}>
        <Text size={16} weight="semibold" style={styles.hintText}>
          Chạm để mở chai thư
        </Text>
      </ElementAnimation>
    </Pressable>
  );
}

export default screen(SCREEN_NAME.WAVE_SCREEN, WaveScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center' },
  hint: {
    position: 'absolute',
    bottom: ratioW(64),
    paddingVertical: ratioW(12),
    paddingHorizontal: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: 'rgba(255, 255, 255, 0.9)',
  },
  hintText: { color: CommonColors.text9 },
});
