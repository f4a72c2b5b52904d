import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const CHOICES = [
  {
    answer: true,
    label: 'Có',
    face: Images.icon1_head,
    chosenFace: Images.icon9_head,
    color: '#4caf4f',
    backgroundColor: '#C8E6C9',
  },
  {
    answer: false,
    label: 'Không',
    face: Images.icon8_head,
    chosenFace: Images.icon2_head,
    color: '#CE5D57',
    backgroundColor: '#FDB1B1',
  },
];

interface Props {
  answer?: boolean;
  onAnswer: (answer: boolean) => void;
}

export const YesNoComponent = ({ answer: given, onAnswer }: Props) => (
  <View role="radiogroup" style={styles.choices}>
    {CHOICES.map(({ answer, label, face, chosenFace, color, backgroundColor }) => {
      const isChosen = answer === given;
      return (
        <Pressable
          key={label}
          role="radio"
          checked={isChosen}
          style={styles.choice}
          onPress={() => onAnswer(answer)}
        >
          <Image
            source={isChosen ? chosenFace : face}
            style={[styles.face, given === !answer && styles.refused]}
            contentFit="contain"
          />
          <Text
            size={16}
            weight="semibold"
            style={[styles.label, isChosen && { color, backgroundColor }]}
          >
            {label}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', justifyContent: 'center', gap: ratioW(32) },
  choice: { alignItems: 'center', gap: ratioW(12) },
  face: { width: ratioW(112), height: ratioW(112) },
  refused: { opacity: 0.5 },
  label: {
    minWidth: ratioW(96),
    paddingVertical: ratioW(8),
    borderRadius: ratioW(12),
    lineHeight: ratioW(24),
    textAlign: 'center',
    overflow: 'hidden',
    color: CommonColors.text8,
    backgroundColor: CommonColors.white,
  },
});
