import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';

/** The line between two rows of a list. */
export const Line = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  line: { height: 1, backgroundColor: CommonColors.gray15 },
});
