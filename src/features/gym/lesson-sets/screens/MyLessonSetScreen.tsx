/*
 * Shows the learner's lesson sets, with a mode for removing them and a button for creating one.
 * `useSets` supplies the sets, and `useRemoval` keeps the ids of those that have been removed
 * here; what's on the screen is the first without the second. Header, empty note and add button
 * all depend on that filtered list, not on the fetched one, so they react to a removal before the
 * server has answered.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeOutLeft, LinearTransition } from 'react-native-reanimated';
import { useDispatch } from 'react-redux';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { modalRemoveRef } from '#/components/overlay-refs';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import { useLeaveOnce } from '#/hooks/leave-once';
import { navigate, type ParamsOf } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';
import type { Id } from '#/utils/id';

import { EmptyNote } from '../components/EmptyNote';
import { SetHeader } from '../components/SetHeader';
import type { LessonSet } from '../records';
import { requestRemovePersonalVocabBucket } from '../requests';
import { useSets } from '../use-fresh';
import { SetRow } from './SetRow';

/**
 * A set with phrases opens on its own screen. An empty one, or one without a `quantity`, goes
 * straight to the editor, as there would be nothing to look at: 3 leads to the phrases, 0 or a
 * missing number to the editor.
 */
function openSet({ name, bucket_id, quantity = 0 }: LessonSet) {
  if (quantity > 0) {
    navigate(SCREEN_NAME.DETAIL_MY_LESSON_SET_SCREEN, { data: { name, bucket_id } });
  } else {
    navigate(SCREEN_NAME.ADD_ITEM_TOPIC_SCREEN, {
      data: { name, listDataContent: [], bucket_id },
    });
  }
}

/** Removes sets. A removed set disappears at once, and comes back if the request fails. */
function useRemoval() {
  const dispatch = useDispatch();
  // Holds ids rather than a changed copy of the sets, so undoing a removal only means dropping an
  // id. The set then reappears in its old place.
  const [removed, setRemoved] = useState<readonly Id[]>([]);

  // Hides the set first and sends the request afterwards. After a success the id stays in the
  // list, so the set remains hidden even while the fetched sets still contain it.
  function remove(bucket_id: Id) {
    // Builds on the latest list rather than the one from the last render, so two removals in quick
    // succession are both kept.
    setRemoved((ids) => [...ids, bucket_id]);
    dispatch(
      requestRemovePersonalVocabBucket({
        data: { bucket_id },
        onFail(failure) {
          // Takes back only the removal that failed. With sets 1 and 2 removed, a failure for 1
          // leaves `[2]`, and set 2 stays hidden.
          setRemoved((ids) => ids.filter((id) => id !== bucket_id));
          showFailure(failure);
        },
      }),
    );
  }
  // `as const` keeps this a pair with a type for each position. Without it, both would have the
  // type of either the list or the function.
  return [removed, remove] as const;
}

function MyLessonSetScreen({ item }: NonNullable<ParamsOf<'MY_LESSON_SET_SCREEN'>>) {
  // Kept in the state, because the screen can lose its parameters when the learner comes back to it.
  const [title] = useState(item?.name || 'Bộ bài học của tôi');
  // While this is true, rows get `onRemove`, which makes them removable but not openable.
  const [isEditing, setEditing] = useState(false);
  const { sets, content } = useSets();
  const [removed, remove] = useRemoval();
  const leave = useLeaveOnce(leaveScreen);
  const { paddingBottom } = useSafeAreaPadding();

  // Computed on each render, so a set goes or returns as soon as `removed` changes.
  const shown = sets.filter(({ bucket_id }) => !removed.includes(bucket_id));
  const edit = { text: isEditing ? 'Xong' : 'Sửa', onPress: () => setEditing(!isEditing) };

  // With no sets on the screen, the header has no action and the add button is shown even in
  // editing mode. Without that second condition, removing the last set while editing would leave
  // neither a done button nor a way to create a set.
  return (
    <View style={styles.screen}>
      <SetHeader title={title} onLeave={leave} action={shown.length ? edit : undefined} />
      <ScreenContent {...content} hasWayOut={false}>
        <ScrollView contentContainerStyle={[styles.rows, { paddingBottom: paddingBottom + FOOT }]}>
          {shown.map((set) => (
            <Animated.View
              key={set.bucket_id}
              exiting={FadeOutLeft.duration(200)}
              layout={LinearTransition.delay(150)}
            >
              <SetRow
                set={set}
                onOpen={() => openSet(set)}
                onRemove={
                  isEditing
                    ? () =>
                        modalRemoveRef.current?.onShow({
                          // The id is bound when the dialog is opened, so the removal applies to
                          // this row's set whatever happens to the list meanwhile.
                          handleNext: () => remove(set.bucket_id),
                        })
                    : undefined
                }
              />
            </Animated.View>
          ))}
          {!shown.length && (
            <EmptyNote
              style={styles.empty}
              text={'Bạn chưa có bộ bài học nào. \nHãy tạo bộ bài học đầu tiên nhé!'}
            />
          )}
        </ScrollView>
        {(!isEditing || !shown.length) && (
          <Pressable
            label="Tạo bộ bài học"
            style={[styles.add, { bottom: paddingBottom + ratioW(24) }]}
            onPress={() => navigate(SCREEN_NAME.CREATE_TOPIC_SCREEN)}
          >
            <Gradient
              colors={[CommonColors.jade_green, CommonColors.jade_green1]}
              angle={286}
              style={styles.disc}
            >
              <Icon name="plus" size={ratioW(28)} color={CommonColors.white} />
            </Gradient>
          </Pressable>
        )}
      </ScreenContent>
    </View>
  );
}

export default screen('MY_LESSON_SET_SCREEN', MyLessonSetScreen);

/**
 * The button's size, which the space below the rows is derived from. At a scale of 1, `FOOT` is 56
 * + 48 = 104. The button starts 24 above the safe area and ends at 80, which leaves 24 between it
 * and the last row. Both distances include the same safe area, so the gap doesn't depend on the
 * device's inset.
 */
const DISC = ratioW(56);
/** The space below the last row, so that the add button doesn't cover it. */
const FOOT = DISC + ratioW(48);

/**
 * `add` has the same radius as `disc`, so that its shadow follows the circle instead of a square.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  rows: { paddingTop: ratioW(8) },
  empty: { marginTop: ratioH(812 / 4) },
  add: {
    position: 'absolute',
    right: ratioW(24),
    borderRadius: DISC / 2,
    boxShadow: '0 3px 8px rgba(36, 208, 163, 0.4)',
  },
  disc: {
    width: DISC,
    height: DISC,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DISC / 2,
  },
});
