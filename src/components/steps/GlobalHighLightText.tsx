import type { StyleProp, TextStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { plainText } from '#/utils/texts';

import { Text } from '../Text';

const startUpper = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

interface Props {
  content?: string;
  /**
   * The word to highlight, which must be given in lower case. At the start of the sentence, it is shown with
   * a capital.
   */
  lightWords?: string;
  style?: StyleProp<TextStyle>;
}

/** A sentence in which the word under study is highlighted. */
export function GlobalHighLightText({ content, lightWords, style }: Props) {
  if (!content) return null;
  const text = plainText(content);
  const word = plainText(lightWords);
  const at = word ? text.toLowerCase().indexOf(word) : -1;
  if (at < 0) {
    return (
      <Text size={24} weight="semibold" style={[sentence, style]}>
        {content}
      </Text>
    );
  }

  return (
    <Text size={24} weight="semibold" style={[sentence, style]}>
      {startUpper(text.slice(0, at))}
      <Text style={highlight}>{at === 0 ? startUpper(word) : word}</Text>
      {text.slice(at + word.length)}
    </Text>
  );
}

const sentence = { lineHeight: ratioW(30), color: CommonColors.gray1 };
const highlight = { color: CommonColors.jade_green2 };
