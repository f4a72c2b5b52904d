import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { updateLearnWithModal } from '#/features/course/retention/store/actions';

/**
 * Once the learner is back on the Learn tab, clears the flag that a friend's nudge has set for one lesson.
 * Otherwise later lessons would also end with the comparison with the friend.
 */
export function useNudgeEnd() {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) dispatch(updateLearnWithModal({ data: { isLearnWithModal: false } }));
  }, [dispatch, isFocused]);
}
