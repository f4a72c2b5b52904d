import { useStepExit } from '#/components/steps/step-exit';
import { GlobalAudioPlayer } from '#/media/players/GlobalAudioPlayer/GlobalAudioPlayer';

import type { PlayRules } from '../logic/play-limit';
import { SpeakerCard } from '../parts/SpeakerCard';
import { usePlayLimit } from '../parts/use-play-limit';
import { ChoiceStep, type ChoiceSettings } from './ChoiceStep';
import { SpeakerTile } from './SpeakerTile';

interface Props extends ChoiceSettings {
  /** What plays the recording: a card above the question, a large tile, or an audio player at the bottom. */
  from: 'card' | 'tile' | 'panel';
  rules: PlayRules;
}

const FADE_IN = 700;

/** A question about a recording that can be played only a few times. */
export function HeardChoice({ from, rules, ...settings }: Props) {
  const { data, isShowResult = false } = settings.step;
  const uri = data.audio || undefined;
  const limit = usePlayLimit(rules, isShowResult);
  const { fading } = useStepExit(undefined, { fadeIn: FADE_IN });

  return (
    <ChoiceStep
      {...settings}
      style={fading}
      toast={limit.toast}
      lead={from === 'tile' && <SpeakerTile uri={uri} limit={limit} />}
      sound={from === 'card' && <SpeakerCard uri={uri} limit={limit} isShowResult={isShowResult} />}
      panel={
        from === 'panel' && (
          <GlobalAudioPlayer
            uri={uri}
            isAutoPlay={false}
            isTurnOffTouch={!isShowResult}
            isShowIconSlow={isShowResult}
            disabledPlay={limit.isLocked}
            onPressPlay={() => limit.tell('press')}
            onEnd={() => limit.tell('end')}
          />
        )
      }
    />
  );
}
