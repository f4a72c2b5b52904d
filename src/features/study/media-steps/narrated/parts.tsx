import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue, withSpring } from 'react-native-reanimated';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { ChipRow } from '#/features/lessons/structure-lessons/introduction/ChipRow';
import { TextColor } from '#/features/lessons/structure-lessons/introduction/TextColor';
import {
  ROW_SPRING,
  WrittenParts,
} from '#/features/lessons/structure-lessons/introduction/WrittenParts';
import { VideoLoading } from '#/media/players/VideoLoading';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

// The parts of a narrated step take up their space from the start, so that nothing moves when one of them
// appears.

export const Line = ({ text, isShow }: { text?: string; isShow: boolean }) => (
  <ElementAnimation isShow={isShow}>
    <TextColor text={text} style={styles.line} highlightStyle={styles.highlight} />
  </ElementAnimation>
);

interface ClipProps {
  address?: string;
  isShow: boolean;
  /** Called when the video has ended or failed. */
  onOver: () => void;
}

export function Clip({ address, isShow, onOver }: ClipProps) {
  if (!address) return null;
  return (
    <ElementAnimation isShow={isShow} containerStyle={styles.clip}>
      {isShow && (
        <VideoLoading
          source={{ uri: address }}
          resizeMode="cover"
          containerStyle={styles.frame}
          style={styles.video}
          onEnd={onOver}
          onError={onOver}
        />
      )}
    </ElementAnimation>
  );
}

function useSprungIn(isIn: boolean) {
  const value = useSharedValue(0);
  useEffect(() => {
    if (isIn) value.set(withSpring(1, ROW_SPRING));
  }, [isIn, value]);
  return value;
}

/** Drops the parts that consist only of spaces, which would become empty chips. */
const withWords = (parts: string[]) => parts.filter((part) => part.trim());

interface StructureProps {
  english: string[];
  vietnamese: string[];
  showsEnglish: boolean;
  showsVietnamese: boolean;
  /** Whether the English chips start apart, and close up when the Vietnamese appears. */
  closesUp?: boolean;
}

export function Structure({
  english,
  vietnamese,
  showsEnglish,
  showsVietnamese,
  closesUp,
}: StructureProps) {
  const reading = useSprungIn(showsVietnamese);
  return (
    <View style={styles.rows}>
      <ChipRow
        parts={withWords(english)}
        isShow={showsEnglish}
        closeness={closesUp ? reading : undefined}
      />
      <WrittenParts parts={withWords(vietnamese)} isShow={showsVietnamese} opacity={reading} />
    </View>
  );
}

export function Example({ parts, isShow }: { parts: string[]; isShow: boolean }) {
  const opacity = useSprungIn(isShow);
  return (
    <View style={styles.example}>
      <WrittenParts parts={withWords(parts)} size={22} isShow={isShow} opacity={opacity} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { marginTop: ratioW(24) },
  highlight: { lineHeight: ratioW(36) },
  clip: { height: ratioW(163), marginTop: ratioW(24) },
  frame: { flex: 1, borderRadius: ratioW(18), backgroundColor: CommonColors.black },
  // Without this margin, a black hairline shows at the edge when the frame's width isn't a whole number.
  video: { margin: -1 },
  // Extends into the page's margins, so that more chips fit into one row.
  rows: { marginHorizontal: -ratioW(16), marginTop: ratioW(16), gap: ratioW(12) },
  example: { marginTop: ratioW(8) },
});
