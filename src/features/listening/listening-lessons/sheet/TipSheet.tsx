import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { GlobalBottomSheet } from '#/components/sheets/GlobalBottomSheet';
import { Text } from '#/components/Text';
import { useModelVoice } from '#/media/use-model-voice';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize, hitSlop } from '#/theme/sizes';

interface Props {
  isShown: boolean;
  /** Shown before the title. */
  icon?: ReactNode;
  title: string;
  /** For example `TipText` and `TipSentence`. The content scrolls if it is too long for the phone. */
  children: ReactNode;
  buttonText: string;
  /** Called when the button is pressed. The sheet can't be closed in any other way. */
  onContinue: () => void;
  /** A recording that can be played with a button beside the title. */
  audio?: string;
  isLoading?: boolean;
  /** Darkens the screen behind the sheet a little. Buttons there can still be pressed. */
  isDimming?: boolean;
}

/**
 * A sheet that slides up over the bottom of a step, usually to explain the right answer. It must be the
 * step's last element, because later elements would cover it.
 */
export function TipSheet({
  isShown,
  icon,
  title,
  children,
  buttonText,
  onContinue,
  audio,
  isLoading,
  isDimming = false,
}: Props) {
  const voice = useModelVoice(audio);
  const stopVoice = useEffectEvent(voice.stop);
  useEffect(() => stopVoice(), [isShown]);

  return (
    <>
      {isDimming && isShown && <View style={styles.dim} />}
      <GlobalBottomSheet visible={isShown} height={CommonSize.srcHeight} wrapStyle={styles.sheet}>
        <View style={styles.head}>
          {icon}
          <Text accessibilityRole="header" size={16} weight="semibold" style={styles.title}>
            {title}
          </Text>
          {!!audio && (
            <Pressable label="Nghe lại" hitSlop={hitSlop} onPress={() => voice.play()}>
              <Icon name="volume" size={ratioW(24)} color={CommonColors.jade_green} />
            </Pressable>
          )}
        </View>
        <ScrollView bounces={false} style={styles.body} contentContainerStyle={styles.texts}>
          {children}
        </ScrollView>
        <GlobalButton isLinear text={buttonText} isLoading={isLoading} onPress={onContinue} />
        {voice.player}
      </GlobalBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  dim: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    opacity: 0.1,
    backgroundColor: CommonColors.black,
  },
  sheet: {
    maxHeight: '94%',
    alignItems: 'center',
    gap: ratioW(16),
    paddingTop: ratioW(20),
    paddingBottom: ratioW(24) + CommonSize.paddingBottom,
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    boxShadow: `0 ${ratioW(-4)}px ${ratioW(16)}px ${CommonColors.shadow}`,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: ratioW(16),
    paddingHorizontal: ratioW(24),
  },
  title: { flex: 1 },
  body: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  texts: { gap: ratioW(12), paddingHorizontal: ratioW(24) },
});
