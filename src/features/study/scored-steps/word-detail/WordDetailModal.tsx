/*
 * Shows one word of a take in a zooming window, with a header, two sound buttons and a table of
 * its sounds. `useWordVoices` controls both sounds and supplies the button handlers, the playing
 * state and the `players` to render. The table rows are worked out from the word and the IPA guide
 * on each render. The close button and the window's back action share `close`.
 */
import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { GlobalVolume } from '#/components/steps/GlobalVolume';
import { goesOn } from '#/components/windows/goes-on';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { ZOOM_IN_MS } from '#/components/windows/WindowHost';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { IpaGuide } from '../requests';
import type { WordRecord } from '../take/word-record';
import { SoundTable } from './SoundTable';
import { useWordVoices } from './use-word-voices';
import { soundRows } from './word-sounds';
import { WordHeader } from './WordHeader';

interface Props {
  isVisible: boolean;
  data?: WordRecord;
  /** The whole take that contains the word. */
  userAudio?: string;
  guideIpa?: IpaGuide;
  onClose: () => void;
}

/**
 * A window that shows a word of a take sound by sound. The learner can hear it as it should be said, and as
 * they said it.
 */
export const WordDetailModal = goesOn(WordDetail);

/**
 * Without a word, `data` is an empty object, and the header then shows "- -" in place of a score.
 */
function WordDetail({ isVisible, data = {}, userAudio, guideIpa = [], onClose }: Props) {
  // While the window is hidden, the hook gets no recording, even if the parent still passes one.
  const voices = useWordVoices(data, isVisible ? userAudio : undefined);
  const { isTakePlaying } = voices;

  // Silences the voices explicitly, because their players are rendered beside the window and don't
  // depend on its content.
  function close() {
    voices.silence();
    onClose();
  }

  return (
    <>
      <ModalWindow
        isVisible={isVisible}
        animation="zoom"
        backdropColor={CommonColors.gray2}
        backdropOpacity={0.7}
        onBack={close}
      >
        <Card isOpen={isVisible}>
          <WordHeader word={data} />
          <View style={styles.buttons}>
            <GlobalVolume containerStyle={styles.round} onPress={voices.playReference} />
            <GlobalVolume
              label="Nghe lại giọng của bạn"
              icon={
                <Icon
                  name={isTakePlaying ? 'pause' : 'headphones'}
                  size={ratioW(24)}
                  color={CommonColors.blue1}
                />
              }
              isDisabled={!userAudio}
              containerStyle={styles.round}
              onPress={isTakePlaying ? voices.silence : voices.playTake}
            />
          </View>
          <SoundTable rows={soundRows(data, guideIpa)} />
          <GlobalButton isLinear text="Đóng" containerStyle={styles.close} onPress={close} />
        </Card>
      </ModalWindow>

      {voices.players}
    </>
  );
}

/** The window's card. Its content appears only after the card has zoomed in. */
function Card({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  const opacity = useSharedValue(0);
  // On opening, the content stays invisible for `ZOOM_IN_MS` and then fades in within 100 ms. On
  // closing it goes back to 0 at once, so the next opening starts hidden again.
  useEffect(() => {
    opacity.set(isOpen ? withDelay(ZOOM_IN_MS, withTiming(1, { duration: 100 })) : 0);
  }, [isOpen, opacity]);
  const showing = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  return (
    <View style={styles.card}>
      <Animated.View style={[styles.content, showing]}>{children}</Animated.View>
    </View>
  );
}

/**
 * The card has a fixed height, so the table gets what the header and buttons leave. The width of
 * `close` is that of the card less its padding: 343 - 2 * 16 = 311.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: ratioW(343),
    height: ratioH(700),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  content: { flex: 1, padding: ratioW(16) },
  buttons: { flexDirection: 'row', gap: ratioW(16), marginBottom: ratioH(8) },
  round: { width: ratioW(56), height: ratioW(56), borderRadius: ratioW(28) },
  close: { width: ratioW(311), marginTop: ratioH(16) },
});
