import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { screen } from '#/components/screen';
import { TapShield } from '#/components/TapShield';
import { Text } from '#/components/Text';
import { MODAL_NAME } from '#/constants/route-names';
import { useBlockBack } from '#/hooks/back-press';
import { monitoring } from '#/services/monitoring';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { useStepScreen, type StepScreenParams } from '../step-screen';
import { BlinkingPrompt } from './BlinkingPrompt';
import { ClipFrame } from './ClipFrame';
import { TitleVoice } from './TitleVoice';
import { WaveFormAudio } from './WaveFormAudio';

interface Achievement {
  animations: {
    /** The name of a packaged clip: a key of `Videos` in `#/assets/videos`. */
    name?: string;
    title?: string;
    /** The audio in which the title is read aloud. */
    title_audio?: string;
    /** A recording that the learner can play again. */
    audio?: string;
  }[];
}

/** The delay before an entry's title or recording appears, in milliseconds. */
const DELAY = 500;

/**
 * Shows what the learner has achieved, one entry after another. Each has a clip, a title that is read aloud,
 * and a recording.
 */
function ReplayAudioScreen(step: StepScreenParams<Achievement>) {
  useBlockBack();
  const { content, goOn } = useStepScreen(step);
  const { animations = [] } = content;
  const { paddingBottom } = useSafeAreaPadding();
  const [index, setIndex] = useState(0);
  /** The index of the entry whose title has been read aloud. */
  const [readIndex, setReadIndex] = useState(-1);

  const { name, title, title_audio, audio } = animations[index] ?? {};
  const isRead = !title_audio || readIndex === index;
  // In the first two entries, the learner must wait until the title has been read aloud.
  const isOpen = isRead || index > 1;
  const endTitle = () => setReadIndex(index);

  function onPressNext() {
    const isLast = index >= animations.length - 1;
    monitoring.addTap(`ReplayAudioScreen_Tap${isLast ? 2 : 1}`);
    if (isLast) goOn();
    else setIndex(index + 1);
  }

  return (
    <View style={[styles.screen, { paddingBottom }]}>
      <ClipFrame name={name} play={index} />
      <View key={index} style={styles.entry}>
        <ElementAnimation delay={DELAY}>
          <Text accessibilityRole="header" size={20} weight="semibold" style={styles.title}>
            {title}
          </Text>
        </ElementAnimation>
        {!!audio && isOpen && (
          <ElementAnimation delay={DELAY}>
            <WaveFormAudio uri={audio} isHeld={!isRead} onPlay={endTitle} />
          </ElementAnimation>
        )}
        {!!title_audio && <TitleVoice uri={title_audio} isOver={isRead} onOver={endTitle} />}
      </View>
      {isOpen && (
        <BlinkingPrompt lowest={0} duration={1000} style={styles.prompt} onPress={onPressNext} />
      )}
      <TapShield key={`shield ${index}`} />
    </View>
  );
}

export default screen(MODAL_NAME.REPLAY_AUDIO_SCREEN, ReplayAudioScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  entry: { flex: 1, alignItems: 'center', gap: ratioW(16), paddingTop: ratioW(16) },
  title: { paddingHorizontal: ratioW(24), lineHeight: ratioW(28), textAlign: 'center' },
  prompt: { marginBottom: ratioW(20) },
});
