import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { updateLearnWithModal } from '#/features/course/retention/store/actions';

/**
 * Ends the nudge when the learner is back on the Learn tab. Otherwise a later lesson would also end with the
 * comparison with the friend.
 */
export function useNudgeEnd() {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) dispatch(updateLearnWithModal({ data: { isLearnWithModal: false } }));
  }, [dispatch, isFocused]);
}
