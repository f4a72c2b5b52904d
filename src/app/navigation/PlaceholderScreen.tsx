import { useNavigation, useRoute } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { TAB_SCREENS, tabOfScreen, type TabName } from '#/constants/tab-routes';
import { getLevelAction } from '#/features/account/way-in/requests';
import { goBack, setRoot } from '#/services/navigation';
import { ask } from '#/store/ask';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { LeadOn, leadsOn } from './LeadOn';
import { TAB_RELOADS } from './tab-reloads';

/** As the tab's real first screen will: loads when it is asked to, then lets the tab rest. */
function TabReload({ tab }: { tab: TabName }) {
  const dispatch = useDispatch();
  const { flag, update } = TAB_RELOADS[tab];
  const isAsked = useShallowEqualSelector((state) => state.loading[flag]);

  useEffect(() => {
    if (!isAsked) return;
    const rest = () => void dispatch(update(false));
    ask(getLevelAction, {}).then(rest, rest);
  }, [dispatch, isAsked, update]);

  return null;
}

const goHome = () => setRoot(STACK_NAME.BOTTOM_TAB, { screen: SCREEN_NAME.HOME_SCREEN });

function WayOut() {
  const route = useRoute();
  const isAlone = !useNavigation().canGoBack();

  if (isAlone) return <GlobalButton isLinear text="Vào trang học" onPress={goHome} />;
  if (leadsOn(route)) return <LeadOn />;
  return <GlobalButton isLinear text="Quay lại" onPress={goBack} />;
}

/** Stands in for a screen that has not been built: its name, and a way out. */
export default function PlaceholderScreen() {
  const { name } = useRoute();
  const tab = tabOfScreen(name);
  const isFirstOfTab = tab && TAB_SCREENS[tab][0] === name;

  return (
    <View style={styles.screen}>
      <Image source={Images.img_lumora} style={styles.picture} contentFit="contain" />
      <Text size={18} weight="semibold" style={styles.name}>
        {name}
      </Text>
      <Text size={14} style={styles.note}>
        Màn hình này đang được hoàn thiện.
      </Text>
      {isFirstOfTab ? <TabReload tab={tab} /> : <WayOut />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  picture: { width: ratioW(160), height: ratioW(160), marginBottom: ratioW(16) },
  name: { maxWidth: '100%', textAlign: 'center' },
  note: { marginTop: ratioW(8), marginBottom: ratioW(24), color: CommonColors.text2 },
});
