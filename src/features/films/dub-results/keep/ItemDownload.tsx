import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { FillingRing } from '#/components/score/FillingRing';
import { TapShield } from '#/components/TapShield';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { DownloadStatus } from './use-film-download';

interface Props {
  status: DownloadStatus;
  /** In percent. */
  progress: number;
  onPress: () => void;
  /** The button's background colour before the download. */
  color?: string;
}

function iconFor(progress: number): IconName {
  if (progress === 100) return 'check';
  return progress > 0 ? 'x' : 'download';
}

/**
 * The button that downloads a film into the gallery. It then shows the progress, and another press cancels
 * the download.
 */
export function ItemDownload({ status, progress, onPress, color }: Props) {
  if (status === 'load') {
    return <RoundButton icon="download" label="Tải video xuống" color={color} onPress={onPress} />;
  }
  const isDone = status === 'loaded' || progress === 100;
  return (
    <View>
      <Pressable
        label={isDone ? 'Đã tải video' : `Dừng tải, ${progress}%`}
        disabled={isDone}
        onPress={onPress}
      >
        <FillingRing
          share={progress / 100}
          radius={(SIZE - LINE) / 2}
          strokeWidth={LINE}
          color={RING}
          track="rgb(184,226,165)"
        >
          <Icon name={iconFor(progress)} size={ratioW(20)} color={RING} />
        </FillingRing>
      </Pressable>
      <TapShield />
    </View>
  );
}

interface RoundButtonProps {
  icon: IconName;
  label: string;
  color?: string;
  onPress: () => void;
}

export const RoundButton = ({
  icon,
  label,
  color = CommonColors.bg1,
  onPress,
}: RoundButtonProps) => (
  <Pressable label={label} onPress={onPress}>
    <View style={[styles.round, { backgroundColor: color }]}>
      <Icon name={icon} size={ratioW(22)} color={CommonColors.text1} />
    </View>
  </Pressable>
);

const SIZE = ratioW(48);
const LINE = 4;
const RING = '#008446';

const styles = StyleSheet.create({
  round: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
