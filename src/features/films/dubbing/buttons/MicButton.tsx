import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { FillingRing } from '#/components/score/FillingRing';
import { Recording } from '#/media/mic-bars/Recording';
import { micColors } from '#/media/record-buttons/mic-colors';
import { WrapToast } from '#/media/record-buttons/WrapToast';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { StateRecord } from './state-record';

interface Props {
  stateRecord: StateRecord;
  /** How long the ring takes to fill during a recording, in milliseconds. */
  duration: number;
  /** Whether the last take has failed. A notice then asks the learner to try again. */
  showError: boolean;
  /** Whether a notice asks the learner to wait a moment. */
  isShowWait: boolean;
  isDisableMic?: boolean;
  onPress: () => void;
}

/** The microphone button of a dub. A take ends when the time for its line is up, not with a press. */
export function MicButton({
  stateRecord,
  duration,
  showError,
  isShowWait,
  isDisableMic = false,
  onPress,
}: Props) {
  const isRecording = stateRecord === 'RECORDING';
  return (
    <View>
      {showError && <WrapToast title="Bạn vui lòng thử lại" />}
      {!showError && isShowWait && <WrapToast title="Chờ chút nhé" />}
      <Pressable
        label={isRecording ? 'Đang ghi âm' : 'Ghi âm'}
        busy={stateRecord === 'LOADING'}
        disabled={stateRecord !== 'NORMAL' || isDisableMic}
        style={[styles.button, isDisableMic && styles.shut]}
        onPress={onPress}
      >
        <Gradient
          colors={stateRecord === 'LOADING' ? GREY : micColors(isRecording)}
          angle={286}
          style={styles.face}
        >
          {isRecording ? (
            <View style={styles.bars}>
              <Recording />
            </View>
          ) : (
            <Icon name="mic" size={ratioW(32)} color={CommonColors.white} />
          )}
        </Gradient>
        {isRecording && (
          <View style={StyleSheet.absoluteFill}>
            <FillingRing
              isClock
              share={1}
              duration={duration}
              radius={(SIZE - RING) / 2}
              strokeWidth={RING}
              color={CommonColors.orange3}
              track={CommonColors.orange5}
            />
          </View>
        )}
      </Pressable>
    </View>
  );
}

const SIZE = ratioW(84);
const RING = ratioW(5);
const GREY = [CommonColors.B_W, CommonColors.B_W];

const styles = StyleSheet.create({
  button: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  shut: { opacity: 0.5 },
  face: {
    width: ratioW(68),
    height: ratioW(68),
    borderRadius: ratioW(34),
    alignItems: 'center',
    justifyContent: 'center',
  },
  bars: { transform: [{ scale: 0.6 }] },
});
