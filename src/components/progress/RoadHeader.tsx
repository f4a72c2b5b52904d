import type { ReactNode } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { Icon } from '../graphics/Icon';
import { HeaderIcon } from '../headers/HeaderIcon';

/** The least space above the bars, in points. Their titles need it on phones without a status bar. */
const TITLE_ROOM = 22;

interface Props {
  /** The name of the current phase, for screen readers. Absent until the phases have loaded. */
  title?: string;
  now: number;
  total: number;
  onPressIconLeft?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** Shown after the flag. */
  right?: ReactNode;
  /** A bar for each phase. */
  children: ReactNode;
}

/**
 * The header of a lesson or test with named phases: a close button, the phases' bars, and a flag at the end.
 */
export function RoadHeader({
  title,
  now,
  total,
  onPressIconLeft,
  onLayout,
  right,
  children,
}: Props) {
  const marginTop = Math.max(useNavPadding() + ratioH(14), TITLE_ROOM);

  return (
    <View style={[styles.header, { marginTop }]}>
      <View style={styles.row}>
        <HeaderIcon
          icon={<Icon name="x" color={CommonColors.gray12} />}
          label="Đóng"
          onPress={onPressIconLeft}
        />
        <View
          accessible
          accessibilityRole="progressbar"
          aria-label={title || 'Tiến trình bài học'}
          aria-valuemin={0}
          aria-valuenow={now}
          aria-valuemax={total}
          style={styles.lines}
          onLayout={onLayout}
        >
          {children}
        </View>
        <Icon name="flag" size={18} color={CommonColors.jade_green} />
        {right}
      </View>
      <View style={styles.hairline} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: ratioH(8) },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  // The margin leaves room for the first title, which is centred on the left end of its bar.
  lines: {
    flex: 1,
    flexDirection: 'row',
    height: ratioH(6),
    marginLeft: 28,
    marginRight: 6,
  },
  hairline: { height: StyleSheet.hairlineWidth, backgroundColor: CommonColors.white4 },
});
