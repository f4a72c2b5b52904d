import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { useTimers } from '#/hooks/timers';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** How long the learner's words stay visible, in milliseconds. */
const SENTENCE_TIME = 2000;

/** Briefly shows what the learner has said. */
export function SaidBubble({ text }: { text: string }) {
  const [isGone, setGone] = useState(false);
  const after = useTimers();
  useEffect(() => after(SENTENCE_TIME, () => setGone(true)), [after]);
  return isGone ? null : <Bubble icon="message" text={text} />;
}

/** A sentence that the learner could say next. */
export const HintBubble = ({ text }: { text: string }) => <Bubble icon="idea" text={text} isHint />;

interface Props {
  icon: IconName;
  text: string;
  isHint?: boolean;
}

const Bubble = ({ icon, text, isHint = false }: Props) => (
  <View accessibilityLiveRegion="polite" style={[styles.bubble, isHint && styles.hint]}>
    <Icon
      name={icon}
      size={ratioW(18)}
      color={isHint ? CommonColors.orange3 : CommonColors.white}
    />
    <Text size={15} weight="medium" style={[styles.text, isHint && styles.hintText]}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(10),
    maxWidth: ratioW(320),
    paddingVertical: ratioW(10),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(18),
    backgroundColor: CommonColors.jade_green2,
  },
  hint: { backgroundColor: CommonColors.orange5 },
  text: { flexShrink: 1, lineHeight: ratioW(22), color: CommonColors.white },
  hintText: { color: CommonColors.gray2 },
});
