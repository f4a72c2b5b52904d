/*
 * Draws the common frame of the feedback sheets: a handle, a heading with an icon, and below them
 * the content that the caller passes. FeedbackSheet hands the sheet's own props to SheetCustom and
 * the rest to Paper, which keeps clear of the screen's edges. The send button is exported on its
 * own, so that a sheet can place it within its content.
 */
import { useRef, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { GlobalButton, type GlobalButtonProps } from '#/components/buttons/GlobalButton';
import { Icon, type IconName } from '#/components/graphics/Icon';
import { SheetCustom } from '#/components/sheets/SheetCustom';
import { Text } from '#/components/Text';
import { useDraggedView } from '#/platform/input/mouse-drag';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize, useSafeAreaPadding } from '#/theme/sizes';

interface PaperProps {
  icon: IconName;
  title: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * The sheet's own `children` are left out, because here `children` means the content of the paper.
 */
type Props = PaperProps & Omit<ComponentProps<typeof SheetCustom>, 'children'>;

/**
 * A sheet that asks the learner something. It moves up with the keyboard. If there isn't enough room, its
 * lists and text boxes shrink, so that the title and the button stay visible.
 */
export const FeedbackSheet = ({ icon, title, style, children, ...sheet }: Props) => (
  <SheetCustom {...sheet}>
    <Paper icon={icon} title={title} style={style}>
      {children}
    </Paper>
  </SheetCustom>
);

/**
 * As a component of its own, it runs its hooks only when SheetCustom renders its children.
 */
function Paper({ icon, title, style, children }: PaperProps) {
  const paper = useRef<View>(null);
  useDraggedView(paper);
  const insets = useSafeAreaPadding();
  // The top inset is a margin, so the paper ends below it. The bottom inset is padding, so the
  // paper's colour reaches the edge of the screen. The padding is at least `ratioH(24)`, which
  // leaves room below the content where the inset is 0.
  const clearOfEdges = {
    marginTop: insets.paddingTop,
    paddingBottom: Math.max(insets.paddingBottom, ratioH(24)),
  };

  // The caller's `style` comes last, so it can override both the paper's look and the insets.
  return (
    <View ref={paper} style={[styles.paper, clearOfEdges, style]}>
      <View style={styles.handle} />
      <View style={styles.heading}>
        <Icon name={icon} size={ratioW(28)} color={CommonColors.jade_green} />
        <Text accessibilityRole="header" size={16} weight="semibold" style={styles.title}>
          {title}
        </Text>
      </View>
      {children}
    </View>
  );
}

/**
 * The look is fixed here, and a sheet sets just the text, the state and the handler.
 */
export const SendButton = (
  props: Pick<GlobalButtonProps, 'text' | 'disabled' | 'isLoading' | 'onPress'>,
) => <GlobalButton {...props} isLinear containerStyle={styles.send} />;

/**
 * In React Native `flexShrink` is 0 by default. Without it the paper would keep its full height
 * when there is less room, and its content couldn't shrink either.
 */
const styles = StyleSheet.create({
  paper: {
    flexShrink: 1,
    width: CommonSize.srcWidth,
    gap: ratioH(16),
    paddingTop: ratioH(12),
    paddingHorizontal: ratioW(28),
    borderTopLeftRadius: ratioW(19),
    borderTopRightRadius: ratioW(19),
    backgroundColor: CommonColors.white,
  },
  handle: {
    alignSelf: 'center',
    width: ratioW(60),
    height: ratioW(7),
    borderRadius: ratioW(4),
    backgroundColor: CommonColors.gray18,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  title: { flex: 1, lineHeight: ratioW(24) },
  send: { width: '100%' },
});
