import { StyleSheet } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

interface Props {
  text: string;
  onPress: () => void;
}

/** The button on a card that invites the learner to continue learning. */
export const LearnButton = (props: Props) => (
  <GlobalButton containerStyle={styles.button} textStyle={styles.text} {...props} />
);

const styles = StyleSheet.create({
  button: {
    marginTop: ratioW(16),
    borderWidth: 1,
    borderRadius: 16,
    borderColor: CommonColors.jade_green1,
    backgroundColor: CommonColors.white,
  },
  text: { ...Fonts.BeVietnamProSemiBold, fontSize: ratioW(14), color: CommonColors.jade_green1 },
});
