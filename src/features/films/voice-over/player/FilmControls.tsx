import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Pressable } from '#/components/Pressable';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const White = ({ name }: { name: 'left' | 'flag' }) => (
  <Icon name={name} size={ratioW(24)} color={CommonColors.white} />
);

export interface WayBack {
  /** Called when the learner presses the back arrow. By default, it leads one screen back. */
  handleBack?: () => void;
}

export const BackArrow = ({ handleBack = leaveScreen }: WayBack) => (
  <View style={styles.back}>
    <HeaderIcon icon={<White name="left" />} label="Quay lại" onPress={handleBack} />
  </View>
);

interface Props extends WayBack {
  /** The current subtitle mode, one of `SUBS`. */
  mode: string;
  onPressMode: () => void;
  handleReport?: () => void;
}

const MODE_LABELS: Record<string, string> = {
  ALL: 'TẤT CẢ',
  ENG: 'TIẾNG ANH',
  VIE: 'TIẾNG VIỆT',
};

/** The controls in the corners of a film. */
export const FilmControls = ({ handleBack, mode, onPressMode, handleReport }: Props) => (
  <>
    <BackArrow handleBack={handleBack} />
    <View style={styles.report}>
      <HeaderIcon icon={<White name="flag" />} label="Báo lỗi" onPress={handleReport} />
    </View>
    <Pressable hitSlop={10} style={styles.mode} onPress={onPressMode}>
      <Icon name="captions" size={ratioW(16)} color={CommonColors.white} />
      <Text size={12} weight="medium" style={styles.modeText}>
        {MODE_LABELS[mode] ?? 'TẮT'}
      </Text>
      <Icon name="down" size={ratioW(16)} color={CommonColors.white} />
    </Pressable>
  </>
);

const EDGE = ratioW(16);

const styles = StyleSheet.create({
  back: { position: 'absolute', top: EDGE, left: EDGE },
  report: { position: 'absolute', top: EDGE, right: EDGE },
  mode: {
    position: 'absolute',
    bottom: ratioW(12),
    left: EDGE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(4),
  },
  modeText: { color: CommonColors.white },
});
