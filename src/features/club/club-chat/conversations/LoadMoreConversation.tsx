import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Spinner } from '#/components/loaders/Spinner';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  isLoading: boolean;
  onPress: () => void;
}

/** The button below the list that loads more conversations. */
export const LoadMoreConversation = ({ isLoading, onPress }: Props) =>
  isLoading ? (
    <View style={styles.place}>
      <Spinner size={ratioW(20)} color={CommonColors.jade_green} />
    </View>
  ) : (
    <Pressable style={styles.place} onPress={onPress}>
      <Text size={14} weight="semibold" style={styles.text}>
        Xem thêm
      </Text>
      <Icon name="right" size={ratioW(18)} color={CommonColors.jade_green5} />
    </Pressable>
  );

const styles = StyleSheet.create({
  place: {
    height: ratioW(44),
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: ratioW(16),
    gap: ratioW(4),
  },
  text: { color: CommonColors.jade_green5 },
});
