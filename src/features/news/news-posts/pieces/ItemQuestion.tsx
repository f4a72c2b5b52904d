import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';

import type { PieceData } from '../records';
import { selectQuestion } from '../requests';

interface Props {
  data?: PieceData<'SELECT_QUESTION'>;
  postId?: Id;
}

const RIGHT = { color: '#4CAF4F', ground: 'rgba(232, 245, 233, 1)', icon: 'check-circle' } as const;
const WRONG = { color: '#FF3A30', ground: 'rgba(255, 235, 238, 1)', icon: 'x-circle' } as const;

/**
 * The answers that the learner has given since the news was loaded. Kept outside the component, because a
 * list unmounts rows that are scrolled far away.
 */
const given = new WeakMap<PieceData<'SELECT_QUESTION'>, number>();

/** A quiz question, which can be answered once. */
export function ItemQuestion({ data = {}, postId }: Props) {
  const { question, answers = [] } = data;
  const dispatch = useDispatch();
  const [chosen, setChosen] = useState(
    () => given.get(data) ?? answers.findIndex(({ status }) => status === 'CHOOSEN'),
  );
  const isAnswered = chosen >= 0;

  function choose(answer_index: number) {
    setChosen(answer_index);
    given.set(data, answer_index);
    // If saving fails, the learner sees no error, because the app tries again later.
    const answer = { answer_index, post_id: postId };
    dispatch(selectQuestion({ data: answer, thing: postId, isQuiet: true }));
  }

  return (
    <>
      <Text size={16} weight="semibold" style={styles.question}>
        {question}
      </Text>
      {answers.map(({ text, is_true_answer }, index) => {
        const verdict = is_true_answer ? RIGHT : WRONG;
        const isChosen = index === chosen;
        return (
          <Pressable
            key={index}
            selected={isChosen}
            disabled={isAnswered}
            style={[styles.answer, isChosen && { backgroundColor: verdict.ground }]}
            onPress={() => choose(index)}
          >
            <Text size={14} style={[styles.text, isChosen && { color: verdict.color }]}>
              {text}
            </Text>
            {isChosen && (
              <View style={styles.mark}>
                <Icon name={verdict.icon} size={ratioW(20)} color={verdict.color} />
              </View>
            )}
          </Pressable>
        );
      })}
    </>
  );
}

const styles = StyleSheet.create({
  question: { marginTop: 16, marginBottom: 8, color: CommonColors.text1 },
  answer: {
    justifyContent: 'center',
    minHeight: ratioW(48),
    marginVertical: 8,
    paddingVertical: 8,
    paddingHorizontal: ratioW(48),
    borderRadius: 16,
    backgroundColor: 'rgba(236, 239, 241, 0.5)',
  },
  text: { textAlign: 'center', color: '#455A64' },
  mark: { position: 'absolute', right: 16 },
});
