import type { StyleProp, TextStyle } from 'react-native';

import { GlobalLookup } from '#/components/steps/GlobalLookup';
import { Text } from '#/components/Text';
import { soundOf } from '#/features/sounds/pronunciation/course';
import type { ScoredWord } from '#/media/speech/types';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH } from '#/theme/scale';

interface Props {
  word?: string;
  /** The sound under study. Only its letters are coloured. */
  check_ipa?: string;
  /** The scored letters of a take. Without them, the whole word has one colour. */
  letters?: readonly ScoredWord[];
  /** Shows letters of the sound in red if their score is 0. By default, they are grey. */
  isZeroRed?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  isFullWidth?: boolean;
}

/** The word that the learner practises. */
export function TextLookup({
  word,
  check_ipa,
  letters,
  isZeroRed,
  titleStyle,
  isFullWidth = true,
}: Props) {
  const style = [plain, titleStyle];
  if (!letters?.length) return <Text style={style}>{word}</Text>;
  return (
    <GlobalLookup
      letters={letters}
      isIPA
      isZeroRed={isZeroRed}
      showScoreWord={[soundOf(check_ipa)]}
      isFullWidth={isFullWidth}
      style={style}
    />
  );
}

const plain = {
  ...Fonts.BeVietnamProBold,
  fontSize: ratioH(36),
  color: CommonColors.gray2,
  textAlign: 'center',
} as const;
