import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { STEP_FOOT, StepFrame } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import { IPA_TYPE } from '#/constants/pronunciation-codes';
import type { VideoViewHandle } from '#/media/players/LessonVideoView';
import { osName } from '#/platform/device';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { SoundStepProps } from './step';
import { StepVideo } from './StepVideo';
import { questionOf, useSoundStep } from './use-sound-step';

/**
 * A step with a video that shows how a sound is made. In the next step, the learner says a word with this
 * sound.
 */
export function GuideVideo(step: SoundStepProps) {
  const { video_path, has_seen_video_instruction } = questionOf(step);
  const video = useRef<VideoViewHandle>(null);
  const [isOver, setOver] = useState(!video_path || has_seen_video_instruction);
  const { leave, fading } = useSoundStep(step, IPA_TYPE.HOC_PHAT_AM, FADES);
  const mustWatch = osName === 'ios' && !isOver;

  return (
    <StepFrame
      fading={fading}
      footer={
        <GlobalButton
          text="Vào luyện tập ngay"
          isLinear
          arrLinear={mustWatch ? PALE : undefined}
          disabled={mustWatch}
          disabledColor={CommonColors.B_W}
          containerStyle={styles.button}
          onPress={() => {
            video.current?.handleChangePause(true);
            leave(FADES);
          }}
        />
      }
    >
      {!!video_path && <StepVideo ref={video} uri={video_path} onOver={() => setOver(true)} />}
      <View style={styles.room}>
        <Text size={24} style={styles.text}>
          Xem video để học cách phát âm chuẩn như người bản địa nhé!
        </Text>
      </View>
    </StepFrame>
  );
}

/** How long a guide step fades in and out, in milliseconds. */
export const FADES = { fadeIn: 800, fade: 400 };

const PALE = [CommonColors.white2, CommonColors.white2];

const styles = StyleSheet.create({
  room: { flexGrow: 1, justifyContent: 'center', padding: ratioW(24) },
  text: { lineHeight: ratioW(34), color: CommonColors.gray1, textAlign: 'center' },
  button: { alignSelf: 'center', marginTop: ratioH(16), marginBottom: STEP_FOOT },
});
