/*
 * Shows a heading, some advice and a button that calls `onBegin`. It keeps no state, so its parent
 * decides when the card goes away.
 */
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { CARD, cardStyles } from './look';

/** Explains how dubbing works, before the learner's first dub. */
export const HintCard = ({ onBegin }: { onBegin: () => void }) => (
  <View style={[cardStyles.card, styles.card]}>
    <Text accessibilityRole="header" size={20} weight="bold" style={cardStyles.title}>
      Bí kíp lồng tiếng
    </Text>
    <Text size={16} style={cardStyles.text}>
      Bạn hãy nghe và đọc lại từng câu, chú ý nhận mạnh vào các từ
      <Text weight="bold"> IN HOA </Text>
      nhé!{'\n'}
      <Text weight="bold">Tip: </Text>
      Hãy dùng tai nghe
    </Text>
    <GlobalButton isLinear text="Bắt đầu" containerStyle={styles.button} onPress={onBegin} />
  </View>
);

/**
 * The width is that of the cards in the row, while the height follows from the texts. LineCard and
 * FooterCard fill the room they are given instead.
 */
const styles = StyleSheet.create({
  card: {
    width: CARD.width,
    alignSelf: 'center',
    alignItems: 'center',
    gap: ratioW(16),
    marginTop: ratioW(24),
  },
  button: { width: ratioW(255) },
});
