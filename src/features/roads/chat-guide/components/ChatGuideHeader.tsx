import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Text } from '#/components/Text';
import { ReportIconButton } from '#/features/feedback/feedback/ReportIconButton';
import { openLearnHome } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

interface Props {
  uri?: string;
  name?: string;
  /** How the bot feels. */
  status?: string;
  handleReport: () => void;
}

/** Whom the learner is talking to. */
export function ChatGuideHeader({ uri, name, status, handleReport }: Props) {
  const paddingTop = useNavPadding() + ratioW(8);
  return (
    <View style={[styles.bar, { paddingTop }]}>
      <HeaderIcon
        icon={<Icon name="arrow-left" size={ratioW(24)} />}
        label="Quay lại"
        onPress={openLearnHome}
      />
      {!!uri && <Image source={uri} alt="" style={styles.picture} />}
      <View style={styles.texts}>
        {!!name && (
          <View style={styles.name}>
            <Text
              role="heading"
              size={16}
              weight="semibold"
              numberOfLines={1}
              style={styles.shrink}
            >
              {name}
            </Text>
            <Icon name="sparkles" size={ratioW(16)} color={CommonColors.jade_green} />
          </View>
        )}
        {!!status && (
          <Text size={12} numberOfLines={1} style={styles.status}>
            {status}
          </Text>
        )}
      </View>
      <ReportIconButton onPress={handleReport} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    minHeight: ratioW(56),
    paddingHorizontal: ratioW(16),
    paddingBottom: ratioW(8),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: CommonColors.text4,
    backgroundColor: CommonColors.white,
  },
  picture: {
    width: ratioW(40),
    height: ratioW(40),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white1,
  },
  texts: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: ratioW(4) },
  shrink: { flexShrink: 1 },
  status: { color: CommonColors.gray4 },
});
