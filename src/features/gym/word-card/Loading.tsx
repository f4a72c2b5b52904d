import { StyleSheet } from 'react-native';

import { Loading as Spinner } from '#/components/loaders/Loading';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** A spinner that covers its parent while a word is loading. */
export const Loading = () => (
  <Spinner size={ratioW(100)} color={CommonColors.theme1} style={styles.plain} />
);

const styles = StyleSheet.create({ plain: { backgroundColor: CommonColors.transparent } });
