import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { SCREEN_NAME } from '#/constants/route-names';
import { getCurrentRoute, navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

import { requestStatusPost } from '../requests';

function open() {
  const tab = getCurrentRoute() === SCREEN_NAME.HOME_SCREEN ? 'tab_learnfeed' : 'tab_profile';
  trackPress(`${tab}/noti_feed`, 'noti_bell');
  navigate(SCREEN_NAME.NOTIFICATION_HOME_SCREEN);
}

interface Props {
  size?: number;
  color?: string;
}

/** Opens the news and notifications. A dot shows that there is unread news. */
export function NotificationBell({ size = ratioW(24), color = CommonColors.blue1 }: Props) {
  const dispatch = useDispatch();
  const hasNews = useSelector(({ noti }) => !!noti.dataStatus?.has_unread_post);

  // The function must stay the same in every render. A new one would run at once, as if the screen had come
  // into focus again.
  useFocusEffect(useCallback(() => void dispatch(requestStatusPost({})), [dispatch]));

  return (
    <Pressable
      label={hasNews ? 'Thông báo, có tin mới' : 'Thông báo'}
      hitSlop={hitSlop}
      style={{ width: size, height: size }}
      onPress={open}
    >
      <Icon name="bell" size={size} color={color} />
      {hasNews && <View style={styles.dot} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: 2,
    right: 2,
    width: ratioW(6),
    height: ratioW(6),
    borderRadius: ratioW(3),
    backgroundColor: '#FF3A30',
  },
});
