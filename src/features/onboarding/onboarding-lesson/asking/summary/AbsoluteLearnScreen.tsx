import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { HighlightText } from '#/components/markup/HighlightText';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { MODAL_NAME } from '#/constants/route-names';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { useClip } from '#/media/use-clip';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';
import type { Id } from '#/utils/id';

import { useOnboardStepEvent } from '../../step-event';

/** A text from the server that cheers the learner on. */
export interface Motivation {
  image?: string;
  title?: string;
  /** May contain markup. */
  description?: string;
  audio?: string;
}

interface Props {
  data?: Motivation;
  isOnboardFlow?: boolean;
  lessonDetailId?: Id;
  onNext?: () => void;
}

/** Cheers the learner on with a picture and a few words, which are also read aloud. */
function AbsoluteLearnScreen({ data = {}, isOnboardFlow, lessonDetailId, onNext }: Props) {
  const insets = useSafeAreaPadding();
  useBlockBack();
  useOnboardStepEvent(isOnboardFlow, lessonDetailId);

  const { playByItself } = useClip(data.audio);
  const speak = useEffectEvent(playByItself);
  useEffect(() => speak(), []);

  const goOn = useLeaveOnce(() => {
    leaveScreen();
    onNext?.();
  });

  return (
    <View style={[styles.screen, insets]}>
      <StatusBar style="dark" />
      <ScrollView
        bounces={false}
        contentContainerStyle={[styles.content, !data.image && styles.wordsOnly]}
      >
        {!!data.image && <Image source={data.image} style={styles.picture} contentFit="cover" />}
        <Text accessibilityRole="header" size={24} weight="bold" style={styles.title}>
          {data.title}
        </Text>
        <HighlightText size={16} style={styles.description}>
          {data.description}
        </HighlightText>
      </ScrollView>
      <GlobalButton isLinear text="Vào thôi nào!" containerStyle={styles.button} onPress={goOn} />
    </View>
  );
}

export default screen(MODAL_NAME.ABSOLUTE_LEARN_SCREEN, AbsoluteLearnScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { flexGrow: 1, alignItems: 'center', gap: ratioW(16), padding: ratioW(17) },
  wordsOnly: { justifyContent: 'center' },
  picture: {
    width: ratioW(341),
    height: ratioW(240),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white01,
  },
  title: { lineHeight: ratioW(32), color: CommonColors.text1, textAlign: 'center' },
  description: { lineHeight: ratioW(24), color: CommonColors.text2, textAlign: 'center' },
  button: { alignSelf: 'center', width: ratioW(327), marginVertical: ratioW(16) },
});
