import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Spinner } from '#/components/loaders/Spinner';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

interface Props {
  /** The left button is a back arrow instead of a cross. */
  isIconBack?: boolean;
  onPressLeft: () => void;
  /** Saves the review as a picture. Without this, there is no button for it. */
  onPressRight?: () => void;
  isSaving?: boolean;
}

/** The round buttons above the pages of the review. */
export function HeaderNewYear({ isIconBack, onPressLeft, onPressRight, isSaving }: Props) {
  const top = useNavPadding() + ratioW(8);
  return (
    <View style={[styles.header, { top }]}>
      <HeaderIcon
        icon={isIconBack ? BACK : EXIT}
        label={isIconBack ? 'Quay lại' : 'Đóng'}
        onPress={onPressLeft}
      />
      {onPressRight && (
        <HeaderIcon
          icon={isSaving ? SAVING : DOWNLOAD}
          label="Tải ảnh xuống"
          disabled={isSaving}
          onPress={onPressRight}
        />
      )}
    </View>
  );
}

const SIGN = { size: ratioW(20), color: CommonColors.white };

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    left: ratioW(12),
    right: ratioW(12),
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  disc: {
    width: ratioW(32),
    height: ratioW(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(16),
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});

const disc = (sign: ReactNode) => <View style={styles.disc}>{sign}</View>;
const BACK = disc(<Icon name="left" {...SIGN} />);
const EXIT = disc(<Icon name="x" {...SIGN} />);
const DOWNLOAD = disc(<Icon name="download" {...SIGN} />);
const SAVING = disc(<Spinner {...SIGN} />);
