/*
 * Opens a lesson with a header, a list of its sentences and a button to start. A press on a
 * sentence stores its audio in state, from which one voice shared by the whole list plays.
 * Starting reports the lesson to the store and then moves on to the next step.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { LessonHeader } from '#/features/study/study-outline/LessonHeader';
import { card, MARGIN, SHEET_COLOR } from '#/features/study/study-outline/outline/look';
import { StartFooter } from '#/features/study/study-outline/StartFooter';
import { leaveUnbegun } from '#/features/study/study-lessons/leaving';
import { updateLessonLearn } from '#/features/study/study-lessons/requests';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { useModelVoice } from '#/media/use-model-voice';
import { ratioW } from '#/theme/scale';

import type { IntroductionData } from '../content';
import { Item } from './Item';

/**
 * The start of a lesson about a situation: its name, its picture, and the sentences that the learner will
 * say.
 */
export function Introduction({ data, lesson_id, onNext }: StudyStepProps<IntroductionData>) {
  const lesson = data.data;
  const dispatch = useDispatch();
  const [audio, setAudio] = useState<string>();
  const voice = useModelVoice(audio);
  useEndStudyView('introduction');

  // The id in the lesson's own data comes first, and the id of the step is used only if that is
  // null or undefined. The update isn't awaited, so the lesson continues whatever its result.
  function start() {
    dispatch(updateLessonLearn({ data: { lesson_id: lesson.lesson_id ?? lesson_id } }));
    onNext();
  }

  return (
    <View style={styles.step}>
      <LessonHeader
        lesson={lesson}
        label="Bài học"
        overhang={MARGIN + CORNER}
        onLeave={leaveUnbegun}
      />
      <View style={styles.sheet}>
        {!!lesson.sentences?.length && (
          <FlatList
            data={lesson.sentences}
            renderItem={({ item }) => (
              <Item
                data={item}
                onClick={() => {
                  // A second press on the same sentence sets the same value, which changes nothing
                  // in React. The call to `play` is therefore needed as well.
                  setAudio(item.audio);
                  voice.play();
                }}
              />
            )}
            bounces={false}
            contentContainerStyle={styles.sentences}
          />
        )}
      </View>
      <StartFooter text="Bắt đầu" onStart={start} />
      {voice.player}
    </View>
  );
}

/**
 * The header's overhang is this radius plus MARGIN, the gap above the sheet. A change here moves
 * both together.
 */
const CORNER = ratioW(20);

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch' },
  sheet: {
    flex: 1,
    marginTop: MARGIN,
    borderTopLeftRadius: CORNER,
    borderTopRightRadius: CORNER,
    overflow: 'hidden',
    backgroundColor: SHEET_COLOR,
  },
  sentences: { ...card, margin: MARGIN, paddingVertical: ratioW(4) },
});
