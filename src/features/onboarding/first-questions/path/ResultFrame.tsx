import { StatusBar } from 'expo-status-bar';
import { useEffect, useRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { BrokenPage } from '#/components/failures/BrokenPage';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { Gradient } from '#/components/graphics/Gradient';
import { Staged, useTimeline } from '#/components/graphics/Staged';
import { Text } from '#/components/Text';
import { useBlockBack } from '#/hooks/back-press';
import { useLeadOn } from '#/hooks/lead-on';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

/** How long each card takes to appear, in milliseconds. Then the next one starts. */
const CARD_MS = 1000;

interface Props {
  title: string;
  /** The content of each card, in the order in which they appear. */
  cards: ReactNode[];
  listStyle?: StyleProp<ViewStyle>;
  cardStyle: StyleProp<ViewStyle>;
  /** Called when the last card has appeared. It must leave the screen, which has no other way out. */
  leadOn: () => void;
}

/**
 * Shows results as cards, one after another, as if the app were searching for them. Then it leads on without
 * a press.
 */
export function ResultFrame({ title, cards, listStyle, cardStyle, leadOn }: Props) {
  const { paddingTop, paddingBottom } = useSafeAreaPadding();
  const count = cards.length;
  const [time, isOver] = useTimeline({ length: count, duration: count * CARD_MS });
  useLeadOn(isOver, leadOn);
  useBlockBack();

  const list = useRef<ScrollView>(null);
  useEffect(() => {
    const timer = setTimeout(() => list.current?.scrollToEnd(), (count - 1) * CARD_MS);
    return () => clearTimeout(timer);
  }, [count]);

  return (
    <ScrollView
      ref={list}
      style={styles.screen}
      bounces={false}
      contentContainerStyle={{ paddingBottom }}
    >
      <StatusBar style="light" />
      <View style={[styles.top, { paddingTop }]}>
        <Gradient
          colors={[CommonColors.jade_green1, CommonColors.jade_green]}
          angle={180}
          style={styles.disc}
        />
        <AnimationPlayer source={AnimationRegistry.magnifyingGlass} style={styles.glass} />
        <Text accessibilityRole="header" size={24} weight="semibold" style={styles.title}>
          {title}
        </Text>
      </View>
      <View style={[styles.list, listStyle]}>
        <GlobalErrorBoundries fallBackComponent={BrokenPage}>
          {cards.map((card, index) => (
            <Staged
              key={index}
              time={time}
              from={index}
              to={index + 1}
              style={[styles.card, cardStyle]}
            >
              {card}
            </Staged>
          ))}
        </GlobalErrorBoundries>
      </View>
    </ScrollView>
  );
}

const DISC = ratioW(900);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  top: { alignItems: 'center', overflow: 'hidden', paddingBottom: ratioH(44) },
  disc: { position: 'absolute', bottom: 0, width: DISC, height: DISC, borderRadius: DISC / 2 },
  glass: { width: ratioH(176), height: ratioH(176), marginTop: ratioH(24) },
  title: {
    marginTop: ratioH(8),
    lineHeight: ratioW(32),
    textAlign: 'center',
    color: CommonColors.white,
  },
  list: { padding: ratioW(16), gap: ratioW(12) },
  card: {
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 16px ${CommonColors.shadow}`,
  },
});
