import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { screen, type ScreenProps } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { useLeaveOnce } from '#/hooks/leave-once';
import { Image } from '#/platform/drawing/image';
import { replace } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop, useSafeAreaPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';

type Props = ScreenProps<typeof SCREEN_NAME.SURVEY_LEARN_SCREEN, ['link']>;

/** Invites the learner to a survey. */
function SurveyLearnScreen({ title, description, link, onBack }: Props) {
  const insets = useSafeAreaPadding();
  const leave = useLeaveOnce((way: () => void) => way());

  return (
    <View style={[styles.screen, insets]}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Image source={Pictures.img_survey} style={styles.picture} contentFit="contain" />
        <Text accessibilityRole="header" size={24} weight="bold" style={styles.title}>
          {title || 'Khảo sát hiệu quả học tập'}
        </Text>
        <Text size={16} style={styles.description}>
          {description ||
            'Những đóng góp của bạn sẽ giúp The Lumora nâng cấp trải nghiệm học tập xịn xò hơn.'}
        </Text>
      </ScrollView>
      <GlobalButton
        isLinear
        text="Làm ngay"
        containerStyle={styles.button}
        onPress={() => leave(() => replace(SCREEN_NAME.SURVEY_WEB_SCREEN, { link, onBack }))}
      />
      <Pressable
        label="Đóng"
        hitSlop={hitSlop}
        style={styles.close}
        onPress={() => leave(onBack ?? leaveScreen)}
      >
        <Icon name="x" size={ratioW(24)} color={CommonColors.blue1} />
      </Pressable>
    </View>
  );
}

export default screen(SCREEN_NAME.SURVEY_LEARN_SCREEN, SurveyLearnScreen, ['link']);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: ratioW(16) },
  picture: { width: '100%', height: ratioW(220) },
  title: { paddingHorizontal: ratioW(24), lineHeight: ratioW(32), textAlign: 'center' },
  description: { width: '83%', lineHeight: ratioW(24), textAlign: 'center' },
  button: {
    alignSelf: 'center',
    width: ratioW(327),
    marginTop: ratioW(24),
    marginBottom: ratioW(88),
  },
  close: { position: 'absolute', top: ratioW(74), left: ratioW(24) },
});
