import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TappedWord } from '#/components/markup/TappableWord';
import { TappableWords } from '#/components/markup/TappableWords';
import { useWordTranslation } from '#/components/markup/use-word-translation';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { StoryDetail } from './requests';

type Passages = NonNullable<StoryDetail['scripts']>;

/**
 * Translates the words that the learner taps. There is one translation at a time, and `place` is the index
 * of its passage.
 */
export function useStoryTranslation() {
  const translation = useWordTranslation({ isRenewed: true });
  const [place, setPlace] = useState(0);
  return { ...translation, place, setPlace };
}

interface Props {
  passages?: Passages;
  isVietnameseShown: boolean;
  translation: ReturnType<typeof useStoryTranslation>;
}

/** The text of a story, passage by passage. */
export const StoryText = ({ passages = [], isVietnameseShown, translation }: Props) => (
  <View style={styles.story}>
    {passages.map((passage, place) => (
      <Passage
        key={place}
        place={place}
        {...passage}
        isVietnameseShown={isVietnameseShown}
        translation={translation}
      />
    ))}
  </View>
);

type PassageProps = Passages[number] & Omit<Props, 'passages'> & { place: number };

function Passage({ place, script_en, script_vi, isVietnameseShown, translation }: PassageProps) {
  const { ask, selected, bubble, setPlace } = translation;
  function translate(word: TappedWord) {
    setPlace(place);
    ask(word);
  }
  return (
    <View style={translation.place === place && styles.inFront}>
      {!!script_en && (
        <TappableWords
          text={script_en}
          selected={selected}
          bubble={translation.place === place && bubble}
          onTap={translate}
        />
      )}
      {isVietnameseShown && !!script_vi && (
        <Text size={14} style={styles.vietnamese}>
          {script_vi}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  story: { gap: ratioW(16) },
  // In front of the other passages, because the translation's bubble may cover the passage above.
  inFront: { zIndex: 1 },
  vietnamese: { marginTop: ratioW(4), lineHeight: ratioW(22), color: CommonColors.gray4 },
});
