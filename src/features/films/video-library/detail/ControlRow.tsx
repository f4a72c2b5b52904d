/*
 * Shows the button for the subtitle mode, a short explanation and the switch for repeating lines.
 * The mode and the repetition belong to the state that the parent passes in: a press only sends an
 * event, and the new state comes back as props. Only the explanation is kept here, for a limited
 * time.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { useTimedContent } from '#/components/toasts/timed-content';
import { RoundSwitch } from '#/media/players/GlobalAudioPlayer/RoundSwitch';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { MODES, type PartProps } from './watching';

/** How long the explanation beside the switch is shown, in milliseconds. */
const GUIDELINE = 2000;

/** The controls that set which subtitles are shown, and whether each line is repeated. */
export function ControlRow({ state: { script, isLoop }, send }: PartProps) {
  const guideline = useTimedContent<{ text: string }>(GUIDELINE);

  function onPressToggle() {
    send({ type: 'loop' });
    // `isLoop` still has its value from before the press, because sending the event doesn't change
    // the props of this render. So `true` selects the text that says the repetition is now off.
    guideline.show({ text: isLoop ? 'Chế độ lặp câu đang tắt' : 'Mỗi câu sẽ được lặp 3 lần' });
  }

  // The explanation's text element stays in place when it is empty. It fills the free width, which
  // keeps the switch at the right edge, and as a live region it can announce each new text.
  return (
    <View style={styles.controls}>
      <Pressable hitSlop={10} style={styles.mode} onPress={() => send({ type: 'mode' })}>
        <Text size={12} weight="semibold" style={styles.modeText}>
          {MODES[script]}
        </Text>
      </Pressable>
      <Text accessibilityLiveRegion="polite" size={12} style={styles.guideline}>
        {guideline.content?.text}
      </Text>
      <RoundSwitch
        label="Lặp câu"
        isOn={isLoop}
        icon={
          <Icon
            name="repeat"
            size={ratioW(24)}
            color={isLoop ? CommonColors.peri : CommonColors.gray4}
          />
        }
        onPress={onPressToggle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    paddingHorizontal: ratioW(16),
  },
  mode: {
    minWidth: ratioW(48),
    height: ratioW(26),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(13),
    backgroundColor: CommonColors.theme1,
  },
  modeText: { color: CommonColors.white },
  guideline: { flex: 1, textAlign: 'right', color: CommonColors.gray12 },
});
