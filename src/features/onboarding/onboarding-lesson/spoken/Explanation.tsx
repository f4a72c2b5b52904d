import { ScrollView, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

interface Props {
  isVisible: boolean;
  title: string;
  text: string;
  onPress: () => void;
  /** Called when the sheet has closed. */
  onHidden: () => void;
}

/** A sheet with Quibo's comment on an answer. Only its button closes it. */
export function Explanation({ isVisible, title, text, onPress, onHidden }: Props) {
  const { paddingBottom } = useSafeAreaPadding();
  return (
    <ModalWindow isVisible={isVisible} place="bottom" onHidden={onHidden}>
      <View style={[styles.sheet, { paddingBottom: paddingBottom + ratioW(24) }]}>
        <Image source={Images.img_lumora} style={styles.picture} contentFit="contain" />
        <Text accessibilityRole="header" size={24} weight="bold" style={styles.title}>
          {title}
        </Text>
        {!!text && (
          <ScrollView bounces={false} style={styles.room}>
            <Text size={16} style={styles.text}>
              {text}
            </Text>
          </ScrollView>
        )}
        <GlobalButton isLinear text="Tiếp tục" containerStyle={styles.button} onPress={onPress} />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    maxHeight: ratioH(700),
    alignItems: 'center',
    gap: ratioH(16),
    paddingTop: ratioW(24),
    paddingHorizontal: ratioW(24),
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  picture: { width: ratioW(120), height: ratioW(120) },
  title: { textAlign: 'center', color: CommonColors.text1 },
  room: { flexGrow: 0, flexShrink: 1, alignSelf: 'stretch' },
  text: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text2 },
  button: { width: '100%' },
});
