import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { updateStatusModalShow } from '#/store/flags';

/** How many blocking windows are open. One that closes leaves the others their silence. */
let open = 0;

/**
 * Players of a lesson pause while a blocking window is open. They go on after every way out, also
 * when the window's owner is gone.
 */
export function usePausedPlayers(isVisible: boolean) {
  const dispatch = useDispatch();

  useEffect(() => {
    if (!isVisible) return undefined;
    open += 1;
    dispatch(updateStatusModalShow({ data: { isModalShow: true } }));
    return () => {
      open -= 1;
      if (open === 0) dispatch(updateStatusModalShow({ data: { isModalShow: false } }));
    };
  }, [dispatch, isVisible]);
}
