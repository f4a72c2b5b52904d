import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Spinner } from '#/components/loaders/Spinner';
import { Pressable } from '#/components/Pressable';
import { useOneAtATime } from '#/hooks/one-at-a-time';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** A share button. It is disabled until `onShare` has finished, because making a picture takes a moment. */
export function ShareButton({ onShare }: { onShare: () => unknown }) {
  const [run, running] = useOneAtATime<'share'>();
  const isSharing = running === 'share';

  return (
    <Pressable
      label="Chia sẻ"
      busy={isSharing}
      disabled={isSharing}
      style={styles.share}
      onPress={() => run('share', onShare)}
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
