import { createContext, use, useEffect, useEffectEvent } from 'react';

/** What the current step saves if the learner skips it because they can't be heard. */
export const SavesOnPass = createContext(new Set<() => void>());

/**
 * Calls `save` when the learner skips the current step because they can't be heard. Steps use this if the
 * lesson would otherwise bring the same exercise again and again.
 */
export function useOnPass(save: () => void) {
  const saves = use(SavesOnPass);
  const onPass = useEffectEvent(save);
  useEffect(() => {
    const call = () => onPass();
    saves.add(call);
    return () => void saves.delete(call);
  }, [saves]);
}
