/*
 * Lists the account's settings and holds the two ways out of the account, signing out and deleting
 * it. Most rows just open another screen, while the notifications row works through
 * `useNotificationSwitch`. Both ways out go through `leave`, which lets one of them run at a time
 * and covers the screen with a loader. Deleting takes one step more: its row opens a popup, and
 * the popup's `onDelete` starts the work.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { SCREEN_NAME } from '#/constants/route-names';
import { settings } from '#/constants/settings';
import { deleteAccount } from '#/features/account/accounts/delete-account';
import { openSupport } from '#/features/account/accounts/open-support';
import { signOut } from '#/features/account/accounts/sign-out';
import { appVersion } from '#/platform/device';
import { goBack, navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { DeleteAccountPopup } from '../components/DeleteAccountPopup';
import { GlobalToggle } from '../components/GlobalToggle';
import { SettingItem } from '../components/SettingItem';
import { useNotificationSwitch } from '../use-notification-switch';

/**
 * Returns a press handler and doesn't navigate itself, so it can be called while rendering.
 */
const openWeb = (url: string, title: string) => () =>
  navigate(SCREEN_NAME.WEBVIEW_SCREEN, { url, title });

/** The settings of the account. The learner can also sign out or delete the account here. */
export default function SettingScreen() {
  const { paddingBottom } = useSafeAreaPadding();
  // `change` expects the position before the tap. The row therefore passes `isOn` as it is, while
  // the toggle's callback passes the opposite of the value it receives. `change(false)` registers
  // for notifications, and `change(true)` opens the phone's settings, because the phone decides
  // whether they are allowed.
  const notifications = useNotificationSwitch();
  const [isDeleting, setDeleting] = useState(false);
  // Shows the loader. It goes together with `isLeaving`: the ref takes effect at once, this state
  // with the next render, and `leave` must set and clear both.
  const [isBusy, setBusy] = useState(false);

  /**
   * Whether the learner is being signed out, or the account deleted. This is a ref, because a second press
   * can come before the loader covers the screen.
   */
  const isLeaving = useRef(false);
  // Wraps a way out, such as `signOut`, in a press handler and hands it a callback for failure.
  // Success has no callback here: the lock and the loader then stay on, so nothing can be pressed
  // while the start screen opens.
  const leave = (way: (onFail: () => void) => unknown) => () => {
    // The lock is shared by both ways out, so a deletion can't begin during a sign-out, or the
    // other way round.
    if (isLeaving.current) return;
    // The lock and the loader are set before `way` runs. If it fails at once, its callback still
    // comes last and clears them.
    isLeaving.current = true;
    setBusy(true);
    // Releases the lock after a failure, so the learner can try again. Without this, the screen
    // would stay blocked behind the loader.
    way(() => {
      isLeaving.current = false;
      setBusy(false);
    });
  };

  return (
    <View style={styles.screen}>
      <GlobalNewHeader
        isShowLine
        title="Cài đặt tài khoản"
        iconLeft={<Icon name="arrow-left" />}
        onPressLeft={goBack}
      />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        <SettingItem
          title="Cập nhật thông tin"
          icon="user"
          onPress={() => navigate(SCREEN_NAME.EDIT_PROFILE_SCREEN)}
        />
        <SettingItem
          title="Đổi mật khẩu"
          icon="lock"
          onPress={() => navigate(SCREEN_NAME.EDIT_PASSWORD_SCREEN)}
        />
        <SettingItem title="Hỗ trợ học viên" icon="help" onPress={openSupport} />
        <SettingItem
          title="Góp ý"
          icon="message"
          onPress={() => navigate(SCREEN_NAME.COMMENT_SCREEN)}
        />
        <SettingItem
          title="Thông báo"
          icon="bell"
          onPress={() => notifications.change(notifications.isOn)}
          control={
            <GlobalToggle
              label="Thông báo"
              isToggle={notifications.isOn}
              setToggle={notifications.setToggle}
              onToggle={(isOn) => notifications.change(!isOn)}
            />
          }
        />
        <SettingItem
          title="Chính sách bảo mật"
          icon="eye"
          onPress={openWeb(settings.PRIVACY_POLICY_LINK, 'Chính sách bảo mật')}
        />
        <SettingItem
          title="Terms of Use (EULA)"
          icon="book"
          onPress={openWeb(settings.TERMS_OF_USE_LINK, 'Terms of Use (EULA)')}
        />
        <SettingItem
          title="Thông tin công ty"
          icon="info"
          onPress={openWeb(settings.COMPANY_INFO_LINK, 'Thông tin công ty')}
        />
        <SettingItem
          title="Xoá tài khoản"
          icon="trash"
          textStyle={styles.red}
          onPress={() => setDeleting(true)}
        />
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: paddingBottom + ratioH(16) }]}>
        <Text size={12} numberOfLines={1} adjustsFontSizeToFit style={styles.version}>
          {`Phiên bản ứng dụng ${appVersion}`}
        </Text>
        <Pressable style={styles.signOut} onPress={leave(signOut)}>
          <Text size={16} weight="semibold" style={styles.white}>
            Đăng xuất
          </Text>
        </Pressable>
      </View>
      <DeleteAccountPopup
        isVisible={isDeleting}
        onClose={() => setDeleting(false)}
        onDelete={leave(deleteAccount)}
      />
      {/* Blocks all presses and the Back button until the start screen opens, or the request has failed. */}
      <ModalWindow isVisible={isBusy} place="fill" animation="fade" backdropOpacity={0}>
        <Loading />
      </ModalWindow>
    </View>
  );
}

/**
 * The footer is positioned absolutely and lies over the end of the list. The list's large bottom
 * padding lets the last rows scroll clear of it, so a taller footer needs more padding there.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white1 },
  list: { gap: ratioW(12), paddingTop: ratioH(16), paddingBottom: ratioH(160) },
  red: { color: CommonColors.red1 },
  footer: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    gap: ratioH(8),
    paddingTop: ratioH(12),
    backgroundColor: CommonColors.white1,
  },
  version: { width: ratioW(171), opacity: 0.5, textAlign: 'center' },
  signOut: {
    width: ratioW(327),
    height: ratioH(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: CommonColors.red5,
  },
  white: { color: CommonColors.white },
});
