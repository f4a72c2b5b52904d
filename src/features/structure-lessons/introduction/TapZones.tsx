import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { AnimationRegistry } from '#/assets/animations';
import { showGuideStruct } from '#/features/accounts/store/actions';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import type { RootState } from '#/store/state';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

/** Lies over the step: a tap at the left goes back, one anywhere else goes on. */
export function TapZones({ onBack, onForward }: { onBack: () => void; onForward: () => void }) {
  const dispatch = useDispatch();
  const knowsWhereToTap = useSelector(({ user }: RootState) => user.isShowGuideStruct);

  const goOn = () => {
    if (!knowsWhereToTap) dispatch(showGuideStruct({ data: { isShowGuideStruct: true } }));
    onForward();
  };

  // Until the first tap ever, the forward zone is the guide and has the whole width.
  return (
    <View style={styles.zones}>
      {knowsWhereToTap && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Xem lại phần trước"
          style={styles.back}
          onPress={onBack}
        />
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Xem tiếp"
        style={styles.forward}
        onPress={goOn}
      >
        {!knowsWhereToTap && (
          <AnimationPlayer source={AnimationRegistry.tap_tap} style={styles.hand} />
        )}
      </Pressable>
    </View>
  );
}

/** A keyboard's focus ring runs through the texts, so it is pale. */
const RING = { outlineColor: CommonColors.jade_green6 };

const styles = StyleSheet.create({
  // In browsers quick taps else mark the texts beneath.
  zones: { ...StyleSheet.absoluteFill, flexDirection: 'row', userSelect: 'none' },
  back: { ...RING, width: '30%' },
  forward: { ...RING, flex: 1, alignItems: 'flex-end', justifyContent: 'center' },
  hand: { width: ratioW(160), height: ratioW(160), marginTop: ratioH(96), marginRight: ratioW(32) },
});
