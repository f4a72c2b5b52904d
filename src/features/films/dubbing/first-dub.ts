import { useEffect, useState } from 'react';

import { STORAGE } from '#/constants/interface';
import { getStorage, saveToStorage } from '#/platform/storage';

/**
 * Returns whether the learner has never dubbed before, and a function to call when they begin. The first
 * value is undefined until the device's storage has been read.
 */
export function useFirstDub() {
  const [isFirst, setFirst] = useState<boolean>();
  useEffect(() => {
    getStorage(STORAGE.isNotFirstDub).then(
      (known) => setFirst(!known),
      () => setFirst(false),
    );
  }, []);

  function begin() {
    setFirst(false);
    void saveToStorage(STORAGE.isNotFirstDub, true);
  }
  return [isFirst, begin] as const;
}
