import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Pressable } from '#/components/Pressable';
import { ReportIconButton } from '#/features/feedback/reports-and-surveys/ReportIconButton';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  handleClose: () => void;
  onReport: () => void;
  onPlay: () => void;
}

/** The menu over a role-play, for leaving it or reporting a problem. The role-play continues behind it. */
export function RolePlayMenu({ handleClose, onReport, onPlay }: Props) {
  const isSignedIn = useShallowEqualSelector(({ user }) => !!user.access_token);
  return (
    <View style={styles.layer}>
      <View style={styles.controls}>
        <HeaderIcon
          icon={<Icon name="x" size={ratioW(24)} color={CommonColors.white} />}
          label="Dừng học"
          onPress={handleClose}
        />
        {isSignedIn && <ReportIconButton onPress={onReport} />}
      </View>
      <Pressable label="Tiếp tục" style={styles.play} onPress={onPlay}>
        <Icon name="play" size={ratioW(48)} color={CommonColors.white} filled />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.back2,
  },
  controls: {
    position: 'absolute',
    top: ratioW(48),
    right: ratioW(16),
    left: ratioW(16),
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  play: { padding: ratioW(16) },
});
