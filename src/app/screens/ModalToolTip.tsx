import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { ScreensTop } from '#/components/screens-top';
import type { TooltipParams } from '#/components/tooltip/params';
import { TooltipBubble } from '#/components/tooltip/TooltipBubble';
import { goBack } from '#/services/navigation';

const NOWHERE = { px: 0, py: 0, width: 0, height: 0 };

/**
 * A tooltip. It dims the screen beneath, and shows a message beside one of that screen's controls. A copy of
 * the control is drawn on top, so that it isn't dimmed.
 */
function ModalToolTip({
  data = NOWHERE,
  child,
  title,
  titleStyle,
  positionMessage = 'TOP',
  handleHide = goBack,
}: TooltipParams) {
  const { px: left, py, width, height } = data;
  const top = py - use(ScreensTop);

  return (
    <>
      <Pressable
        label={title || 'Đóng'}
        activeOpacity={1}
        style={styles.dim}
        onPress={handleHide}
      />
      <View aria-hidden pointerEvents="none" style={[styles.control, { left, top, width, height }]}>
        {child}
        {!!title && (
          <TooltipBubble
            control={data}
            side={positionMessage}
            title={title}
            titleStyle={titleStyle}
          />
        )}
      </View>
    </>
  );
}

export default screen('MODAL_TOOLTIP', ModalToolTip);

const styles = StyleSheet.create({
  dim: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.75)', cursor: 'auto' },
  control: { position: 'absolute' },
});
