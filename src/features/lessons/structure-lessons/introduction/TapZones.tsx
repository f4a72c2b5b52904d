import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { AnimationRegistry } from '#/assets/animations';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Pressable } from '#/components/Pressable';
import { STEP_FOOT } from '#/components/steps/StepFrame';
import { showGuideStruct } from '#/features/account/accounts/store/actions';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

/** Milliseconds that the learner has to read the newest line. Then a hand shows that a tap continues. */
const HAND_AFTER = 3000;

interface Props {
  /** The number of the newest element while the introduction waits for a tap, otherwise undefined. */
  waitsAt?: number;
  onBack: () => void;
  onForward: () => void;
}

const Hand = () => <AnimationPlayer source={AnimationRegistry.tap_tap} style={styles.hand} />;

/** Covers the step with two tap zones: the left one goes back, the right one continues. */
export function TapZones({ waitsAt, onBack, onForward }: Props) {
  const dispatch = useDispatch();
  const knowsWhereToTap = useSelector(({ user }) => user.isShowGuideStruct);

  const goOn = () => {
    if (!knowsWhereToTap) dispatch(showGuideStruct({ data: { isShowGuideStruct: true } }));
    onForward();
  };

  // Until the learner has tapped for the first time ever, there is only the forward zone. It has the full
  // width, and shows the hand.
  return (
    <View style={styles.zones}>
      {knowsWhereToTap && (
        <Pressable
          label="Xem lại phần trước"
          activeOpacity={1}
          style={styles.back}
          onPress={onBack}
        />
      )}
      <Pressable label="Xem tiếp" activeOpacity={1} style={styles.forward} onPress={goOn}>
        {!knowsWhereToTap && <Hand />}
        {knowsWhereToTap && waitsAt !== undefined && (
          <ElementAnimation key={waitsAt} delay={HAND_AFTER} containerStyle={styles.reminder}>
            <Hand />
          </ElementAnimation>
        )}
      </Pressable>
    </View>
  );
}

/** The ring around the zone that has the keyboard focus. It crosses the texts, so its colour is pale. */
const RING = { outlineColor: CommonColors.jade_green6 };

const styles = StyleSheet.create({
  zones: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  back: { ...RING, width: '30%' },
  forward: { ...RING, flex: 1, alignItems: 'flex-end', justifyContent: 'center' },
  // At the bottom, the hand covers nothing that the learner is still reading.
  reminder: { position: 'absolute', right: 0, bottom: STEP_FOOT },
  hand: { width: ratioW(160), height: ratioW(160), marginTop: ratioH(96), marginRight: ratioW(32) },
});
