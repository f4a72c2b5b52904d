import { FillingRing } from '#/components/score/FillingRing';
import { scoreColor } from '#/components/score/score-band';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const GOOD = { arc: 'rgb(57,129,76)', track: 'rgb(184,226,165)' };
const ARCS = {
  weak: 'rgb(213,74,59)',
  middle: 'rgb(244,177,66)',
  good: GOOD.arc,
  none: GOOD.arc,
};
const TRACKS = {
  weak: 'rgb(244,186,157)',
  middle: 'rgb(250,220,144)',
  good: GOOD.track,
  none: GOOD.track,
};

interface Props {
  /** The score in percent, without decimals. There is no ring if it is missing or 0. */
  progress?: number;
}

/** The ring beside a word that shows how well it was said. */
export const CircularProgress = ({ progress }: Props) =>
  progress ? (
    <FillingRing
      share={Math.min(progress / 100, 1)}
      size={ratioW(72)}
      color={scoreColor(progress, ARCS)}
      track={scoreColor(progress, TRACKS)}
    >
      <Text size={16} weight="bold" style={{ color: CommonColors.shadowText }}>
        {progress}%
      </Text>
    </FillingRing>
  ) : null;
