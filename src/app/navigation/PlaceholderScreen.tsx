import { useNavigation, useRoute } from '@react-navigation/native';
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { goBack, setRoot } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const goHome = () => setRoot(STACK_NAME.BOTTOM_TAB, { screen: SCREEN_NAME.HOME_SCREEN });

/** Stands in for a screen that has not been built: its name, and a way out. */
export default function PlaceholderScreen() {
  const { name } = useRoute();
  const isAlone = !useNavigation().canGoBack();

  return (
    <View style={styles.screen}>
      <Image source={Images.img_lumora} style={styles.picture} contentFit="contain" />
      <Text size={18} weight="semibold" style={styles.name}>
        {name}
      </Text>
      <Text size={14} style={styles.note}>
        Màn hình này đang được hoàn thiện.
      </Text>
      {isAlone ? (
        <GlobalButton isLinear text="Vào trang học" onPress={goHome} />
      ) : (
        <GlobalButton isLinear text="Quay lại" onPress={goBack} />
      )}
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
