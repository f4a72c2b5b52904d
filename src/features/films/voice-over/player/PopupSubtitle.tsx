import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Pressable } from '#/components/Pressable';
import { SheetCustom } from '#/components/sheets/SheetCustom';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize, useSafeAreaPadding } from '#/theme/sizes';

export interface PopupSubtitleHandle {
  onShow: () => void;
}

interface Props {
  ref?: Ref<PopupSubtitleHandle>;
  /** The subtitle modes to choose from. */
  CC: readonly string[];
  /** Called with the index of the chosen mode. */
  onChange: (place: number) => void;
}

const LABELS: Record<string, string> = {
  ALL: 'Tất Cả',
  ENG: 'Tiếng Anh',
  VIE: 'Tiếng Việt',
  OFF: 'TẮT',
};

/** A sheet on which the learner chooses the subtitles of a film. */
export function PopupSubtitle({ ref, CC, onChange }: Props) {
  const [isOpen, setOpen] = useState(false);
  const { paddingBottom } = useSafeAreaPadding();
  useImperativeHandle(ref, () => ({ onShow: () => setOpen(true) }));

  return (
    <SheetCustom visible={isOpen} setVisible={setOpen} backdropOpacity={0.6}>
      <View style={[styles.paper, { paddingBottom: paddingBottom + ratioW(16) }]}>
        <View style={styles.head}>
          <Text accessibilityRole="header" size={16} weight="bold">
            Phụ đề video
          </Text>
          <HeaderIcon icon={<Icon name="x" />} label="Đóng" onPress={() => setOpen(false)} />
        </View>
        {CC.map((mode, place) => (
          <Pressable
            key={mode}
            style={styles.row}
            onPress={() => {
              setOpen(false);
              onChange(place);
            }}
          >
            <Text size={16}>{LABELS[mode]}</Text>
          </Pressable>
        ))}
      </View>
    </SheetCustom>
  );
}

const styles = StyleSheet.create({
  paper: {
    width: CommonSize.srcWidth,
    paddingTop: ratioW(20),
    paddingHorizontal: ratioW(16),
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingBottom: ratioW(8),
  },
  row: { paddingVertical: ratioW(14) },
});
