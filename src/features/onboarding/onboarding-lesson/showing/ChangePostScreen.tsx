import { CommonActions, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { HighlightText } from '#/components/markup/HighlightText';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import type { RouteParams } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

/**
 * Announces something new, such as a change of roles. The button first opens what follows, and then closes
 * this screen.
 */
export default function ChangePostScreen() {
  useBlockBack();
  const { key, params } = useRoute<RouteProp<Pick<RouteParams, 'CHANGE_POST_SCREEN'>>>();
  const navigation = useNavigation();
  const insets = useSafeAreaPadding();

  const content = params?.data?.data;

  const begin = useLeaveOnce(() => {
    params?.onNext?.();
    const { key: target, routes } = navigation.getState() ?? {};
    if (routes?.length === 1) leaveScreen();
    // Closes this screen by its key, because the screen in front may be the one that has just opened.
    else if (routes?.some((route) => route.key === key)) {
      navigation.dispatch({ ...CommonActions.goBack(), source: key, target });
    }
  });

  return (
    <View style={[styles.screen, insets]}>
      <View style={styles.texts}>
        <Text accessibilityRole="header" size={20} weight="semibold" style={styles.text}>
          {content?.title}
        </Text>
        <HighlightText size={16} style={styles.text}>
          {content?.description}
        </HighlightText>
      </View>
      <GlobalButton isLinear text="Bắt đầu" containerStyle={styles.button} onPress={begin} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: CommonColors.white },
  texts: { flex: 1, justifyContent: 'center', gap: ratioW(8), maxWidth: ratioW(327) },
  text: { textAlign: 'center' },
  button: { marginBottom: ratioW(20) },
});
