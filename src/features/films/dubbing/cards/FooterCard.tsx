import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { cardStyles } from './look';

interface Props {
  /** Whether the learner has reached this card. Until then, its button is hidden. */
  isCurrent: boolean;
  isSaving: boolean;
  onFinish: () => void;
}

/** The last card of a dub, which leads to the result. */
export const FooterCard = ({ isCurrent, isSaving, onFinish }: Props) => (
  <View style={[cardStyles.card, styles.card]}>
    <Text size={20} weight="bold" style={cardStyles.title}>
      Hay quá bạn ơi :D
    </Text>
    <Text size={16} style={cardStyles.text}>
      Bạn đã sẵn sàng để tạo ra một video siêu phẩm của riêng bạn rồi đấy!
    </Text>
    {isCurrent && (
      <GlobalButton
        isLinear
        text="Xem kết quả"
        isLoading={isSaving}
        containerStyle={styles.button}
        onPress={onFinish}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: ratioW(16) },
  button: { width: ratioW(255) },
});
