import { StyleSheet } from 'react-native';

import { GlobalScaleItem } from '#/components/answers/GlobalScaleItem';
import { Icon } from '#/components/graphics/Icon';
import { SpeedButtons } from '#/media/SpeedButtons';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { useLimitedVoice } from './use-limited-voice';
import type { PlayLimitOfQuestion } from './use-play-limit';

interface Props {
  uri?: string | null;
  limit: PlayLimitOfQuestion;
  /**
   * Whether the learner is looking back at an answered question. They can then choose between two speeds,
   * and stop the recording.
   */
  isShowResult?: boolean;
}

const SLOW = 0.8;

/**
 * A button that plays the recording of a question. During the test, the learner can't stop the recording.
 */
export function SpeakerCard({ uri, limit, isShowResult = false }: Props) {
  const { rate, press, stop, player } = useLimitedVoice(uri, limit);

  if (isShowResult) {
    return (
      <>
        <SpeedButtons
          isSlow={rate === undefined ? undefined : rate === SLOW}
          soundPress={(isSlow) => {
            const asked = isSlow ? SLOW : 1;
            if (asked === rate) stop();
            else press(asked);
          }}
        />
        {player}
      </>
    );
  }
  return (
    <>
      <GlobalScaleItem
        watchFullVideo
        label="Nghe câu hỏi"
        icon={() => <Icon name="volume" size={ratioW(36)} color={CommonColors.jade_green1} />}
        isClick={rate !== undefined}
        disable={limit.isLocked && rate === undefined}
        handleClick={() => press()}
        styleShadow={styles.card}
      />
      {player}
    </>
  );
}

const styles = StyleSheet.create({ card: { width: ratioW(80), height: ratioW(80) } });
