import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Icon, type IconName } from '../graphics/Icon';
import { Spinner } from '../loaders/Spinner';
import { Pressable } from '../Pressable';

interface Props {
  icon: IconName;
  label: string;
  isOn: boolean;
  /** It waits for what it is to show, and takes no press. */
  isLoading?: boolean;
  onPress: () => void;
}

/** A small round switch beside a bubble. */
export const ChatControl = ({ icon, label, isOn, isLoading, onPress }: Props) => (
  <Pressable
    label={label}
    selected={isOn}
    busy={isLoading}
    disabled={isLoading}
    style={styles.touchArea}
    onPress={onPress}
  >
    <View style={[styles.disc, isOn && styles.on]}>
      {isLoading ? (
        <Spinner size={ratioW(16)} color={CommonColors.gray12} />
      ) : (
        <Icon
          name={icon}
          size={ratioW(16)}
          color={isOn ? CommonColors.white : CommonColors.gray12}
        />
      )}
    </View>
  </Pressable>
);

/** Opens and closes a bubble's translation. */
export const TranslateToggle = (props: Pick<Props, 'isOn' | 'isLoading' | 'onPress'>) => (
  <ChatControl icon="translate" label="Dịch" {...props} />
);

const styles = StyleSheet.create({
  // In place of a `hitSlop`, which browsers lack. It fills the gaps of the row.
  touchArea: { padding: ratioW(6), marginHorizontal: -ratioW(4) },
  disc: {
    width: ratioW(28),
    height: ratioW(28),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(14),
    backgroundColor: CommonColors.white1,
  },
  on: { backgroundColor: CommonColors.jade_green },
});
