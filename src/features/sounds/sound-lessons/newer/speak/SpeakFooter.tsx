import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { GlobalVolume } from '#/components/steps/GlobalVolume';
import { Text } from '#/components/Text';
import { MicSpeakWithStatusToast } from '#/media/record-buttons/mic-set';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import type { SoundTake } from '../../take/use-sound-take';
import { AlertScoreIpa, type AlertScoreIpaHandle } from './AlertScoreIpa';

interface Props {
  alert: Ref<AlertScoreIpaHandle>;
  word?: string;
  take: SoundTake;
  /** Disables the microphone and the Next button. */
  isHeld?: boolean;
  /** Plays the learner's last take. The button for this is only shown while `onReplay` is set. */
  onReplay?: () => void;
  /** Goes to the next word or step. The button for this is only shown while `onNext` is set. */
  onNext?: () => void;
}

/** The bar at the bottom of a step in which the learner says a word, in the newer pronunciation course. */
export function SpeakFooter({ alert, word, take, isHeld = false, onReplay, onNext }: Props) {
  const { paddingBottom } = useSafeAreaPadding();
  const isClosed = isHeld || take.isBusy;

  return (
    <View style={[styles.foot, { paddingBottom: paddingBottom + 24 }]}>
      <AlertScoreIpa ref={alert} />
      <View style={styles.row}>
        {onReplay && (
          <GlobalVolume
            label="Nghe lại bài nói của bạn"
            icon={REPLAY}
            isDisabled={take.isBusy}
            containerStyle={styles.replay}
            onPress={onReplay}
          />
        )}
        <View pointerEvents={isHeld ? 'none' : 'auto'}>
          <MicSpeakWithStatusToast {...take.mic} word={word} wrapContainerStyle={styles.mic} />
        </View>
        {onNext && (
          <Pressable
            disabled={isClosed}
            style={[styles.next, isClosed && styles.closed]}
            onPress={onNext}
          >
            <Text size={14} weight="semibold">
              Next
            </Text>
            <Icon name="arrow-right" size={ratioW(16)} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

const REPLAY = <Icon name="play" size={ratioW(20)} color={CommonColors.blue1} filled />;

const styles = StyleSheet.create({
  foot: { paddingTop: ratioW(8) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  mic: { marginBottom: 0 },
  replay: { position: 'absolute', left: ratioW(42) },
  next: {
    position: 'absolute',
    right: ratioW(20),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(4),
    height: ratioW(40),
    paddingHorizontal: ratioW(14),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.green10,
  },
  closed: { opacity: 0.5 },
});
