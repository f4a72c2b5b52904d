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

// Each of these keeps its place from the start: nothing moves when its beat comes.

export const Line = ({ text, isShow }: { text?: string; isShow: boolean }) => (
  <ElementAnimation isShow={isShow}>
    <TextColor text={text} style={styles.line} highlightStyle={styles.highlight} />
  </ElementAnimation>
);

interface ClipProps {
  address?: string;
  isShow: boolean;
  /** It has ended or failed. */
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

/** The space between two marked parts is no part: it would be an empty chip. */
const withWords = (parts: string[]) => parts.filter((part) => part.trim());

interface StructureProps {
  english: string[];
  vietnamese: string[];
  showsEnglish: boolean;
  showsVietnamese: boolean;
  /** The chips stand apart until the Vietnamese comes. */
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
  // Else a black hairline shows where the frame's width is no whole number.
  video: { margin: -1 },
  // Reaches into the page's margins, so that more structures fit in one row.
  rows: { marginHorizontal: -ratioW(16), marginTop: ratioW(16), gap: ratioW(12) },
  example: { marginTop: ratioW(8) },
});
