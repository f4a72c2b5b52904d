import { useEffect, useState } from 'react';

import { STORAGE } from '#/constants/interface';
import { getStorage, saveToStorage } from '#/platform/storage';

/** Whether the learner has never dubbed, which the device tells only after a moment. */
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
