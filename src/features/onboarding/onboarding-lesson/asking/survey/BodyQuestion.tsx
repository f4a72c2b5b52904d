import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { ratioH, ratioW } from '#/theme/scale';

import { ItemButton } from './ItemButton';

export interface LevelAnswer {
  answer?: string;
  /** Quibo's reply to this answer. */
  description?: string;
  level?: string;
}

interface Props {
  data: LevelAnswer[];
  indexSelected?: number;
  setIndexSelected: (index: number) => void;
  onNext: () => void;
}

/**
 * The answers to the level question, and the button to continue, which appears once an answer is chosen. If
 * there are no answers, it appears at once.
 */
export function BodyQuestion({ data, indexSelected, setIndexSelected, onNext }: Props) {
  const hasToChoose = data.length > 0 && indexSelected === undefined;
  const reach = useOutOfSight(hasToChoose);

  return (
    <>
      <ScrollView bounces={false} contentContainerStyle={styles.answers}>
        {data.map(({ answer }, index) => (
          <ItemButton
            key={index}
            text={answer}
            isActive={index === indexSelected}
            onPress={() => setIndexSelected(index)}
          />
        ))}
      </ScrollView>
      <View {...reach} style={[styles.footer, hasToChoose && styles.hidden]}>
        <GlobalButton isLinear text="Tiếp tục" containerStyle={styles.button} onPress={onNext} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  answers: {
    alignItems: 'center',
    gap: ratioW(16),
    paddingTop: ratioH(56),
    paddingBottom: ratioW(16),
  },
  footer: { alignItems: 'center', paddingBottom: ratioW(24) },
  hidden: { opacity: 0 },
  button: { width: ratioW(327) },
});
