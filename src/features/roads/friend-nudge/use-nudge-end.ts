import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { updateLearnWithModal } from '#/features/course/retention/store/actions';

/**
 * For the Learn home: a learner who is back there has left the lesson that a friend suggested, and a
 * later one must not end with the friend's score.
 */
export function useNudgeEnd() {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) dispatch(updateLearnWithModal({ data: { isLearnWithModal: false } }));
  }, [dispatch, isFocused]);
}
