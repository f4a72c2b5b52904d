/*
 * Deals the pictures once, shows the first four in a grid, and keeps the learner's choice in
 * state. The whole dealt list, including pictures that found no place in the grid, goes to
 * `asMark` together with the choice, which gives the answer to save. Until a picture is chosen,
 * `QuestionFrame` gets no `answer`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { shallowEqual } from 'react-redux';

import { useSpringEntrance } from '#/components/steps/spring-entrance';
import { ratioW } from '#/theme/scale';

import { QuestionFrame } from '../parts/QuestionFrame';
import type { ChoiceAnswer } from '../records';
import { AnswerPicture, NoPicture } from './AnswerPicture';
import { asMark, dealPictures, PICTURES } from './answers';
import type { ChoiceProps } from './ChoiceStep';

const PLACES = Array.from({ length: PICTURES }, (_, place) => place);

/** A sentence and four pictures. The learner chooses the picture that shows what the sentence says. */
export function TabChoosePictureCreatePhrase(step: ChoiceProps) {
  const { data, isShowResult } = step;
  // Dealt in the initializer of the state, because a new deal at each render would move the
  // pictures after every press.
  const [pictures] = useState(() => dealPictures(data.answers ?? [], isShowResult));
  const [choice, choose] = useState<ChoiceAnswer>();
  const { fromAbove, fromLeft, fromRight } = useSpringEntrance();

  return (
    <QuestionFrame
      step={step}
      caption={data.description}
      question={data.question}
      headingStyle={fromAbove}
      answer={choice && (() => asMark(pictures, choice))}
    >
      <View style={styles.grid}>
        {PLACES.map((place) => {
          // Undefined if there are fewer than four answers. With three, place 3 shows `NoPicture`,
          // and the grid keeps its four cells.
          const item = pictures[place];
          return (
            <Animated.View key={place} style={place % 2 ? fromRight : fromLeft}>
              {item ? (
                <AnswerPicture
                  item={item}
                  label={`Hình ${place + 1}`}
                  isPicked={shallowEqual(item, choice)}
                  isShowResult={isShowResult}
                  onPress={choose}
                />
              ) : (
                <NoPicture />
              )}
            </Animated.View>
          );
        })}
      </View>
    </QuestionFrame>
  );
}

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: ratioW(13),
    width: ratioW(339),
    alignSelf: 'center',
  },
});
