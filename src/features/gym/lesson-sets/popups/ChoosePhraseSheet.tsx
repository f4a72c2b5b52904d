import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Pressable } from '#/components/Pressable';
import { SheetCustom } from '#/components/sheets/SheetCustom';
import { Text } from '#/components/Text';
import { useDraggedView } from '#/platform/input/mouse-drag';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize, useSafeAreaPadding } from '#/theme/sizes';

import { Tick } from './Tick';

export interface Choice {
  data: string[];
  handleNext: (chosen: string[]) => void;
}

interface Props {
  choice: Choice;
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
}

export default function ChoosePhraseSheet({ choice, isVisible, setVisible }: Props) {
  /**
   * The chosen sentences, in the order in which they were chosen. When the sheet opens with a new `choice`,
   * none is chosen.
   */
  const [picked, setPicked] = useState<{ choice: Choice; texts: readonly string[] }>();
  const chosen = picked?.choice === choice ? picked.texts : [];
  const toGoOn = useRef<readonly string[]>(undefined);

  const toggle = (text: string) =>
    setPicked({
      choice,
      texts: chosen.includes(text) ? chosen.filter((other) => other !== text) : [...chosen, text],
    });

  function goOn() {
    toGoOn.current = chosen;
    setVisible(false);
  }

  function endOpening() {
    const texts = toGoOn.current;
    toGoOn.current = undefined;
    setPicked(undefined);
    if (texts) choice.handleNext([...texts]);
  }

  return (
    <SheetCustom visible={isVisible} setVisible={setVisible} onHidden={endOpening}>
      <Paper data={choice.data} chosen={chosen} onToggle={toggle} onGoOn={goOn} />
    </SheetCustom>
  );
}

interface PaperProps {
  data: readonly string[];
  chosen: readonly string[];
  onToggle: (text: string) => void;
  onGoOn: () => void;
}

function Paper({ data, chosen, onToggle, onGoOn }: PaperProps) {
  const paper = useRef<View>(null);
  useDraggedView(paper);
  const { paddingTop, paddingBottom } = useSafeAreaPadding();
  const clearOfEdges = { marginTop: paddingTop + ratioH(24), paddingBottom };

  return (
    <View ref={paper} style={[styles.paper, clearOfEdges]}>
      <View style={styles.line} />
      <Text accessibilityRole="header" size={18} weight="bold" style={styles.title}>
        Chọn câu bạn muốn lưu
      </Text>
      <ScrollView style={styles.rows} bounces={false}>
        {data.map((text, index) => (
          <Pressable
            key={index}
            role="checkbox"
            checked={chosen.includes(text)}
            style={styles.row}
            onPress={() => onToggle(text)}
          >
            <Tick isOn={chosen.includes(text)} />
            <Text size={16} style={styles.text}>
              {text}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      <GlobalButton
        isLinear
        text="Tiếp tục"
        disabled={!chosen.length}
        containerStyle={styles.button}
        onPress={onGoOn}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  paper: {
    flexShrink: 1,
    width: CommonSize.srcWidth,
    paddingTop: ratioH(12),
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  line: {
    alignSelf: 'center',
    width: ratioW(48),
    height: ratioW(5),
    borderRadius: ratioW(3),
    backgroundColor: CommonColors.gray18,
  },
  title: { marginVertical: ratioH(16), lineHeight: ratioW(26), textAlign: 'center' },
  rows: { flexGrow: 0, flexShrink: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(12),
    paddingHorizontal: ratioW(16),
  },
  text: { flex: 1, lineHeight: ratioW(24) },
  button: { width: 'auto', marginVertical: ratioH(16), marginHorizontal: ratioW(16) },
});
