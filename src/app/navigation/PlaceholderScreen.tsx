import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/GlobalButton';
import { Text } from '#/components/Text';
import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { goBack, navigationRef, setRoot } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

/** Stands in for a screen that has not been built: its name, and a way out. */
export default function PlaceholderScreen() {
  const { name } = useRoute();
  const isAlone = !navigationRef.isReady() || !navigationRef.canGoBack();

  return (
    <View style={styles.screen}>
      <Text style={styles.name}>{name}</Text>
      <Text style={styles.note}>Màn hình này đang được hoàn thiện.</Text>
      <GlobalButton
        isLinear
        text={isAlone ? 'Vào trang học' : 'Quay lại'}
        onPress={() =>
          isAlone ? setRoot(STACK_NAME.BOTTOM_TAB, { screen: SCREEN_NAME.HOME_SCREEN }) : goBack()
        }
      />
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
  name: { ...Fonts.BeVietnamProSemiBold, fontSize: ratioW(18), textAlign: 'center' },
  note: {
    marginTop: ratioW(8),
    marginBottom: ratioW(24),
    fontSize: ratioW(14),
    color: CommonColors.text2,
  },
});
