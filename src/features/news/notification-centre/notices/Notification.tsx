/*
 * Puts together the notices' own screen: `usePages` loads the pages through `getNotification`, and
 * the list draws them below the header. `pages` is handed down whole, because the list edits and
 * retries it as well as reading it. The permission prompt is mounted here too, and decides for
 * itself whether to show.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { usePages } from '#/components/paged-list/use-pages';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { CommonColors } from '#/theme/colors';

import { getNotification } from '../requests';
import { BlockedNotices } from './BlockedNotices';
import { NoticeList } from './NoticeList';

/** A screen with only the notices. Only campaigns open it. */
function Notification() {
  const pages = usePages(getNotification, {
    dataOf: (page) => ({ page }),
    // A missing reply or list counts as no items, while `totalPages` stays undefined if the server
    // sends no count.
    read: (reply) => ({ items: reply?.['noti-campaigns'] ?? [], totalPages: reply?.total_page }),
    idOf: ({ id }) => id,
  });

  return (
    <View style={styles.screen}>
      <GlobalNewHeader
        isShowLine
        title="Thông báo"
        iconLeft={<Icon name="arrow-left" />}
        onPressLeft={leaveScreen}
      />
      <BlockedNotices />
      <NoticeList pages={pages} readColor={CommonColors.white} />
    </View>
  );
}

export default screen(SCREEN_NAME.NOTIFICATION_FROM_KIVO_PRO_SCREEN, Notification);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
