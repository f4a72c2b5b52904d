import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { useAvatarChange } from '#/features/account/accounts/avatar';
import { AvatarButton } from '#/features/account/accounts/components/AvatarButton';
import { displayNameOf } from '#/features/account/accounts/display-name';
import { NotificationBell } from '#/features/account/notifications/components/NotificationBell';
import { navigate } from '#/services/navigation';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

/** The learner's picture and name, and the buttons for notifications and settings. @public */
export function Infor({ setLoading }: { setLoading: (isLoading: boolean) => void }) {
  const profile = useSelector(({ user }) => user.profile);
  const changeAvatar = useAvatarChange(setLoading);

  return (
    <View style={styles.row}>
      <AvatarButton uri={profile.avatar} size={ratioW(64)} onPress={changeAvatar} />
      <Text size={20} weight="bold" numberOfLines={1} style={styles.name}>
        {displayNameOf(profile)}
      </Text>
      <NotificationBell size={ratioW(22)} />
      <Pressable
        label="Cài đặt"
        hitSlop={hitSlop}
        onPress={() => navigate(SCREEN_NAME.SETTING_SCREEN)}
      >
        <Icon name="settings" size={ratioW(22)} color={CommonColors.blue1} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(16),
    marginTop: ratioW(16),
    marginHorizontal: ratioW(16),
  },
  name: { flex: 1, lineHeight: ratioW(30) },
});
