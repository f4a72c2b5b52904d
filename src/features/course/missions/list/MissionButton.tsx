import { StyleSheet, View } from 'react-native';

import { GradientText } from '#/components/graphics/GradientText';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { BUTTON_TYPE, type DiscoveryMission } from '../records';

interface Props {
  status: DiscoveryMission['status'];
  /** The mission's name. It tells screen readers which of the list's buttons this is. */
  name: string;
  onPress: () => void;
}

/** The button that begins a mission, or collects its points. */
export function MissionButton({ status, name, onPress }: Props) {
  switch (status) {
    case BUTTON_TYPE.PENDING:
      return (
        <Pressable label={`Làm: ${name}`} style={[styles.button, styles.begin]} onPress={onPress}>
          <GradientText colors={GREEN} size={14} weight="bold">
            Làm
          </GradientText>
        </Pressable>
      );
    case BUTTON_TYPE.RECEIVE_SCORE:
      return (
        <Pressable label={`Nhận: ${name}`} style={[styles.button, styles.take]} onPress={onPress}>
          <Text size={14} weight="bold" style={styles.takeText}>
            Nhận
          </Text>
        </Pressable>
      );
    case BUTTON_TYPE.COMPLETED:
      return (
        <View accessible accessibilityLabel="Đã hoàn thành" style={[styles.button, styles.done]}>
          <Icon name="check-circle" size={ratioW(24)} color={CommonColors.jade_green} />
        </View>
      );
    default:
      return <View style={styles.button} />;
  }
}

const GREEN = [CommonColors.jade_green, CommonColors.jade_green1];

const styles = StyleSheet.create({
  button: {
    width: ratioW(75),
    height: ratioW(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(16),
  },
  begin: { borderWidth: 1, borderColor: CommonColors.jade_green },
  take: { backgroundColor: CommonColors.orange },
  takeText: { color: CommonColors.white },
  done: { alignItems: 'flex-end' },
});
