import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { NotificationBell } from '#/features/account/notifications/components/NotificationBell';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

/** The bar above a road. Learners with an account find their notifications in it. */
export function HomeTopBar({ children }: { children: ReactNode }) {
  const isSignedIn = useSelector(({ user }) => !!user.access_token);

  return (
    <View style={styles.bar}>
      {children}
      {isSignedIn && <NotificationBell />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: ratioH(104),
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingHorizontal: ratioW(16),
    paddingBottom: ratioH(8),
    backgroundColor: CommonColors.white,
  },
});
