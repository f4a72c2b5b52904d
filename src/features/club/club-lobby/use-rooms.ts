import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useRequest } from '#/store/use-request';

import { keepKnown } from './census';
import type { RoomCensusEntry } from './records';
import { getListRoomAction } from './requests';

/** Milliseconds between two requests for the rooms. */
const LOOK_EVERY = 5000;

/** How long the learner waits for the first rooms before an error is shown, in milliseconds. */
const PATIENCE = 10_000;

/** The live rooms. They are reloaded regularly while the lobby is in front. */
export function useRooms() {
  const [rooms, setRooms] = useState<RoomCensusEntry[]>();
  const [hasFailed, setFailed] = useState(false);
  const [count] = useRequest(getListRoomAction);
  const isFocused = useIsFocused();

  const look = () =>
    count({
      onSuccess({ rooms: found = [] }) {
        setRooms((known = []) => keepKnown(known, found));
        setFailed(false);
      },
      onFail: () => setFailed(true),
    });

  const lookAgain = useEffectEvent(look);
  useEffect(() => {
    if (!isFocused) return undefined;
    const timer = setInterval(() => lookAgain(), LOOK_EVERY);
    return () => clearInterval(timer);
  }, [isFocused]);

  useEffect(() => {
    if (rooms || hasFailed) return undefined;
    const timer = setTimeout(() => setFailed(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [rooms, hasFailed]);

  const reload = () => {
    setFailed(false);
    look();
  };

  return { rooms, isFailed: !rooms && hasFailed, look, reload };
}
