/*
 * Lays out a full page in a given colour: scrolling content, an optional footer that stays in
 * place, and a close button on top. The button and the back press share one guarded `close`, which
 * goes home and then calls `onClose`.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { useBackPress } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { openLearnHome } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import type { PlanLook } from './looks';

interface Props {
  color: string;
  /** Called when the learner closes the page, which leads home. */
  onClose: () => void;
  /** Stays below the scrolling content. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A page in the colour of a plan. Closing it leads home, even if the choice of plans is open beneath it. */
export function PlanPage({ color, onClose, footer, children }: Props) {
  const { paddingTop, paddingBottom } = useSafeAreaPadding();
  // Shared by both ways of closing, so that using them in quick succession doesn't go home twice.
  const close = useLeaveOnce(() => {
    openLearnHome();
    onClose();
  });
  useBackPress(close);

  // The bottom gap is added to the safe area, so it remains on phones without one.
  const padding = { paddingTop, paddingBottom: paddingBottom + ratioH(16) };
  // The close button comes last to lie above the content. It is positioned absolutely, which
  // ignores the page's padding, so its `top` adds the safe area itself.
  return (
    <Animated.View style={[styles.page, SHADING, padding, { backgroundColor: color }]}>
      <ScrollView showsVerticalScrollIndicator={false} bounces={false}>
        {children}
      </ScrollView>
      {footer}
      <View style={[styles.close, { top: paddingTop + ratioW(12) }]}>
        <HeaderIcon icon={CLOSE} label="Đóng" onPress={close} />
      </View>
    </Animated.View>
  );
}

export const PlanPicture = ({ look }: { look: PlanLook }) => (
  <AnimationPlayer source={look.header} style={styles.picture} />
);

const CLOSE = <Icon name="x" size={ratioW(32)} color={CommonColors.white} />;

/**
 * Fades the background over 200 ms when `color` changes, for example when another card comes to
 * the middle.
 */
const SHADING = { transitionProperty: 'backgroundColor', transitionDuration: 200 } as const;

const styles = StyleSheet.create({
  page: { flex: 1 },
  picture: { width: '100%', aspectRatio: 375 / 130 },
  close: { position: 'absolute', left: ratioW(16) },
});
