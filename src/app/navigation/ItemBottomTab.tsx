import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GradientText } from '#/components/graphics/GradientText';
import { TabIcon } from '#/components/graphics/TabIcon';
import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { LOADING_MODE, TYPE_REGISTER } from '#/constants/interface';
import { TAB_SCREENS, type TabName } from '#/constants/tab-routes';
import { GESTURE, WIDGET } from '#/constants/tracking';
import { updateShowIconNoti } from '#/features/account/accounts/store/actions';
import { GlobalVariable } from '#/services/global-variable';
import { navigate, popToTop } from '#/services/navigation';
import { trackingData } from '#/services/tracking';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { pressTab } from './tab-press';
import { TAB_RELOADS } from './tab-reloads';

type Route = BottomTabBarProps['state']['routes'][number];

export function ItemBottomTab({
  route,
  isFocused,
  label,
}: {
  route: Route;
  isFocused: boolean;
  label: string;
}) {
  const dispatch = useDispatch();
  const tab = route.name as TabName;
  const reload = TAB_RELOADS[tab];
  const isReloading = useShallowEqualSelector((state) => state.loading[reload.flag]);
  const hasNudge = useShallowEqualSelector((state) => state.reminder.isShowIconNoti);
  const isReviewWaiting = useShallowEqualSelector((state) => !state.newYear2024.isReadNewYear);
  const isLearn = tab === 'HOME_STACK';
  const isProfile = tab === 'PROFILE_STACK';

  useEffect(() => {
    if (isLearn && isFocused) dispatch(updateShowIconNoti({ data: { isShowIconNoti: false } }));
  }, [dispatch, isFocused, isLearn]);

  const track = (widget_name: string) =>
    trackingData({ gesture: GESTURE.TAP, widget_type: WIDGET.BUTTON, widget_name });

  const onPress = () => {
    if (isLearn && hasNudge) track('tab_learn_nudge');
    if (isProfile && isReviewWaiting) track('tab_profile_tet_review');

    const press = pressTab(tab, {
      isFocused,
      isDeep: (route.state?.index ?? 0) > 0,
      isGuest: !GlobalVariable.accessToken,
    });
    if (press === 'register') handleShowPopupRegister(TYPE_REGISTER.REGISTER);
    if (press === 'switch') navigate(tab);
    if (press === 'popToTop') popToTop();
    if (press === 'returnAndReload') navigate(TAB_SCREENS[tab][0]);
    if (press === 'reload' || press === 'returnAndReload') dispatch(reload.update(true));
  };

  if (isReloading) {
    return (
      <View style={styles.item}>
        <Loading
          mode={LOADING_MODE.SMALL}
          color={CommonColors.jade_green}
          style={styles.transparent}
        />
      </View>
    );
  }

  const hasDot = (isLearn && !isFocused && hasNudge) || (isProfile && isReviewWaiting);
  return (
    <Pressable role="tab" selected={isFocused} label={label} style={styles.item} onPress={onPress}>
      <View style={styles.icon}>
        <TabIcon route={tab} focused={isFocused} size={ratioW(16)} />
        {hasDot && (
          <View style={styles.dotEdge}>
            <View style={styles.dot} />
          </View>
        )}
      </View>
      <GradientText
        size={12}
        weight="semibold"
        {...(isFocused
          ? {
              colors: [CommonColors.jade_green, CommonColors.jade_green1],
              locations: [0.14, 0.92],
              useAngle: true,
              angle: 274,
            }
          : { colors: ['#B9B9B9', '#B9B9B9'] })}
      >
        {label}
      </GradientText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  item: { flex: 1, alignItems: 'center', paddingTop: ratioW(15) },
  transparent: { backgroundColor: CommonColors.transparent },
  icon: { width: ratioW(16), height: ratioW(16), marginBottom: ratioW(7) },
  dotEdge: {
    position: 'absolute',
    top: -8,
    right: -8,
    width: ratioW(14),
    height: ratioW(14),
    borderRadius: ratioW(7),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.white,
  },
  dot: { width: ratioW(9), height: ratioW(9), borderRadius: ratioW(5), backgroundColor: 'red' },
});
