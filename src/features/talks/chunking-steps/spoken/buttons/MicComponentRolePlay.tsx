import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Spinner } from '#/components/loaders/Spinner';
import { TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { GlobalMic } from '#/media/mic-bars/GlobalMic';
import { RecordingWave } from '#/media/mic-bars/RecordingWave';
import { micColors } from '#/media/record-buttons/mic-colors';
import { RecordingToast } from '#/media/record-buttons/RecordingToast';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { HintBubble } from './HintBubble';
import { PROCESSING, RECORDING, useJudgedTake, type JudgedMicProps } from './use-judged-take';

const WAVE = <RecordingWave />;
const MIC = <Icon name="mic" size={ratioW(44)} color={CommonColors.white} />;

/** The tick or cross that replaces the record button when the answer has been judged. */
const Mark = ({ isRight = false }) => (
  <View
    accessible
    role="img"
    aria-label={isRight ? 'Đúng' : 'Sai'}
    style={[styles.disc, isRight ? styles.right : styles.wrong]}
  >
    <Icon name={isRight ? 'check' : 'x'} size={ratioW(56)} color={CommonColors.white} />
  </View>
);

/** The record button of a role-play. After a take, it shows what was recognised and whether it was right. */
export function MicComponentRolePlay({ ref, ...props }: JudgedMicProps) {
  const { isRecording, isProcessing, result, press } = useJudgedTake(ref, props);
  const { colorTextToast, isDisable = false, onClickWithout } = props;

  function bubble() {
    if (result) {
      return (
        <View style={styles.answer}>
          <Text accessibilityLiveRegion="polite" size={16} weight="semibold" style={styles.heard}>
            {result.content || '...'}
          </Text>
        </View>
      );
    }
    if (isRecording) {
      return (
        <RecordingToast Bubble={HintBubble} title={RECORDING} colorTextToast={colorTextToast} />
      );
    }
    const title = isProcessing ? PROCESSING : 'Ấn vào mic để trả lời';
    return <HintBubble title={title} colorTextToast={colorTextToast} />;
  }

  function face() {
    if (result) return <Mark isRight={result.isRight} />;
    if (isProcessing) {
      return (
        <View style={[styles.disc, styles.waiting]}>
          <Spinner size={ratioW(56)} color={CommonColors.white} />
        </View>
      );
    }
    return (
      <View style={[styles.disc, isRecording && styles.glowing]}>
        <GlobalMic
          imgContainer={styles.disc}
          colors={micColors(isRecording)}
          iconMic={MIC}
          defaultIconRecording={WAVE}
          isRecording={isRecording}
          isDisable={isDisable && !isRecording}
          handlePressMic={press}
        />
      </View>
    );
  }

  return (
    <View style={styles.area}>
      <TapSurface style={StyleSheet.absoluteFill} onPress={onClickWithout} />
      {bubble()}
      {face()}
    </View>
  );
}

const SIZE = ratioW(96);

const styles = StyleSheet.create({
  area: { alignSelf: 'stretch', alignItems: 'center', gap: ratioW(10) },
  answer: {
    maxWidth: ratioW(343),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white1,
  },
  heard: { color: CommonColors.gray13, textAlign: 'center' },
  disc: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  right: { backgroundColor: CommonColors.jade_green1 },
  wrong: { backgroundColor: CommonColors.red3 },
  waiting: { backgroundColor: CommonColors.white_02 },
  // Half-transparent `orange3`.
  glowing: { boxShadow: '0 6px 11px rgba(255, 122, 0, 0.5)' },
});
