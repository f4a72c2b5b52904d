import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useStepExit } from '#/components/steps/step-exit';
import { Text } from '#/components/Text';
import { SUBS } from '#/constants/media';
import { GlobalVideoComponent } from '#/media/players/GlobalVideoComponent/GlobalVideoComponent';
import type { GlobalVideoHandle } from '#/media/players/GlobalVideoComponent/video-props';
import { inOrder, type RawSubtitleLine } from '#/media/subtitle-cards/follow';
import { CARD_HEIGHT, CARD_WIDTH, Sub } from '#/media/subtitle-cards/Sub';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { FADE_IN, HEAD_START } from '../parts/timing';
import { useStepResult, type ListenStepProps } from '../step';
import { SPEEDS } from './Clip';
import { MainButton } from './MainButton';

interface Film {
  video?: string;
  subtitles?: RawSubtitleLine[];
}

const MODES = [SUBS.OFF, SUBS.ENG];

/** The learner watches the film once without help. Then they can turn on subtitles, and continue. */
export function TabListenVideo(step: ListenStepProps<Film>) {
  const { video, subtitles } = step.data;
  const lines = inOrder(subtitles);
  const player = useRef<GlobalVideoHandle>(null);
  const timeNow = useRef(0);
  const [duration, setDuration] = useState(0);
  const [mode, setMode] = useState<string>(SUBS.OFF);
  const [hasSeen, setSeen] = useState(false);
  // If the film can't be played, the learner can continue without having watched it.
  const [isBroken, setBroken] = useState(false);
  const { save } = useStepResult(step);
  const { leave, fading } = useStepExit(step.onNext, { fadeIn: FADE_IN });

  const end = () => {
    player.current?.changePause(true, false);
    save(100);
    leave({ fade: 0 });
  };

  return (
    <Animated.View style={[styles.step, fading]}>
      <GlobalVideoComponent
        ref={player}
        uri={video}
        startAfter={HEAD_START}
        CC={MODES}
        changeSubTitle={setMode}
        speeds={SPEEDS}
        isShowSubTitle={hasSeen}
        isShowSpeed={hasSeen}
        showSliderTimer
        disableSliderTimer={false}
        onChangeDuration={setDuration}
        getTimeNow={(seconds) => {
          timeNow.current = seconds;
        }}
        onEnded={() => setSeen(true)}
        onError={() => setBroken(true)}
      />
      <View style={styles.subtitles}>
        {mode === SUBS.OFF && (
          <View style={styles.note}>
            <Text size={16} style={styles.text}>
              {hasSeen ? 'Bạn đã có thể mở để xem phụ đề' : 'Xem qua video một lần để mở phụ đề'}
            </Text>
          </View>
        )}
        {hasSeen && (
          <View style={styles.cards}>
            <Sub
              subs={lines}
              videoRef={player}
              timeNow={timeNow}
              durationVideo={duration}
              typeSub={mode}
            />
          </View>
        )}
      </View>
      <MainButton text="Tiếp tục" onPress={hasSeen || isBroken ? end : undefined} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch' },
  subtitles: { flex: 1, paddingTop: ratioH(40) },
  note: {
    alignSelf: 'center',
    width: CARD_WIDTH,
    height: CARD_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    padding: ratioW(8),
    borderWidth: 2,
    borderColor: CommonColors.border,
    borderRadius: ratioW(24),
  },
  cards: { ...StyleSheet.absoluteFill, top: ratioH(40) },
  text: { textAlign: 'center' },
});
