import { StyleSheet, View } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { ratioW } from '#/theme/scale';

/** A placeholder for a step's instruction and question while they load. */
export const QuestionPlaceholder = () => (
  <View style={styles.place}>
    <View style={styles.instruction}>
      <Shimmer />
    </View>
    <View style={styles.question}>
      <Shimmer />
    </View>
  </View>
);

const styles = StyleSheet.create({
  place: { alignItems: 'center', paddingTop: ratioW(36), gap: ratioW(12) },
  instruction: { width: '60%', height: ratioW(20) },
  question: { width: '80%', height: ratioW(60) },
});
