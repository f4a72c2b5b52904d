import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { updatePlayingIndex } from '#/features/account/notifications/store/actions';
import { useReply } from '#/store/use-reply';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { requestFeedNoti } from '../requests';
import { CentrePages } from './CentrePages';

interface Props {
  initTab?: 'NOTI';
}

/** The notification centre: the news, and notices to the learner. */
function Centre({ initTab }: Props) {
  const dispatch = useDispatch();
  const paddingTop = useNavPadding();
  const { reply, frame } = useReply(requestFeedNoti, {});

  // Forgets which post was playing. Otherwise it would start when the learner opens the centre again.
  useEffect(
    () => () => void dispatch(updatePlayingIndex({ data: { playingIndex: null } })),
    [dispatch],
  );

  return (
    <View style={[styles.screen, { paddingTop }]}>
      <View style={[styles.back, { top: paddingTop }]}>
        <HeaderIcon icon={<Icon name="arrow-left" />} label="Quay lại" onPress={leaveScreen} />
      </View>
      <ScreenContent {...frame}>
        <CentrePages feed={reply} initTab={initTab} />
      </ScreenContent>
    </View>
  );
}

/**
 * If the learner has opened the centre with the bell and then taps a push, the new key makes it start again,
 * on the notices.
 */
const NotificationHomeScreen = ({ initTab }: Props) => <Centre key={initTab} initTab={initTab} />;

export default screen(SCREEN_NAME.NOTIFICATION_HOME_SCREEN, NotificationHomeScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  /** The back button is in the same row as the tabs, but is visible before they have loaded. */
  back: {
    position: 'absolute',
    left: ratioW(12),
    zIndex: 1,
    height: ratioW(56),
    justifyContent: 'center',
  },
});
