import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { useAvatarChange } from '#/features/account/accounts/avatar';
import { AvatarButton } from '#/features/account/accounts/components/AvatarButton';
import { displayNameOf } from '#/features/account/accounts/display-name';
import { NotificationBell } from '#/features/account/notifications/components/NotificationBell';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';

interface Props {
  title?: string;
  date?: string;
  /**
   * On the Profile tab, the header has buttons for settings and notifications. On a report, it has a button
   * that closes the report.
   */
  isFromProfile?: boolean;
  /** Called when the upload of a new picture begins, and when it ends. */
  setLoading?: (isLoading: boolean) => void;
  onClose?: () => void;
}

const white = CommonColors.white;

/** The learner's picture and name in front of a landscape, beside a headline about their day. */
export function UserHeader({ title, date, isFromProfile = true, setLoading, onClose }: Props) {
  const profile = useShallowEqualSelector(({ user }) => user.profile);
  const changeAvatar = useAvatarChange(setLoading);
  const paddingTop = useNavPadding() + ratioH(16);

  return (
    <View style={[styles.header, { paddingTop }]}>
      <Image source={Pictures.img_bg_item_learn} contentFit="cover" style={styles.landscape} />
      {isFromProfile ? (
        <View style={styles.icons}>
          <HeaderIcon
            icon={<Icon name="settings" size={ratioW(22)} color={white} />}
            label="Cài đặt"
            onPress={() => navigate(SCREEN_NAME.SETTING_SCREEN)}
          />
          <NotificationBell size={ratioW(22)} color={white} />
        </View>
      ) : (
        <View style={styles.report}>
          <HeaderIcon
            icon={<Icon name="x" size={ratioW(22)} color={white} />}
            label="Đóng"
            onPress={onClose}
          />
          <Text size={12} style={styles.reportTitle}>
            Daily Report
          </Text>
        </View>
      )}
      <View style={styles.body}>
        <View style={styles.day}>
          <Text weight="semibold" style={styles.title}>
            {title}
          </Text>
          {!!date && (
            <Text size={12} weight="semibold" style={styles.date}>
              {date}
            </Text>
          )}
        </View>
        <View style={styles.learner}>
          <AvatarButton uri={profile?.avatar} size={ratioW(96)} onPress={changeAvatar} />
          <Text size={12} numberOfLines={1} ellipsizeMode="tail" style={styles.name}>
            {displayNameOf(profile)}
          </Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: ratioW(24), paddingBottom: ratioH(16) },
  landscape: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: ratioH(302),
    // The background colour keeps the white texts readable until the picture has loaded.
    backgroundColor: CommonColors.jade_green1,
  },
  icons: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  report: { alignItems: 'flex-start', gap: ratioW(9) },
  reportTitle: { textTransform: 'uppercase', color: white },
  body: { flexDirection: 'row', alignItems: 'flex-start', gap: ratioW(20) },
  day: { flex: 1, alignItems: 'flex-start' },
  title: { marginVertical: ratioW(14), fontSize: 24, lineHeight: 32, color: white },
  date: {
    paddingHorizontal: ratioW(6),
    paddingVertical: ratioW(3.5),
    borderRadius: 24,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
    color: white,
  },
  learner: { alignItems: 'center', gap: ratioW(8) },
  name: { width: ratioW(86), textAlign: 'center', color: white },
});
