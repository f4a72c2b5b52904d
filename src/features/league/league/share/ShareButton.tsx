import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Spinner } from '#/components/loaders/Spinner';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** Making the picture takes a moment, in which the button takes no second press. */
export function ShareButton({ onShare }: { onShare: () => unknown }) {
  const [isSharing, setSharing] = useState(false);

  async function share() {
    setSharing(true);
    await onShare();
    setSharing(false);
  }

  return (
    <Pressable
      label="Chia sẻ"
      busy={isSharing}
      disabled={isSharing}
      style={styles.share}
      onPress={share}
    >
      {isSharing ? (
        <Spinner size={20} color={CommonColors.jade_green} />
      ) : (
        <Icon name="share" size={ratioW(22)} color={CommonColors.jade_green2} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  share: {
    width: ratioW(48),
    height: ratioW(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.jade_green6,
  },
});
