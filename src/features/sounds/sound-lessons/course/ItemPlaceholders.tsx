import { StyleSheet, View } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { ratioW } from '#/theme/scale';

import { LessonCard } from './LessonCard';

/** Placeholders for the lessons while the list loads. */
export const ItemPlaceholders = () => (
  <View style={styles.cards}>
    {[1, 2, 3, 4].map((place) => (
      <LessonCard
        key={place}
        heading={<Shimmer style={styles.heading} />}
        parts={[1, 2, 3].map((part) => (
          <Shimmer key={part} />
        ))}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  cards: { flex: 1, gap: ratioW(16), padding: ratioW(16), overflow: 'hidden' },
  heading: { height: ratioW(20) },
});
