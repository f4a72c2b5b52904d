import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { Example } from '../step';
import { withoutMarkers, wordsColor } from './structure-text';

/** Milliseconds that the English sentence is shown alone, so that the learner reads it first. */
const MEANING_AFTER = 400;

/** An example of a structure: the English sentence, and its meaning, which unfolds below. */
export function AnimationExample({ data, isShow = false }: { data?: Example; isShow?: boolean }) {
  const [vietnamese, english] = data ?? [];
  const [isOpen, setOpen] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setOpen(isShow), MEANING_AFTER);
    return () => clearTimeout(timer);
  }, [isShow]);

  if (!vietnamese && !english) return null;
  return (
    <ElementAnimation isShow={isShow} containerStyle={styles.card}>
      <View style={styles.badge}>
        <Icon name="idea" size={ratioW(18)} color={CommonColors.jade_green} />
      </View>
      <View style={styles.sentences}>
        <Text size={16} weight="semibold" style={styles.english}>
          {english?.split('_').map((piece, index) => (
            <Text key={index} style={{ color: wordsColor(piece) }}>
              {withoutMarkers(piece)}
            </Text>
          ))}
        </Text>
        <Fold isOpen={isOpen}>
          <Text size={16} style={styles.vietnamese}>
            {vietnamese}
          </Text>
        </Fold>
      </View>
    </ElementAnimation>
  );
}

function Fold({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  const fullHeight = useSharedValue(0);
  const openness = useSharedValue(0);
  useEffect(() => openness.set(withTiming(isOpen ? 1 : 0)), [isOpen, openness]);
  const folding = useAnimatedStyle(() => ({ height: fullHeight.get() * openness.get() }));

  return (
    <Animated.View aria-hidden={!isOpen} style={[styles.fold, folding]}>
      <View
        style={styles.folded}
        onLayout={({ nativeEvent }) => fullHeight.set(nativeEvent.layout.height)}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const ENGLISH_LINE = ratioW(28);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: ratioW(8),
    marginTop: ratioW(12),
    padding: ratioW(8),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white1,
  },
  badge: {
    width: ENGLISH_LINE,
    height: ENGLISH_LINE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ENGLISH_LINE / 2,
    backgroundColor: CommonColors.white,
  },
  sentences: { flex: 1 },
  english: { lineHeight: ENGLISH_LINE },
  vietnamese: { lineHeight: ratioW(24), color: CommonColors.gray1 },
  fold: { overflow: 'hidden' },
  // Positioned absolutely, so that the text has its full height while the fold around it is still closed.
  folded: { position: 'absolute', top: 0, left: 0, right: 0 },
});
