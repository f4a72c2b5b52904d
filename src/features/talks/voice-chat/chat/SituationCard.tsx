import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { TooltipCustom, type TooltipCustomHandle } from '#/components/tooltip/TooltipCustom';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import type { SituationCardData } from '../chat-bubble';
import type { ChatItemHandle } from './ChatItem';

const INSTRUCTION = 'Đọc kỹ tình huống và\ntrả lời theo nhiệm vụ nhé!';

interface Props {
  ref?: Ref<ChatItemHandle>;
  data: SituationCardData;
  onTooltipClosed?: () => void;
}

/** The card at the top of a chat: its situation, and what the learner has to do. */
export function SituationCard({ ref, data: { situation, tasks = [] }, onTooltipClosed }: Props) {
  const tooltip = useRef<TooltipCustomHandle>(null);
  useImperativeHandle(ref, () => ({
    handleUpdateVisibleToolTip(isVisible) {
      if (isVisible) tooltip.current?.handleShowTooltip(INSTRUCTION);
      else tooltip.current?.handleHide();
    },
  }));

  return (
    <TooltipCustom ref={tooltip} titleStyle={styles.instruction} onClosed={onTooltipClosed}>
      <View style={styles.card}>
        {!!situation && (
          <>
            <Heading>TÌNH HUỐNG</Heading>
            <Text size={16} style={styles.text}>
              {situation}
            </Text>
          </>
        )}
        {tasks.length > 0 && <Heading>NHIỆM VỤ</Heading>}
        {tasks.map(({ text }, index) => (
          <Text key={index} size={16} style={styles.text}>
            - {text}
          </Text>
        ))}
      </View>
    </TooltipCustom>
  );
}

const Heading = ({ children }: { children: string }) => (
  <Text size={12} weight="bold" style={styles.heading}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  instruction: { ...Fonts.BeVietnamProBold, fontSize: ratioW(12) },
  card: { gap: ratioW(4) },
  heading: { marginTop: ratioW(8), color: CommonColors.orange },
  text: { color: CommonColors.white },
});
