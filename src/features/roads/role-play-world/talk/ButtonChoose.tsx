import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  title?: string;
  image?: string;
  /** Whether the button is a square card. If one answer has a picture, all of them are cards. */
  isCard: boolean;
  isChosen: boolean;
  isLocked: boolean;
  onPress: () => void;
}

/** One answer. If its picture can't be loaded, its text is shown instead. */
export function ButtonChoose({ title, image, isCard, isChosen, isLocked, onPress }: Props) {
  const [isLost, setLost] = useState(false);
  return (
    <Pressable
      label={title || 'Hình'}
      selected={isChosen}
      disabled={isLocked}
      style={[styles.button, isCard ? styles.card : styles.row, isChosen && styles.chosen]}
      onPress={onPress}
    >
      {image && !isLost ? (
        <Picture
          source={image}
          contentFit="contain"
          style={styles.picture}
          onError={() => setLost(true)}
        />
      ) : (
        <Text size={isCard ? 14 : 16} weight="semibold" style={styles.title}>
          {title}
        </Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1.5,
    borderColor: CommonColors.gray18,
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: '0 2px 6px rgba(37, 50, 85, 0.08)',
  },
  row: {
    width: ratioW(343),
    minHeight: ratioW(64),
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(16),
  },
  card: { width: ratioW(103), height: ratioW(103), padding: ratioW(6) },
  chosen: { borderColor: '#ABEFC6', backgroundColor: '#ECFDF3' },
  picture: { width: '100%', height: '100%' },
  title: { textAlign: 'center', color: CommonColors.gray2 },
});
