import type { StyleProp, TextStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { cutOut } from '#/utils/cut-out';
import { plainText } from '#/utils/texts';

import { Text } from '../Text';

const startUpper = (text: string) => text.replace(/\S/, (first) => first.toUpperCase());

interface Props {
  content?: string;
  /**
   * The word to highlight, which must be given in lower case. It is shown so, too, but with a capital at the
   * start of the sentence.
   */
  lightWords?: string;
  style?: StyleProp<TextStyle>;
}

/** A sentence in which the word under study is highlighted. */
export function GlobalHighLightText({ content, lightWords, style }: Props) {
  if (!content) return null;
  const word = plainText(lightWords);
  const at = word ? plainText(content).toLowerCase().indexOf(word) : -1;
  if (at < 0) {
    return (
      <Text size={24} weight="semibold" style={[sentence, style]}>
        {content}
      </Text>
    );
  }

  const [before, found, after] = cutOut(content, at, at + word.length);
  const shown = found.toLowerCase();
  return (
    <Text size={24} weight="semibold" style={[sentence, style]}>
      {startUpper(before)}
      <Text style={highlight}>{at === 0 ? startUpper(shown) : shown}</Text>
      {after}
    </Text>
  );
}

const sentence = { lineHeight: ratioW(30), color: CommonColors.gray1 };
const highlight = { color: CommonColors.jade_green2 };
