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
  /** Offers two speeds, and lets the learner stop the recording, because they are looking back. */
  isShowResult?: boolean;
}

const SLOW = 0.8;

/** Plays the recording of a question. Each press plays all of it. */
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
