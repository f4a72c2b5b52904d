/*
 * Shows two play buttons, for normal and slow playback, that share one choice, so enlarging one
 * shrinks the other. The switch sets `isRecording`, which blocks both and returns them to normal
 * size. The last card is permanently active with `watchFullVideo`, so it takes no presses and
 * needs no handler.
 */
import { useState } from 'react';
import { StyleSheet, Switch, View } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { playAudio } from '#/media/global-audio';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { GlobalScaleItem } from './GlobalScaleItem';
import { IconSkip } from './IconSkip';

export default function GlobalScaleItemDemo() {
  const [chosen, setChosen] = useState<'normal' | 'slow'>();
  const [isRecording, setRecording] = useState(false);
  return (
    <>
      <View style={styles.row}>
        <GlobalScaleItem
          label="Nghe"
          isClick={chosen === 'normal'}
          disable={isRecording}
          icon={() => <Icon name="volume" color={CommonColors.jade_green1} />}
          handleClick={() => {
            // Pressing the chosen card again leaves the state as it is, but `playAudio` is still
            // called.
            setChosen('normal');
            playAudio(Sounds.nudge_01);
          }}
        />
        <GlobalScaleItem
          label="Nghe chậm"
          isClick={chosen === 'slow'}
          disable={isRecording}
          icon={() => (
            <IconSkip
              width={ratioW(24)}
              height={ratioW(24)}
              customFill={CommonColors.jade_green1}
            />
          )}
          handleClick={() => {
            setChosen('slow');
            playAudio(Sounds.nudge_02);
          }}
        />
      </View>
      <View style={styles.row}>
        <Text>Đang thu âm: không nghe lại được</Text>
        <Switch accessibilityLabel="Đang thu âm" value={isRecording} onValueChange={setRecording} />
      </View>

      <Text>Màu riêng khi được chọn</Text>
      <View style={styles.row}>
        <GlobalScaleItem
          label="Xem lại"
          isClick
          watchFullVideo
          colorsActive={[CommonColors.jade_green, CommonColors.jade_green1]}
          icon={() => <Icon name="video" color={CommonColors.white} />}
        />
      </View>
    </>
  );
}

/**
 * The gap leaves room for an enlarged card. Scaling doesn't move its neighbours: a card 96 wide
 * grows to 120 at 1.25, 12 more on each side, which leaves 28 of the 40.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(40),
    paddingVertical: ratioW(16),
  },
});
