import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Spinner } from '#/components/loaders/Spinner';
import { Pressable } from '#/components/Pressable';
import { useOneAtATime } from '#/hooks/one-at-a-time';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  handleDownload: () => Promise<void> | undefined;
  handleShare: () => Promise<void> | undefined;
  style?: StyleProp<ViewStyle>;
}

/** Buttons that download or share a picture. While one is busy, the other does nothing. */
export function PictureButtons({ handleDownload, handleShare, style }: Props) {
  const [run, running] = useOneAtATime<'download' | 'share'>();

  return (
    <View style={[styles.row, style]}>
      <Pressable
        label="Tải chứng chỉ xuống"
        busy={running === 'download'}
        style={styles.download}
        onPress={() => run('download', handleDownload)}
      >
        {running === 'download' ? (
          <Spinner size={SIGN} color={CommonColors.jade_green} />
        ) : (
          <Icon name="download" size={SIGN} color={CommonColors.jade_green} />
        )}
      </Pressable>
      <GlobalButton
        isLinear
        text="Chia sẻ"
        isLoading={running === 'share'}
        containerStyle={styles.share}
        onPress={() => run('share', handleShare)}
      />
    </View>
  );
}

const SIDE = ratioW(48);
const SIGN = ratioW(22);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: ratioW(12) },
  download: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIDE,
    height: SIDE,
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.theme4,
  },
  share: { flex: 1 },
});
