import { StatusBar } from 'expo-status-bar';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Loading } from '#/components/loaders/Loading';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';
import { CloseButton } from './CloseButton';

interface Props {
  title: string;
  description: string;
  button: string;
  /** True while the screen that `onClose` opens is loading. */
  isBusy?: boolean;
  onPress: () => void;
  onClose: () => void;
}

/** Suggests that a guest create an account. The close button lets them continue without one. */
export const ProposalPage = ({
  title,
  description,
  button,
  isBusy = false,
  onPress,
  onClose,
}: Props) => (
  <View style={[styles.screen, useSafeAreaPadding()]}>
    <StatusBar style="dark" />
    <CloseButton color={CommonColors.gray4} onPress={onClose} />
    <ScrollView bounces={false} contentContainerStyle={styles.content}>
      <Image source={Pictures.img_register} style={styles.picture} contentFit="contain" />
      <Text accessibilityRole="header" size={24} weight="semibold" style={styles.title}>
        {title}
      </Text>
      <Text size={16} style={styles.description}>
        {description}
      </Text>
      <GlobalButton isLinear useShadow text={button} onPress={onPress} />
    </ScrollView>
    {isBusy && <Loading />}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: ratioW(24),
    paddingBottom: ratioH(56),
  },
  picture: { width: '100%', height: ratioW(181) },
  title: { marginTop: ratioH(24), lineHeight: ratioW(32), textAlign: 'center' },
  description: {
    marginTop: ratioH(12),
    marginBottom: ratioH(32),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.gray12,
  },
});
